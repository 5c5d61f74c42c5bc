/*
 * Each prompt is made due by its own means: a message handed to CCCustom, a recommended update, a
 * deleted preference, or a routine started on the page. Except for the shop, the test then enters
 * the page again and watches what the popup chain opens. The tests check the place of a prompt in
 * the order, what its answer does, and that the page is usable afterwards.
 */
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Lexiglade.Store;
using Lexiglade.Tests.Store;

namespace Lexiglade.Tests;

/// <summary>The prompts of the home page that wait for a message, a mission, an update, the teams or the shop.</summary>
public class PromptTests
{
    [Fact]
    public void Every_message_of_customer_care_is_shown_before_anything_else()
    {
        using var game = Game.StartReturning();
        Preferences.Delete(DailyGift.LastDayKey);
        // Both messages are delivered before the entry, so the chain finds two waiting. The second
        // has neither title nor text.
        CCCustom.Instance.CCCustomMessageArrived(new() { idx = "1", title = "Sorry", desc = "<size=90>", item = "magic", amount = "3" });
        CCCustom.Instance.CCCustomMessageArrived(new() { idx = "2", item = "level", amount = "9" });
        game.Reenter();

        // The title appears in capitals, the tag in the text is shown literally instead of being
        // read as markup, and `magic` is called Wand.
        game.Play("until CCCustomPopup", "wait 0.3", "text CCCustomPopup", "expect SORRY", "expect <size=90>", "expect Wand x3");
        // Nothing is credited while the message is still open.
        Assert.Equal((0, false), (Wallet.GetItemCount("magic"), Home.Part("CoinBar").IsShown));
        game.Play("tap Panel/Ok", "wait 0.4", "text Panel/Amount", "expect level 9", "key escape", "gone CCCustomPopup");
        // The first message was closed by its button and the second by Escape, and both were
        // credited. Level 9 counts as passed, so Play offers level 10.
        Assert.Equal((3, "LEVEL 10"), (Wallet.GetItemCount("magic"), game.Play("wait 0.1", "text MainTab/Play")));

        Assert.Equal(["DailyRewardPopup"], game.PopupsDismissedWithin(1));
        Assert.True(Home.Part("CoinBar").IsShown);
    }

    [Fact]
    public void The_weekend_offer_comes_once_a_run_and_is_reported()
    {
        using var game = Game.StartReturning(at: Home.Saturday);
        game.Reenter();
        Assert.Equal(["PurchasePopup"], game.PopupsDismissedWithin(1));
        game.Reenter();
        Assert.Empty(game.PopupsWithin(1));
        // Take is called once, at the end, so the single line covers all entries of the run.
        Assert.Single(game.Events.Take(), line => line.Contains("Popup_Impression"));
    }

    [Fact]
    public void An_update_takes_the_place_of_the_chain()
    {
        using var game = Game.StartReturning();
        game.Recommend(UpdatePriority.Recommended);
        game.Reenter();
        Assert.Equal(["StoreUpdatePopup"], game.PopupsWithin(1));

        game.Play("key escape", "gone StoreUpdatePopup");
        // Closing the update popup does not resume the chain in this entry.
        Assert.Empty(game.PopupsWithin(1));
    }

    /// <summary>
    /// Level 24 is the first with the hint. Closing it by Escape stays on Main, tapping its icon
    /// turns to the team tab.
    /// </summary>
    [Theory]
    [InlineData(23, "Main")]
    [InlineData(24, "Main", "until CoveyTutorialPopup", "wait 0.5", "key escape")]
    [InlineData(24, "Covey", "until CoveyTutorialPopup", "wait 0.5", "tap CoveyTutorialPopup/Icon")]
    public void The_team_hint_comes_last_and_leads_to_its_tab(int level, string tab, params string[] moves)
    {
        using var game = Game.StartReturning(level);
        Preferences.Delete(CoveyPage.TutorialKey);
        game.Reenter();

        game.Play([.. moves, "wait 1"]);

        Assert.Equal((tab, true), (Home.Tab, Home.Page.IsChainDone));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_curtain_of_the_shop_lifts_after_it_or_when_the_page_was_left(bool leaves)
    {
        using var game = Game.StartReturning();
        Home.Page.StartRoutine(Home.Page.StartPopup());
        game.Play("until ShopCurtain 0");

        // The curtain has to go on both ways: when the shop answers, and when the page that
        // started the routine is left for a level.
        if (leaves)
            game.Play("open 0 0", "page MainPage", "until MainTab");
        else
            game.Answer("NewShopPopup", false);

        game.Play("gone ShopCurtain 1", "wait 0.6");

        // A player who leaves the shop without buying is offered a video.
        if (!leaves)
            game.Play("key escape", "gone RewardPopup");

        // The settings can only open if no curtain or lock still takes the taps.
        game.Play("tap Setting", "until SettingPopup");
    }
}
