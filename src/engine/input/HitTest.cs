/*
 * Turns a screen point into the scene object that should get the pointer. It refills the shared
 * draw order, then walks it from the last entry to the first and returns the owner of the first
 * graphic that passes each test. The scope and sprite mask tests index into that same order, so
 * they are valid only after it has been collected.
 */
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

        // Only x is compared: beside the stage, only graphics marked as reaching beyond it can be
        // hit.
        bool onStage = screenPoint.X >= 0 && screenPoint.X <= View.ScreenSize.X;
        var point = View.ScreenToWorld(screenPoint);
        order.Collect();
        for (int i = order.Entries.Length - 1; i >= 0; i--)
        {
            ref readonly var entry = ref order.Entries[i];
            if (!entry.Graphic.TakesPointer || !(onStage || entry.Graphic.BeyondStage))
                continue;

            // Covering the window skips only the rectangle test; scopes and sprite masks can still
            // reject the graphic.
            bool covers = entry.Graphic.CoversWindow || Covers(entry.Rect, entry.World, point);
            if (covers && Reaches(entry.Scope, point) && PassesSpriteMasks(entry, point))
                return entry.Graphic.Owner;
        }

        return null;
    }

    /// <summary>Returns whether a rectangle covers a point. An object with a scale of 0 covers nothing.</summary>
    internal static bool Covers(in Rect rect, in Matrix3x2 world, Vector2 point, float cornerRadius = 0)
    {
        if (rect is not { Width: > 0, Height: > 0 } || !Matrix3x2.Invert(world, out var inverse))
            return false;

        // Half the shorter side is the limit, so that the shrunken core never turns inside out.
        float radius = Math.Clamp(cornerRadius, 0, Math.Min(rect.Width, rect.Height) / 2);
        var (local, core) = (Vector2.Transform(point, inverse), rect.Grown(-radius));
        // With a 100 by 40 rectangle and radius 10, the core is 80 by 20. The outer corner lies
        // about 14.1 from it, so it is not covered.
        return Vector2.Distance(local, Vector2.Clamp(local, core.Min, core.Max)) <= radius;
    }

    /// <summary>Returns whether the sprite masks let the pointer reach a graphic. Here a mask has the shape of its rectangle.</summary>
    private bool PassesSpriteMasks(in DrawOrder.Entry masked, Vector2 point)
    {
        if (masked.Graphic.Masking == Masking.Ignore)
            return true;

        bool inside = false;
        foreach (int index in order.SpriteMasks)
        {
            ref readonly var mask = ref order.Entries[index];
            inside |= DrawOrder.CountsFor(mask, masked) && Covers(mask.Rect, mask.World, point);
        }

        // With no mask that counts, ShowInside fails.
        return inside == (masked.Graphic.Masking == Masking.ShowInside);
    }

    private bool Reaches(int innermost, Vector2 point)
    {
        // A negative index ends the chain of enclosing scopes.
        for (int i = innermost; i >= 0; i = order.Scopes[i].Outer)
        {
            ref readonly var scope = ref order.Scopes[i];
            bool passes = scope.Source switch
            {
                Canvas canvas => canvas.TakesInput,
                CanvasGroup group => group.TakesPointer,
                Mask mask => Covers(scope.Rect, scope.World, point, mask.CornerRadius),
                _ => true,
            };
            if (!passes)
                return false;
        }

        return true;
    }
}
