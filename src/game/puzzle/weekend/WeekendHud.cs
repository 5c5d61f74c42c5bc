/*
 * Draws a clock, a time bar and one of two panels, and holds no game state: callers pass in the
 * seconds, steps and points. Build attaches the component to a hidden layer, and OnAttached
 * creates the parts that the other methods animate. Begin resets them and shrinks them to nothing,
 * so Opening has to follow before anything can be seen. During play, ShowTime moves the clock,
 * while ShowScore or SetWeekendProgress updates the panel that Begin chose. Init stops the
 * animations and hides the layer again.
 */
using System.Globalization;
using Lexiglade.Look;
using Lexiglade.Rewards;

namespace Lexiglade.Puzzle;

/// <summary>Shows the clock above a weekend game, and the score or, in the practice game, the progress towards the gift.</summary>
public sealed class WeekendHud : Component
{
    private const float StarSize = 46, StarGap = 5, GiftScale = 70 / 270f, GainY = 460;

    private static readonly Color LateEdge = Color.Hex("#A8281E");

    private SceneObject clock = null!, bars = null!, score = null!, star = null!, practice = null!;
    private Text timerText = null!, lateTimerText = null!, countText = null!, gainText = null!;
    private ProgressBar timeProgress = null!, progress = null!;

    public GiftBox GiftBox { get; private set; } = null!;

    public static WeekendHud Build(SceneObject page) => page.Layer("WeekendHud").Hidden().Add<WeekendHud>();

    public static string StepsOf(int step) => $"{step}/{RoreZururo.GetWeekendAnswerCount()}";

    /// <summary>
    /// The cast keeps the fraction: with 12 answers, step 3 gives 0.25, where whole-number division
    /// would give 0.
    /// </summary>
    public static float ShareOf(int step) => step / (float)RoreZururo.GetWeekendAnswerCount();

    public void Init()
    {
        // Tweens are stopped by target, so each animated object is named. The component itself
        // stands for the sequence in ShowScore, which could otherwise still write an old total.
        // The gain text fades, but its owner moves, so both are listed.
        foreach (var part in (object[])[this, clock, bars, score, timeProgress, progress, gainText, gainText.Owner])
            Tweens.Kill(part);

        Owner.Active = false;
    }

    /// <summary>Prepares the display for a game. Nothing is visible before the <see cref="Opening"/>.</summary>
    public void Begin(bool isPractice)
    {
        (Owner.Active, practice.Active, score.Active, GiftBox.Owner.Active) = (true, isPractice, !isPractice, true);
        (progress.Share, progress.Label.Value, gainText.Opacity) = (0, StepsOf(0), 0);
        GiftBox.Init();
        SetScore(0);
        score.Scaled(1);
        // Opening grows the clock from 0 and the bars from no width. Both panels, the gift and the
        // gain text are under the bars, so they stay unseen too.
        clock.Scaled(0);
        bars.Scale = new Vector2(0, 1);
    }

    public void Opening()
    {
        clock.Swell(1.2f, settlesIn: .15);
        new Sequence(bars).Append(bars.TweenScaleX(1.2f, .2)).Append(bars.TweenScaleX(1, .15));
    }

    /// <param name="barTakes">How long the bar takes to get there, in seconds.</param>
    public void ShowTime(int seconds, bool isLate, float barTakes)
    {
        (timerText.Owner.Active, lateTimerText.Owner.Active, timeProgress.Tone) = (!isLate, isLate, isLate ? Tone.Coral : Tone.Leaf);
        (isLate ? lateTimerText : timerText).Value = string.Create(CultureInfo.InvariantCulture, $"{seconds / 60:00}:{seconds % 60:00}");
        // A fill still running from the last call would compete with the new one for the bar's
        // share.
        Tweens.Kill(timeProgress);
        timeProgress.FillTo(seconds / (float)WeekendGame.Seconds, barTakes).Ease(Ease.Linear);
    }

    public void Pulse() => clock.Swell(1.2f, growsIn: .4);

    public void SetWeekendProgress(int step, float delay)
    {
        progress.Label.Value = StepsOf(step);
        // The label changes at once, but the bar waits for the delay.
        progress.FillTo(ShareOf(step), .5).Delay(delay);
    }

    /// <summary>Shows the new points beside the score, and after the delay the new score.</summary>
    public void ShowScore(int total, int points, float delay)
    {
        gainText.Value = $"+{points}";
        gainText.At(140, GainY - 60).Faded(1).Owner.TweenY(GainY, delay).Ease(Ease.OutBack);
        // With a delay of 0.5, the text arrives at 0.5 s, starts to fade at 0.8 s and is gone at
        // 1.1 s.
        gainText.TweenOpacity(0, .3).Delay(delay + .3);
        new Sequence(this).Wait(delay).Call(() => SetScore(total)).Append(score.Swell(1.2f, growsIn: .3));
    }

    protected override void OnAttached()
    {
        clock = Owner.Child("Clock").Put(280, 60).AtHead();
        clock.Icon("Icon", "clock", 60).Put(208, 58);
        timerText = clock.Headline("Time", "", 42, TextAlign.Left).Put(250, 60);
        // It has the same place as the normal time but its own edge colour. ShowTime activates
        // just one of the two.
        lateTimerText = clock.Headline("Time", "", 42, TextAlign.Left, LateEdge).Put(250, 60);

        bars = Owner.Child("Bars");
        timeProgress = bars.ProgressBar("TimeBar", 600, 28, Tone.Leaf, share: 1).Put(360, 122);
        score = bars.Sheet("Score", 160, 50, corner: 25, Tone.Cream, lip: 5, shadow: .25f).Put(360, 180).Owner;
        star = score.Icon("Star", "star", StarSize).Owner;
        countText = score.Text("Count", "", StarSize * .6f, align: TextAlign.Left);
        gainText = bars.Headline("Gain", "", 40, edge: Tone.Marigold.Lip);

        practice = bars.Sheet("Practice", 330, 50, corner: 25, Tone.Cream, lip: 5, shadow: .25f).Put(350, 180).Owner;
        progress = practice.ProgressBar("Progress", 266, 32, Tone.Marigold, 0, StepsOf(0), RoreZururo.GetWeekendAnswerCount());
        progress.Put(337, 180);
        GiftBox = GiftBox.Make(practice, "Gift").Put(510, 174).Scaled(GiftScale);
    }

    private void SetScore(int total)
    {
        countText.Value = total.ToString(CultureInfo.InvariantCulture);
        // Centres star and number as one group, so this must run again whenever the text changes.
        // For a text 49 wide the group is 100 wide: left is -50, the star's centre -27, and the
        // text runs from 1 to 50.
        float left = -(StarSize + StarGap + countText.PreferredWidth) / 2;
        star.At(left + StarSize / 2, 0);
        countText.At(left + StarSize + StarGap, -1);
    }
}
