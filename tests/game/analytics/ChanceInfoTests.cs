/*
 * Checks the Chanceinfo event with which a ChanceInfoLogger reports an offer: what was picked,
 * with what result and after how long. Show puts a logger on a new scene object whose name selects
 * the kind of offer, a test presses buttons or reports ads and purchases, and Hide switches the
 * object off, which makes the logger report. The last test goes through the real shop instead.
 */
using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Store;

namespace Lexiglade.Tests;

public sealed class ChanceInfoTests : IDisposable
{
    private readonly Game game = Game.StartReturning();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Lets two frames pass so that the logger is running, then throws away the events so far, so
    /// that a test compares only its own.
    /// </summary>
    private ChanceInfoLogger Show(string name)
    {
        var logger = SceneObject.Create(name)
            .Add(new ChanceInfoLogger { failList = ["No"], rewardList = ["Watch"], useCoinList = ["Pay"] });
        game.Step(2);
        game.Events.Take();
        return logger;
    }

    /// <summary>
    /// Moves the clock by 75 seconds, which the reports show as 0:75, and returns the events that
    /// switching the object off has caused.
    /// </summary>
    private string[] Hide(ChanceInfoLogger logger)
    {
        game.Host.Time.Advance(75);
        logger.Owner.Active = false;
        return game.Sent("Chanceinfo");
    }

    /// <summary>
    /// The logger knows its buttons by the three lists in Show. "Other" is in none of them and
    /// leaves the button column empty.
    /// </summary>
    [Theory]
    [InlineData("ClearPopup", "Other", "chance|fail|event_exposure|clear||0:75|cancle|")]
    [InlineData("ClearPopup", "No", "chance|fail|event_exposure|clear|No|0:75|cancle|")]
    [InlineData("NewWeekendFailPopup", "Pay", "usecoin|success|event_exposure|PictoSprint_Continue_0|Pay|0:75|success|")]
    [InlineData("shop", "Pay", "chance|fail|event_exposure|shop|Close|0:75|cancel|")]
    public void An_offer_is_reported_when_it_closes(string name, string button, string values)
    {
        var logger = Show(name);
        logger.OnButton(button);
        Assert.Equal([values], Hide(logger));
    }

    [Fact]
    public void The_time_of_the_first_ad_is_told_apart_from_the_looking()
    {
        var logger = Show("RewardPopup");
        logger.OnButton("Watch");
        // These 30 seconds belong to the ad and appear as 0:30 at the end. The looking time is the
        // 5 seconds after it plus the 75 in Hide, hence 0:80. The second ad that closes changes
        // nothing.
        game.Host.Time.Advance(30);
        AdManager.Instance.TellClosed(AdManager.AdType.VIDEO);
        logger.SetAdsInfo(true);
        game.Host.Time.Advance(5);
        AdManager.Instance.TellClosed(AdManager.AdType.INTERSTITIAL);
        Assert.Equal(["reward|success|event_exposure|event_freecoins|Watch|0:80|success|0:30"], Hide(logger));
    }

    [Fact]
    public void The_shop_reports_a_purchase_at_once_and_not_again()
    {
        var logger = Show("shop");
        logger.OnButton("iap");
        // The wait between the button and the end of the purchase has its own column, 0:08, while
        // the looking time stays 0:00.
        game.Host.Time.Advance(8);
        CommonFunc.OnPurchaseEnded(false, "coins");
        Assert.Equal(["iap|fail|event_exposure|shop|coins|0:00|cancel|0:08"], game.Sent("Chanceinfo"));
        Assert.Empty(Hide(logger));
    }

    [Fact]
    public void All_loggers_share_how_the_offer_came_and_one_that_is_off_is_silent()
    {
        var (popup, page) = (Show("ShopPopup"), Show("PlayPage"));
        // Set on the page, yet the popup reports lack_of_coin, because the reason is shared. The
        // page itself is switched off by the false and sends nothing.
        page.SetState(false, HOW_TYPE.lack_of_coin);
        Assert.StartsWith("chance|fail|lack_of_coin|store|", Assert.Single(Hide(popup)));
        Assert.Empty(Hide(page));
    }

    [Theory]
    [InlineData(false, "chance|fail|lack_of_coin|store|Close|0:01|cancle|")]
    [InlineData(true, "iap|success|lack_of_coin|store|200coins|0:04|success|0:01")]
    public void The_shop_reports_a_player_who_came_for_lack_of_coins(bool buys, string report)
    {
        // Spends all coins, so that tapping the answer leads to the shop.
        Wallet.Use("coin", Wallet.GetItemCount("coin"), "test");
        game.Play("open 1 2", "tap Foot/Answer", "until NewShopPopup", "wait 1");
        game.Events.Take();
        if (buys)
            game.Play("tap 200coins", "until StoreSheet", "wait .5", "tap StoreSheet/Buy", "wait 3");

        game.Play("tap NewShopPopup/Close");
        // A purchase has already been reported when the shop closes, so closing it must not add a
        // second event.
        Assert.Equal([report], game.Sent("Chanceinfo"));
    }
}
