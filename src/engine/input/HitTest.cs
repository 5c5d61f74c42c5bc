using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Finds the topmost graphic, in the order of drawing, that takes the pointer at a point.</summary>
internal sealed class HitTest
{
    private readonly DrawOrder order = new();

    public SceneObject? At(Vector2 screenPoint)
    {
        if (!Rect.Around(View.ScreenSize / 2, View.WindowSize).Contains(screenPoint))
            return null;

        bool onStage = new Rect(Vector2.Zero, View.ScreenSize).Contains(screenPoint);
        var point = View.ScreenToWorld(screenPoint);
        order.Collect();
        for (int i = order.Entries.Length - 1; i >= 0; i--)
        {
            ref readonly var entry = ref order.Entries[i];
            if (!entry.Graphic.TakesPointer || !(onStage || entry.Graphic.BeyondStage))
                continue;

            if ((entry.Graphic.CoversWindow || Covers(entry.Rect, entry.World, point)) && Reaches(entry.Scope, point))
                return entry.Graphic.Owner;
        }

        return null;
    }

    /// <summary>What is scaled to nothing covers nothing.</summary>
    internal static bool Covers(in Rect rect, in Matrix3x2 world, Vector2 point) =>
        rect is { Width: > 0, Height: > 0 } && Matrix3x2.Invert(world, out var inverse) && rect.Contains(Vector2.Transform(point, inverse));

    private bool Reaches(int innermost, Vector2 point)
    {
        for (int i = innermost; i >= 0; i = order.Scopes[i].Outer)
        {
            ref readonly var scope = ref order.Scopes[i];
            bool passes = scope.Source switch
            {
                Canvas canvas => canvas.TakesInput,
                CanvasGroup group => group.TakesPointer,
                Mask => Covers(scope.Rect, scope.World, point),
                _ => true,
            };
            if (!passes)
                return false;
        }

        return true;
    }
}
