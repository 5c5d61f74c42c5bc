/*
 * Checks the SDK's reports on attempts at a level and on offers, on a game started by BareStore.
 * The first tests go through ClearInfoLogHelper, which saves an attempt at a pause so that the
 * next start can report it after a kill; later ones use ClearInfoLogger and ChanceInfoLogger
 * directly. An alias picks the SDK's ChanceInfoLogger, because the game's own namespace has a
 * class of that name too.
 */
using System.Globalization;
using Lexiglade.Analytics;
using Lexiglade.Store;
using Lexiglade.Tests.Store;
using Q7RModule.CommonLog;
using ChanceInfoLogger = Q7RModule.CommonLog.ChanceInfoLogger;

namespace Lexiglade.Tests;

public sealed class CommonLogTests : IDisposable
{
    private readonly Game game = BareStore.Start();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Sends the game to the background for a time and brings it back. The tests expect that this
    /// time is missing from the reported durations.
    /// </summary>
    private void Away(double seconds)
    {
        game.Host.Run.Pause(true);
        game.Host.Time.Advance(seconds);
        game.Host.Run.Pause(false);
    }

    /// <summary>
    /// The share solved comes from the letters left of 8: 7 of 8 is 0.875 and is reported as 0.88,
    /// 5 of 8 is 0.625 and is reported as 0.62, so a tie goes to the even digit. The moves follow
    /// from 999 in the same way: with 3 left, 996 and 3.
    /// </summary>
    [Theory]
    [InlineData(true, true, 0, "1|2.00|&ID|-1_0|1.00|999_0_999_0||0||3|MASTER||||")]
    [InlineData(false, false, 1, "0|2.00|&ID|0_0|0.88|999_0_998_1||0||3|MASTER||||")]
    [InlineData(false, false, 3, "0|2.00|&ID|0_0|0.62|999_0_996_3||0||3|MASTER||||")]
    public void An_attempt_is_reported_once_whatever_pauses_it_had(bool isFirst, bool won, int lettersLeft, string values)
    {
        ClearInfoLogHelper.OnStartGame("", 999, isFirst);
        game.Wait(2);
        // What is saved here, with 5 letters left, must give way to the values of the end.
        ClearInfoLogHelper.OnPauseGame(false, 1, 5, 8);
        Away(60);
        ClearInfoLogHelper.OnEndGame(won, 3, lettersLeft, 8);
        // The second end, the pause after it, the kill and the next start are all occasions to
        // send the attempt again, and none of them may.
        ClearInfoLogHelper.OnEndGame(won, 3, lettersLeft, 8);
        Away(60);
        game.Kill();
        ClearInfoLogHelper.OnStartGame("", 999, isFirst);
        Assert.Equal([values], game.Sent("Clearinfo"));
    }

    /// <summary>
    /// The outcome has to be worked out from the saved pause: with 4 of 8 letters left the attempt
    /// counts as cancelled at 0.50, with none left as failed at 1.00.
    /// </summary>
    [Theory]
    [InlineData(4, WinInfo.CANCEL, "1.00|&ID|-1_0|0.50|999_0_995_4||0||2|MASTER||||")]
    [InlineData(0, WinInfo.FAIL, "1.00|&ID|-1_0|1.00|999_0_999_0||0||2|MASTER||||")]
    public void An_attempt_that_was_killed_in_the_background_is_reported_by_the_next(int lettersLeft, WinInfo outcome, string values)
    {
        ClearInfoLogHelper.OnStartGame("", 999, true);
        game.Wait(1);
        ClearInfoLogHelper.OnPauseGame(false, 2, lettersLeft, 8);
        game.Host.Run.Pause(true);
        game.Kill();
        ClearInfoLogHelper.OnStartGame("", 999, true);
        // The first start has used up the saved record, so the second finds none.
        ClearInfoLogHelper.OnStartGame("", 999, true);
        Assert.Equal([$"{(int)outcome}|{values}"], game.Sent("Clearinfo"));
    }

    [Theory]
    [InlineData("{broken")]
    [InlineData("null")]
    [InlineData("[]")]
    public void A_damaged_record_is_dropped(string stored)
    {
        Preferences.Set("ClearInfoLogger_SaveKey", stored);
        ClearInfoLogger.SendSavedLog();
        // One error for two calls shows that the first call removes the record, even though it
        // could not read it.
        ClearInfoLogger.SendSavedLog();
        Assert.Single(game.TakeErrors());
        Assert.Empty(game.Sent("Clearinfo"));
    }

