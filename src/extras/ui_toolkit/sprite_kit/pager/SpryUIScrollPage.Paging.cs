/*
 * Turns presses on the area into page changes. OnPress stops a running move and notes the scroll
 * value and time; OnRelease compares them with the present ones, PageAfter picks the page, and
 * TweenPage scrolls there. ChangePage takes the same way for callers, or jumps without animation.
 * Scroll values run from 0 to 1 over all pages, so page and value convert through valuePerPage.
 */
using Lexiglade.UiFramework;

namespace Lexiglade.SpriteKit;

// Which page a drag or a flick leads to, and the way there.
public partial class SpryUIScrollPage
{
    private const float PagingSeconds = .5f;

    /// <summary>Scroll values with a smaller difference count as equal, because they are calculated from a position.</summary>
    private const float Same = 1e-6f;

    private Tween? tween;
    private float downValue, prevDestinationValue;
    private double pressTime;
    private int prevPageIndex;

    /// <summary>The share of a page that a slow drag must cover.</summary>
    public float movementSensitivity { get; set; } = .2f;

    /// <summary>A press of fewer seconds is a flick.</summary>
    public float accelerationThresholdTime { get; set; } = .3f;

    /// <summary>The share of a slow drag's way that a flick must cover in a second.</summary>
    public float accelerationSensitivity { get; set; } = .5f;

    public bool IsTweening => tween is { IsPlaying: true };

    /// <summary>
    /// Five pages have four steps between them, so a step is 0.25. Fewer than two pages give 1,
    /// which avoids a division by zero.
    /// </summary>
    private float valuePerPage => pageCount < 2 ? 1 : 1f / (pageCount - 1);
    private float threshold => Math.Min(valuePerPage * movementSensitivity, 1);

    public void GoToNextPage() => ChangePage(pageIndex + 1, withAnimation: true, PagingSeconds);
    public void GoToPrevPage() => ChangePage(pageIndex - 1, withAnimation: true, PagingSeconds);

    public void ChangePage(int pageIndex, bool withAnimation, float duration)
    {
        int index = Clamped(pageIndex);
        if (index != PageIndex && withAnimation)
        {
            TweenPage(duration, valuePerPage * index);
        }
        else if (index != PageIndex)
        {
            tween?.Kill();
            area?.Value = valuePerPage * index;
        }

        PageIndex = index;
    }

    protected override void OnEnabled()
    {
        area?.BackgroundItem.OnDown += OnPress;
        area?.BackgroundItem.OnRelease += OnRelease;
    }

    protected override void OnDisabled()
    {
        area?.BackgroundItem.OnDown -= OnPress;
        area?.BackgroundItem.OnRelease -= OnRelease;
    }

    private void OnPress(SpryUIItem item)
    {
        if (pageCount < 2)
            return;

        tween?.Kill();
        (downValue, pressTime) = (area!.Value, Run.Clock.RealTime);
    }

    private void OnRelease(SpryUIItem item)
    {
        if (pageCount >= 2)
            ProcessPaging(PagingSeconds);
    }

    private void ProcessPaging(float duration)
    {
        float upValue = area!.Value, moved = upValue - downValue;
        if (moved == 0)
        {
            // A press may have stopped a move halfway. Released without a drag, it goes on to the
            // current page in a share of the time: 0.1 astray at 0.25 per page takes 0.2 of 0.5
            // seconds.
            float astray = Math.Abs(upValue - valuePerPage * pageIndex);
            if (astray > Same)
                TweenPage(duration * astray / valuePerPage, valuePerPage * pageIndex);

            return;
        }

        int index = Clamped(PageAfter(moved, (float)(Run.Clock.RealTime - pressTime)));
        // The drag has already covered part of the way, so 0.1 of 0.25 leaves 0.3 of 0.5 seconds.
        // A drag longer than a page makes this negative, which TweenPage raises to 0.
        TweenPage(duration * (1 - Math.Abs(moved) / valuePerPage), valuePerPage * index);
        if (index != pageIndex)
            PageIndex = index;
    }

    private int PageAfter(float moved, float seconds)
    {
        bool isFlick = seconds < accelerationThresholdTime;
        // With five pages a slow drag must exceed 0.25 * 0.2 = 0.05, but a flick of 0.1 seconds
        // only 0.05 * 0.5 * 0.1 = 0.0025.
        if (Math.Abs(moved) <= (isFlick ? threshold * accelerationSensitivity * seconds : threshold))
            return pageIndex;

        int neighbour = pageIndex + Math.Sign(moved);
        if (pageLengthIsScreen)
            return neighbour;

        int nearest = Math.Max(0, (int)MathF.Round(area!.Offset / PageGap));
        // A flick is often too short to bring another page nearest, so it still moves on by one.
        // The result may lie past an end; the caller clamps it.
        return isFlick && nearest == pageIndex ? neighbour : nearest;
    }

    private void TweenPage(float duration, float destination)
    {
        // A move already on its way there keeps its pace instead of starting again.
        if (IsTweening && destination == prevDestinationValue)
            return;

        tween?.Kill();
        prevDestinationValue = destination;
        tween = Tweens.Float(this, area!.Value, destination, Math.Max(0, duration), value => area.Value = value)
            .Ease(Ease.OutQuad)
            .OnComplete(() =>
            {
                // prevPageIndex changes only after the event is sent, so the listener gets the
                // page on which the previous completed move ended.
                eventListener?.Send("OnCompleteSwipe", prevPageIndex);
                prevPageIndex = pageIndex;
            });
    }
}
