/*
 * Plays levels on set dates and checks how their words count towards the mission of the weekday,
 * and how a full mission pays. Found words are first kept as units and become part of the
 * collected count when the level ends, so tests kill or leave the game between those two points to
 * see that nothing is lost or counted twice. Expected numbers are taken from the words on the
 * current board, which must therefore be open, and read before the next one replaces it.
 */
using Lexiglade.Net;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Tests.Puzzle;
using static Lexiglade.Rewards.DailyMissionQuestInstance;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests;

public sealed class DailyMissionTests
{
    private const string Monday = "2026-03-09T12:00", Wednesday = "2026-03-11T12:00";

    private static List<BoardWord> Words => Page.playBoard.boardWordList;
    /// <summary>
    /// Counts words of whichever level is open now, so it has to be stored before another is
    /// opened. E is the letter of Wednesday's mission.
    /// </summary>
    private static int WordsWithE => Words.Count(word => Has(word, 'E'));

    [Theory]
    [InlineData(9, "SCRABBLING MONDAY", "Collect 10 words with the letter A")]
    [InlineData(10, "HORIZONTAL TUESDAY", "Collect 4 horizontal words")]
    [InlineData(11, "SEEKING WEDNESDAY", "Collect 10 words with the letter E")]
    [InlineData(12, "VERTICAL THURSDAY", "Collect 4 vertical words")]
    [InlineData(15, "LUCKY FOUR SUNDAY", "Collect 4 four-letter words")]
    public void A_won_level_counts_the_words_that_the_weekday_asks_for(int day, string title, string task)
    {
        using var game = InLevel($"2026-03-{day:00}T12:00", level: 45);
        // The distance between a word's first two blocks: no vertical part means a horizontal
        // word, no horizontal part a vertical one.
        static Vector2 Way(BoardWord word) => Vector2.Abs(word.BlockOf(1).Owner.Position.XY() - word.BlockOf(0).Owner.Position.XY());
        int expected = Words.Count(word => day switch
        {
            9 => Has(word, 'A'),
            10 => Way(word).Y < .01,
            11 => Has(word, 'E'),
            12 => Way(word).X < .01,
            _ => word.answer.Length == 4,
        });

        game.Play("solve", "until CollectItemPopup/Gain", "text Gain", $"expect +{expected}");
        Assert.Equal(task, game.Play("text CollectItemPopup/Banner/Task"));

        Assert.Equal((title, expected), (Mission.TitleText, Mission.CollectCount));
        Assert.Contains($"={expected}/{Mission.InitialGoalCount}", game.Happened("Dailymission_collect"));
        game.Play("gone CollectItemPopup", "prefs PLAYER_KEEPCOUNT");
        // The fallback of -1 shows that a zero was really stored, not that the key is missing.
        Assert.Equal((0, 0), (Mission.KeepCount, Preferences.Get(DailyMissionPlay.KeptItemsKey, -1)));
    }

    [Theory]
    [InlineData("until ClearPopup", "kill")]
    [InlineData("until CollectItemPopup", "kill")]
    [InlineData("until CollectItemPopup")]
    [InlineData("until CollectItemPopup", "gone CollectItemPopup", "kill")]
    public void Counted_units_never_count_again_and_those_of_the_next_game_do(params string[] moves)
    {
        using var game = InLevel(Wednesday);
        int first = WordsWithE;
        // The moves interrupt the first level before, during or after its count is shown.
        // Afterwards the sum must still be exact: with 3 and 2 words it is 5, not 8 or 2.
        game.Play(["solve", .. moves, "open 3 1"]);
        int second = WordsWithE;

        game.Play("solve", "until ClearPopup");

        // The product is zero if either level has no fitting word, in which case the sum would
        // prove little.
        Assert.NotEqual(0, first * second);
        Assert.Equal(first + second, Mission.CollectCount);
    }

