/*
 * Plays the seasons with their levels opened, from the banner on the home page through the trail
 * to the gifts. OnTheTrail prepares the date, the cleared levels and the play type, restarts the
 * game and lets Visit walk to the event page; PlayLevel and Solve then play from there. Coins,
 * Puzzle and Trail read the running game anew at each use, so they also hold after a kill,
 * provided that their page exists. Payment is checked against StartCoins, which makes every extra
 * or missing coin visible.
 */
using Lexiglade.Events;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Lexiglade.Tests.Ads;
using Tessel;

namespace Lexiglade.Tests.Events;

/// <summary>The seasons with their levels turned on: from the home page's button to the last gift.</summary>
public class SeasonPlayTests
{
    private const string Valentine = "2026-02-05T12:00", Easter = "2026-04-02T12:00", Christmas = "2026-12-20T12:00";
    private const int StartCoins = 500;

    private static int Coins => Wallet.GetItemCount("coin");
    /// <summary>
    /// Only valid once a play page exists; Solve waits for one before it reads this.
    /// </summary>
    private static PlayPage Puzzle => TZLPageManager.Find<PlayPage>()!;
    private static SeasonUI Trail => TZLPageManager.Find<EventPage>()!.Trail!;

    /// <summary>
    /// The last milestone is also the number of levels, so the loop below ends with the last gift.
    /// </summary>
    [Theory]
    [InlineData(Valentine, "bg_event_3", new[] { 3, 7, 11, 16 })]
    [InlineData(Easter, "bg_event_1", new[] { 3, 6, 10, 14 })]
    [InlineData(Christmas, "bg_event_2", new[] { 3, 6, 10, 15 })]
    public void Every_level_is_played_and_every_gift_opened(string at, string scene, int[] milestones)
    {
        using var game = OnTheTrail(at);
        int[] prizes = [20, 50, 70, 100];
        int paid = 0;
        for (int level = 1; level <= milestones[^1]; level++)
        {
            // The picture is that of the season, and from the current place on there is one c
            // followed by locked places: at level 2 of 14, a c and 12 dashes.
            Assert.Equal((scene, "c" + new string('-', milestones[^1] - level)), (BgManager.Instance.Picture, Looks()[(level - 1)..]));
            PlayLevel(game);
            // The index of the milestone is also that of its prize; any other level gives -1 and
            // skips the gift.
            if (Array.IndexOf(milestones, level) is >= 0 and var gift)
            {
                paid += prizes[gift];
                game.Play("until Trail/Claim", "wait 0.3", "text Trail/Prize", $"expect +{prizes[gift]}", "tap Trail/Claim");
            }

            // The bar and the wallet are compared apart, as the bar could lag behind: after level
            // 6 at Easter both must show 500 + 20 + 50 = 570.
            game.Play("gone Trail/Curtain", "wait 0.3", "text EventPage/Canvas/CoinBar", $"expect {StartCoins + paid}");
            Assert.Equal(StartCoins + paid, Coins);
        }

        Assert.Equal(new string('x', milestones[^1]), Looks());
        // With all places collected no gift box is left, and the play button turns into one that
        // closes the page.
        game.Play("gone GiftBox 0", "text Trail/Note", "expect You've collected all", "text Trail/Play", "expect CLOSE", "tap Trail/Play");
        game.Until(() => TZLPageManager.CurrentPage is MainPage);
        Assert.Equal(GAME_MODE.NONE, RoreZururo.gameMode);
    }

    [Fact]
    public void A_shop_that_is_closed_without_a_purchase_is_followed_by_a_video()
    {
        using var game = OnTheTrail(Easter);
        game.Play("tap EventPage/Canvas/CoinBar", "until NewShopPopup", "wait .3", "key escape", "wait .5", "tap Watch");
        game.WatchRiddle();
        game.Play("gone RewardPopup", "text EventPage/Canvas/CoinBar", $"expect {StartCoins + 25}");
    }

