using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Fills the painter's list with the look of every graphic in this frame, inside its masks and groups.</summary>
/// <param name="isSnapshot">True to draw a single image in which everything is sharp. The window's own pictures stay as they are.</param>
internal sealed class Easel(bool isSnapshot)
{
    private readonly DrawOrder order = new();
    private readonly List<int> openScopes = [];
    private Matrix3x2 worldToPixels;
    private SKRectI stage;

    /// <summary>Where the present graphic may draw: on the stage, or in the whole window.</summary>
    private SKRectI bounds;

    public Painter Painter { get; } = new();
    public Pictures Pictures { get; } = Run.State<Pictures>();
    public bool IsSnapshot => isSnapshot;
    public bool IsCuttingStencil => Painter.IsCuttingStencil;
    public int Frame => Pictures.Frame;
    public float PixelsPerUnit { get; private set; }
    public SKRectI Window => new(0, 0, Painter.Width, Painter.Height);

    public void ListWindow(StageFit fit, bool everything = false)
    {
        (worldToPixels, stage, PixelsPerUnit) = (fit.WorldToPixels, fit.Stage, fit.PixelsPerUnit);
        Painter.Begin(fit.Width, fit.Height, View.Background.WithAlpha(1), everything);
        order.Collect();
        int first = FirstSeen(), system = Math.Max(first, order.FirstOfSystem);
        ListGraphics(first, system);
        Run.State<Overlay>().Show(this, fit);
        ListGraphics(system, order.Entries.Length);
        Finish();
    }

    public void ListObject(SceneObject subject, int width, int height, Matrix3x2 toPixels, float pixelsPerUnit)
    {
        Painter.Begin(width, height, SKColors.Empty);
        (worldToPixels, stage, PixelsPerUnit) = (toPixels, Window, pixelsPerUnit);
        order.Collect(subject);
        ListGraphics(FirstSeen(), order.Entries.Length);
        Finish();
    }

    /// <summary>Returns whether any part of a box would be visible. Art outside needs no picture.</summary>
    public bool Shows(in SKRectI box) => PixelBox.Cut(PixelBox.Cut(box, bounds), Painter.Clip).HasArea();

    public void Put(Mark? mark, Item item, SKRectI? changedPart = null)
    {
        item.Box = PixelBox.Cut(item.Box, bounds);
        Painter.Put(isSnapshot ? null : mark, item, changedPart);
    }

    /// <summary>Opens a group that is cut to a rectangle, which may be rotated.</summary>
    public void OpenRect(int id, in Rect rect, in Matrix3x2 toPixels)
    {
        if (PixelBox.IsUpright(toPixels))
        {
            Painter.Open(rect is { Width: > 0, Height: > 0 } ? PixelBox.Nearest(rect, toPixels) : default);
            return;
        }

        Painter.OpenStencil(id, Window);
        Put(null, Item.Wash(rect, toPixels, Color.White));
        Painter.EndStencil();
    }

    private void Finish()
    {
        Painter.End();
        Pictures.RenderDue();
    }

    private void ListGraphics(int from, int end)
    {
        var entries = order.Entries;
        for (int i = from; i < end; i++)
        {
            if (order.SpriteMasks.Contains(i))
                continue;

            Enter(entries[i].Scope);
            if (Painter.Clip.HasArea())
                List(entries[i]);
        }

        Enter(-1);
    }

    /// <summary>Tells every blur what lies below it. Returns the index of the topmost blur that hides everything below it, or 0.</summary>
    private int FirstSeen()
    {
        int first = 0, below = Window.GetHashCode();
        for (int i = 0; i < order.Entries.Length; i++)
        {
            ref readonly var entry = ref order.Entries[i];
            var (opacity, isMasked) = Around(entry.Scope);
            if (entry.Graphic is Blur blur)
            {
                blur.Notice(below, atOnce: isSnapshot);
                if (!blur.IsDue && !isMasked && blur.Opacity * opacity >= 1)
                    first = i;
            }

            // Only the start and the end of a fade change the hash, so the blur is not taken again in each of its frames.
            below = HashCode.Combine(below, entry.Graphic.Id, opacity <= 0, opacity >= 1);
        }

        return first;
    }

    private (float Opacity, bool IsMasked) Around(int innermost)
    {
        var (opacity, isMasked) = (1f, false);
        for (int i = innermost; i >= 0; i = order.Scopes[i].Outer)
        {
            opacity *= (order.Scopes[i].Source as CanvasGroup)?.Opacity ?? 1;
            isMasked |= order.Scopes[i].Source is Mask;
        }

        return (opacity, isMasked);
    }

    private void List(in DrawOrder.Entry entry)
    {
        var graphic = entry.Graphic;
        bool masked = graphic.Masking != Masking.Ignore;
        bounds = graphic.BeyondStage ? Window : stage;
        if (masked)
            OpenSpriteMasks(entry);

        graphic.Show(this, entry.World * worldToPixels, entry.Rect);
        if (masked)
            Painter.Close();
    }

    private void OpenSpriteMasks(in DrawOrder.Entry masked)
    {
        Painter.OpenStencil(masked.Graphic.Id, Window, masked.Graphic.Masking);
        foreach (int index in order.SpriteMasks)
        {
            ref readonly var mask = ref order.Entries[index];
            if (DrawOrder.CountsFor(mask, masked))
                mask.Graphic.Show(this, mask.World * worldToPixels, mask.Rect);
        }

        Painter.EndStencil();
    }

    /// <summary>Closes and opens groups until exactly this scope and those around it are open.</summary>
    private void Enter(int scope)
    {
        int depth = openScopes.LastIndexOf(scope);
        if (depth < 0 && scope >= 0)
        {
            Enter(order.Scopes[scope].Outer);
            Open(order.Scopes[scope]);
            openScopes.Add(scope);
            return;
        }

        while (openScopes.Count > depth + 1)
        {
            Painter.Close();
            openScopes.RemoveAt(openScopes.Count - 1);
        }
    }

    private void Open(in DrawOrder.Scope scope)
    {
        bounds = Window;
        switch (scope.Source)
        {
            case Mask mask:
                mask.Open(this, scope.World * worldToPixels, scope.Rect);
                break;
            case CanvasGroup { Opacity: > 0 } group:
                Painter.Open(group.Id, group.Opacity);
                break;
            case CanvasGroup:
                Painter.Open(SKRectI.Empty);
                break;
            default:
                Painter.Open(Window);
                break;
        }
    }
}
