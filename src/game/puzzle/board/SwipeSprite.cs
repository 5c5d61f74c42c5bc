using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>A stroke over a run of cells: the one under the finger, or that of a found word.</summary>
public sealed class SwipeSprite(Stroke stroke) : Pooled
{
    /// <summary>The board is still seen through a found word's stroke.</summary>
    public const float FoundOpacity = .7f;

    private Vector2 from, to;

    public Color Color => stroke.Color;

    public static void Layout(SceneObject swipe) => swipe.Add(new SwipeSprite(swipe.Stroke("Stroke", LetterBlock.Pitch, Color.White)));

    public override void Init()
    {
        Tweens.Kill(stroke.Band);
        stroke.Clear();
        stroke.Pitch = LetterBlock.Pitch;
    }

    /// <summary>Takes effect when the stroke is next laid out.</summary>
    public void SetColor(Color color) => stroke.Color = color;

    /// <summary>Lays the stroke over a run of cells, as the swipe in progress.</summary>
    public void SetSwipe(Point start, SWIPE_DIRECTION direction, int length)
    {
        from = PlaceOf(start);
        to = PlaceOf(start + RoreZururo.GetSwipeDirectionValue(direction) * (length - 1));
        stroke.Swipe(from, to);
    }

    /// <summary>The size of a found word's band, in layout units.</summary>
    public Vector2 GetBgSize() => stroke.Band.Owner.Size;

    /// <summary>Turns the swipe into the band of a found word. A visible band fades from its solid colour to this opacity.</summary>
    public void SetFound(float opacity)
    {
        stroke.Found(from, to).Band.Opacity = opacity;
        stroke.Band.Prepare().Forget();
        if (opacity > 0)
            stroke.Band.TweenOpacity(opacity, .3).From(Color.White);
    }

    public void Appear() => stroke.Band.TweenOpacity(FoundOpacity, PlayBoard.AppearsIn);
    public void Hide() => stroke.Band.TweenOpacity(0, PlayBoard.HidesIn);

    private static Vector2 PlaceOf(Point cell) => RoreZururo.GetIndexToBoardPos(cell).XY() * View.UnitsPerWorld;
}
