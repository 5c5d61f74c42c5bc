/*
 * Scripts visits to the running game and reports figures about them through TimedGame.Tell and the
 * player's longest frame. Named turns a name into one of the scripts, and each waits until the
 * page takes clicks before it does anything else. FirstPage and Tour are about the time of moves
 * and frames, Rest about the processor's work, Memory about the working set, while Advance only
 * prepares the stored state. Small helpers wait for a popup, sheet or slide to finish, because the
 * next move relies on the screen that the last one left. TellShareOfCore also serves the chat's
 * visit.
 */
using Lexiglade.Device;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Tessel;
using static Lexiglade.Benchmarks.Player;

namespace Lexiglade.Benchmarks;

/// <summary>What a player does in the timed game, each from the start of the process.</summary>
internal static class Visits
{
    public const string WayIn = "way in", LongestOnTheWay = "longest", EnteringALevel = "entering the first level", AtHome = "at home";

    /// <summary>The tenth chapter ends with a large board.</summary>
    private const int Chapter = 9;

    /// <summary>
    /// Seconds let pass before a measurement, then seconds measured. Memory waits twice the first,
    /// 20 s.
    /// </summary>
    private const double SecondsUntilRest = 10, SecondsWatched = 15;

    /// <summary>From level 3 on a booster hops a few times for the player who seems stuck, before a level comes to rest.</summary>
    private const double HopsEndAfter = 20;

    /// <summary>
    /// Main stands last, so a round through the tabs ends there.
    /// </summary>
    private static readonly string[] Tabs = ["Shop", "Covey", "Tallyboard", "Main"];

    /// <summary>
    /// The match is exact, including case, and an unknown name throws. nameof gives only the last
    /// part, so the team's visit is called "Chat". A new visit can't be reached by name until it
    /// has an arm here.
    /// </summary>
    public static Func<Player, Task> Named(string name) => name switch
    {
        nameof(FirstPage) => FirstPage,
        nameof(Advance) => Advance,
        nameof(Tour) => Tour,
        nameof(Rest) => Rest,
        nameof(Memory) => Memory,
        nameof(TeamVisit.Chat) => TeamVisit.Chat,
        _ => throw new ArgumentException($"There is no visit named '{name}'."),
    };

    public static async Task FirstPage(Player player)
    {
        await player.UntilPageTakesClicks();
        // The clock counts in seconds and the figure is in milliseconds: 1.2 s after the first
        // picture is told as 1200.
        TimedGame.Tell(WayIn, (Run.Clock.RealTime - player.FirstPicture) * 1000);
        player.TellLongestFrame(LongestOnTheWay);
    }

    /// <summary>Leaves a player in the store who has had all lessons, and stands before the last level of a chapter.</summary>
    public static async Task Advance(Player player)
    {
        await player.UntilPageTakesClicks();
        Preferences.Set("DAILYPUZZLE_TUTORIAL_STATE", "DONE");
        Preferences.Set(CoveyPage.TutorialKey, 1);
        Play.DailyCommands.PutTodayBehind();
        Preferences.Set("BG_Index", Chapter);
        // Chapter counts from zero, so 9 is the tenth pack, and ^1 takes its last level.
        RoreZururo.AdvanceTo(Root.Data.packs[Chapter].levels[^1].index);
    }

