namespace Lexiglade.Look;

/// <summary>
/// Places objects by stage coordinates, as a screen is read: x from the left and y from the top of the 720 x 1280 stage.
/// Inside a piece, <c>At</c> is the shorter way: from the parent's centre, y upwards.
/// </summary>
/// <remarks>
/// The stage of an object is its nearest parent that is as large as the stage, or else its topmost one. So a page may be built while
/// it is slid aside or scaled to nothing. Put a parent in its place before its children.
/// </remarks>
public static class Placing
{
    public const float StageWidth = 720, StageHeight = 1280;

    /// <summary>Puts the object's pivot, which is its centre unless it is aligned to a side, on a point of the stage.</summary>
    public static SceneObject Put(this SceneObject thing, float x, float y)
    {
        var fromCentre = new Vector2(x - StageWidth / 2, StageHeight / 2 - y);
        thing.LocalPosition = (fromCentre - PivotOnStage(thing.Parent)).WithZ(thing.Depth);
        return thing;
    }

    /// <summary>Makes the object reach from edge to edge.</summary>
    public static SceneObject Span(this SceneObject thing, float left, float top, float right, float bottom) =>
        thing.Sized(right - left, bottom - top).Put(float.Lerp(left, right, thing.Pivot.X), float.Lerp(bottom, top, thing.Pivot.Y));

    /// <summary>Where the middle of the object lies, in stage coordinates.</summary>
    public static Vector2 CentreOnStage(this SceneObject thing)
    {
        var fromCentre = PivotOnStage(thing) + thing.Rect.Center;
        return new Vector2(StageWidth / 2 + fromCentre.X, StageHeight / 2 - fromCentre.Y);
    }

    /// <summary>Sets the object's rotation, in degrees clockwise.</summary>
    public static SceneObject Turned(this SceneObject thing, float degrees)
    {
        thing.Rotation = -degrees;
        return thing;
    }

    /// <summary>Deactivates the object, until the screen shows it.</summary>
    public static SceneObject Hidden(this SceneObject thing)
    {
        thing.Active = false;
        return thing;
    }

    // The same methods for a component. They return it, so that a layout can make, place and store a piece in one line.
    extension<T>(T piece) where T : Component
    {
        /// <inheritdoc cref="Put(SceneObject, float, float)"/>
        public T Put(float x, float y) => piece.After(piece.Owner.Put(x, y));

        public T Span(float left, float top, float right, float bottom) => piece.After(piece.Owner.Span(left, top, right, bottom));
        public T At(float x, float y) => piece.After(piece.Owner.At(x, y));
        public T Sized(float width, float height) => piece.After(piece.Owner.Sized(width, height));
        public T Scaled(float scale) => piece.After(piece.Owner.Scaled(scale));
        public T Turned(float degrees) => piece.After(piece.Owner.Turned(degrees));
        public T Hidden() => piece.After(piece.Owner.Hidden());
        public T Anchored(Vector2 anchor, Vector2? pivot = null) => piece.After(piece.Owner.Anchored(anchor, pivot));

        public T Stretched(float left = 0, float top = 0, float right = 0, float bottom = 0) =>
            piece.After(piece.Owner.Stretched(left, top, right, bottom));

        private T After(SceneObject placed) => piece;
    }

    /// <summary>The position of the pivot, from the stage's centre with y upwards. Ignores scale and rotation.</summary>
    private static Vector2 PivotOnStage(SceneObject? thing)
    {
        if (thing == null)
            return Vector2.Zero;

        if (thing.Parent == null || thing.Size == View.ScreenSize)
            return -thing.Rect.Center;

        return PivotOnStage(thing.Parent) + thing.LocalPosition.XY();
    }
}
