/*
 * Checks the counts that Wallet keeps, the events it sends and the JSON list of names and counts
 * it stores under "wallet_inventory". Values for "before" are written ahead of the game's start,
 * because that is when the wallet is read. Kill and Restart make the game read its storage again,
 * which shows what was really saved. With BareStore.Shop as catalogue the player starts with 3 of
 * "magic" and an endless "air"; without it the counts start at 0.
 */
using Lexiglade.Store;

namespace Lexiglade.Tests.Store;

public sealed class WalletTests
{
    private const int Infinite = InventoryItem.Infinite;

    [Fact]
    public void A_new_player_owns_nothing_and_is_not_warned()
    {
        using var game = BareStore.Start();
        Assert.Equal("""["coin", 0, "magic", 0, "board", 0, "answer", 0, "shuffle", 0, "GainLevel", 0]""", Wallet.ToJson());
        Assert.DoesNotContain(game.TakeLog(), line => line.Kind == LogKind.Warning);
    }

    [Fact]
    public void Every_gain_and_use_survives_a_kill()
    {
        using var game = BareStore.Start();
        Wallet.Gain("coin", 150, "clear");
        Wallet.Gain("starter", 1, "iap");
        // No save is asked for here, so Gain and Use must each have stored the wallet by
        // themselves.
        game.Kill();
        Assert.True(Wallet.Use("coin", 75, "hint"));
        game.Kill();
        Assert.Equal((75, 1), (Wallet.GetItemCount("coin"), Wallet.GetItemCount("starter")));
    }

    [Theory]
    [InlineData("magic", 2, true, 1, -2)]
    [InlineData("magic", 5, true, 0, -5)] // the event tells what was asked for
    [InlineData("coin", 1, false, 0, null)]
    [InlineData("air", 1, true, Infinite, null)]
    public void A_use_takes_what_is_there(string id, int count, bool used, int left, int? told)
    {
        using var game = BareStore.Start(catalogue: BareStore.Shop);
        // Null stands for a callback that was not called, as when nothing is there to use or the
        // count is endless.
        int? heard = null;
        Wallet.itemChangedCallback += (_, amount) => heard = amount;
        // A use of 5 with 3 in hand succeeds and empties the item; only an item at 0 refuses.
        Assert.Equal(used, Wallet.Use(id, count, "test"));
        Assert.Equal((left, told), (Wallet.GetItemCount(id), heard));
    }

    [Theory]
    [InlineData("magic", Infinite, Infinite)]
    [InlineData("magic", Infinite - 1, Infinite - 1)] // neither wraps round nor turns endless
    [InlineData("air", 1, Infinite)]
    public void A_gain_knows_the_endless_count(string id, int count, int held)
    {
        using var game = BareStore.Start(catalogue: BareStore.Shop);
        // The start count of 3 is what makes the sum dangerous: 3 and Infinite - 1 would pass the
        // endless mark, so the count stops one below it.
        Wallet.Gain(id, count, "test");
        Assert.Equal(held, Wallet.GetItemCount(id));
    }