    [Theory]
    [InlineData("kill")]
    [InlineData("page MainPage", "wait 2", "kill")]
    public void Units_of_a_level_that_was_left_wait_for_its_end(params string[] moves)
    {
        using var game = InLevel(Wednesday);
        int all = WordsWithE;
        game.Play([$"find {Words.First(word => Has(word, 'E')).answer}", .. moves, "open 3 0"]);
        // The found word is kept but not yet collected. Solving the level later must give all of
        // its words, with this one counted once.
        Assert.Equal((1, 0), (Mission.KeepCount, Mission.CollectCount));

        game.Play("solve", "until ClearPopup");
        Assert.Equal(all, Mission.CollectCount);
    }

    [Fact]
    public void Units_of_a_level_that_was_left_outlast_a_look_at_the_mission()
    {
        using var game = InLevel(Wednesday);
        int all = WordsWithE;
        game.Play($"find {Words.First(word => Has(word, 'E')).answer}", "page MainPage", "wait 2");
        // Marking the mission as shown must not clear the units that are still waiting for their
        // level to end.
        SceneObject.FindAll<DailyMissionPlay>().First().MarkShown();
        game.Play("restart", "open 3 0", "solve", "until ClearPopup");
        Assert.Equal(all, Mission.CollectCount);
    }

    [Fact]
    public void Kept_units_are_not_shown_as_collected_while_the_server_gives_no_time()
    {
        using var game = InLevel(Wednesday);
        game.Play($"find {Words.First(word => Has(word, 'E')).answer}", "kill");
        game.Until(() => SceneObject.FindAll<Lexiglade.Shell.Director>().Any(director => director.isServerTimeValid));
        // Set after the start has obtained a valid time, so that the start does not overwrite it,
        // and before the first page comes up.
        ServerTime.Instance.State = ServerTimeState.Invalid;
        game.UntilFirstPage();

        game.Play("open 3 0", "solve", "until Next", "gone CollectItemPopup 0");

        // The one unit from before the kill stays as it was: without a time it is neither
        // collected nor joined by the words just solved.
        Assert.Equal(1, Preferences.Get(DailyMissionPlay.KeptItemsKey, 0));
    }

    [Fact]
    public void A_day_that_begins_in_a_level_starts_from_nothing_and_only_once()
    {
        using var game = InLevel("2026-03-11T07:59:00");
        // Progress on the mission of the day that is about to end. The clock passes 08:00 a minute
        // later, and these 3 must not reach the new mission.
        DailyQuestInstance.ImmediateAchieve(3);
        game.Wait(60);
        int all = WordsWithE;
        game.Play("solve", "until CollectItemPopup", "gone CollectItemPopup");
        Assert.Equal(("SEEKING WEDNESDAY", all), (Mission.TitleText, Mission.CollectCount));

        game.Play("kill", "until DailyRewardPopup");
        game.PopupsDismissedWithin(1);
        // A restart on the same day must not reset the mission a second time.
        game.Play("tap DailyMission", "wait .3", "text DailyMissionPopup", $"expect {all}/10");
    }

    /// <summary>
    /// Level 20 comes before the missions open, at level 22 the opened level has already been won,
    /// and the last case has no connection.
    /// </summary>
    [Theory]
    [InlineData(20, "open 2 7")]
    [InlineData(22, "open 3 0")]
    [InlineData(21, "offline", "open 3 0")]
    public void Nothing_counts_before_the_missions_open_in_a_replay_or_offline(int level, params string[] moves)
    {
        using var game = Game.StartReturning(level, at: Wednesday, before: SkipLessons, dailies: true);
        game.Play(moves);
        // Makes sure that there was something to count, so the zeros below mean a refusal.
        Assert.NotEqual(0, WordsWithE);
        game.Play("solve", "until ClearPopup");
        Assert.Equal((0, 0), (Mission.KeepCount, Mission.CollectCount));
    }

