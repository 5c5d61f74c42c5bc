/*
 * Follows the data sets of the cloud save from the device to the upload form and back.
 * SerializeAllClientData turns the state into one JSON text per key, DeserializeWithDataObjects
 * reads such texts into objects, and SaveToClient writes those to the device. The tests feed these
 * steps with damaged, outdated or foreign data and check levels, wallet and calendar afterwards.
 * DataConflictResolver gets the objects of both sides and either answers by itself or opens the
 * choice popup.
 */
using Corvella.Promotion;
using Lexiglade.Accounts;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RPlatform.Transferra;
using Tessel;

namespace Lexiglade.Tests.Accounts;

public class DataSetTests
{
    /// <summary>
    /// The space in "a b" becomes a plus, and the null argument gives no pair at all. Inside a
    /// value, &amp; and = become %26 and %3D, since otherwise "a&amp;b=c" would be read as a
    /// further pair.
    /// </summary>
    [Fact]
    public void A_form_keeps_its_pairs_apart_and_leaves_out_what_is_missing() => Assert.Equal(
        "deviceId=a+b&clientData[set@3]=%7B%22x%22%3A%22a%26b%3Dc%22%7D&clientData[day]=2026-03-10T12%3A00%3A00Z",
        new ReplaceDataIfNotEqualParam("a b", null, new() { ["set@3"] = """{"x":"a&b=c"}""", ["day"] = "2026-03-10T12:00:00Z" })
            .ToUriString());

    /// <summary>
    /// The text is matched exactly, with its spelling and the space at its end. Without that space
    /// the same sentence is Unknown, so tidying the constant would break the match.
    /// </summary>
    [Theory]
    [InlineData("Unauthorized device", UploadFailReason.SessionExpired)]
    [InlineData("Error occured in update server data ", UploadFailReason.ServerUpdateFail)]
    [InlineData("Error occured in update server data", UploadFailReason.Unknown)]
    [InlineData(null, UploadFailReason.Unknown)]
    public void A_reason_counts_only_to_the_letter(string? text, UploadFailReason reason) =>
        Assert.Equal(reason, Q7RPlatform.Transferra.Constants.ReasonStrToUploadFailReason(text));

    /// <summary>
    /// Key, ConverterKey and Index come from the dictionary key and override what the JSON claims.
    /// "usergamedata@3" is split into the converter "usergamedata" and index 3, and a key without @
    /// gets -1. Four of the six sets are dropped, and three of them log the exception.
    /// </summary>
    [Fact]
    public void Sets_that_cannot_be_read_are_left_out_and_the_others_get_their_keys()
    {
        using var game = Game.StartReturning();
        var sets = TransferraHelper.DeserializeWithDataObjects(new()
        {
            ["usergamedata"] = """{"Key":"other","ConverterKey":"userwalletdata","Index":7}""",
            ["usergamedata@3"] = "{}",
            ["usergamedata@x"] = "{}",
            ["userwalletdata"] = "{",
            ["userdailyquestdata"] = "null",
            ["unknown"] = "{}",
        })!;

        Assert.Equal(
            [("usergamedata", "usergamedata", -1), ("usergamedata@3", "usergamedata", 3)],
            sets.Values.Select(set => (set.Key, set.ConverterKey, set.Index)));
        Assert.Equal(3, game.TakeErrors().Count(line => line.Contains("TransferraHelper : ConvertJsonDataToDataObject exception")));
    }

    /// <summary>
    /// The first chapter has 4 levels and the second 8. Pack 1, level 3 thus means 4 + 3 = 7
    /// cleared levels and level 8 next. Level 99 is cut to the chapter's last index, 7, which gives
    /// 11. Negative values become 0. A pack beyond the content clears all 308, and the next level
    /// stays at 308.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 7, 8)]
    [InlineData(0, 0, 0, 1)]
    [InlineData(1, 99, 11, 12)] // the chapter's last level
    [InlineData(-4, -1, 0, 1)]
    [InlineData(999, 0, 308, 308)] // from a version with more chapters
    public void A_restore_rewrites_every_level_and_stays_within_the_content(int pack, int level, int cleared, int next)
    {
        // The device begins at level 18, further than most rows restore, so levels that were
        // already cleared have to be locked again.
        using var game = Game.StartReturning(level: 18);
        Root.Data.packs[2].levels[0].record.bonusWordList.Add("FERN");
        Restore("usergamedata", FormattableString.Invariant($$"""{"maxPackIndex":{{pack}},"maxLevelIndex":{{level}},"coinCount":9}"""));
        // The kill makes sure that the restored state was saved and not only held in memory.
        game.Kill();
        game.UntilFirstPage();

        var cursor = Root.Data.gameData.record;
        var states = Root.Data.packs.SelectMany(chapter => chapter.levels).Select(each => each.record.state);
        // Levels before the restored point have state 2, the one at it 1 and the later ones 0.
        // With all 308 cleared, no level has state 1.
        Assert.Equal(Enumerable.Range(0, 308).Select(i => i < cleared ? 2 : i == cleared ? 1 : 0), states);
        Assert.Equal(next, RoreZururo.GetLevel(cursor.currPackIndex, cursor.currLevelIndex));
        Assert.All(Root.Data.packs.Skip(cursor.currPackIndex + 1), chapter => Assert.Equal(ProgressState.Locked, chapter.record.state));
        // Only the progress is rewritten. The bonus word found in a level that is now locked must
        // survive.
        Assert.Equal(["FERN"], Root.Data.packs[2].levels[0].record.bonusWordList);
        // The coinCount of 9 in the game data is not paid out, so the wallet keeps its starting
        // coins.
        Assert.Equal(RoreZururo.StartingCoins, Wallet.GetItemCount("coin"));
    }