    [Theory]
    [InlineData("clear", "Earn", "Earn", "Use")]
    [InlineData("recovery", "Buy", "Earn", "Use")]
    [InlineData("restore", null, null, "Use")]
    [InlineData("restore_expired", "Earn", "Earn", null)]
    public void The_source_decides_what_is_reported(string where, string? ofProduct, string? ofItem, string? ofUse)
    {
        using var game = BareStore.Start(catalogue: BareStore.Shop);
        // The product brings 5 coins, so the totals run 5, 105 and 75. A whole product and a
        // single item may be reported differently for the same source, as "recovery" shows.
        Wallet.Gain(BareStore.Product("free"), where);
        Expect(ofProduct, 5, 5);
        Wallet.Gain("coin", 100, where);
        Expect(ofItem, 100, 105);
        Wallet.Use("coin", 30, where);
        Expect(ofUse, 30, 75);

        // Taking the events after each step keeps the steps apart. A null kind demands that no
        // event of this family was sent at all.
        void Expect(string? kind, int count, int total) => Assert.Equal(
            kind == null ? [] : [$"TillMaster_{kind} v1=coin v2={count} v3={total} v4=initial v5={where} v6=0.0049"],
            game.Events.Take().Where(line => line.StartsWith("TillMaster_", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("""["coin", 200, "gone", 4]""", 200, 3, false)]
    [InlineData("""["coin", 200, "magic"]""", 200, 3, true)]
    [InlineData("""["coin", "many", null, 1, "magic", 7]""", 0, 7, true)]
    [InlineData("""["coin", 99999999999]""", 0, 3, true)]
    [InlineData("""["coin", 200, "mag""", 0, 3, true)]
    [InlineData("""{"coin": 200}""", 0, 3, true)]
    public void What_cannot_be_read_is_skipped_and_kept(string stored, int coins, int wands, bool isKept)
    {
        using var game = BareStore.Start(before: () => Preferences.Set("wallet_inventory", stored), catalogue: BareStore.Shop);
        // Damage costs as little as possible: a pair without a usable count leaves that item at
        // its start value of 0 or 3, while text that is cut off or no list loses all pairs.
        Assert.Equal((coins, wands), (Wallet.GetItemCount("coin"), Wallet.GetItemCount("magic")));
        // One warning is expected however many pairs are bad.
        Assert.Single(game.TakeLog(), line => line.Kind == LogKind.Warning);

        // The gain overwrites the damaged text with a sound one, so after the kill the original
        // can only come from the backup. An unknown item alone, like "gone", makes no backup.
        Wallet.Gain("coin", 1, "test");
        game.Kill();
        Assert.Equal(isKept ? stored : null, Preferences.Find(WalletInstance.BackupKey));
    }

    [Fact]
    public void A_second_damage_leaves_the_first_backup_alone()
    {
        using var game = BareStore.Start(before: () => Preferences.Set("wallet_inventory", "first"));
        game.Kill();
        Preferences.Set("wallet_inventory", "second");
        Preferences.Save();
        game.Kill();
        // The second text goes under a key of its own that sorts after the first, so neither is
        // lost.
        Assert.Equal(["first", "second"], Preferences.Keys.Where(key => key.Contains("backup")).Order().Select(Preferences.Find));
    }

    [Fact]
    public void A_downloaded_wallet_replaces_the_counts_without_telling_of_changes()
    {
        using var game = BareStore.Start();
        List<string> heard = [];
        Wallet.itemChangedCallback += (item, _) => heard.Add(item.id);
        Wallet.loadingDoneCallback += () => heard.Add("done");
        Wallet.LoadFromJson("""["board", 2, "adsfree", 1]""", ignoreChangedEvent: true);
        // The changed counts of "board" and "adsfree" stay silent, but the end of loading is still
        // told.
        Assert.Equal(["done"], heard);

        game.Restart();
        // Items that the loaded text does not name stand at 0, and one from outside the starting
        // list is added at the end.
        Assert.Equal("""["coin", 0, "magic", 0, "board", 2, "answer", 0, "shuffle", 0, "GainLevel", 0, "adsfree", 1]""", Wallet.ToJson());
    }

    [Fact]
    public void The_old_balance_moves_in_once()
    {
        using var game = BareStore.Start(before: () => Preferences.Set("wallet_balance", 40));
        Wallet.MigrationFromBalanceToInventory("coin");
        Wallet.Use("coin", 10, "test");
        // A second move would bring the 40 back and give 70.
        Wallet.MigrationFromBalanceToInventory("coin");
        Assert.Equal(30, Wallet.GetItemCount("coin"));
    }

    [Fact]
    public void A_stored_item_that_the_catalogue_does_not_know_outlives_a_save()
    {
        using var game = BareStore.Start(before: () => Preferences.Set("wallet_inventory", """["gem", 7, "coin", 3]"""));
        Wallet.Gain("coin", 1, "test");
        Assert.Equal(0, Wallet.GetItemCount("gem"));
        // The game counts no gems, but writes the pair back, so the 7 are still there should the
        // catalogue come to know them.
        Assert.EndsWith("\"gem\", 7]", Preferences.Get("wallet_inventory", ""));
    }

    [Fact]
    public void Unknown_items_are_complained_of()
    {
        using var game = BareStore.Start();
        Assert.False(Wallet.Use("gem", 1, "test"));
        Wallet.Gain("gem", 2, "test");
        // Using an unknown item fails, while gaining one is complained of and counted all the
        // same.
        Assert.Equal(2, Wallet.GetItemCount("gem"));
        Assert.Collection(game.TakeErrors(),
            line => Assert.EndsWith("Wallet Error : Use of non-existing item [gem]", line),
            line => Assert.Contains("Inventory_Item_Not_Found_:_gem", line));
    }
}
