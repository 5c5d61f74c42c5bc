using System.Numerics;
using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>All graphics that are shown, from the back to the front: the one order that drawing and the pointer both follow.</summary>
/// <remarks>Sorted by overlay, layer, order, depth (far to near) and tree order. Allocates nothing once the lists have grown.</remarks>
internal sealed class DrawOrder
{
    private readonly List<Piece> sortedPieces = [];
    private readonly List<Scope> scopes = [];
    private readonly List<int> spriteMasks = [];
    private List<Entry> entries = [], unsorted = [];
    private int[] places = [];
    private int pieces;
    private bool inOrder;

    /// <summary>A graphic with its place in the world, its rectangle, and the innermost scope around it (-1 for none).</summary>
    public readonly record struct Entry(Graphic Graphic, Matrix3x2 World, Rect Rect, int Scope, Piece Piece);

    /// <summary>A mask, canvas group or canvas, which affects all below it. Outer is the index of the scope around it, or -1.</summary>
    public readonly record struct Scope(Component Source, Matrix3x2 World, Rect Rect, int Outer);

    /// <summary>Graphics that are drawn together: a canvas, a sorting group, or a single graphic outside both.</summary>
    public readonly record struct Piece(bool Overlay, int Layer, int Order, float Depth, int Index) : IComparable<Piece>
    {
        public int CompareTo(Piece other) =>
            (Overlay, Layer, Order, -Depth, Index).CompareTo((other.Overlay, other.Layer, other.Order, -other.Depth, other.Index));
    }

    public ReadOnlySpan<Entry> Entries => CollectionsMarshal.AsSpan(entries);
    public ReadOnlySpan<Scope> Scopes => CollectionsMarshal.AsSpan(scopes);

    /// <summary>The indexes of the sprite masks. They are not drawn themselves.</summary>
    public ReadOnlySpan<int> SpriteMasks => CollectionsMarshal.AsSpan(spriteMasks);

    /// <summary>The index of the first entry in <see cref="Canvas.SystemLayer"/>. All later entries lie there too.</summary>
    public int FirstOfSystem => entries.FindLastIndex(static entry => entry.Piece is not { Overlay: true, Layer: Canvas.SystemLayer }) + 1;

    /// <summary>Returns whether a sprite mask affects a graphic. A mask outside sorting groups and canvases affects all.</summary>
    public static bool CountsFor(in Entry mask, in Entry masked)
    {
        var owner = mask.Graphic.Owner;
        bool isLoose = owner.GetAbove<SortingGroup>() == null && owner.GetAbove<Canvas>() == null;
        return owner.Get<SpriteMask>() is { IsRunning: true } && (isLoose || mask.Piece.Index == masked.Piece.Index);
    }

    /// <summary>Lists the whole tree, or only what lies at and below one object.</summary>
    public void Collect(SceneObject? only = null)
    {
        entries.Clear();
        scopes.Clear();
        (pieces, inOrder) = (0, true);
        if (only != null)
        {
            Walk(only, only.Parent?.WorldMatrix ?? Matrix3x2.Identity, only.Parent?.Rect ?? default, 0, -1, null);
        }
        else
        {
            foreach (var root in Run.Current.Tree.Roots)
                Walk(root, Matrix3x2.Identity, default, 0, -1, null);
        }

        if (!inOrder)
            Sort();

        spriteMasks.Clear();
        for (int i = 0; i < entries.Count; i++)
        {
            if (Entries[i].Graphic.Owner is { ComponentList.Count: > 1 } owner && owner.Get<SpriteMask>() != null)
                spriteMasks.Add(i);
        }
    }

    /// <summary>The entries of a piece are in order already, so only the few pieces are sorted.</summary>
    private void Sort()
    {
        if (places.Length < pieces)
            places = new int[2 * pieces];

        Array.Clear(places);
        sortedPieces.Clear();
        foreach (ref readonly var entry in Entries)
        {
            if (places[entry.Piece.Index]++ == 0)
                sortedPieces.Add(entry.Piece);
        }

        sortedPieces.Sort();
        int next = 0;
        foreach (var piece in sortedPieces)
            (places[piece.Index], next) = (next, next + places[piece.Index]);

        (entries, unsorted) = (unsorted, entries);
        CollectionsMarshal.SetCount(entries, unsorted.Count);
        var sorted = CollectionsMarshal.AsSpan(entries);
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(unsorted))
            sorted[places[entry.Piece.Index]++] = entry;

        unsorted.Clear();
    }

    private void Walk(SceneObject at, in Matrix3x2 parentWorld, in Rect parentRect, float depth, int scope, Piece? piece)
    {
        if (!at.IsShown)
            return;

        var world = at.MatrixIn(parentRect) * parentWorld;
        var rect = at.RectIn(parentRect);
        depth += at.Depth;
        foreach (var component in at.ComponentList)
        {
            if (component is Canvas { Enabled: false })
                return;

            if (!component.IsRunning)
                continue;

            piece = component switch
            {
                Canvas canvas when piece == null || canvas.Order != null || canvas.Layer != null || canvas.Overlay => new Piece(
                    canvas.Overlay || piece is { Overlay: true },
                    canvas.Layer ?? piece?.Layer ?? 0,
                    canvas.Order ?? piece?.Order ?? 0,
                    depth,
                    pieces++),
                SortingGroup group when piece == null => new Piece(false, group.Layer, group.Order, depth, pieces++),
                _ => piece,
            };

            if (component is Canvas or CanvasGroup or Mask)
            {
                scopes.Add(new Scope(component, world, rect, scope));
                scope = scopes.Count - 1;
            }
        }

        foreach (var component in at.ComponentList)
        {
            if (component is not Graphic { IsRunning: true } graphic)
                continue;

            var own = piece ?? new Piece(false, graphic.Layer, graphic.Order, depth, pieces++);
            Add(new Entry(graphic, world, rect, scope, own));
        }

        foreach (var child in at.ChildList)
            Walk(child, world, rect, depth, scope, piece);
    }

    private void Add(in Entry entry)
    {
        if (inOrder && entries.Count > 0 && entries[^1].Piece.Index != entry.Piece.Index)
            inOrder = entries[^1].Piece.CompareTo(entry.Piece) < 0;

        entries.Add(entry);
    }
}