    /// <summary>
    /// The three cases kill the game before Next is tapped, when the curtain appears, and when the
    /// prize can be claimed.
    /// </summary>
    [Theory]
    [InlineData(null)] // cleared, and not paid yet
    [InlineData("Trail/Curtain")]
    [InlineData("Trail/Claim")]
    public void A_milestone_is_paid_once_wherever_the_game_is_killed(string? shown)
    {
        // Two cleared levels make the next one the third, which is Easter's first milestone and
        // worth 20 coins.
        using var game = OnTheTrail(Easter, cleared: 2);
        game.Play("tap Trail/Play");
        Solve(game);
        if (shown != null)
            game.Play("tap Event/Panel/Next", $"until {shown}");

        game.Kill();
        Visit(game);
        // The coins must be there as soon as the page is back, before any tap on Claim: the button
        // ends the show and does not make the payment.
        Assert.Equal(StartCoins + 20, Coins);
        // Only a game killed before Next has yet to show its gift; in the other cases it is not
        // shown again.
        if (shown == null)
            game.Play("until Trail/Claim", "wait 0.3", "tap Trail/Claim", "gone Trail/Curtain");

        // A second kill and visit prove that the payment was recorded: the first box stays gone,
        // the next one waits, and the coins stay at 520.
        game.Play("gone Goal0/GiftBox 0", "until Goal1/GiftBox 0", "gone Trail/Curtain 0", "kill");
        Visit(game);
        Assert.Equal((StartCoins + 20, "xxxc"), (Coins, Looks()[..4]));
    }

    [Fact]
    public void The_level_of_the_day_played_again_pays_nothing()
    {
        // Easter's days count from March 30, so April 1 is index 2, the first milestone.
        using var game = OnTheTrail("2026-04-01T12:00", cleared: 2, type: "DAILY");
        PlayLevel(game);
        // Escape leaves the page while the gift is shown, and the banner leads back to the same
        // level, as the day has not changed.
        game.Play("until Trail/Claim", "key escape", "until Banners/Event", "wait 1", "tap Banners/Event", "until Trail/Play", "wait 1");
        PlayLevel(game);
        game.Play("gone Trail/Curtain 3", "gone Goal0/GiftBox 0");

        Assert.Equal((2, StartCoins + 20), (Puzzle.levelIndex, Coins));
    }

    [Theory]
    [InlineData(Valentine)]
    [InlineData(Easter)]
    [InlineData(Christmas)]
    public void The_trail_and_its_gift_come_to_rest(string at)
    {
        // Three cleared levels reach the first milestone of all three seasons, so the gift is
        // waiting as soon as the page opens.
        using var game = OnTheTrail(at, cleared: 3);
        game.Play("until Trail/Claim");
        // Something still moving here would keep the game drawing new pictures, so a count of 0 is
        // asked for both with the gift and after it.
        Assert.Equal(0, game.PicturesAtRest());

        game.Play("tap Trail/Claim", "gone Trail/Curtain");
        Assert.Equal(0, game.PicturesAtRest());
    }

    [Fact]
    public void The_coin_bar_opens_the_shop_and_who_buys_nothing_may_watch_a_video()
    {
        using var game = OnTheTrail(Easter);
        game.Play("tap EventPage/Canvas/CoinBar", "until NewShopPopup", "wait 1", "key escape", "until RewardPopup", "wait .4");
        game.Play("tap Panel/Watch", "until Solved/Collect 20", "wait .5", "tap Solved/Collect", "gone RewardPopup");
        game.Play("text EventPage/Canvas/CoinBar", $"expect {StartCoins + 25}", "tap Trail/Play", "until EventPicture");
    }

    [Fact]
    public void A_day_without_a_level_leads_home()
    {
        using var game = OnTheTrail(Easter, type: "DAILY");
        // The 14 levels of Easter cover March 30 to April 12; half a minute into the 13th the play
        // button has no level to open and must lead home.
        game.Play("now 2026-04-13T00:00:30", "tap Trail/Play");
        game.Until(() => TZLPageManager.CurrentPage is MainPage);
    }

