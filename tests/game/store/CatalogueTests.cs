/*
 * Checks how the shop catalogue decides what is on sale, what it costs and where its store links
 * lead. xUnit builds a new instance for each case, so each one starts its own game on the
 * BareStore.Shop catalogue and disposes of it afterwards. The tests change state through Wallet,
 * TillMaster or the configuration table and then read it back from the products, the log or the
 * opened links. Where a value has to outlast a run, or must not, the game is restarted in between.
 */
using Lexiglade.Device;
using Lexiglade.Store;
using Q7RPlatform.Core;
using static Q7RPlatform.Core.PlatformContext;

namespace Lexiglade.Tests.Store;

public sealed class CatalogueTests : IDisposable
{
    private readonly Game game = BareStore.Start(catalogue: BareStore.Shop);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("noads")]
    [InlineData("wands")]
    public void What_is_owned_for_good_is_sold_again_only_after_a_refund(string id)
    {
        var product = BareStore.Product(id);
        Assert.True(product.IsSellable);
        Wallet.Gain(product, "iap");
        Assert.False(product.IsSellable);

        // Refund goes by productId, not by the id that looked the product up. Both rows must end
        // with the same 0 coins and 3 magic.
        TillMaster.Refund(product.productId);
        Assert.True(product.IsSellable);
        Assert.Equal((0, 3), (Wallet.GetItemCount("coin"), Wallet.GetItemCount("magic")));
    }

    [Fact]
    public void Cash_products_can_be_taken_off_sale_for_a_run()
    {
        TillMaster.DisableCashPurchase();
        Assert.Equal(["free"], Sellable());
        // The restart ends the first ban: "noads" is on sale again afterwards, and "wands" is
        // missing just because its own price id was disabled in the new run.
        game.Restart();
        TillMaster.DisableShopItemByPriceID("p.wands");
        Assert.Equal(["noads", "free"], Sellable());

        static IEnumerable<string> Sellable() =>
            TillMasterContext.Instance!.shopItems.Where(item => item.IsSellable).Select(item => item.id);
    }

    [Fact]
    public void A_price_of_the_store_is_remembered()
    {
        Assert.Equal("$ 4.99", BareStore.Product("noads").GetPriceString());
        BareStore.Product("noads").SetServerPrice("5,49 €");
        game.Restart();
        Assert.Equal("5,49 €", BareStore.Product("noads").GetPriceString());
    }

    [Fact]
    public void Products_know_their_children_and_their_actions()
    {
        Assert.Equal(["p.wands"], TillMasterInstance.Instance!.GetChildProductIDs("p.noads"));
        Assert.Equal("Watch Ads Show", Action(BareStore.Product("free")));
        Assert.Equal("buy buy buy", Action(BareStore.Product("noads")));
        // This item is built by hand and yields nothing for name, target and method, so what
        // remains are the two spaces between them.
        Assert.Equal("  ", Action(new ShopItem { type = ItemType.Action2Item, productId = "Ads.Show" }));
        Assert.Equal(3, game.TakeErrors().Count);

        static string Action(ShopItem item) => $"{item.GetBuyButtonName()} {item.GetActionTarget()} {item.GetActionMethod()}";
    }

    [Fact]
    public void Who_once_owned_something_for_good_stays_a_payer()
    {
        // Coins alone, even 500 of them, do not make a payer; the mark comes with the product
        // owned for good and survives both its refund and a restart.
        Wallet.Gain("coin", 500, "clear");
        Assert.False(TillMaster.IsRich);
        Wallet.Gain(BareStore.Product("noads"), "restore");
        Assert.True(TillMaster.IsRich);

        TillMaster.Refund("p.noads");
        game.Restart();
        Assert.True(TillMaster.IsRich);
    }

    /// <summary>
    /// Case does not matter, but the text has to be a name: "0" gives Unknown, although the usual
    /// enum parsing would accept a number.
    /// </summary>
    [Theory]
    [InlineData("usercancelled", Reason.UserCancelled)]
    [InlineData("timeout", Reason.Unknown)]
    [InlineData("0", Reason.Unknown)]
    public void A_failure_is_known_by_its_name(string text, Reason reason) => Assert.Equal(reason, IapUtils.Str2Reason(text));

    /// <summary>
    /// The app argument reaches the link in the Apple row ("7" becomes id7), the Windows row uses
    /// the store key 42 instead, and a null app on Linux yields no link.
    /// </summary>
    [Theory]
    [InlineData(RuntimePlatform.Android, StoreType.AmazonStore, "other", "amzn://apps/android?p=com.corvella.lexiglade")]
    [InlineData(RuntimePlatform.IOS, StoreType.AppleStore, "7", "https://apps.apple.com/app/id7?mt=8&action=write-review")]
    [InlineData(RuntimePlatform.Windows, StoreType.WindowsStore, "other", "ms-windows-store://review/?ProductId=42")]
    [InlineData(RuntimePlatform.Linux, StoreType.GoogleStore, null, null)]
    public void Each_store_has_its_own_review_page(RuntimePlatform platform, StoreType store, string? app, string? link)
    {
        var table = PlatformContext.ConfigurationTable;
        (Phone.Platform, table.storeType, table.storekey) = (platform, store, "42");
        TillMaster.OpenStore(app, reviewPage: true);

        // Only a web address leaves the game; the others end in a log line.
        bool opens = Links.IsWebOrMail(link);
        Assert.Equal(opens ? link : null, game.Outside.OpenedLinks.SingleOrDefault());
        Assert.Equal(link != null && !opens, game.TakeLog().Any(line => line.Text == $"Nothing here opens the link '{link}'."));
        // The recover point is set just when a page really opened, so a link that ended in the log
        // must leave it alone.
        Assert.Equal(opens, PlatformContext.Instance!.recoverPoint == "tillmaster");
    }

    [Fact]
    public void An_empty_search_does_not_swallow_the_next_return_from_the_background()
    {
        int returns = 0;
        Platform.OnEnterFromApplicationPause += () => returns++;
        TillMaster.SearchStore("");
        Assert.Contains("IAPHelper.SearchStore", Assert.Single(game.TakeErrors()));

        // One pause and resume must raise the event once; if the empty search had announced a trip
        // to the store, this return would go uncounted.
        game.Play("pause", "resume");
        Assert.Equal(1, returns);
    }

    [Fact]
    public void A_keyword_cannot_change_the_search_link()
    {
        PlatformContext.ConfigurationTable.storeType = StoreType.AppleStore;
        TillMaster.SearchStore("fox&c=books");
        // The & and = of the keyword arrive as %26 and %3D, so they stay part of the term; the
        // closing quote shows that nothing follows it.
        Assert.Contains(game.TakeLog(), line => line.Text.Contains("?media=software&submit=media&term=fox%26c%3Dbooks'"));
    }
}
