/*
 * Builds the three views of the popup, of which OnWillEnter shows one, and the coin bar that they
 * share. Their buttons lead to OnButton, which ignores clicks during a video, a glide or closing,
 * and then acts on the name of the button. So the names given here must match the cases in
 * ButtonAction.
 */
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Store;

namespace Lexiglade.Events;

public partial class WeekendPopup
{
    /// <summary>
    /// Has one clock for each view. CountDown writes to them all, hidden or not.
    /// </summary>
    private readonly List<Countdown> clocks = [];
    private SceneObject[] views = [];
    private StandingsList standings = null!;
    private ChanceInfoLogger chanceLogger = null!;
    private CoinBar coinBar = null!;

    public static void Layout(SceneObject root) => root.Add<WeekendPopup>().Build();

    private void Build()
    {
        chanceLogger = Owner.Add(new ChanceInfoLogger { failList = ["Close"], rewardList = ["Reward"] });
        var form = VeiledForm();
        // The order must match the constants Practice, Introduction and Ranking, as OnWillEnter
        // compares the index with the type.
        views = [PracticeView(form), IntroductionView(form), RankingView(form)];
        coinBar = CoinBar.AddTo(Owner, shop: true);
        coinBar.pill.Button.OnClick(OnButton);
    }

    private SceneObject Frame(SceneObject form, string name, float top, float bottom, float margin = 84, string? fox = null)
    {
        var view = form.Layer(name).Hidden();
        view.Popup(top, bottom, "Weekend league", margin: margin, fox: fox).Close!.OnClick(OnButton);
        return view;
    }

    /// <summary>The play button, between the question mark and the video.</summary>
    private void Buttons(SceneObject view, float y, float margin = 112)
    {
        const float Middle = Placing.StageWidth / 2;
        // The 42 is half a round button, so the outer buttons end at the margin. With a middle of
        // 360 and a margin of 112, aside is 206 and the play button is 304 wide, which leaves gaps
        // of 12.
        float aside = Middle - margin - 42;
        view.RoundButton("Help", "help", 84).Put(Middle - aside, y).OnClick(OnButton);
        view.TextButton("Play", "Play", Tone.Marigold, 2 * (aside - 54)).Put(Middle, y).OnClick(OnButton);
        view.RoundButton("Reward", "video", 84).Put(Middle + aside, y).OnClick(OnButton);
    }

    private SceneObject PracticeView(SceneObject form)
    {
        var view = Frame(form, "Practice", 340, 1090, fox: "wow");
        WeekendIntroducePopup.Example(view, 428, $"{RoreZururo.GetWeekendAnswerCount()} words");
        view.Present("Gift", "red", 68).Put(158, 866);
        view.Goods("Prize", [Good.Prize("coin", WeekendGame.PracticePrize)], 46, align: TextAlign.Left).Put(202, 872);
        clocks.Add(view.Countdown("Time", "", align: TextAlign.Right).Put(600, 872));
        Buttons(view, 994);
        return view;
    }

    private SceneObject IntroductionView(SceneObject form)
    {
        var view = Frame(form, "Introduction", 380, 1050, fox: "happy");
        PlacePrizes.Podium(view).Put(360, 676);
        view.Lines("Text", "Your best game of the week counts.\nPlaces {1 to 10} win a prize.", 26).Put(360, 750);
        clocks.Add(view.Countdown("Time", "").Put(360, 840));
        Buttons(view, 950);
        return view;
    }

    private SceneObject RankingView(SceneObject form)
    {
        var view = Frame(form, "Standings", 150, 1190, margin: 40);
        view.Lines("Text", "{Set the highest score}\nand get more awesome rewards!", 26).Put(360, 272);
        clocks.Add(view.Countdown("Time", "").Put(360, 348));
        // Needed even if this view is never shown, because OnButton and OnDidLeave use the
        // standings for every type.
        standings = StandingsList.AddTo(view);
        Buttons(view, 1114, margin: 56);
        return view;
    }
}