    /// <summary>Goes through the whole game and reports the longest frame of each move. Every move is made for the first time.</summary>
    public static async Task Tour(Player player)
    {
        await player.UntilPageTakesClicks();
        await Step("start, and a first look at the home page", player.Watch(.5));
        await Step("sliding to the chapters", SlideTo(player, "Package"));
        // Takes the ninth chapter object in the order found, index 8. ElementAt throws if there
        // are fewer.
        Home.Owner.GetAllBelow<PackageObject>().ElementAt(Chapter - 1).Select();
        await Step("unfolding a chapter", player.Watch(.6));
        var list = Home.Owner.GetBelow<LevelPage>()!.scrollRect;
        list.VerticalPosition = 1;
        // The condition does the scrolling: each check moves the list down by 1/90 of its range,
        // so it takes about 90 checks from 1 to 0. The comparison uses the value just assigned,
        // not one read back from the list.
        await Step("scrolling through all chapters", player.Until(() => (list.VerticalPosition -= 1 / 90f) <= 0));
        foreach (string tab in Tabs)
            await SlideTo(player, tab);

        // One figure stands for the slides to all four tabs, as it is told only after the loop.
        player.TellLongestFrame("sliding to the other tabs");
        await Step("the calendar", player.LookAt(() => TZLPopupManager.Show("DailyPuzzlePopup", Home)));
        await Step("the settings", player.LookAt(() => Home.ButtonAction("Setting")));
        foreach (string notice in new[] { "Quit", "Disconnected", "Rate", "RateAction", "StoreUpdate", "CoveyTutorial" })
            await player.LookAt(() => TZLPopupManager.Show($"{notice}Popup", Home));

        // Shown apart from the loop because it takes an argument of its own, but counted in the
        // same figure as the other notices.
        await player.LookAt(() => TZLPopupManager.Show("SyncNetworkPopup", Home, SyncNetworkPopup.TRYAGAIN_TYPE.INTERNET));
        player.TellLongestFrame("the notices");
        await Step("an offer", player.LookAt(() => Home.ButtonAction("Starter")));
        await Step("the end of all levels", player.LookAt(() => TZLPopupManager.Show("AllClearPopup", Home)));

        await Step("the daily gift", TakeDailyGift(player));
        await Step("the daily mission", player.LookAt(() => Home.ButtonAction("DailyMission")));
        await Step("a message, the apology and the welcome", LookAtOtherGifts(player));
        foreach (string offer in new[] { "RewardPopup", "FreeBoosterPopup" })
            await player.LookAt(() => TZLPopupManager.Show(offer, Home));

        player.TellLongestFrame("the offers of a video");
        // The callbacks are empty, so nothing follows from how the card or the riddle ends. The
        // last number is how many seconds each stays open.
        await Step("an ad's card", LookAtAd(player, new AdCard(AdTexts.Instance.NextCard(), () => { }, () => { }).Open, 1));
        await Step("an ad's riddle", LookAtAd(player, new AdRiddle(AdTexts.Instance.NextRiddle(), () => { }, () => { }).Begin, 11));
        await Step(EnteringALevel, player.EnterLevel());
        await Step("the bonus words", player.LookAt(() => Click(Level, "BounsWord")));
        await Step("the shop over a level", player.LookAt(() => TZLPopupManager.Show("NewShopPopup", Level)));
        await Step("the level's menu", player.LookAt(() => Click(Level, "Setting")));
        await player.Swipe(Level.playBoard.boardWordList[0]);
        await Step("the first word", player.Watch(1.5));
        await Step("the dictionary", player.LookAt(() => Click(Level, "Dictionary")));
        await Step("all other words, and the result", player.ClearLevel());
        // Has to come before going on, since the popup is shown over the level that was just
        // cleared.
        await Step("collecting for the mission", CollectForMission(player));
        await Step("on to the next chapter", player.GoOn());

        // The move has already begun when this runs, because C# evaluates the argument, and so
        // starts the task, before the call. Step only waits for its end and then tells the longest
        // frame under the given name. Steps must therefore be awaited one by one, or their frames
        // would mix.
        async Task Step(string what, Task doing)
        {
            await doing;
            player.TellLongestFrame(what);
        }
    }

    /// <summary>
    /// Forgets the day of the last gift and lets the home page enter again, which brings up the
    /// gift's popup. The fixed waits leave time between the clicks, and the last wait makes sure
    /// that no popup is left over the next step.
    /// </summary>
    private static async Task TakeDailyGift(Player player)
    {
        Preferences.Delete(DailyGift.LastDayKey);
        Home.OnWillEnter(null);
        await player.Until(() => TZLPopupManager.CurrentPopup is DailyRewardPopup);
        await player.Watch(.7);
        Click(TZLPopupManager.CurrentPopup!, "02");
        await player.Watch(1.6);
        Click(TZLPopupManager.CurrentPopup!, "Claim");
        await player.Until(() => TZLPopupManager.CurrentPopup == null);
    }

    /// <summary>
    /// Prepares the causes of three popups first, then enters the home page once and hides them one
    /// after another. The list's order must be the order in which they appear, since each wait is
    /// for one name only.
    /// </summary>
    private static async Task LookAtOtherGifts(Player player)
    {
        CCCustom.Instance.CCCustomMessageArrived(new() { idx = "1", title = "A gift", desc = "Thanks", item = "magic", amount = "1" });
        Preferences.Delete(SendRewardPopup.StateKey);
        // Sets the stored day 20 days before the game's present day.
        Preferences.SetDate("WELCOMEBACK_DAY", Run.Clock.Now.AddDays(-20));
        Home.OnWillEnter(null);
        foreach (string gift in new[] { "CCCustomPopup", "SendRewardPopup", "WelcomeBackPopup" })
        {
            // While no popup is open the name is null, which equals none of the gifts, so the wait
            // goes on.
            await player.Until(() => TZLPopupManager.CurrentPopup?.Name == gift);
            await player.Watch(.7);
            TZLPopupManager.CurrentPopup!.Hide();
        }

        await player.Watch(.2);
    }