    [Fact]
    public void An_attempt_tells_its_missions_moves_and_items()
    {
        // Gained before the attempt, so that the inventory column shows magic_2, while board,
        // which the player does not own, shows board_0.
        Wallet.Gain("magic", 2, "test");
        TillMasterStage.SetStageName("stage");
        var logger = new ClearInfoLogger();
        logger.StartProcessWith(2, false, 20, [new("red", 5), new("blue", 3)]);
        logger.OnEarnMoveCount(4);
        logger.OnContinue();
        foreach (string item in (string[])["magic", "board", "magic"])
        {
            logger.AddUsedItem(item);
            logger.AddInventoryItem(item);
        }

        logger.SendNarrowness(WinInfo.FAIL, .5f);
        // The 18 moves used are derived: 20 at the start plus 4 earned minus 6 left. The missions
        // are matched by position, since their names are empty here; red and blue come from the
        // start.
        logger.FinishProcessWith(WinInfo.WIN, 3, 6, [new("", 0), new("", 1)], 70);
        Assert.Equal(
            ["0|1|stage&ID|0.50", "1|0.00|stage&ID|2_3|0.50|20_4_18_6|red_5_0/blue_3_1|1||70|||magic/board/magic|magic_2/board_0|"],
            game.Sent("Clearinfo", "Clearinfo_Narrowness"));
    }

    /// <summary>
    /// A list of 99 characters still fits into the event. With 100, both lists are replaced by
    /// "next" and follow in their own events, cut after 99 characters: X stands for the first 99,
    /// and the last x gets a line of its own. The empty inventory list follows too.
    /// </summary>
    [Theory]
    [InlineData(99, "X||")]
    [InlineData(100, "next|next|", "|X|x", "")]
    public void Long_lists_follow_in_events_of_their_own(int length, string end, params string[] following)
    {
        var logger = new ClearInfoLogger();
        logger.AddUsedItem(new string('x', length));
        // There was no start and there are no missions, which gives -1_0 and NULL in place of an
        // error.
        logger.FinishProcessWith(WinInfo.CANCEL, 0, 0, null, 0);
        Assert.Equal(
            [$"{(int)WinInfo.CANCEL}|0.00||-1_0||0_0_0_0|NULL|0||0|||{end}", .. following],
            game.Sent("Clearinfo", "Clearinfo_usedItems", "Clearinfo_inventoryItems")
                .Select(line => line.Replace(new string('x', 99), "X")));
    }

    /// <summary>
    /// Two seconds pass before the pick and one after it, so a pick gives 2.00 and 1.00, and no
    /// pick gives 3.00. The ten seconds away count nowhere. Without a pick, a repeated offer sends
    /// nothing at all.
    /// </summary>
    [Theory]
    [InlineData(null, false, "", "chance|fail|lack_of_coin|shop||3.00||||")]
    [InlineData(null, true, "", null)]
    [InlineData(Classification.REWARD, true, "success", "reward|success|lack_of_coin|shop|Watch|2.00||1.00||")]
    [InlineData(Classification.USECOIN, false, "poor", "usecoin|fail|lack_of_coin|shop|Watch|2.00||1.00||")]
    [InlineData(Classification.IAP, false, "UserCancelled", "iap|fail|lack_of_coin|shop|Watch|2.00|UserCancelled|1.00||")]
    [InlineData(Classification.INTERSTITIAL, false, "success", "interstitial|success|||||success|1.00||")]
    public void A_chance_tells_what_was_picked_and_how_long_it_took(Classification? pick, bool isRepeat, string outcome, string? values)
    {
        var logger = new ChanceInfoLogger("shop", How.LACK_OF_COIN, isRepeat);
        game.Wait(2);
        Away(10);
        if (pick != null)
            logger.ChanceClassfication(pick.Value, "Watch");

        game.Wait(1);
        logger.EndProcessWith(outcome);
        logger.EndProcessWith(outcome);

        // The event has the seconds as the device writes them.
        string point = NumberFormatInfo.CurrentInfo.NumberDecimalSeparator;
        // SingleOrDefault gives null when nothing was sent and throws when there are two events,
        // so it also checks that the second end is ignored.
        Assert.Equal(values?.Replace(".", point), game.Sent("Chanceinfo").SingleOrDefault());
    }
}
