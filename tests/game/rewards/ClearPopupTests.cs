/*
 * Clears levels in a scripted game and checks the popup that follows: its score and progress, the
 * chapter's reward, the offers that come after it and the way to the next level. A test usually
 * runs Clear, which returns as soon as the popup is up, then UntilButton, which waits for Next,
 * then GoOn, which leaves for the next level. The order matters, because the wallet is paid when
 * the popup appears while score and coin bar are still catching up. The helpers share one game,
 * started with Purse coins.
 */
using Lexiglade.Accounts;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Q7RPlatform.Transferra;
using Tessel;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests;

public sealed class ClearPopupTests : IDisposable
{
    private const int Purse = 500;

    /// <summary>
    /// xUnit creates the class anew for every test case, so no coins or cleared levels carry over
    /// from one to the next.
    /// </summary>
    private readonly Game game = In("0 1", Purse);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, 2, "6", "3/4")]
    [InlineData(1, 0, "11", "1/8")]
    public void A_first_clear_counts_up_pays_nothing_and_leads_to_the_next_level(int pack, int level, string score, string count)
    {
        Clear(pack, level);
        int coins = Coins;
        // The popup has only just appeared, and the score must still be counting up to its final
        // value.
        Assert.NotEqual(score, Text("Award/Medal"));
        game.Play("sounds");
        UntilButton();

        Assert.Equal((score, count, "NEXT"), (Text("Award/Medal"), Text("Chapter/Progress"), Text("Next")));
        game.Play("sounds", "expect clear_bulb", "expect clear_point", "expect clear_progress", "expect clear_next", "expect not box_open");
        GoOn();
        Assert.Equal((pack, level + 1, coins), (Progress.currPackIndex, Progress.currLevelIndex, Coins));
    }

    [Theory]
    [InlineData(2, 6, "")]
    [InlineData(2, 7, "daily puzzle")]
    [InlineData(3, 2, "rush")]
    public void The_first_clear_that_opens_something_at_home_says_so(int pack, int level, string opened)
    {
        string[] clear = [$"open {pack} {level}", "solve", "until Next"];
        game.Play(clear);
        Assert.Contains(opened, Told());
        // Every string contains an empty one, so the check above says nothing when no news is
        // expected; this one makes that case strict.
        Assert.Equal(opened == "", Told() == "");

        game.Play(clear);
        Assert.Equal("", Told());

        string Told() => SceneObject.FindAnywhere("ClearPopup/Level/News")!.Get<Text>()!.PlainValue;
    }

    [Fact]
    public void A_chapters_reward_is_in_the_wallet_at_once_and_reaches_the_bar_with_its_coins()
    {
        int reward = Root.Data.packs[0].reward;
        Clear(0, 3);
        Assert.Equal(Purse + reward, Coins);
        // The fourth value is the balance before the reward, 500, although the wallet already
        // holds the sum.
        Assert.Matches($"^Get_Coin v1=Clear_Package v2={reward} .* v4={Purse}$", game.Happened("Get_Coin"));
        UntilButton();

        // The bar still shows the old balance while the wallet has the new one; the flying coins
        // close that gap.
        Assert.Equal(($"+{reward}", "CONTINUE", $"{Purse}"), (Text("PrizeCount"), Text("Next"), Text("ClearPopup/CoinBar")));
        // Next is tapped twice on purpose: the second tap must neither start more coins nor pay
        // again.
        game.Play("tree ClearPopup", "expect Reward", "sounds", "tap Next", "tap Next", "wait 1.5");
        Assert.Equal(5, game.Play("sounds").Split().Count(sound => sound == "coin_earn"));
        Assert.Equal($"{Purse + reward}", Text("ClearPopup/CoinBar"));
        game.Until(() => State == GAME_STATE.PLAY);
        Assert.Equal(Purse + reward, Coins);
    }

    [Fact]
    public void A_kill_before_the_button_keeps_the_reward_and_a_replay_does_not_pay_it_again()
    {
        int paid = Purse + Root.Data.packs[0].reward;
        Clear(0, 3);
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal(paid, Coins);

        Clear(0, 3);
        Assert.Equal(("8", "4/4"), (Text("Award/Medal"), Text("Chapter/Progress")));
        UntilButton();
        // The button says NEXT, not CONTINUE, because a replayed chapter end has no reward to hand
        // out.
        Assert.Equal((paid, "NEXT"), (Coins, Text("Next")));
    }

    /// <summary>
    /// The chapter's own reward counts as one and the bonus adds two, so the wallet ends at 500
    /// plus three rewards. After Next has been tapped the bonus is refused, and where no chapter
    /// ends there is nothing to multiply.
    /// </summary>
    [Theory]
    [InlineData(3, false, 3)]
    [InlineData(3, true, 1)] // the player has gone on already
    [InlineData(2, false, 0)] // no chapter ends here
    public void The_bonus_of_a_video_is_paid_at_most_once(int level, bool goneOn, int rewards)
    {
        Clear(0, level);
        UntilButton();
        if (goneOn)
            game.Play("tap Next");

        var popup = Assert.IsType<ClearPopup>(TZLPopupManager.CurrentPopup);
        popup.GetReward();
        popup.GetReward();
        Assert.Equal(Purse + rewards * Root.Data.packs[0].reward, Coins);
    }

    [Fact]
    public void The_next_level_waits_for_a_dictionary_that_was_opened_while_the_coins_flew()
    {
        Clear(0, 3);
        UntilButton();
        // Eight seconds are ample for the coins to land, yet the page must not change below the
        // open dictionary.
        game.Play("tap Next", "tap Dictionary", "wait 8");
        Assert.IsType<DictionaryPopup>(TZLPopupManager.CurrentPopup);

        game.Play("tap Close");
        game.Until(() => State == GAME_STATE.PLAY);
        Assert.Equal(0, TZLPopupManager.GetPopupCount());
    }

    /// <summary>
    /// offeredAt is a position in levels, not a level number: 1 means the first clear of 14, and
    /// the repeat brings nothing. With -1 no turn matches, so starting at 15 does not make up for
    /// the missed offer.
    /// </summary>
    [Theory]
    [InlineData(new[] { 13, 14, 14, 15 }, 1)]
    [InlineData(new[] { 15 }, -1)]
    public void The_starter_bundle_is_offered_once_after_level_14(int[] levels, int offeredAt)
    {
        foreach (var (turn, level) in levels.Index())
        {
            // Turns the running level number into an index within the pack by subtracting the
            // number of the pack's first level.
            Clear(2, level - RoreZururo.GetLevel(2, 0));
            Assert.IsType<ClearPopup>(TZLPopupManager.CurrentPopup);
            UntilButton();
            GoOn(pastOffer: turn == offeredAt);
            Assert.Equal(turn == offeredAt, game.Events.Take().Contains("Starter_Popup_Impression v1=popup"));
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(26)] // the last, from which the cursor cannot move on
    public void A_chapters_reward_is_booked_on_its_last_level(int pack)
    {
        int last = Root.Data.packs[pack].levels.Length - 1;
        Clear(pack, last);
        // Looks at the last event booked. Had the cursor moved on before the booking, the name of
        // the next level would stand there.
        Assert.Contains(RoreZururo.GetStageName(pack, last), game.Happened("Tillmaster").Split('\n')[^1]);
    }

    [Fact]
    public void The_dictionary_button_keeps_clear_of_four_rows_of_answers_and_is_back_in_its_place_on_the_next_level()
    {
        game.Play("open 26 10");
        var book = Page.Owner.GetAllBelow<Button>(includeInactive: true).Single(button => button.Name == "Dictionary").Owner;
        // Both are taken on this level and used again on the next, so the test relies on the page
        // keeping the same button and the same answer list.
        var (place, answers) = (book.Position, Page.answerBoard.answerObjectList);
        game.ClearLevel();
        UntilButton();
        GoOn();
        Assert.Equal(place, book.Position);

        game.ClearLevel();
        Assert.Equal(4, answers.DistinctBy(answer => answer.Owner.Position.Y).Count());
        Assert.All(answers, answer => Assert.True(answer.Owner.WorldRect.Top < book.WorldRect.Bottom));
    }

    [Theory]
    [InlineData("03/10/2026 10:00:00", false)]
    [InlineData("03/10/2026 09:00:00", true)]
    [InlineData("no date", true)]
    public void A_late_chapters_end_opens_the_word_master_sale_at_most_every_three_hours(string last, bool opens)
    {
        Preferences.Set("WordMaster_Watch_LastDay", last);
        Preferences.Set("WordMaster_Purchase", 1);
        Clear(2, 7);
        UntilButton();
        GoOn(pastOffer: true);

        // The offer is shown in all three cases. What the three hours decide is whether the stored
        // time is renewed, and a text that is no date counts as long ago.
        Assert.Contains("WordMaster_Popup_Impression v1=popup", game.Events.Take());
        Assert.Equal(1, Preferences.Get("WordMaster_Purchase", 0));
        Assert.Equal(opens, Preferences.Get("WordMaster_Watch_LastDay", "") != last);
    }

    [Fact]
    public void The_card_does_not_show_below_an_offer()
    {
        Clear(2, 7);
        UntilButton();
        game.Play("tap Level/Next", "until PurchasePopup 10", "wait .3");
        Assert.Equal(0, SceneObject.FindAnywhere("ClearPopup")!.Get<CanvasGroup>()!.Opacity);
    }

    [Fact]
    public void A_daily_puzzle_ends_with_its_whole_passage_and_an_upload()
    {
        Cloud.AllowSync();
        game.Await(TransferraHelper.SyncWithInitLoginResult(LoginResult.Success, LoginBridge.TYPE.NONE));
        // Watching has to begin before the puzzle is cleared, or the upload could be missed.
        var uploads = game.WatchUploads();
        var day = Root.Data.daily[2].levels[3];
        Clear(2, 3, daily: true);
        UntilButton();

        Assert.DoesNotContain('*', Text("Panel/Passage"));
        Assert.Equal(day.dailyName, Text("Panel/Author"));
        Assert.Contains("userdailyquestdata", uploads);
        game.Play("tap Next");
        game.Until(() => TZLPageManager.IsPlayingTransition);
    }

    [Fact]
    public void No_leaf_hangs_in_the_air_of_a_card_at_rest()
    {
        Clear(2, 9, daily: true);
        game.Wait(.5);
        var leaves = TZLPopupManager.CurrentPopup!.Owner.GetAllBelow<LeafBurst>().Single().Owner.GetAllBelow<Figure>().ToList();
        // Also proves that the list holds leaves at all, since the check on all of them below
        // would pass on an empty one.
        Assert.Contains(leaves, leaf => leaf.Opacity == 1);

        game.Wait(5);
        Assert.All(leaves, leaf => Assert.Equal(0, leaf.Opacity));
    }

    [Fact]
    public void Without_a_newer_build_the_all_clear_notice_offers_no_update()
    {
        game.Play("popup AllClearPopup", "wait 1", "tree AllClearPopup", "expect not Update", "tap Ok", "gone AllClearPopup");
        Assert.Empty(game.Outside.OpenedLinks);
    }

    [Fact]
    public void The_last_level_of_all_ends_in_the_all_clear_notice()
    {
        // Gives the store a newer build, which is what makes the notice offer its Update button.
        game.Play("store build 990000");
        var (pack, last) = Root.Data.packs.Index().Last();
        Clear(pack, last.levels.Length - 1);
        UntilButton();
        game.Play("tap Next", "until PurchasePopup", "key escape");
        game.Play("until AllClearPopup", "wait 1", "tap Update", "wait 1", "text StorePage/News", "expect 99.0.0");
        game.Play("key escape", "gone StorePage");

        // The notice must still be there after the store page closes, and its own end leads home
        // because no level is left.
        Assert.Equal(1, TZLPopupManager.GetPopupCount());
        game.Play("key escape", "gone AllClearPopup", "until MainPage");
    }

    private string Text(string path) => game.Play($"text {path}").Trim();

    private void Clear(int pack, int level, bool daily = false)
    {
        game.Play($"open {pack} {level} {(daily ? "daily" : "")}");
        game.FindAll();
        game.Until(() => TZLPopupManager.CurrentPopup is ClearPopup);
    }

    private void UntilButton() => game.Play("until Next", "wait 0.4");

    /// <summary>
    /// Needs the button to be up already. With pastOffer it expects a purchase popup, checks that
    /// the card stays away while it is open, and closes it before waiting for the level.
    /// </summary>
    private void GoOn(bool pastOffer = false)
    {
        game.Play("tap Next");
        if (pastOffer)
            game.Play("until PurchasePopup", "wait 3", "until ClearPopup 0", "key escape");

        game.Play("gone ClearPopup");
        game.Until(() => State == GAME_STATE.PLAY);
    }
}