    [Theory]
    [InlineData(18)]
    [InlineData(309)] // all is cleared
    public void All_that_a_device_sends_comes_back_on_another_even_after_a_replay(int level)
    {
        // The cursor is then moved to the second level, as in a replay. What is sent must follow
        // the furthest progress, or the other device would fall back to level 2.
        using var first = Game.StartReturning(level, coins: 777);
        (Root.Data.gameData.record.currPackIndex, Root.Data.gameData.record.currLevelIndex) = (0, 1);
        Root.Data.daily[2].levels[8].SaveState(ProgressState.Cleared);
        Wallet.Gain("starter", 1, "test");
        Preferences.Set("DAILYREWARD_LastDay", "03/10/2026 08:00:00");
        Preferences.Set("DailyReward_Day3CheckCount", 2);
        var sent = TransferraHelper.SerializeAllClientData();

        var second = first.JoinReturning("second");
        // Taken before the restore, so that the checks below count only what the restore itself
        // does.
        int entries = Director.Instance.mainSceneEnterCount, changes = 0;
        bool hadAds = AdManager.Instance.Running;
        TZLPageManager.Transition = null;
        Wallet.itemChangedCallback += (_, _) => changes++;
        TransferraHelper.SaveToClient(TransferraHelper.DeserializeWithDataObjects(sent));
        second.Wait(.2);

        Assert.Equal((level, 777), second.Progress);
        Assert.All(
            TransferraHelper.SerializeAllClientData().Where(set => set.Key != DataSync.BundleKey),
            set => Assert.Equal(sent[set.Key], set.Value));
        // The restore enters the main scene once to show the new state, and it must not raise item
        // changes, which would look like the player gaining items.
        Assert.Equal((1, 0), (Director.Instance.mainSceneEnterCount - entries, changes));
        Assert.Equal((true, false), (hadAds, AdManager.Instance.Running)); // the starter bundle has bought them away
    }

    /// <summary>
    /// The fourth day is cleared on the device first. A calendar of 2025 leaves it as it is, while
    /// one of 2026 replaces the month: the unknown state 7, missing days and a null list all end as
    /// 0.
    /// </summary>
    [Theory]
    [InlineData("""{"SyncYear":2025,"dailyStates":[[2,2]]}""", "0,0,0,2")]
    [InlineData("""{"SyncYear":2026,"dailyStates":[[2,1,7],null]}""", "2,1,0,0")]
    [InlineData("""{"SyncYear":2026,"dailyStates":null}""", "0,0,0,0")]
    public void Only_this_years_calendar_is_restored_and_missing_days_are_locked(string json, string days)
    {
        using var game = Game.StartReturning();
        Root.Data.daily[0].levels[3].SaveState(ProgressState.Cleared);
        Restore("userdailyquestdata", json);

        Assert.Equal(days, string.Join(',', Root.Data.daily[0].levels.Take(4).Select(day => day.record.state)));
    }

    /// <summary>
    /// The server copy starts equal to the device and one set is replaced, or removed when the JSON
    /// is empty. A null result means that the popup must ask. Ledger entries are merged without
    /// asking: "7 inventory coin" adds 7 coins, while an entry with a malformed key, an unknown
    /// item or a null value adds nothing.
    /// </summary>
    [Theory]
    [InlineData("", "", ResolveDataConflictResult.SelectClient)]
    [InlineData("userdailyquestdata", "", ResolveDataConflictResult.SelectClient)]
    [InlineData("userwalletdata", "", ResolveDataConflictResult.Error)]
    [InlineData("userdailyrewarddata", "{}", ResolveDataConflictResult.SelectClient)]
    [InlineData("userdailyquestdata", """{"SyncYear":2026,"dailyStates":[[2]]}""", null)]
    [InlineData("userwalletdata", """["coin",150]""", null)]
    [InlineData("userledgerdata", "", ResolveDataConflictResult.SelectClient)]
    [InlineData("userledgerdata", """{"1 shop adsfree":"a b","7 inventory coin":"c"}""", ResolveDataConflictResult.SelectClient, 7, 1)]
    [InlineData("userledgerdata", """{"7":"a","9 inventory unicorn":"b","1 shop adsfree":null}""", ResolveDataConflictResult.SelectClient)]
    [InlineData("userledgerdata", "[1", ResolveDataConflictResult.SelectClient)]
    public void The_player_is_asked_only_where_progress_differs(
        string key, string json, ResolveDataConflictResult? unasked, int coins = 0, int adsFree = 0)
    {
        using var game = Game.StartReturning();
        var server = TransferraHelper.SerializeAllClientData();
        // Turns the expected gain into the expected total, and so has to be read before the
        // resolver can change the wallet.
        coins += Wallet.GetItemCount("coin");
        server.Remove(key);
        if (json != "")
            server[key] = json;

        var answer = new DataConflictResolver()
            .Execute("", TransferraHelper.GetAllClientDataObjects(), "", TransferraHelper.DeserializeWithDataObjects(server)!);

        Assert.Equal(unasked == null ? "SyncChoicePopup" : null, Cloud.Popup);
        // While the popup waits for the player the task is not completed, which counts as null
        // here. Awaiting it would never end.
        Assert.Equal(unasked, answer.IsCompleted ? game.Await(answer) : null);
        Assert.Equal((coins, adsFree), (Wallet.GetItemCount("coin"), Wallet.GetItemCount("adsfree")));
        game.TakeErrors();
    }

    /// <summary>
    /// Sends a single set through the same reading and writing as a download. Sets that are not in
    /// the dictionary are not part of the restore.
    /// </summary>
    private static void Restore(string key, string json) =>
        TransferraHelper.SaveToClient(TransferraHelper.DeserializeWithDataObjects(new() { [key] = json }));
}
