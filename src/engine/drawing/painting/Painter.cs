using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Takes the list of everything visible in a frame, and finds the tiles that differ from the last frame.</summary>
internal sealed class Painter
{
    public const int TileSize = 48;

    private readonly Stack<Level> outer = new();
    private readonly List<int> covers = [];
    private readonly List<SKRectI> changed = [];
    private readonly List<int> groupIds = [];
    private List<Item> items = [], before = [];
    private Level level;
    private bool[] dirty = [];
    private int across;
    private int furthestKept;
    private int stencilsOpen;

    /// <summary>An open group. <c>Group</c> is its item, or -1 when it only clips; <c>Drawn</c> is the box around what it holds.</summary>
    private record struct Level(SKRectI Clip, int Surroundings, int Group, bool Layered, SKRectI Drawn = default);

    public int Width { get; private set; }
    public int Height { get; private set; }
    public SKColor Background { get; private set; }
    public ReadOnlySpan<Item> Items => CollectionsMarshal.AsSpan(items);

    /// <summary>The tiles to paint, row by row. Any thread may paint any tile, in any order.</summary>
    public ReadOnlySpan<SKRectI> Changed => CollectionsMarshal.AsSpan(changed);

    public int TileCount => dirty.Length;

    /// <summary>The part of the window that the open groups do not cut off.</summary>
    public SKRectI Clip => level.Clip;

    public bool IsCuttingStencil => stencilsOpen > 0;

    public SKRectI Tile(int index)
    {
        int x = index % across * TileSize, y = index / across * TileSize;
        return new SKRectI(x, y, Math.Min(x + TileSize, Width), Math.Min(y + TileSize, Height));
    }

    public void Begin(int width, int height, SKColor background, bool everything = false)
    {
        (items, before, furthestKept) = (before, items, -1);
        items.Clear();
        covers.Clear();
        groupIds.Clear();
        level = new Level(new SKRectI(0, 0, width, height), 0, -1, false);
        if (width != Width || height != Height)
        {
            (Width, Height, across) = (width, height, (width + TileSize - 1) / TileSize);
            dirty = new bool[across * ((height + TileSize - 1) / TileSize)];
            everything = true;
        }

        if (everything || background != Background)
            Array.Fill(dirty, true);

        Background = background;
    }

    /// <param name="mark">If null, the item counts as new in every frame.</param>
    /// <param name="changedPart">The only part in which a new version differs from the last. If null, that may be everywhere.</param>
    public void Put(Mark? mark, Item item, SKRectI? changedPart = null)
    {
        item.Box = PixelBox.Cut(item.Box, level.Clip);
        if (!item.Box.HasArea() || (item.Tint.Alpha == 0 && item.Kind != ItemKind.Live))
            return;

        if (IsCuttingStencil)
        {
            level.Surroundings = HashCode.Combine(level.Surroundings, item.Hash());
            items.Add(item);
            Include(item.Box);
            return;
        }

        // The box of a live graphic can also change by itself. So a new clip is noticed by the hash instead.
        item.Surroundings = item.Kind == ItemKind.Live ? HashCode.Combine(level.Surroundings, level.Clip) : level.Surroundings;
        item.Mark = mark;
        Compare(item, changedPart);
        if (!level.Layered && item.HidesAllBelow)
            covers.Add(items.Count);

        mark?.At = items.Count;
        items.Add(item);
        Include(item.Box);
    }

    /// <summary>Cuts everything to a box until <see cref="Close"/>. That costs nothing.</summary>
    public void Open(SKRectI clip)
    {
        outer.Push(level);
        level = new Level(PixelBox.Cut(clip, level.Clip), level.Surroundings, -1, level.Layered);
    }

    /// <summary>Fades everything as one picture until <see cref="Close"/>.</summary>
    public void Open(int id, float opacity)
    {
        Open(level.Clip);
        SKColor tint = Color.White.WithAlpha(opacity);
        if (tint.Alpha < 255)
            AddGroup(id, tint, Masking.Ignore);
    }

