using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>A box that code can find by a point of the world, even if something covers it. It gets no pointer events.</summary>
public sealed class BoxCollider : Component
{
    private sealed class State
    {
        public readonly List<BoxCollider> Running = [];
    }

    /// <summary>The size in units of the object. If null, the box is the object's rectangle.</summary>
    public Vector2? Size { get; set; }

    /// <summary>From the object's pivot to the middle of a box that has a size of its own.</summary>
    public Vector2 Offset { get; set; }

    private static List<BoxCollider> Running => Run.State<State>().Running;

    /// <summary>Returns the box that contains the point. Of several, returns the nearest by depth.</summary>
    public static BoxCollider? At(Vector2 worldPoint)
    {
        BoxCollider? nearest = null;
        foreach (var box in Running)
        {
            if (box.Contains(worldPoint) && (nearest == null || box.Owner.WorldDepth < nearest.Owner.WorldDepth))
                nearest = box;
        }

        return nearest;
    }

    /// <summary>Returns all boxes that contain the point, the nearest first.</summary>
    public static IReadOnlyList<BoxCollider> AllAt(Vector2 worldPoint) =>
        [.. Running.Where(box => box.Contains(worldPoint)).OrderBy(box => box.Owner.WorldDepth)];

    public bool Contains(Vector2 worldPoint) =>
        HitTest.Covers(Size is { } size ? Rect.Around(Offset, size) : Owner.Rect, Owner.WorldMatrix, worldPoint);

    protected override void OnEnabled() => Running.Add(this);
    protected override void OnDisabled() => Running.Remove(this);
}
