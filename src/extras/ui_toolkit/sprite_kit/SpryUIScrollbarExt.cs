using Q7RModule.Spryroot;

namespace Lexiglade.SpriteKit;

/// <summary>A thin dark bar at the view's right edge that shows only during a swipe, and is squeezed when the list is overdrawn.</summary>
public sealed class SpryUIScrollbarExt : SpryUIScrollbar
{
    /// <summary>By this share the drawn thumb is shorter than its room.</summary>
    private const float SCROLLBAR_OFFSET_MULIPLE = .05f;

    private const float WidthMillimeters = .5f, ShortestThumb = .1f, Slack = .0001f;
    private const float ShownOpacity = .5f, ShowSeconds = .2f, HideSeconds = .3f, HideDelay = .35f;

    private SceneObject? pivot, center, top, bot;
    private CanvasGroup? look;
    private float thumbImgLength;

    /// <summary>In world units.</summary>
    public float SCROLLBAR_WIDTH => field != 0 ? field : field = CXTool.ConvertMillimeterToWorldLength(WidthMillimeters);

    public Color matColor => Color.Black.WithAlpha(look?.Opacity ?? 0);

    /// <summary>The object's units per world unit.</summary>
    private float Units => Owner.WorldScale.Y is > 0 and var scale ? 1 / scale : 0;

    public void InitScrollBar(float visibleAreaLength, float contentLength)
    {
        if (Owner.Children.Count == 0)
            BuildThumb();

        UpdateScrollBar(visibleAreaLength, contentLength);
    }

    public void UpdateScrollBar(float visibleAreaLength, float contentLength)
    {
        scrollBarLength = visibleAreaLength;
        thumbLength = contentLength == 0 ? 0 : visibleAreaLength / contentLength * visibleAreaLength;
        thumbImgLength = (1 - SCROLLBAR_OFFSET_MULIPLE) * Math.Max(thumbLength, ShortestThumb * scrollBarLength);
        Owner.Position = Owner.Position with { X = View.ScreenToWorld(View.ScreenSize).X - 2 * SCROLLBAR_WIDTH };
        Owner.At(Owner.AnchoredPosition.X, 0);
        PlaceThumb();
    }

    public void AnimateShow() => Fade(ShownOpacity, ShowSeconds, delay: 0);
    public void AnimateHide() => Fade(0, HideSeconds, HideDelay);

    protected override void PlaceThumb()
    {
        base.PlaceThumb();
        UpdateScrollBarAppearance(RawValue < -Slack ? RawValue : RawValue > 1 + Slack ? RawValue - 1 : 0);
    }

    private void BuildThumb()
    {
        thumb = Owner.Child("Thumb");
        pivot = thumb.Child("Pivot");

        // Faded as one, so that the caps are no darker where they overlap the middle.
        look = pivot.Add(new CanvasGroup { Opacity = 0 });
        (center, top, bot) = (Piece("Center"), Piece("Top"), Piece("Bottom"));

        SceneObject Piece(string name) => pivot.Child(name).Add(new Fill { Color = Color.Black }).Owner;
    }

    /// <param name="overdraw">Below 0 past the start, above 0 past the end. The end that faces the pulled edge stays in place.</param>
    private void UpdateScrollBarAppearance(float overdraw)
    {
        float width = SCROLLBAR_WIDTH * Units;
        float lost = thumbLength > 0 ? Math.Min(thumbImgLength, Math.Abs(overdraw) * scrollBarLength / thumbLength * Units) : 0;
        float length = thumbImgLength - lost, pivotPosY = -(1 + SCROLLBAR_OFFSET_MULIPLE) * thumbImgLength / 2;
        center?.Sized(width, length);
        top?.Sized(width, width).At(0, length / 2);
        bot?.Sized(width, width).At(0, -length / 2);
        pivot?.At(0, pivotPosY - Math.Sign(overdraw) * lost / 2);
    }

    private void Fade(float opacity, float seconds, float delay)
    {
        if (look == null)
            return;

        // A hide that still waits for its delay would take the bar away in the middle of the next swipe.
        Tweens.Kill(look);
        look.TweenOpacity(opacity, seconds).Delay(delay).Ease(Ease.Linear).Id(Name);
    }
}
