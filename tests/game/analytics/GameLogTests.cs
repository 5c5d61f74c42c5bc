/*
 * Checks the lines the logger sends for stage names, play time and wallet changes. Each test gets
 * a fresh game with the shop's catalogue, and Logger.Init follows once that game runs. The tests
 * then change the wallet, often inside a logger wrapper that sets the place, stage or transaction
 * id, and compare what was sent. Lines() empties the event record, so a second call sees just what
 * came in between.
 */
using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Lexiglade.Tests.Store;

namespace Lexiglade.Tests;

public sealed class GameLogTests : IDisposable
{
    private readonly Game game = BareStore.Start(catalogue: BareStore.Shop);

    public GameLogTests() => Logger.Init();

    private static WordCustomLogger Logger => WordCustomLogger.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>The economy lines without their id, and with "~" for the first level's name.</summary>
    private string[] Lines() => [.. game.Sent("Tillmaster", "TillMaster", "item_use")
        .Select(line => line.Replace("ID|", "").Replace(RoreZururo.GetStageName(0, 0), "~"))];

    /// <summary>
    /// Pack and level count from zero but the name counts from one: pack 1 and level 4 give 002 and
    /// 5. The weekend row gets 001 and 1 for 7 and 7, and a level outside the pack gives an empty
    /// name.
    /// </summary>
    [Theory]
    [InlineData(GAME_MODE.NONE, 1, 4, @"^001_NORMAL/002_[\w ']+/5@\w+$")]
    [InlineData(GAME_MODE.DAILY, 11, 30, @"^002_DAILY/012_[\w ']+/31@\w+$")]
    [InlineData(GAME_MODE.WEEKEND, 7, 7, "^004_WEEKEND/001_WEEKEND/1@varnholt$")]
    [InlineData(GAME_MODE.NORMAL, 0, 99, "^$")]
    public void A_stage_is_named_by_mode_chapter_and_level(GAME_MODE mode, int pack, int level, string pattern)
    {
        RoreZururo.gameMode = mode;
        Assert.Matches(pattern, RoreZururo.GetStageName(pack, level));
    }

    /// <summary>
    /// Null leaves the saved time as it is. The other rows spoil it, with text that is no time and
    /// with a well-formed span of almost ten million days. Both count as nothing saved, so just the
    /// 30 seconds after the restoration remain.
    /// </summary>
    [Theory]
    [InlineData(null, "1:25")]
    [InlineData("soon", "0:30")]
    [InlineData("9999999.00:00:00", "0:30")]
    public void The_play_time_of_a_restored_board_counts_on(string? damaged, string time)
    {
        Logger.ReadySendClearInfo(false);
        game.Host.Time.Advance(95);
        Logger.SavePlayTime();
        game.Kill(at: "2026-04-01");
        if (damaged != null)
            Preferences.Set("SavePlayTime", damaged);

        Logger.ReadySendClearInfo(true);
        game.Host.Time.Advance(30);
        Logger.SendClearInfo(1, 40, 5, 2, 0, 1);
        Assert.Equal([$"1|{time}|{RoreZururo.GetStageName(0, 1)}||40|5|2||40"], game.Sent("Clearinfo"));
    }

    [Fact]
    public void A_booster_bought_at_its_use_is_one_deal()
    {
        Logger.InitialEarnLog(() => Wallet.Gain("coin", 150, "initial"));
        Assert.Equal(["Earn|initial|~|coin|150|0.75|150|0"], Lines());

        Logger.UseCustomWhere("PlayPage", () => Logger.TxIDFixAndInstLog(Buy));
        Assert.Equal(["Use|playscene|~|coin|100|1|50|0", "success", "Earn|playscene|~|inst_magic|1|2|4|0"], Lines());

        Logger.TxIDFix(Buy);
        Buy();
        // The id fixed for the block occurs twice and the purchase after it brings another id, so
        // a fixed id does not outlast its block.
        var ids = game.Events.Take().SelectMany(line => SentEvents.RandomId().Matches(line)).CountBy(id => id.Value);
        Assert.Equal([2, 1], ids.Select(id => id.Value));

        static void Buy()
        {
            Wallet.Use("coin", 100, "test");
            Wallet.Gain("magic", 1, "test");
        }
    }

    [Fact]
    public void What_comes_during_an_ad_is_earned_by_it()
    {
        AdManager.Instance.TellShowing(AdManager.AdType.VIDEO);
        Wallet.Gain("coin", 25, "ads");
        AdManager.Instance.TellClosed(AdManager.AdType.VIDEO);
        Wallet.Gain("coin", 5, "clear");
        Logger.SendTillMasterContinueLog(true, "continue", 30);
        Assert.Equal(
            [
                "Earn_ad|initial|~|coin|25|0.25|25|0", "Earn|initial|~|coin|5|0.05|30|0",
                "Earn_ad|continue|~|inst_seconds|30|0|0|0", "Use|continue|~|inst_seconds|30|0|0|0", "success",
            ],
            Lines());
    }

    [Fact]
    public void A_purchase_is_logged_with_its_price_and_its_goods()
    {
        CommonFunc.OnPurchaseEnded(false, "noads");
        // The lock holds the gain's line back until the purchase has ended: Buy comes first, and
        // the gain already shows the BuyCount that is set after it.
        Logger.SetChangeLock(true);
        Wallet.Gain(BareStore.Product("noads"), "iap");
        Preferences.Set("BuyCount", 1);
        CommonFunc.OnPurchaseEnded(true, "noads");
        Assert.Equal(["Buy|initial|~|noads|1|4.99||1", "Earn_iap|initial|~|coin|500|5|500|1"], Lines());
    }

    [Fact]
    public void A_chapters_reward_is_logged_against_its_last_level_and_a_failure_leaves_no_setting_behind()
    {
        Root.Data.gameData.record.currPackIndex = 1;
        Logger.PrevLevelLog(() => Wallet.Gain("coin", 25, "clear"));
        // If the exception left the override in place, the next gain would be logged against the
        // previous chapter again.
        Assert.Throws<IOException>(() => Logger.PrevLevelLog(() => throw new IOException()));
        Wallet.Gain("coin", 25, "clear");
        Assert.Equal([RoreZururo.GetStageName(0, 3), RoreZururo.GetStageName(1, 0)], Lines().Select(line => line.Split('|')[2]));
    }
}
