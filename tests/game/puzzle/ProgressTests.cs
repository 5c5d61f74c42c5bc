/*
 * Checks how progress records and unfinished boards survive in Preferences. A record is read from
 * its "Progress." key on first use and written when its context is saved, while GameData keeps one
 * snapshot for a mode under its own "GameData_" key. Each test that needs a game starts its own
 * bare one, and Restart shows what was really stored. Unreadable data must cost one logged error
 * and no more than the record or snapshot it belongs to.
 */
using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Puzzle;

public class ProgressTests
{
    /// <summary>
    /// Looked up at each use, because a restart or reload replaces the tree that Root.Data holds.
    /// </summary>
    private static Data.Level FirstLevel => Root.Data.packs[0].levels[0];

    [Fact]
    public void What_was_saved_comes_back_and_what_was_only_changed_does_not()
    {
        using var game = BareGame.Start();
        FirstLevel.record.state = ProgressState.Open;
        FirstLevel.record.bonusWordList.AddRange(["OPEN", "MILE"]);
        FirstLevel.SaveContext();
        // This change comes after the save, so the restart must bring back Open, stored as 1.
        FirstLevel.record.state = ProgressState.Cleared;

        game.Restart();
        Assert.Equal("""{"bonusWordList":["OPEN","MILE"],"state":1}""", Preferences.Get("Progress.level.fox-meets-you", ""));
        Assert.Equal(ProgressState.Open, FirstLevel.record.state);
        Assert.Equal(["OPEN", "MILE"], FirstLevel.record.bonusWordList);
    }

    [Fact]
    public void Saving_all_writes_only_the_records_that_were_used_since_the_last_load()
    {
        using var game = BareGame.Start();
        // The reload drops this unsaved change, so the level must not be among the records written
        // below.
        FirstLevel.record.state = ProgressState.Cleared;
        Root.Reload();
        List<string> told = [];
        Root.Data.gameData.OnSaveContext += told.Add;
        // Reading the record is enough to count as use, and makes SaveAllContext write it with its
        // defaults.
        _ = Root.Data.gameData.record;

        // This save keeps the listener silent, so the one entry in told comes from SaveAllContext.
        Root.Data.gameData.SaveContext(ignoreOnSaveContext: true);
        ContextPoolAdapter.SaveAllContext();

        // The spaces only break up the literal; they are removed before the comparison.
        const string fresh = """{"currPackIndex":0,"currLevelIndex":0,"currDailyMonthIndex":0,"currDailyDayIndex":0,"""
            + """ "currEventPackIndex":0,"currEventLevelIndex":0,"bonusWordCount":0,"isClearWeekend":false,"weekendBestScore":-1,"""
            + """ "isNotification":true}""";
        Assert.Equal([fresh.Replace(" ", "")], told);
        Assert.Equal(["Progress.game"], Preferences.Keys.Where(key => key.StartsWith("Progress.")));
    }

    /// <summary>
    /// Unknown members are skipped, a null list reads as an empty one, and names are matched by
    /// case: "State" is not "state", so the default 0 remains.
    /// </summary>
    [Theory]
    [InlineData("""{ "state" : 2 , "foo": { "state": [0] } }""", 2)]
    [InlineData("""{"state":1,"bonusWordList":null}""", 1)]
    [InlineData("""{"State":2}""", 0)]
    public void A_record_of_another_version_reads_with_defaults_for_the_rest(string stored, int state)
    {
        using var game = BareGame.Start();
        Preferences.Set(FirstLevel.key, stored);
        Assert.Equal(state, FirstLevel.record.state);
        Assert.Empty(FirstLevel.record.bonusWordList);
    }

    [Theory]
    [InlineData("""{"state":2""")]
    [InlineData("""{"state":2}}""")]
    [InlineData("""{"state":"two"}""")]
    [InlineData("""{"state":99999999999999999999999}""")]
    [InlineData("""{"bonusWordList":{}}""")]
    [InlineData("[2]")]
    [InlineData("null")]
    [InlineData(" ")]
    public void An_unreadable_record_is_logged_once_kept_aside_and_begun_anew(string stored)
    {
        using var game = BareGame.Start();
        // Stored before the record is first touched, since that is when the text is read.
        Preferences.Set(FirstLevel.key, stored);

        Assert.Equal(ProgressState.Locked, FirstLevel.record.state);
        FirstLevel.record.state = ProgressState.Open;
        FirstLevel.SaveContext();

        // Reading, changing and saving the record log one error between them. The old text moves
        // to a key of its own, so the save does not destroy it.
        Assert.Contains(FirstLevel.key, Assert.Single(game.TakeErrors()));
        Assert.Equal(stored, Preferences.Get(FirstLevel.key + ".unreadable", ""));
    }

    [Fact]
    public void A_node_without_a_key_has_a_record_that_is_never_stored()
    {
        using var game = BareGame.Start();
        var level = new Data.Level();
        level.record.state = ProgressState.Cleared;
        level.SaveContext();
        Assert.False(Preferences.Has(""));
    }

    [Fact]
    public void Each_mode_keeps_its_own_unfinished_board_and_the_weekend_none()
    {
        using var game = BareGame.Start();
        var snapshot = new GameData { currPackIndex = 2, board = "abcd", clearAnswerList = ["b", "a"], magicHintIndexList = [3, 1] };
        foreach (var mode in Enum.GetValues<GAME_MODE>())
        {
            RoreZururo.gameMode = mode;
            GameData.Save(snapshot);
        }

        // The loop leaves the mode at the highest enum value, the weekend, for which Save has
        // stored nothing.
        Assert.Null(GameData.Load());
        RoreZururo.gameMode = GAME_MODE.DAILY;
        // Init empties the snapshot of the current mode only. The daily key stays in Preferences,
        // as the list of keys at the end shows.
        GameData.Init();
        Assert.Null(GameData.Load());

        game.Restart();
        RoreZururo.gameMode = GAME_MODE.NORMAL;
        Assert.Equal(JsonWriter.Serialize(snapshot), JsonWriter.Serialize(GameData.Load()));
        var snapshotKeys = Preferences.Keys.Where(key => key.StartsWith("GameData"));
        Assert.Equal(["GameData_Daily", "GameData_Event", "GameData_Normal"], snapshotKeys.Order());
    }

    /// <summary>
    /// The broken text is replaced by "NONE", so the next load does not stumble over it again.
    /// </summary>
    [Theory]
    [InlineData("""{"board":"ab""")]
    [InlineData("""{"answerHintCountList":[null]}""")]
    [InlineData("")]
    public void An_unreadable_snapshot_is_logged_and_the_level_starts_fresh(string stored)
    {
        using var game = BareGame.Start(before: () => Preferences.Set("GameData_Normal", stored));
        RoreZururo.gameMode = GAME_MODE.NORMAL;
        Assert.Null(GameData.Load());
        Assert.Single(game.TakeErrors());
        Assert.Equal("NONE", Preferences.Get("GameData_Normal", ""));
    }

    [Fact]
    public async Task The_warm_up_needs_no_run()
    {
        Task rehearsal;
        // Without the flow of the execution context, the task gets none of the test's async-local
        // state, so the rehearsal cannot lean on a run that belongs to the test. The flow must be
        // restored on the same thread, which is why the await stands outside the using block.
        using (ExecutionContext.SuppressFlow())
            rehearsal = Task.Run(ProgressWarmUp.Rehearse, TestContext.Current.CancellationToken);

        await rehearsal;
    }
}
