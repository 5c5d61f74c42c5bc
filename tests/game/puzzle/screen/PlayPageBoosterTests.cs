/*
 * Plays real levels without a screen and checks what the boosters cost, on which levels their
 * buttons show, and when a button hops to offer itself. In opens a level with the given coins,
 * Play runs script commands such as taps and waits, and the asserts then read the live game
 * through the static Page, State and Coins. Because that state is static and belongs to the
 * running game, a test holds its game in a using and reads values after the script has run. Button
 * and HopsWithin at the end find the buttons and watch them in the air.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Tessel;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests.Puzzle;

public class PlayPageBoosterTests
{
    /// <summary>
    /// The rows fix the prices: 200 for Magic, 100 for Board and 75 for Answer. An owned item is
    /// taken first, so one Magic and 200 coins leave 0 and 200. With 199 coins and no item nothing
    /// is taken and no help appears.
    /// </summary>
    [Theory]
    [InlineData("Magic", "magic", 1, 200, 0, 200, true)] // an item goes before coins
    [InlineData("Magic", "magic", 0, 200, 0, 0, true)]
    [InlineData("Magic", "magic", 0, 199, 0, 199, false)]
    [InlineData("Board", "board", 0, 150, 0, 50, true)]
    [InlineData("Answer", "answer", 0, 150, 0, 75, true)]
    [InlineData("Answer", "answer", 2, 0, 1, 0, true)]
    public void A_use_is_paid_and_kept_in_one_go(
        string button, string item, int owned, int coins, int ownedAfter, int coinsAfter, bool used)
    {
        // The stock is written before the level opens, as a flat list of name and count pairs.
        using var game = In("2 2", before: () => Preferences.Set("wallet_inventory", $"[\"coin\", {coins}, \"{item}\", {owned}]"));
        game.Play($"tap {button}");
        // The kill comes straight after the tap. Payment and help must both be stored by then, or
        // the player would lose one of them.
        game.KillAndOpen("2 2");

        // Each booster leaves its trace in a different place, so the sum of the three serves for
        // whichever button was tapped.
        int help = Page.playBoard.magicItemIndexList.Count + Page.playBoard.boardWordList.Sum(word => word.hintCount)
            + Page.answerBoard.answerObjectList.Sum(answer => answer.word.hintCount);
        Assert.Equal((ownedAfter, coinsAfter, used), (Wallet.GetItemCount(item), Coins, help > 0));
    }

    /// <summary>
    /// From 400 coins, a second tap on Answer during the effect is free of charge and leaves 325.
    /// After .3 seconds the next tap counts again and leaves 250. Two different boosters do not
    /// block each other: 400 - 75 - 100 = 225.
    /// </summary>
    [Theory]
    [InlineData(325, "tap Answer", "tap Answer")]
    [InlineData(250, "tap Answer", "tap Answer", "wait .3", "tap Answer")] // the first effect is still running
    [InlineData(225, "tap Answer", "tap Board")]
    public void A_double_click_spends_one_booster(int coinsLeft, params string[] moves)
    {
        using var game = In("2 2", coins: 400);
        game.Play(moves);
        Assert.Equal(coinsLeft, Coins);
    }

    /// <summary>
    /// Both clicks are sent before the host steps a frame, so a guard that relies on time passing
    /// between them would let the second one through. The frames that follow last a sixth of a
    /// second each.
    /// </summary>
    [Fact]
    public void A_double_click_spends_one_booster_also_when_frames_are_slow()
    {
        using var game = In("2 2", coins: 400);
        var bulb = HeadlessHost.CenterOf(Page.PageCanvas.Owner.Find("Foot/Answer")!);
        for (int click = 0; click < 2; click++)
        {
            Input.Send(InputEvent.Press(bulb));
            Input.Send(InputEvent.Release(bulb));
        }

        game.Host.Step(frames: 8, seconds: 1 / 6.0);
        Assert.Equal(325, Coins);
    }

    /// <summary>
    /// The gift before the tap must not block it, and the gift after it must come although the paid
    /// effect is still running. That makes three hints for one payment of 75.
    /// </summary>
    [Fact]
    public void A_booster_as_a_gift_does_not_count_as_a_press()
    {
        using var game = In("2 2", coins: 400);
        Page.FreeAnswerHint();
        game.Play("tap Answer");
        Page.FreeAnswerHint();
        Assert.Equal((325, 3), (Coins, Page.answerBoard.answerObjectList.Sum(answer => answer.word.hintCount)));
    }

    /// <summary>
    /// With 74 coins the player is one short of the price. The purchase adds 200, giving 274, and
    /// the tap afterwards leaves 199, so the failed tap took nothing.
    /// </summary>
    [Fact]
    public void A_booster_that_cannot_be_paid_opens_the_shop_and_can_be_used_after_a_purchase()
    {
        using var game = In("2 2", coins: 74);
        game.Play("tap Answer", "until NewShopPopup", "wait .3", "tap 200coins", "until StoreSheet", "wait .5", "tap StoreSheet/Buy");
        game.Play("wait 2.5", "key escape", "gone NewShopPopup", "text PlayPage/Canvas/CoinBar", "expect 274");
        Assert.Equal(GAME_STATE.PLAY, State);

        game.Play("tap Answer");
        Assert.Equal(199, Coins);
    }

    /// <summary>
    /// With a video at hand the offer pops up after the shop closes, and once it is dismissed the
    /// Reward button stays as a second way to it. Without one, neither may appear.
    /// </summary>
    [Theory]
    [InlineData("ads ok", "RewardPopup")]
    [InlineData("ads nofill", "")]
    public void Who_leaves_the_shop_without_a_purchase_is_offered_a_video_if_there_is_one(string ads, string offer)
    {
        using var game = In("2 2");
        game.Play(ads, "restart", "open 11 11 daily", "tap Canvas/CoinBar", "until NewShopPopup", "wait 1", "key escape", "wait 1");
        Assert.Equal(offer, TZLPopupManager.CurrentPopup?.Name ?? "");

        game.Play("key escape", "wait 1");
        Assert.Equal(offer != "", Button("Reward").IsShown);
    }

    /// <summary>
    /// The coins pay for exactly one bulb. Init comes while its Flourish is showing, and the effect
    /// must be gone at once.
    /// </summary>
    [Fact]
    public void A_letter_that_is_reset_puts_its_bulb_out()
    {
        using var game = In("2 2", coins: 75);
        game.Play("tap Answer", "wait .2", "until Flourish 0");
        Page.answerBoard.Init();
        game.Play("gone Flourish 0");
    }

    /// <summary>
    /// The state is set by hand to the one in which the hint holds the game. Each way out, even
    /// opening another level, has to lead back to PLAY.
    /// </summary>
    [Theory]
    [InlineData("tap GotIt")]
    [InlineData("key escape")]
    [InlineData("open 2 3")]
    public void The_hint_about_ads_ends_and_the_game_goes_on(string way)
    {
        using var game = In("2 2");
        RoreZururo.gameState = GAME_STATE.TUTORIAL_BUTTON;
        Page.RemoveAdsHint.Show();
        game.Play("wait .5", way, "gone RemoveAdsHint 0");
        Assert.Equal(GAME_STATE.PLAY, State);
    }

    /// <summary>
    /// Answer arrives at 0 2, Board at 1 0, Magic at 2 1 and Reward by 5 0. The names are joined in
    /// the order of the array below, so the expected strings must keep that order. Cheat is in the
    /// array to prove that it stays hidden.
    /// </summary>
    [Theory]
    [InlineData("0 1", "RemoveAds")]
    [InlineData("0 2", "Answer RemoveAds")]
    [InlineData("1 0", "Board Answer RemoveAds")]
    [InlineData("2 0", "Board Answer RemoveAds")]
    [InlineData("2 1", "Magic Board Answer RemoveAds")]
    [InlineData("4 9", "Magic Board Answer RemoveAds")]
    [InlineData("5 0", "Reward Magic Board Answer RemoveAds")]
    public void Boosters_come_with_their_levels_and_no_button_leads_nowhere(string level, string buttons)
    {
        using var game = In(level);
        string[] all = ["Reward", "Magic", "Board", "Answer", "RemoveAds", "Cheat"];
        Assert.Equal(buttons, string.Join(' ', all.Where(name => Button(name).IsShown)));
    }

    /// <summary>
    /// Places are distances from x = 360, the middle of the stage. Neighbours stand 120 apart and
    /// the row is centred on what is shown: one button gives 0, two give -60 and 60, four give -180
    /// to 180.
    /// </summary>
    [Theory]
    [InlineData("0 1", 0)]
    [InlineData("0 2", -60, 60)]
    [InlineData("1 0", -120, 0, 120)]
    [InlineData("2 1", -180, -60, 60, 180)]
    public void A_payers_star_and_boosters_stand_in_the_middle_under_the_board(string level, params int[] places)
    {
        using var game = In(level, before: BePayer);
        string[] row = ["BounsWord", "Magic", "Board", "Answer"];
        var shown = row.Select(name => Button(name)).Where(button => button.IsShown);
        Assert.Equal(places, shown.Select(button => (int)MathF.Round(button.CentreOnStage().X - 360)));
    }

    [Fact]
    public void A_spent_wand_takes_no_more_coins_and_says_why()
    {
        using var game = In("2 2", coins: 5000);
        // Uses the wand until it has nothing left to mark. At 200 coins a use, 5000 coins last for
        // 25 uses. The wait lets the previous effect end, as a tap during it is ignored.
        while (Page.playBoard.CheckNotUseWord())
            game.Play("wait .3", "tap Magic");

        int coins = Coins;
        // The first tap follows the last wand without a wait, so it falls into the running effect
        // and brings no help text. The tap .3 seconds later does, and the text then goes away by
        // itself.
        game.Play("tap Magic", "gone Magic/Help 0", "wait .3", "tap Magic", "until Magic/Help 1", "gone Magic/Help 2");
        Assert.Equal(coins, Coins);
    }

    /// <summary>
    /// Three magnifiers mark the three letters of PIE, and the word then counts as found after a
    /// short delay. The delay must not run out behind the menu, and the marks must still lead to
    /// the find after a kill.
    /// </summary>
    [Theory]
    [InlineData("play")]
    [InlineData("menu")]
    [InlineData("kill")]
    public void A_word_that_the_magnifier_has_marked_whole_is_found_but_only_in_play(string meanwhile)
    {
        using var game = In("1 1");
        game.Play("tap Board", "wait .3", "tap Board", "wait .3", "tap Board");
        if (meanwhile == "menu")
        {
            // Three seconds are well beyond the 1.6 that suffice in play, so a timer running under
            // the menu would show here.
            game.Play("key escape", "wait 3");
            Assert.Contains("[ ] PIE", game.Play("level"));
            game.Play("key escape");
        }

        if (meanwhile == "kill")
            game.KillAndOpen("1 1");

        game.Wait(1.6);
        Assert.Contains("[x] PIE", game.Play("level"));
    }

    /// <summary>
    /// The next level opens while the find of PIE is still pending. Three seconds later no word of
    /// the new level may be marked.
    /// </summary>
    [Fact]
    public void The_magnifier_finds_nothing_in_the_level_that_follows()
    {
        using var game = In("1 1");
        game.Play("tap Board", "wait .3", "tap Board", "wait .3", "tap Board", "open 1 2", "wait 3");
        Assert.DoesNotContain("[x]", game.Play("level"));
    }

    /// <summary>
    /// The strongest booster that is shown and affordable hops: 200 coins at 2 2 give Magic, 199
    /// give Board. With 60 coins even Answer at 75 is too dear, so Reward hops. At 0 1 there is
    /// nothing to offer.
    /// </summary>
    [Theory]
    [InlineData("0 1", 500, "")]
    [InlineData("0 2", 500, "Answer")] // the wand would help most, but is not there yet
    [InlineData("2 2", 200, "Magic")]
    [InlineData("2 2", 199, "Board")]
    [InlineData("5 1", 100, "Board")]
    [InlineData("5 1", 60, "Reward")] // a video would pay for a hint
    public void After_ten_idle_seconds_a_booster_hops(string level, int coins, string hopping)
    {
        using var game = In(level, coins);
        // This call lets the 9.5 idle seconds pass itself, so the next one covers the time from
        // 9.5 to 10.5.
        Assert.Equal("", HopsWithin(game, 9.5));
        Assert.Equal(hopping, HopsWithin(game, 1));
    }

    /// <summary>
    /// The hop still repeats after 20 seconds, but some 30 seconds without input bring it to rest,
    /// and then no pictures may be drawn. A mere pointer move brings it back within a second,
    /// without another ten idle seconds.
    /// </summary>
    [Theory]
    [InlineData("2 2")]
    [InlineData("2 1")] // under the light of its level
    public void The_hop_rests_when_the_player_is_gone_and_goes_on_when_they_stir(string level)
    {
        using var game = In(level);
        game.Wait(20);
        Assert.Equal("Magic", HopsWithin(game, 6));

        game.Wait(10);
        Assert.Equal(0, game.PicturesAtRest());

        game.Play("move 0 0");
        Assert.Equal("Magic", HopsWithin(game, 1));
    }

    /// <summary>
    /// Two mistakes are not enough, and the third brings the hop at once instead of after ten
    /// seconds. The found word starts the wait over, so 9 seconds stay quiet.
    /// </summary>
    [Fact]
    public void Three_mistakes_bring_the_hop_and_a_found_word_ends_it()
    {
        using var game = In("2 2");
        string mistake = Swipes(bonusWords: false)[0];
        game.Play(mistake, mistake);
        Assert.Equal("", HopsWithin(game, 1));

        game.Play(mistake);
        Assert.Equal("Magic", HopsWithin(game, .2));

        game.Play("find moon", "wait .2");
        Assert.Equal("", HopsWithin(game, 9));
    }

    /// <summary>
    /// Looks under Foot first and then on the whole page, since not every button has to stand in
    /// the foot. A name found in neither place makes the test fail on null rather than count as
    /// hidden.
    /// </summary>
    private static SceneObject Button(string name) => Page.Owner.FindBelow("Foot")!.Find(name) ?? Page.Owner.FindBelow(name)!;

    /// <summary>
    /// Runs the game until a button is above its resting place or the time is up, and returns the
    /// names of those in the air. An empty string means that none hopped. The time it takes counts
    /// as idle time for the player.
    /// </summary>
    private static string HopsWithin(Game game, double seconds)
    {
        SceneObject[] buttons = [Button("Reward"), Button("Magic"), Button("Board"), Button("Answer")];
        string InTheAir() => string.Join(' ', buttons.Where(button => button.AnchoredPosition.Y > 0).Select(button => button.Name));
        game.Host.Until(() => InTheAir() != "", seconds);
        return InTheAir();
    }
}