    /// <summary>
    /// The end is fixed before the sheet opens, so the time that opening takes is part of the given
    /// seconds. The sheet must still be open at the end, because the topmost one is cancelled
    /// without a check for null.
    /// </summary>
    private static async Task LookAtAd(Player player, Action open, double seconds)
    {
        double end = Run.Clock.RealTime + seconds;
        open();
        await player.Until(() => Run.Clock.RealTime >= end);
        Sheets.Top!.Cancel();
        await player.Watch(.3);
    }

    /// <summary>
    /// Done as soon as the popup of the cleared level is the current one, so the level must have
    /// been cleared before.
    /// </summary>
    private static Task CollectForMission(Player player)
    {
        TZLPopupManager.Show(nameof(CollectItemPopup), Level);
        return player.Until(() => TZLPopupManager.CurrentPopup is ClearPopup);
    }

    public static async Task Rest(Player player)
    {
        await player.UntilPageTakesClicks();
        await TellShareOfCore("the home page, music on");
        // Both numbers count from zero: pack 0, level 1 is level 2.
        PlayPage.ChangeTo(0, 1, GAME_MODE.NORMAL);
        await player.UntilState(GAME_STATE.PLAY);
        await TellShareOfCore("level 2, music on");
        PlayPage.ChangeTo(Chapter, 0, GAME_MODE.NORMAL);
        // The state is still PLAY from level 2 here. Without waiting for LOADING first, the next
        // wait could end at once, and the old level would be measured.
        await player.UntilState(GAME_STATE.LOADING);
        await player.UntilState(GAME_STATE.PLAY);
        // Together with the wait inside TellShareOfCore, 30 s pass before the watching begins.
        await Wait.Seconds(HopsEndAfter);
        await TellShareOfCore("a large level, music on");
    }

    /// <summary>
    /// Tells the processor time of the whole process as a percentage of real time: 0.3 s of work
    /// within 15 s gives 2. Several busy threads can bring it above 100. It divides by the time
    /// that really passed, as a wait may last longer than asked.
    /// </summary>
    public static async Task TellShareOfCore(string what)
    {
        await Wait.Seconds(SecondsUntilRest);
        var (used, began) = (Environment.CpuUsage.TotalTime, Run.Clock.RealTime);
        await Wait.Seconds(SecondsWatched);
        TimedGame.Tell(what, 100 * (Environment.CpuUsage.TotalTime - used).TotalSeconds / (Run.Clock.RealTime - began));
    }

    /// <summary>A long visit: what a player sees first, then 40 levels and all tabs, then twice as many levels again.</summary>
    public static async Task Memory(Player player)
    {
        await player.UntilPageTakesClicks();
        await TellMemory(AtHome);
        int played = 0;
        // These are totals, not rounds: played is kept between the turns, so each turn adds 40
        // levels.
        foreach (int levels in new[] { 40, 80, 120 })
        {
            await player.EnterLevel();
            // Shortens the play, and is set back to 1 before the tabs and the measurement, which
            // run at normal speed.
            Run.Clock.Scale = 8;
            for (; played < levels; played++)
            {
                await player.ClearLevel();
                await player.GoOn();
            }

            Run.Clock.Scale = 1;
            TZLPageManager.Change(nameof(MainPage));
            await player.UntilPageTakesClicks();
            foreach (string tab in Tabs.Prepend("Package"))
                await SlideTo(player, tab);

            await TellMemory($"after {levels} levels");
        }

        // Waits 20 s, then tells the physical memory of the process in millions of bytes:
        // 250,000,000 bytes give 250.
        async Task TellMemory(string when)
        {
            await Wait.Seconds(2 * SecondsUntilRest);
            TimedGame.Tell(when, Environment.WorkingSet / 1e6);
        }
    }

    /// <summary>
    /// The fixed wait covers the slide itself, and the second one lasts until no lock holds the
    /// screen, so that the next click is taken.
    /// </summary>
    private static async Task SlideTo(Player player, string tab)
    {
        Home.ButtonAction(tab);
        await player.Watch(.6);
        await player.Until(() => !Q7RModule.Core.ScreenLock.IsAnyLock);
    }
}