    [Fact]
    public void A_picture_keeps_its_words_and_hints_and_the_lesson_asks_for_no_found_word()
    {
        using var game = OnTheTrail(Valentine);
        game.Play("tap Trail/Play", "until Tutorial/Bubble", "text Tutorial/Bubble", "expect HEART");
        game.Play("tap EventPicture/Picture", "wait 0.5");
        // During the lesson a tap on the picture must not open the zoom.
        Assert.Null(TZLPopupManager.CurrentPopup);

        game.Play("find heart", "wait 2.5", "text EventPicture/Count/Found", "expect 1");
        // Both hints go to the second word, since the first is already found.
        game.Play("tap Answer", "wait 1", "tap Answer", "wait 1", "kill");
        Visit(game);
        game.Play("tap Trail/Play");
        // Reaching PLAY without a tap on a bubble shows that the lesson no longer asks for HEART,
        // which was found before the kill.
        game.Until(() => RoreZururo.gameState == GAME_STATE.PLAY);

        // On a picture the bulb finishes one word before it begins the next.
        Assert.Equal([0, 2, 0, 0, 0, 0], Puzzle.answerBoard.answerObjectList.Select(answer => answer.word.hintCount));
        game.Play("wait 0.5", "text EventPicture/Count/Found", "expect 1", "until FORK/Body/EventPlate/Hinted 0", "tap HEART");
        // A tap on a word that has been found opens its dictionary entry.
        Assert.Equal("DictionaryPopup", TZLPopupManager.CurrentPopup?.Name);
    }

    [Fact]
    public void A_found_word_fades_while_it_hides_a_thing_and_the_zoom_shows_the_picture()
    {
        using var game = OnTheTrail(Valentine, cleared: 2);
        game.Play("tap Trail/Play", "find cream", "wait 3.5");
        // Kept across the next find, so that the same plate is seen to change from .3 back to full
        // opacity once the cherry is found.
        var cream = Puzzle.answerBoard.answerObjectList[2].eventPlate!.Owner.Get<CanvasGroup>()!;
        Assert.Equal(.3f, cream.Opacity);
        game.Play("find cherry", "wait 3", "tap 0 240");
        Assert.Equal(1, cream.Opacity);

        Assert.Equal("event_valentine_03", Assert.IsType<ZoomPopup>(TZLPopupManager.CurrentPopup).mainSprite.Sprite);
        // An ordinary level opened afterwards must show neither the picture nor the plate of the
        // season.
        game.Play("wait 0.5", "key escape", "gone ZoomPopup", "open 0 1", "until Clue 0", "gone EventPicture 0", "gone Title/Plate 0");
    }

    [Fact]
    public void Halloween_has_no_button_a_bare_page_and_a_level_without_a_list()
    {
        using var game = Game.StartReturning(level: 10, at: "2026-10-20T12:00");
        game.Play("season SEQUENCE", "restart");
        Settle(game.UntilFirstPage());
        Assert.True(EventManager.CheckEvent());
        // The season runs but has no banner, so the page is opened by command; its Trail is null,
        // and the helpers that read the trail cannot be used here.
        game.Play("gone Banners/Event 0", "page EventPage", "until EventPage/Canvas/Back");
        Assert.Null(TZLPageManager.Find<EventPage>()!.Trail);

        PlayPage.ChangeTo(3, 0, GAME_MODE.EVENT);
        // Solve takes the words from the level itself, so it works although the board's list of
        // answers is empty.
        Solve(game);
        Assert.Empty(Puzzle.answerBoard.answerObjectList);
        game.Play("tap Event/Panel/Next", "until EventPage/Canvas/Back");
        Assert.True(EventManager.CheckClear());
    }

    [Fact]
    public void As_shipped_the_page_stays_empty_and_a_new_season_brings_its_offer()
    {
        // The last seen season is set to 0 before the start; Easter, number 1, then counts as new,
        // and the key must have moved to 1 once the home page has settled.
        using var game = Game.StartReturning(level: 10, at: Easter, before: () => Preferences.Set(EventManager.LastSeenKey, 0));
        Settle(game);

        Assert.Empty(TZLPageManager.Find<EventPage>()!.PageCanvas.Owner.Children);
        Assert.Equal(1, Preferences.Get(EventManager.LastSeenKey, -1));
    }

