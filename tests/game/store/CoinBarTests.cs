/*
 * Checks the coin bar of a page: its counting steps, its distance from the page title and its sale
 * icon. Each case puts a bar on a fresh canvas under a clock set to 14 March 2026. Set takes the
 * balance from the wallet, while CoinCountAnimation works from the balance that Set last took.
 */
using Lexiglade.Look;
using Lexiglade.Store;

namespace Lexiglade.Tests.Store;

public sealed class CoinBarTests : IDisposable
{
    private readonly Game game = BareStore.Start(at: "2026-03-14");
    private readonly CoinBar bar = CoinBar.AddTo(Canvas.Create("Page").Owner);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(2.7f, "102")]
    [InlineData(-.5f, "99")]
    public void A_step_counts_on_from_the_last_refresh_and_the_next_refresh_settles_the_bar(float value, string shown)
    {
        Wallet.Gain("coin", 100, "test");
        bar.Set();
        Wallet.Gain("coin", 25, "test");
        // Steps start from the 100 of the last Set, not from the wallet's 125, and do not add up:
        // 100 + 2.7 shows 102 after both, and 100 - .5 shows 99. Neither shows yet at .7.
        bar.CoinCountAnimation(value, .8f);
        bar.CoinCountAnimation(value, .9f);
        game.Wait(.7);
        Assert.Equal("100", bar.coinText.Value);
        game.Wait(.5);
        Assert.Equal((shown, 100, 1.2f), (bar.coinText.Value, bar.coin, bar.Owner.Scale.X));

        bar.Set();
        game.Wait(.3);
        Assert.Equal(("125", 1), (bar.coinText.Value, bar.Owner.Scale.X));
    }

    [Theory]
    [InlineData(150)]
    [InlineData(1234567)]
    [InlineData(int.MaxValue)]
    public void The_title_of_a_page_ends_before_the_coins_begin(int coins)
    {
        var title = bar.Owner.Parent!.PageTitle("Daily Puzzle");
        bar.pill.LeadsToShop = true;
        bar.pill.Titles = [title];
        Wallet.Gain("coin", coins, "test");
        bar.Set();

        var coin = bar.pill.Coin.Owner;
        // Positions are centres, so half a width gives the facing edges. The gap must be at least
        // 8; a short number such as 150 may leave up to 100.
        float right = title.Owner.CentreOnStage().X + title.Owner.Size.X / 2, left = coin.CentreOnStage().X - coin.Size.X / 2;
        Assert.InRange(left - right, 8, coins == 150 ? 100 : 20);
    }

    [Theory]
    [InlineData(true, true, "2026-03-14", true)]
    [InlineData(true, true, "2026-03-16", false)]
    [InlineData(true, false, "2026-03-14", false)]
    [InlineData(false, true, "2026-03-14", false)]
    public void A_sale_is_announced_while_it_runs_and_there_is_a_shop(bool hasShop, bool wanted, string day, bool shown)
    {
        game.SetClock(day);
        bar.pill.LeadsToShop = hasShop;
        // The icon needs a shop, the wish and a day within the sale; each of the last three rows
        // lacks one.
        bar.SetSaleIcon(wanted);
        Assert.Equal(shown, bar.pill.Sale.Owner.Active);
    }
}