    [Fact]
    public void A_replay_counts_once_when_no_level_is_left()
    {
        using var game = Game.StartReturning(309, at: Wednesday, before: SkipLessons, dailies: true);
        game.Play("open 3 0");
        int all = WordsWithE;
        // With every level won, a replay is the one way to make progress and does count, but the
        // word found before the kill must not count twice.
        game.Play($"find {Words.First(word => Has(word, 'E')).answer}", "kill", "open 3 0", "solve", "until ClearPopup");
        Assert.Equal(all, Mission.CollectCount);
    }

    [Theory]
    [InlineData("tap Continue", "gone DailyMissionPopup")]
    [InlineData("key escape", "key escape", "gone DailyMissionPopup .1")]
    [InlineData("tap Continue", "kill", "until MainTab/Play", "wait 1")]
    [InlineData("kill", "until DailyMissionPopup", "wait .3", "tap Continue", "gone DailyMissionPopup")]
    public void A_complete_mission_pays_once_however_its_popup_ends(params string[] moves)
    {
        using var game = Game.StartReturning(21, coins: 150, at: Monday, dailies: true);
        // Sets the daily gift's last day to today, which keeps its popup from getting in the way.
        Preferences.SetDate(DailyGift.LastDayKey, new DateTime(2026, 3, 9));
        game.PopupsDismissedWithin(1);
        DailyQuestInstance.ImmediateAchieve(12);
        game.Reenter();
        game.Play("until DailyMissionPopup", "wait .3", "text DailyMissionPopup");
        // Twelve units were given, but the popup stops at the goal and shows 10/10.
        game.Play("expect Congratulations!", "expect 10/10", "expect Finished", "expect CLAIM");

        game.Play(moves);

        // The reward is 20 coins on top of 150, whether the popup was confirmed, escaped or cut
        // off by a kill.
        Assert.Equal((170, false), (Coins, Home.Part("DailyMission").IsShown));
        game.Reenter();
        Assert.Empty(game.PopupsWithin(1));
    }

    [Fact]
    public void A_mission_that_was_claimed_after_a_level_does_not_open_at_home()
    {
        using var game = InLevel(Monday);
        // One short of the goal, so the level that follows completes the mission and its popup
        // comes up there instead of at home.
        DailyQuestInstance.ImmediateAchieve(9);
        game.Play("solve", "until DailyMissionPopup", "wait .3", "tap Continue", "gone DailyMissionPopup");
        game.Play("until Next", "tap Next", "gone ClearPopup");

        game.Play("page MainPage", "until DailyRewardPopup");

        Assert.Equal([nameof(DailyRewardPopup)], game.PopupsDismissedWithin(2));
    }

    [Fact]
    public void The_clock_runs_to_the_servers_midnight_and_then_the_popup_and_the_home_page_have_the_next_mission()
    {
        using var game = Game.StartReturning(21, at: "2026-03-10T07:59:50", dailies: true);
        game.Answer("DailyRewardPopup", null);
        game.Play("until DailyMissionPopup");
        game.Until(() => game.Play("text Panel/Time") == "00:00:01");
        // The open popup has to change by itself. The time is matched up to its tens of seconds,
        // so anything from 23:59:50 to 23:59:59 will do.
        game.Play("wait 2", "text DailyMissionPopup", "expect HORIZONTAL TUESDAY", "expect 23:59:5", "expect 0/4");
        game.Play("key escape");
        game.Answer("DailyRewardPopup", null);
        game.Answer("DailyMissionPopup", null);
        game.Play("gone DailyMissionPopup", "tap DailyMission", "wait .3", "text DailyMissionPopup", "expect HORIZONTAL TUESDAY");
    }

    /// <summary>
    /// Ignores case, and a word with the letter twice still counts as one.
    /// </summary>
    private static bool Has(BoardWord word, char letter) => word.answer.Contains(letter, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Opens the level at the player's own cursor, so it is a first clear; a replay would not count
    /// while levels are left.
    /// </summary>
    private static Game InLevel(string at, int level = 21)
    {
        var game = Game.StartReturning(level, at: at, before: SkipLessons, dailies: true);
        game.Play($"open {Progress.currPackIndex} {Progress.currLevelIndex}");
        return game;
    }
}
