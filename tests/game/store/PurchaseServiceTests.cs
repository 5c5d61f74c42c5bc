/*
 * Drives TillMaster and StoreService directly, on a small catalogue with a subscription, its child
 * and a product with an unreadable price. The service has to be initialized before it sells, which
 * is why most tests wait a second first. Purchases run through the practice store's sheet, and the
 * outcome is read from the output, the wallet and the preferences. Platform and store type are
 * switched on shared objects to reach the branches of other stores.
 */
using Lexiglade.Device;
using Lexiglade.Store;
using Q7RPlatform.Core;
using static Q7RPlatform.Core.PlatformContext;

namespace Lexiglade.Tests.Store;

/// <summary>The store module by itself, with what the game does not sell and stores that it does not use.</summary>
public sealed class PurchaseServiceTests : IDisposable
{
    /// <summary>
    /// "month" names "club" as its parent and grants the same item at another price, 2.5 instead of
    /// 9. The price of "odd" cannot be parsed.
    /// </summary>
    private const string Catalogue = """
        {
          "inventoryItems": [{ "id": "coin", "consumable": true }, { "id": "club" }],
          "shopItems": [
            { "id": "club", "productId": "p.club", "productType": "Subscription", "price": "9",
              "rewards": [{ "itemId": "club", "count": 1 }] },
            { "id": "month", "productId": "p.month", "parentId": "club", "price": "2.5", "rewards": [{ "itemId": "club", "count": 1 }] },
            { "id": "odd", "productId": "p.odd", "price": "cheap", "rewards": [{ "itemId": "coin", "count": 5 }] }
          ]
        }
        """;

    private readonly Game game = BareStore.Start(catalogue: Catalogue);

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_service_waits_for_a_network_and_can_be_started_again_after_a_failure()
    {
        game.Play("offline", "store down", "wait 3");
        // While offline not even a failed start is reported; the attempt comes once the network is
        // back, and then fails because the store is down.
        Assert.Empty(game.Events.Take());
        game.Play("online", "wait 2", "events", "expect TillMaster_PrepareStore v1=fail v2=PurchasingUnavailable", "store ok");
        Assert.Equal(Reason.Uninitialized, game.Await(TillMaster.Purchase("p.odd", () => { })).reason);

        // Both calls are made before either is awaited, so the second meets the first still at
        // work. A later call gets a different reason, since the start is complete by then.
        var (first, second) = (TillMaster.Initialize(), TillMaster.Initialize());
        Assert.Equal((Reason.None, Reason.AlreadyOnProcess), (game.Await(first).reason, game.Await(second).reason));
        Assert.Equal(Reason.AlreadyInitialized, game.Await(TillMaster.Initialize()).reason);
        Assert.Equal(Reason.InvalidProductId, game.Await(TillMaster.Purchase("p.none", () => { })).reason);
    }

    [Fact]
    public void A_subscription_is_taken_away_after_thirty_days_and_can_be_bought_again()
    {
        Assert.True(Buy("club").ok);
        // Thirty days from 10 March end on 9 April, between the restarts at 11:00 and 13:00. The
        // wait gives the service time to start and check the subscription.
        game.Restart("2026-04-09T11:00");
        game.Wait(1);
        Assert.Equal((1, false), (Wallet.GetItemCount("club"), Assert.Single(TillMaster.GetSubscriptionInfoList()).IsExpired));

        game.Restart("2026-04-09T13:00");
        game.Wait(1);
        Assert.Equal((0, true), (Wallet.GetItemCount("club"), TillMaster.GetSubscriptionInfoById("club")!.IsExpired));
        Assert.True(Buy("club").ok);
    }

    [Fact]
    public void One_store_prices_and_sells_a_subscription_through_its_child()
    {
        PlatformContext.ConfigurationTable.storeType = StoreType.AmazonStore;
        Assert.True(Buy("club").ok);
        // The label shows the child's 2.5 and the transaction names "month", although "club" was
        // bought.
        Assert.Equal("$ 2.5", BareStore.Product("club").GetPriceString());
        Assert.StartsWith("transaction month 2.5 USD", Calls.Of(OnlineServices.Service)[^1]);
    }

