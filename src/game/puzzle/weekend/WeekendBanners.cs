/*
 * Builds the ribbons and a dark curtain once, when attached, and then only shows, moves and hides
 * them. Init puts all of them back to hidden and stops what is still running. The label and the
 * flashed ribbons hide themselves, while the end of the time needs three calls in order:
 * ShowTimesUp, HideTimesUp and LiftCurtain.
 */
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Puzzle;

/// <summary>The ribbons that cross a weekend game: the practice's label, the start, the end of the time, and the win.</summary>
public sealed class WeekendBanners : Component
{
    private const float OverBoardY = 800, LabelWay = 800, DropsIn = .22f, DropsFrom = 260;

    /// <summary>When the start sound says "go", in seconds.</summary>
    private const float GoAt = 1;

    private SceneObject label = null!, ready = null!, go = null!, timesUp = null!, nailedIt = null!;
    private Veil curtain = null!;

    private SceneObject[] All => [label, ready, go, timesUp, nailedIt, curtain.Owner];

    public static WeekendBanners Build(SceneObject page) => page.Layer("WeekendBanners").Add<WeekendBanners>();

    public void Init()
    {
        // Flash ties its sequences to this component, and one that still waits would show its
        // ribbon after the reset. The tweens on the ribbons themselves are stopped in the loop.
        Tweens.Kill(this);
        foreach (var banner in All)
        {
            banner.KillTweens();
            banner.Active = false;
        }
    }

    public IEnumerator<Wait> ShowLabel()
    {
        TZLSound.Play("clue_show");
        label.At(LabelWay, 0).Active = true;
        label.TweenX(0, .5).Ease(Ease.OutExpo);
        // Counts from the start of the slide, so the label rests for one second before it leaves.
        yield return Wait.Seconds(1.5);
        yield return label.TweenX(-LabelWay, .5).Ease(Ease.InExpo);
        label.Hidden();
    }

    public void ShowStart()
    {
        Flash(ready, at: 0, lasts: GoAt);
        Flash(go, at: GoAt, lasts: .5f);
        // The "Go!" ribbon is still inactive here, so its art is only reached by including
        // inactive objects.
        Owner.PrepareArt(includeInactive: true);
    }

    public void ShowNailedIt() => Flash(nailedIt, at: 0, lasts: 2);

    public void ShowTimesUp()
    {
        // Restores the scale, which HideTimesUp leaves at 0 when the time runs out again after a
        // continue.
        curtain.Owner.Active = timesUp.At(0, DropsFrom).Scaled(1).Active = true;
        timesUp.TweenY(0, DropsIn).Ease(Ease.OutBack);
    }

    /// <summary>Hides the ribbon, but not the curtain, because the score may be counted up before the popup opens.</summary>
    public void HideTimesUp() => timesUp.TweenScale(0, .15).OnComplete(() => timesUp.Hidden());

    public void LiftCurtain() => curtain.FadeTo(0, .3).OnComplete(() => curtain.Hidden());

    protected override void OnAttached()
    {
        label = Owner.Child("Practice");
        label.Ribbon("Ribbon", "Practice", Tone.Sky, 560, 130);
        label.Headline("Goal", $"{RoreZururo.GetWeekendAnswerCount()} words in 2 minutes", 40).At(0, -140);
        ready = Owner.Ribbon("Ready", "Ready?", Tone.Sky, 560, 130).Put(360, OverBoardY).Owner;
        go = Owner.Ribbon("Go", "Go!", Tone.Leaf, 560, 130).Put(360, OverBoardY).Owner;
        nailedIt = Owner.Ribbon("NailedIt", "Nailed it!", Tone.Leaf, 560, 130).Put(360, OverBoardY).Owner;
        curtain = Owner.Curtain(opacity: .74f, fadeSeconds: DropsIn);
        timesUp = Owner.Ribbon("TimesUp", "Time’s up!", Tone.Coral, 560, 130).Owner;
        // Must stay last, because it goes through all the fields that are set above.
        Init();
    }

    /// <summary>
    /// With at 1 and lasts .5, the ribbon appears at 1, is full size at 1.22, shrinks from 1.38 and
    /// is gone at 1.5. A ribbon must last longer than .34 seconds, or growing and shrinking would
    /// overlap.
    /// </summary>
    private void Flash(SceneObject ribbon, float at, float lasts)
    {
        const float LeavesIn = .12f;
        new Sequence(this).Wait(at).Call(() => ribbon.Active = true)
            .Append(ribbon.Scaled(0).TweenScale(1, DropsIn).Ease(Ease.OutBack))
            .Insert(at + lasts - LeavesIn, ribbon.TweenScale(0, LeavesIn).Ease(Ease.InQuad))
            .OnComplete(() => ribbon.Hidden());
    }
}