    /// <summary>Opens a group that is cut to a shape. The shape is put before <see cref="EndStencil"/>, and the content after it.</summary>
    public void OpenStencil(int id, SKRectI clip, Masking masking = Masking.ShowInside)
    {
        Open(clip);
        AddGroup(id, SKColors.White, masking);
        stencilsOpen++;
    }

    public void EndStencil(SKRectI untouched = default)
    {
        ref var group = ref CollectionsMarshal.AsSpan(items)[level.Group];
        (group.Content, group.Untouched) = (items.Count, untouched);
        if (group.Masking == Masking.ShowInside)
            level.Clip = level.Drawn;

        level.Drawn = default;
        stencilsOpen--;
    }

    public void Close()
    {
        var closed = level;
        if (closed.Group >= 0)
        {
            ref var group = ref CollectionsMarshal.AsSpan(items)[closed.Group];
            (group.End, group.Box) = (items.Count, closed.Drawn);
        }

        level = outer.Pop();
        if (IsCuttingStencil)
            level.Surroundings = HashCode.Combine(closed.Surroundings, closed.Clip);

        if (closed.Drawn.HasArea())
            Include(closed.Drawn);
    }

    public void End()
    {
        foreach (ref var item in CollectionsMarshal.AsSpan(before))
        {
            if (item is { Mark: not null, Kept: false })
                Touch(item.Box);
        }

        changed.Clear();
        for (int i = 0; i < dirty.Length; i++)
        {
            if (dirty[i])
                changed.Add(Tile(i));
        }

        Array.Clear(dirty);
    }

    /// <summary>Returns the last item that hides everything below it in a box, so that painting can begin there, or -1.</summary>
    public int CoverOf(in SKRectI box)
    {
        for (int i = covers.Count - 1; i >= 0; i--)
        {
            if (Items[covers[i]].Box.Contains(box))
                return covers[i];
        }

        return -1;
    }

    private void AddGroup(int id, SKColor tint, Masking masking)
    {
        // An item of another order can split a group into parts. Each part fades by itself,
        // so an item that moves to another part must be painted anew.
        int part = CollectionsMarshal.AsSpan(groupIds).Count(id);
        groupIds.Add(id);
        (level.Group, level.Layered, level.Surroundings) = (items.Count, true, HashCode.Combine(level.Surroundings, id, part, tint, masking));

        // A group that is still open reaches to the end of the list: a blur paints the list while it is being made.
        var group = new Item { Kind = ItemKind.Group, Box = level.Clip, Tint = tint, Masking = masking };
        items.Add(group with { Content = items.Count + 1, End = int.MaxValue });
    }

    private void Include(in SKRectI box) => level.Drawn = level.Drawn.HasArea() ? SKRectI.Union(level.Drawn, box) : box;

    private void Compare(in Item item, SKRectI? changedPart)
    {
        if (item.Mark is not { At: >= 0 and var at } || at >= before.Count || before[at].Mark != item.Mark)
        {
            Touch(item.Box);
            return;
        }

        ref var old = ref CollectionsMarshal.AsSpan(before)[at];
        bool staysPut = at > furthestKept && item.StandsLike(old);
        (old.Kept, furthestKept) = (true, Math.Max(furthestKept, at));
        if (staysPut && old.Version == item.Version && old.Box == item.Box)
            return;

        if (staysPut && old.Version != item.Version && changedPart is { } part)
        {
            Touch(part);
            return;
        }

        Touch(old.Box);
        Touch(item.Box);
    }

    private void Touch(in SKRectI box)
    {
        for (int y = Math.Max(box.Top, 0) / TileSize; y * TileSize < Math.Min(box.Bottom, Height); y++)
        {
            for (int x = Math.Max(box.Left, 0) / TileSize; x * TileSize < Math.Min(box.Right, Width); x++)
                dirty[y * across + x] = true;
        }
    }
}