    [Fact]
    public void The_notice_tells_of_the_start_and_once_of_the_end()
    {
        using var game = OnTheTrail(Christmas);
        object? result = null;
        // Returns the text of the notice and leaves the player's answer in the captured result, so
        // result belongs to the latest call.
        string Shown(string type, string button)
        {
            TZLPopupManager.Show("EventAlarmPopup", null, type, answer => result = answer);
            return game.Play("wait 0.5", "text EventAlarmPopup", $"tap EventAlarmPopup/Form/Panel/{button}", "gone EventAlarmPopup");
        }

        // The pattern ignores case and lets a dot cross line ends. From noon of December 20 to the
        // end of the 25th are 5 and a half days, shown as 5.
        Assert.Matches("(?si)CHRISTMAS EVENT.*5 days left.*has begun.*Play", Shown("start", "Button"));
        Assert.Equal(true, result);
        Shown("start", "Close");
        Assert.Equal(false, result);

        // The end notice names the last seen season, not the current one: number 1 is the egg
        // hunt, although it is Christmas.
        Preferences.Set(EventManager.LastSeenKey, 1);
        Assert.Contains("EGG HUNT EVENT has ended.", Shown("end", "Button"));
        // Showing the end resets the key to -1, which is why a second end notice has no season to
        // name. Its button answers false, unlike that of the start.
        Assert.Equal((false, -1), (result, Preferences.Get(EventManager.LastSeenKey, 0)));
        Assert.DoesNotContain("EVENT", Shown("end", "Button"));
    }

    [Fact]
    public void A_clue_picture_is_found_by_its_word_in_any_case()
    {
        using var game = Game.StartReturning();
        var emoji = ObjectPoolManager.Instance.GetObject<EmojiOjbect>(EmojiOjbect.PoolName)!;
        // The capital letter is the point: the picture's name is in small letters.
        emoji.Set("Heart");
        Assert.Equal("emoji_heart", emoji.emojiSprite.Sprite);
    }

    /// <summary>
    /// The date must lie in a season that has a banner and a trail. Cleared levels are taken from
    /// the front and saved before the restart, so the game loads them as progress made earlier.
    /// </summary>
    private static Game OnTheTrail(string at, int cleared = 0, string type = "SEQUENCE")
    {
        var game = Game.StartReturning(level: 10, StartCoins, at, () => Preferences.Set("Starter_Check", "Completed"));
        foreach (var level in EventManager.Pack!.levels.Take(cleared))
            level.SaveState(ProgressState.Cleared);

        game.Play($"season {type}", "restart");
        Visit(game);
        return game;
    }

    /// <summary>Goes from the start of the game to the event page.</summary>
    private static void Visit(Game game)
    {
        Settle(game.UntilFirstPage());
        game.Play("tap Banners/Event", "until EventPage/Canvas/Back", "wait 0.6");
    }

    /// <summary>Lets the home page make its offers, and turns them down.</summary>
    private static void Settle(Game game)
    {
        // Offers can follow one another, so each of the 150 frames hides whatever popup is on top
        // before it steps; a single look would miss the later ones.
        for (int frame = 0; frame < 150; frame++)
        {
            TZLPopupManager.CurrentPopup?.Hide();
            game.Step();
        }
    }

    /// <summary>
    /// Needs the trail's play button in view, and returns when the curtain appears; the caller must
    /// let it go, or claim a gift, before the next level.
    /// </summary>
    private static void PlayLevel(Game game)
    {
        game.Play("tap Trail/Play");
        Solve(game);
        game.Play("tap Event/Panel/Next", "until Trail/Curtain");
    }

    private static void Solve(Game game)
    {
        // Words are entered only when the page takes swipes, and only then does Puzzle point to a
        // page with a level loaded.
        game.Until(() => TZLPageManager.CurrentPage is PlayPage { TakesSwipes: true });
        game.Play([.. Puzzle.currLevel.answers.Select(answer => $"find {answer}"), "until Event/Panel/Next", "wait 0.5"]);
    }

    /// <summary>A sign for each place of the trail: x collected, c current, - locked.</summary>
    private static string Looks() => string.Concat(
        Trail.Objects.Select(thing => thing.iconSprite.Owner.Active ? 'x' : thing.openSprite.Owner.Active ? 'c' : '-'));
}
