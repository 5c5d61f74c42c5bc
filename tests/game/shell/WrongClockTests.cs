/*
 * Runs daily rewards, marks and counts through a clock that was wrong and is then put right. Each
 * case acts at one time, restarts at each later time to check that nothing is offered again, and
 * restarts once more on the next day, when all must be open. The local function in each test does
 * the restart and collects the state to compare.
 */
using Corvella.Promotion;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Lexiglade.Tests.Puzzle;

namespace Lexiglade.Tests.Shell;

/// <summary>Things that a player may do once a day, after the clock was wrong for a while. The right day is 10 March 2026.</summary>
public sealed class WrongClockTests
{
    private const string Right = "2026-03-10T12:00", NextDay = "2026-03-11T12:00";

    /// <summary>
    /// The clock is days or years ahead when the gift is taken, or in the last case right at first
    /// and then set back.
    /// </summary>
    [Theory]
    [InlineData("2026-03-13T12:00", Right)]
    [InlineData("2026-03-18T12:00", Right)]
    [InlineData("2031-03-10T12:00", Right)]
    [InlineData(Right, "2026-03-07T12:00", Right)]
    public void The_gift_and_the_mission_come_back_on_the_next_day_and_do_not_pay_before(string taken, params string[] later)
    {
        using var game = Game.StartReturning(level: 30, at: taken, dailies: true);
        game.Play("claimed");
        foreach (string at in later)
            Assert.Equal(("", true), PopupsAt(at));

        Assert.Equal(("DailyRewardPopup DailyMissionPopup", false), PopupsAt(NextDay));

        (string Popups, bool IsMissionClaimed) PopupsAt(string at)
        {
            game.Restart(at);
            game.UntilFirstPage();
            // Only the daily popups count here, so others that open at the start do not disturb
            // the comparison.
            string opened = string.Join(' ', game.PopupsDismissedWithin(2).Where(popup => popup.StartsWith("Daily")));
            return (opened, DailyMissionQuestInstance.DailyQuestInstance.IsAllClaimed);
        }
    }

    [Theory]
    [InlineData("2026-03-13T12:00", Right)]
    [InlineData("2027-03-10T12:00", Right)]
    [InlineData(Right, "2026-03-07T12:00", Right)]
    public void Marks_and_counts_of_a_day_hold_until_it_ends(string made, params string[] later)
    {
        using var game = BareGame.Start(at: made);
        RoreZururo.SetRewardPopupState();
        PlayerPrefsHelper.SetDidToday("Seen");
        PlayerPrefsHelper.AddCountToday("Count", 3);
        var videos = new VideoLimitManager();
        // Called for its effect and not its answer, before a video is counted and again before the
        // count is read.
        videos.IsAdExposureLimitReached();
        videos.IncrementVideoExposureCount();
        foreach (string at in later)
            Assert.Equal((false, true, 3, 1), StandingAt(at));

        Assert.Equal((true, false, 0, 0), StandingAt(NextDay));

        (bool OffersCoins, bool WasSeen, int Count, int Videos) StandingAt(string at)
        {
            game.Restart(at);
            // A new manager after each restart, so that the count has to come from storage and not
            // from the old object.
            videos = new VideoLimitManager();
            videos.IsAdExposureLimitReached();
            return (RoreZururo.CheckRewardPopupState("store"), PlayerPrefsHelper.GetDidToday("Seen"),
                PlayerPrefsHelper.GetCountToday("Count"), videos.TodayVideoExposureCount);
        }
    }
}
