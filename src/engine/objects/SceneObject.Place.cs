using System.Numerics;

namespace Lexiglade.Engine;

// The place and the size of an object. Nothing here is cached, so all values are right at any time, even while the object is inactive.
public partial class SceneObject
{
    /// <summary>From the anchors' point in the parent to the pivot. With the default anchors that point is the parent's centre.</summary>
    public Vector2 AnchoredPosition { get; set; }

    /// <summary>How far away the object is, added to the parent's depth. Sorts canvases, sorting groups and single world sprites.</summary>
    public float Depth { get; set; }

    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>Shrinks and moves the object for a smaller screen. Only world positions, sizes and scales include it.</summary>
    public Fitting Fitting { get; set; }

    /// <summary>In degrees, against the clock.</summary>
    public float Rotation { get; set; }

    /// <summary>The anchors' corners as shares of the parent's rectangle, (0, 0) being its lower left.</summary>
    public Vector2 AnchorMin { get; set; } = Anchors.Center;
    public Vector2 AnchorMax { get; set; } = Anchors.Center;

    /// <summary>The point of its own rectangle that the object is placed, turned and scaled by.</summary>
    public Vector2 Pivot { get; set; } = Anchors.Center;

    /// <summary>How much larger than the span of its anchors the rectangle is.</summary>
    public Vector2 SizeDelta { get; set; }

    /// <summary>In layout units inside a canvas, in world units outside.</summary>
    public Vector2 Size
    {
        get => SizeDelta + AnchorSpan;
        set => SizeDelta = value - AnchorSpan;
    }

    /// <summary>The object's rectangle around its own pivot.</summary>
    public Rect Rect => RectOf(Size);

    /// <summary>The upright box around the rectangle, in world units.</summary>
    public Rect WorldRect => Rect.Transformed(WorldMatrix);

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - SizeDelta * Pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + SizeDelta * (Vector2.One - Pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>From the parent's pivot, in the parent's units; z is <see cref="Depth"/>.</summary>
    public Vector3 LocalPosition
    {
        get => new(AnchorPoint(ParentRect) + AnchoredPosition, Depth);
        set => (AnchoredPosition, Depth) = (value.XY() - AnchorPoint(ParentRect), value.Z);
    }

    /// <summary>In world units, also inside a canvas.</summary>
    public Vector3 Position
    {
        get => new(WorldMatrix.Translation, WorldDepth);
        set => LocalPosition = new Vector3(Fitting.Undo(Parent?.ToLocal(value.XY()) ?? value.XY()), value.Z - (Parent?.WorldDepth ?? 0));
    }

    public float WorldDepth => Depth + (Parent?.WorldDepth ?? 0);
    public float WorldRotation => Rotation + (Parent?.WorldRotation ?? 0);
    public Vector2 WorldScale => Scale * Fitting.Zoom * (Parent?.WorldScale ?? Vector2.One);
    public Matrix3x2 WorldMatrix => Parent == null ? MatrixIn(default) : MatrixIn(Parent.Rect) * Parent.WorldMatrix;

    /// <summary>How much the object is shrunk by its own fitting and those of its parents.</summary>
    internal float FittedZoom => Fitting.Zoom * (Parent?.FittedZoom ?? 1);

    private Rect ParentRect => Parent?.Rect ?? default;
    private Vector2 AnchorSpan => AnchorMin == AnchorMax || Parent == null ? Vector2.Zero : Parent.Size * (AnchorMax - AnchorMin);

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    /// <summary>Converts a point of the world to the object's own space. Returns the pivot if the object's scale is 0.</summary>
    public Vector2 ToLocal(Vector2 world) => Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.Transform(world, inverse) : default;

    public SceneObject At(float x, float y)
    {
        AnchoredPosition = new Vector2(x, y);
        return this;
    }

    public SceneObject Sized(float width, float height)
    {
        Size = new Vector2(width, height);
        return this;
    }

    public SceneObject Scaled(float scale)
    {
        Scale = new Vector2(scale);
        return this;
    }

    /// <summary>Anchors the object to one point of its parent. The pivot is the same point of the object, unless it is given.</summary>
    public SceneObject Anchored(Vector2 anchor, Vector2? pivot = null)
    {
        var size = Size;
        (AnchorMin, AnchorMax, Pivot, SizeDelta) = (anchor, anchor, pivot ?? anchor, size);
        return this;
    }

    /// <summary>Stretches the object over its parent, except for these margins.</summary>
    public SceneObject Stretched(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        SetOffsets(new Vector2(left, bottom), new Vector2(-right, -top));
        return this;
    }

    // For code that walks down the tree, and already knows the parent's rectangle.
    internal Rect RectIn(in Rect parent) => RectOf(SizeDelta + parent.Size * (AnchorMax - AnchorMin));

    internal Matrix3x2 MatrixIn(in Rect parent)
    {
        var (at, scale) = (Fitting.Apply(AnchorPoint(parent) + AnchoredPosition), Scale * Fitting.Zoom);
        var (sin, cos) = Rotation == 0 ? (0, 1) : float.SinCosPi(Rotation / 180);
        return new Matrix3x2(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, at.X, at.Y);
    }

    internal Vector2 AnchorPoint(in Rect parent) => parent.Min + parent.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot);

    private Rect RectOf(Vector2 size) => new(-size * Pivot, size);

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + SizeDelta * Pivot;
    }

    private void TakePlace(Vector3 position, float rotation, Vector2 scale)
    {
        var around = (Parent?.WorldScale ?? Vector2.One) * Fitting.Zoom;
        Position = position;
        Rotation = rotation - (Parent?.WorldRotation ?? 0);
        if (around.X != 0 && around.Y != 0)
            Scale = scale / around;
    }
}
