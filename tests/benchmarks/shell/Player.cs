using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Benchmarks;

/// <summary>Plays the game in its window, and notes the longest time from one frame to the next: at best a sixtieth of a second.</summary>
internal sealed class Player
{
    private const double Patience = 30;

    private readonly Clock clock = Run.Clock;
    private double lastFrame, longest;

    public Player()
    {
        Run.EarlyStep += () => (longest, lastFrame) = (Math.Max(longest, clock.RealTime - lastFrame), clock.RealTime);
        Log.Hook += line =>
        {
            if (line.Text.StartsWith(WindowProcess.FirstPictureLine, StringComparison.Ordinal))
                (FirstPicture, lastFrame, longest) = (clock.RealTime, clock.RealTime, 0);
        };
    }

    public static MainPage Home => TZLPageManager.Find<MainPage>()!;
    public static PlayPage Level => TZLPageManager.Find<PlayPage>()!;

    public double FirstPicture { get; private set; }

    /// <summary>Reports the longest frame since the last report, in milliseconds.</summary>
    public void TellLongestFrame(string of)
    {
        TimedGame.Tell(of, longest * 1000);
        longest = 0;
    }

    /// <summary>Forgets the frames so far: those of a window at rest are long on purpose.</summary>
    public void SkipFrames() => longest = 0;

    public async Task Until(Func<bool> done)
    {
        double giveUp = clock.RealTime + Patience;
        do
        {
            await Wait.NextFrame;
            TurnDownOffer();
            if (lastFrame > giveUp)
                throw new TimeoutException($"The game stands at {TZLPopupManager.CurrentPopup?.Name}, {RoreZururo.gameState}.");
        }
        while (!done());
    }

    public Task Watch(double seconds)
    {
        double end = clock.Time + seconds;
        return Until(() => clock.Time >= end);
    }

    public Task UntilPageTakesClicks() =>
        Until(() => Director.InitEnd && TZLPageManager.CurrentPage is { InputEnabled: true } && !Q7RModule.Core.ScreenLock.IsLock);

    public Task UntilState(GAME_STATE state) => Until(() => RoreZururo.gameState == state);

    public async Task EnterLevel()
    {
        Home.ButtonAction("Play");
        await UntilPageTakesClicks();
        await UntilState(GAME_STATE.PLAY);
    }

    public async Task Swipe(BoardWord word)
    {
        var first = HeadlessHost.CenterOf(word.BlockOf(0).Owner);
        var last = HeadlessHost.CenterOf(word.BlockOf(word.answer.Length - 1).Owner);
        foreach (var step in new[] { InputEvent.Press(first), InputEvent.Move(last), InputEvent.Release(last) })
        {
            Input.Send(step);
            await Watch(.1);
        }
    }

    public async Task ClearLevel()
    {
        while (Level.playBoard.boardWordList.Find(word => !word.isClear) is { } word)
            await Swipe(word);

        await UntilState(GAME_STATE.RESULT);
        await Watch(1);
    }

    public async Task GoOn()
    {
        Click(TZLPopupManager.CurrentPopup!, "Next");
        await UntilState(GAME_STATE.PLAY);
    }

    /// <summary>Opens a popup, looks at it and closes it.</summary>
    public async Task LookAt(Action open)
    {
        open();
        await Watch(.7);
        TZLPopupManager.CurrentPopup!.Hide();
        await Until(() => TZLPopupManager.CurrentPopup == null);
        await Watch(.1);
    }

    public static void Click(Component screen, string button) =>
        screen.Owner.GetAllBelow<Button>().First(each => each.Name == button).Click();

    /// <summary>Closes an offer that has opened by itself: after a chapter, on a hard level, or because today is a Saturday.</summary>
    private static void TurnDownOffer()
    {
        if (TZLPopupManager.CurrentPopup is Store.PurchasePopup { IsPlayingAnimation: false } offer && offer.GetWhere() == "popup")
            offer.Hide(false);
    }
}