    [Fact]
    public void A_price_that_is_no_number_does_not_cost_the_goods()
    {
        // The purchase counts as one but adds 0 to the amount, and the unreadable price leaves a
        // single error.
        Assert.True(Buy("odd").ok);
        Assert.Equal((5, 1, 0), (Wallet.GetItemCount("coin"), Platform.TotalPurchaseCount, Platform.TotalPurchaseAmount));
        Assert.EndsWith("can't parse ShopItem price to float : p.odd", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void A_grant_that_throws_is_not_confirmed()
    {
        game.Wait(1);
        // The exception ends up in the output instead of being thrown at the caller. As the
        // purchase stays unconfirmed, the store delivers it again after the restart, and the club
        // is granted then.
        var purchase = TillMaster.Purchase("p.month", () => throw new IOException("no room"));
        ((StoreSheet)Sheets.Top!).Buy();
        Assert.Equal((false, "no room"), (game.Await(purchase).ok, game.Await(purchase).detailReason));
        Assert.Single(game.TakeErrors());

        game.Play("restart", "wait 1");
        Assert.Equal(1, Wallet.GetItemCount("club"));
    }

    [Theory]
    [InlineData(RuntimePlatform.Android, StoreType.GoogleStore, "store ok", true, Reason.None)]
    [InlineData(RuntimePlatform.IOS, StoreType.AppleStore, "store down", true, Reason.FailRestoreTransactions)]
    [InlineData(RuntimePlatform.Windows, StoreType.WindowsStore, "store ok", true, Reason.Unknown)]
    [InlineData(RuntimePlatform.Android, StoreType.AmazonStore, "store ok", true, Reason.UnsupportedStoreType)]
    [InlineData(RuntimePlatform.Android, StoreType.GoogleStore, "store ok", false, Reason.UserCancelled)]
    public void A_restore_answers_as_its_store_does(RuntimePlatform platform, StoreType store, string mode, bool agrees, Reason reason)
    {
        game.Play("wait 1", mode);
        RestoreOutput? output = null;
        // Platform and store are switched after this call but before the alert is answered, so
        // they must be read only once the player agrees.
        StoreService.ProcessRestoreAllPurchases(answer => output = answer);
        (Phone.Platform, PlatformContext.ConfigurationTable.storeType) = (platform, store);
        game.Play(agrees ? "alert ok" : "alert cancel", "wait 1");

        Assert.Equal(new RestoreOutput(reason == Reason.None, reason), output);
        // A failed or declined restore must not leave the key behind.
        Assert.Equal(reason == Reason.None, Preferences.Has(StoreService.RestoredKey));
    }

    /// <summary>
    /// The parent's name picks the price and its case counts: "weekend2" finds none. Canada and
    /// France get different prices for the same name.
    /// </summary>
    [Theory]
    [InlineData("Weekend2", "CA", "$ 13.99")]
    [InlineData("Weekend2", "FR", "$  9.99")]
    [InlineData("weekend2", "US", "none")]
    public void A_fixed_label_goes_by_its_parent_and_the_country(string parent, string country, string shown)
    {
        // The country is set by a hook that runs before the start, so the restarted game finds it
        // in place from the beginning.
        game.Host.BeforeStart = () => Phone.Country = country;
        game.Restart();
        var label = SceneObject.Create(parent).Child("Price").Add<Text>();
        label.Owner.Add<Currency>();
        Assert.Equal(shown, label.Value);
    }

    /// <summary>
    /// Needs a catalogue product that the store will sell: the sheet must be open as soon as
    /// ProcessBuyItem returns, or the cast and call fail. The loop then runs frames until the
    /// callback has delivered the output.
    /// </summary>
    private PurchaseOutput Buy(string id)
    {
        PurchaseOutput? output = null;
        game.Wait(1);
        StoreService.ProcessBuyItem(BareStore.Product(id), answer => output = answer);
        ((StoreSheet)Sheets.Top!).Buy();
        game.Until(() => output != null);
        return output!;
    }
}
