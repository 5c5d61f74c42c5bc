/*
 * Plays the shop as a player meets it, both as the home page's tab and as ShopPopup, and checks
 * rows, prices, purchases and what the screens do while coins fly. AtHome starts a returning
 * player with 100 coins, and its "before" action sets up stored values that the game must find
 * when it starts. A purchase goes through a tap or OnButton, then AnswerStore, which returns once
 * TillMaster has finished, though the coins may still be in flight. The task from Open ends with
 * the popup's result, so a test can tell both whether the popup closed and whether it sold
 * something.
 */
using Lexiglade.Device;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RPlatform.Core;
using Tessel;
using static Lexiglade.Tests.Store.Shopping;

namespace Lexiglade.Tests.Store;

public sealed class ShopListTests
{
    /// <summary>
    /// RowsOf names the buttons from top to bottom, so these strings fix both the content and the
    /// order. The tab and the opened-out popup end with five coin packs, the short list with two
    /// and the button that opens it out.
    /// </summary>
    private const string Coins = "200coins 1000coins 2000coins 4000coins 8000coins", ShortEnd = "200coins 1000coins MoreOffer";
    private const string Rising = "BigBundle SuperBundle MegaBundle MightyBundle GiantBundle ChampionBundle";
    /// <summary>
    /// The dearest-first or cheapest-first order follows the player: this one is expected once the
    /// payer sign is set or the starter bundle is owned, the rising one otherwise.
    /// </summary>
    private const string Falling = "ChampionBundle GiantBundle MightyBundle MegaBundle SuperBundle BigBundle";

    /// <summary>
    /// The cast fails if another popup lies on top, so open the shop before using this.
    /// </summary>
    private static ShopPopup Shop => (ShopPopup)TZLPopupManager.CurrentPopup!;

    [Theory]
    [InlineData(Tuesday, "", "StarterBundle BigBundle", $"StarterBundle {Rising}")]
    [InlineData(Tuesday, "sign", "StarterBundle MegaBundle", $"StarterBundle {Falling}")]
    [InlineData(Tuesday, "starter", "MegaBundle BigBundle", Falling)]
    [InlineData(Saturday, "master", "StarterBundle WeekendBundle", $"StarterBundle WeekendBundle WordMaster {Rising}")]
    [InlineData(Sunday, "starter master", "WeekendBundle WordMaster", $"WeekendBundle WordMaster {Falling}")]
    public void Offers_come_first_and_the_short_list_has_two_cards(string at, string player, string shortList, string fullList)
    {
        using var game = AtHome(at, () =>
        {
            Preferences.Set(CommonFunc.FirstBuyKey, player == "sign" ? 1 : 0);
            Preferences.Set("wallet_inventory", $"[\"starter\", {(player.Contains("starter") ? 1 : 0)}]");
            // The window lasts three hours, so one hour ago leaves it open and four hours ago has
            // it run out, although its open key is set in both cases.
            OpenWordMasterWindow(hoursAgo: player.Contains("master") ? 1 : 4);
        });
        game.TurnTo("Shop");
        Assert.Equal($"{fullList} {Coins}", RowsOf(Home.Part("ShopTab")));

        game.Open(ShopPopup.PopupName);
        Assert.Equal($"{shortList} {ShortEnd}", RowsOf(TopPopup));
        game.Play("tap MoreOffer");
        Assert.Equal($"{fullList} {Coins}", RowsOf(TopPopup));

        // Scrolls down and cancels a purchase, so that both the opened-out list and a moved scroll
        // position are there to be forgotten. The reopened popup must show the short list again,
        // at position 0.
        game.Play("wheel -40 0 0", "wait 1", "tap NewShopPopup/Rows/Content/8000coinsRow/8000coins");
        game.AnswerStore("Cancel");
        game.Play("key escape");
        game.Open(ShopPopup.PopupName);
        Assert.Equal(($"{shortList} {ShortEnd}", 0), (RowsOf(TopPopup), Shop.List.scrollRect.Content.AnchoredPosition.Y));
    }

    [Theory]
    [InlineData("US", true)]
    [InlineData("AU", false)]
    public void A_row_tells_the_catalogues_goods_the_stores_price_and_in_the_US_its_saving(string country, bool hasSeal)
    {
        using var game = AtHome(before: () => Phone.Country = country);
        var starter = BareStore.Product("starterbundle");
        // The price text and the reward count are changed before the popup opens, so the row can
        // only show them by reading the product and not a text laid down in the scene.
        starter.SetServerPrice("A$ 3.10");
        starter.rewards[1].count = 1500;
        game.Open(ShopPopup.PopupName);

        string[] texts = [.. TopPopup.FindBelow("StarterBundleRow")!.GetAllBelow<Text>().Select(text => text.Value)];
        // The texts come in the order of the scene. The saving stands first and is missing
        // altogether outside the US, rather than being left empty.
        Assert.Equal([.. hasSeal ? ["-80%"] : Array.Empty<string>(), "Starter Bundle", "1500", "x3", "x3", "x1", "A$ 3.10"], texts);
    }

