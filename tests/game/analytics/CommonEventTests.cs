/*
 * Checks the Tillmaster, Performanceinfo, Loadingtime and BootTime events by calling their loggers
 * directly and comparing the lines that were sent. Start gives a returning player 40 coins and a
 * stage name, and drops the events of the start, so that the comparisons can be exact.
 */
using Lexiglade.Store;
using Q7RModule.CommonLog;
using Q7RModule.SceneBase;

namespace Lexiglade.Tests;

/// <summary>The economy and timing events that the SDK offers, and this game does not use.</summary>
public sealed class CommonEventTests
{
    private static Game Start()
    {
        var game = Game.StartReturning(coins: 40);
        TillMasterStage.SetStageName("stage");
        game.Events.Take();
        return game;
    }

    [Fact]
    public void Movements_have_their_value_and_only_purchases_their_count()
    {
        using var game = Start();
        // With a value of .01 for each coin, 200 coins are reported as 2.00 and 150 as 1.50.
        // "magic" gets no value, so its line has 0.00, but it appears under its alias "wand".
        TillMasterLogger.SetValue("coin", .01f);
        TillMasterLogger.SetAlias("magic", "wand");
        var coins = TillMasterContext.Instance!.GetShopItemByID("200coins")!;
        TillMasterLogger.SendIapLog("Shop", coins.id);
        // An exchange sends two lines, one for what is used and one for what is earned. The
        // loggers only report: the balance stays at 40 coins in all lines, because the wallet is
        // not touched.
        TillMasterLogger.ExchangeLog("Clear", "coin", 150, "magic", 1);
        TillMasterLogger.ExchangeLogByAd("x", "coin", 1);
        // The price cannot be parsed, so this call leaves an error and no event.
        new TillMasterTransactionLogger().SendBuyLog("x", "y", "$0.99");

        int wands = Wallet.GetItemCount("magic");
        Assert.Equal(
            [
                $"ID|Buy|shop|stage|200coins|1|{coins.price}|0|1", "ID|Earn_iap|shop|stage|coin|200|2.00|40|1",
                "ID|Use|clear|stage|coin|150|1.50|40|0", $"ID|Earn|clear|stage|wand|1|0.00|{wands}|0",
                "ID|Earn_ad|x|stage|coin|1|0.01|40|0", "ID|Use|x|stage|coin|1|0.01|40|0",
            ],
            game.Sent("Tillmaster"));
        Assert.EndsWith("Cannot Parse shopItemPriceString: x, y, $0.99", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void A_visit_tells_the_days_launch_its_length_and_its_frame_rate_once()
    {
        using var game = Start();
        // The second launch of the day, which is why the visit lines below begin with movement|2.
        game.Kill();
        game.UntilFirstPage();
        var visit = new PerformanceInfoLogger("home");
        game.Wait(2);
        visit.Leave();
        // Leaving a second time must send nothing.
        visit.Leave();
        // A launch on the next day begins the count at 1 again.
        game.Kill("2026-03-11T00:01");
        game.Step(2);
        _ = new PerformanceInfoLogger("shop");
        // The numbers are formatted in the current culture here, so the comparison also holds
        // where the decimal separator is a comma.
        Assert.Equal(
            ["movement|2|1|Enter|home||", $"movement|2|1|Leave|home|{2:0.00}|{60:0.00}", "movement|1|1|Enter|shop||"],
            game.Sent("Performanceinfo"));
    }

    [Fact]
    public void A_level_tells_each_full_ten_seconds()
    {
        using var game = Start();
        var level = new PerformanceInfoPlayLogger();
        // Of the 25 seconds in total, 10 and 20 are reported. The 3 moves come after 15 seconds
        // and so appear only in the second line; the last 5 seconds are no full ten and are left
        // out.
        game.Wait(15);
        level.AddMoveCount(3);
        game.Wait(10);
        level.Finish(PerformanceInfoPlayLogger.FinishReason.CLEAR);
        // A further ten seconds after the finish must add no line.
        game.Wait(10);
        Assert.Equal([$"performance|1|10|stage|0|{60:0.00}|0", $"performance|1|20|stage|3|{60:0.00}|0"], game.Sent("Performanceinfo"));
    }

    [Fact]
    public void Loading_and_boot_time_are_told_once_and_not_after_a_pause()
    {
        using var game = Game.StartReturning();
        using var paused = new LoadingTimeLogger();
        // A pause would count as loading time, so the logger that lived through it stays silent.
        game.Play("pause", "resume");
        paused.SendLog();
        game.Play("events", "expect not Loadingtime", "expect not BootTime");

        using var loading = new LoadingTimeLogger();
        // Both reports are triggered twice, and the pattern below has room for just one line of
        // each.
        foreach (var tell in new[] { loading.SendLog, loading.SendLog, GameSceneEvent.PublishOnDidEnter, GameSceneEvent.PublishOnDidEnter })
            tell();

        Assert.Matches(@"^2\|2\|[\d.]+ [\d.]+\|[\d.]+$", string.Join(' ', game.Sent("Loadingtime", "BootTime")));
    }
}