    [Theory]
    [InlineData(ShopPopup.PopupName, null)]
    [InlineData(nameof(PurchasePopup), "StarterBundle")]
    public void An_open_screen_replaces_a_stored_price_when_the_store_sends_its_own(string popup, string? offer)
    {
        using var game = AtHome(before: () =>
        {
            // This is the price kept from an earlier session. With the store offline it is the one
            // to show, and "$ 1.99" must take its place on the open screen without a reopening.
            Preferences.Set("Q7R_SISP_starterbundle", "$ 2.99");
            ((ScriptedOutside)Run.Outside).Online = false;
        });
        game.Open(popup, offer);
        game.Play($"text {popup}", "expect $ 2.99", "online", "wait 3", $"text {popup}", "expect $ 1.99", "expect not $ 2.99");

        // The store's own sheet has to ask for the same price that the screen now shows.
        game.Play("tap StarterBundle", "until StoreSheet", "text StoreSheet/Price", "expect $ 1.99");
    }

    [Theory]
    [InlineData("Buy", true, "300")]
    [InlineData("Cancel", false, "100")]
    public void The_popup_answers_nothing_until_the_coins_have_landed_and_closes_with_whether_it_sold(string answer, bool sold, string bar)
    {
        using var game = AtHome();
        var closed = game.Open(ShopPopup.PopupName);
        game.Play("tap 200coins");
        game.AnswerStore(answer);
        if (sold)
        {
            // The purchase is over but the coins are still flying. A tap on another pack and the
            // escape key must do nothing, which the missing button sound and the unfinished task
            // show.
            game.Play("sounds", "tap 1000coins", "key escape", "wait 1", "sounds", "expect coin_move", "expect not btn");
            Assert.False(closed.IsCompleted || TillMaster.IsPurchasing);
            game.Wait(1);
        }

        // 100 coins at the start and 200 bought make 300; a cancelled purchase leaves 100.
        Assert.Equal(bar, game.Play("text NewShopPopup/CoinBar"));
        game.Play("tap NewShopPopup/Close");
        Assert.Equal(sold, game.Await(closed));
    }

    [Fact]
    public void Leaving_the_tab_while_its_coins_fly_shows_no_more_than_the_wallet_holds_and_leaves_it_usable()
    {
        using var game = AtHome();
        game.TurnTo("Shop");
        game.Play("tap BigBundle");
        game.AnswerStore("Buy");
        game.TurnTo("Main");
        var bar = Home.Page.Owner.GetBelow<CoinBar>()!;
        // The bundle adds 1000 coins to the 100 at the start. Each frame is checked because coins
        // landing late could push the bar above the wallet's count for a moment only.
        for (int frame = 0; frame < 120; frame++, game.Step())
            Assert.Equal("1100", bar.coinText.Value);

        game.Answer("SyncDataPopup", null);
        game.Step(2);
        game.TurnTo("Shop");
        // The store's sheet appears only if the interrupted flight has not left the tab locked.
        game.Play("tap ChampionBundle", "until StoreSheet");
    }

    [Theory]
    [InlineData("Weekend1", "weekend1", "Store_weeklybundle_Buy = WEEK")]
    [InlineData("Holiday", "holiday", "Store_holiday_State = 2|Purchase_holiday_name = EGG HUNT EVENT|Purchase_holiday_year = 2026")]
    [InlineData("Adsfree", "adsfree", "FirstBuyIAP = 1")]
    public void A_button_without_a_row_buys_what_it_is_named_after(string button, string id, string marks)
    {
        using var game = AtHome();
        var closed = game.Open(ShopPopup.PopupName);
        // These buttons have no row in the list to tap, so the press is handed straight to the
        // popup, which has to find the product by the button's name.
        Shop.OnButton(TopPopup.Child(button));
        game.AnswerStore("Buy");

        Assert.Contains(game.Events.Take(), line => line.Contains($"v5=Coinshop v6={BareStore.Product(id).productId} "));
        // An attribute takes constants only, so the week number is filled in here. The marks are
        // then split at "|" into one expectation each.
        marks = marks.Replace("WEEK", $"{RoreZururo.GetWeekOfYear()}");
        game.Play(["prefs", .. marks.Split('|').Select(mark => $"expect {mark}"), "wait 2", "tap NewShopPopup/Close"]);
        Assert.Equal(true, game.Await(closed));
    }

    [Fact]
    public void Every_layout_of_the_popup_sets_the_holiday_offers_goods()
    {
        using var game = AtHome();
        var rewards = BareStore.Product("holiday").rewards;
        // The counts are spoiled first, so the expected ones can only come from opening the popup.
        Array.ForEach(rewards, package => package.count = 7);
        game.Open(ShopPopup.PopupName);
        Assert.Equal([2000, 2, 2, 2], rewards.Select(package => package.count));
    }

    [Theory]
    [InlineData(5, "Boxofhints", true)]
    [InlineData(2, "Doubledeal2", false)]
    public void A_limited_box_closes_the_popup_and_a_deal_pays_out(int step, string button, bool closes)
    {
        using var game = AtHome();
        Preferences.Set(Sale.OfferStepKey, step);
        var closed = game.Open(ShopPopup.PopupName);
        Shop.OnButton(TopPopup.Child(button));
        game.AnswerStore("Buy");
        game.Wait(3);
        // Step 5 belongs to slot 1 and step 2 to slot 2. A bought slot holds 0; the default of 1
        // makes a missing key fail the test.
        Assert.Equal((closes, 0), (closed.IsCompleted, Preferences.Get($"SaleOffer{step % 4}_State", 1)));
    }

    [Fact]
    public void The_word_master_row_counts_down_in_one_frame_a_second_and_leaves_with_its_window()
    {
        // 2.99 of 3 hours leave 36 seconds, enough for the waiting and counting below while the
        // row can still be seen to go.
        using var game = AtHome(before: () => OpenWordMasterWindow(hoursAgo: 2.99));
        game.TurnTo("Shop");
        game.Wait(12);
        // Lets drawing left over from the page turn finish, so that it is not counted.
        for (int frame = 0; frame < 10; frame++, game.Step())
            game.Host.Draw();

        game.Host.Draw();
        var (drawn, restless) = (0, 0);
        for (int frame = 0; frame < 300; frame++)
        {
            game.Step();
            drawn += game.Host.Draw() ? 1 : 0;
            restless += Run.Current.IdleFor == 0 ? 1 : 0;
        }

        // 300 frames are five seconds, and the countdown changes its text once in each. More
        // drawings would mean that the row redraws without need.
        Assert.Equal(5, drawn);
        Assert.InRange(restless, 0, 5);
        // "00:00:1" matches 10 to 19 seconds left; the row then has up to 20 seconds to vanish.
        game.Play("text WordMasterRow/Time", "expect 00:00:1", "gone WordMasterRow 20");
        Assert.StartsWith("StarterBundle BigBundle", RowsOf(Home.Part("ShopTab")));
    }

    [Fact]
    public void The_tab_builds_no_row_before_the_home_page_is_there()
    {
        // AtHome would wait until the home page has been entered, which is too late for this
        // check. The row itself is there, but its content is not.
        using var game = Game.StartReturning();
        Assert.Empty(Home.Part("ShopTab").FindBelow("BigBundleRow")!.Children);
    }

    [Fact]
    public void Only_a_tester_gets_the_button_that_flips_the_payer_sign()
    {
        using var game = AtHome();
        game.Open(ShopPopup.PopupName);
        game.Play("buttons", "expect not Test", "key escape");

        // The flag is added to the ones the player has, and the popup is opened anew to take
        // notice of it. Two taps set the payer sign to 1 and back to 0.
        Profile.SetUserLv(Profile.UserLv | Profile.ENABLE_CHEAT);
        game.Open(ShopPopup.PopupName);
        game.Play("tap Test", "text Test", "expect iap : true", "prefs FirstBuyIAP", "expect 1");
        game.Play("tap Test", "text Test", "expect iap : false", "prefs FirstBuyIAP", "expect 0");
    }

    [Theory]
    [InlineData("2 2", "bg_play_3")]
    [InlineData("2 3 daily", "bg_daily_3")]
    public void The_popup_stands_in_the_scene_of_the_level(string level, string scene)
    {
        using var game = Puzzle.Playing.In(level);
        // The shop is opened from the puzzle page here, so the backdrop must follow the level and
        // not the home page.
        game.Play("tap PlayPage/Canvas/CoinBar", "until NewShopPopup");
        Assert.Equal(scene, TopPopup.GetBelow<Lexiglade.Look.Backdrop>()!.Scene);
    }

    [Fact]
    public void The_tabs_gear_rests_while_coins_fly_and_then_opens_the_settings_of_the_home_page()
    {
        using var game = AtHome();
        game.Play("tap Tabs/Shop", "wait 1", "tap StarterBundle");
        game.AnswerStore("Buy");
        // The first tap falls into the coins' flight and must open nothing. It must not be saved
        // up either: after the wait, a second tap is needed.
        game.Play("tap Setting", "wait .3", "gone SettingPopup 0", "wait 2");
        game.Play("tap Setting", "until SettingPopup", "text SettingPopup", "expect Delete Account");
    }
}
