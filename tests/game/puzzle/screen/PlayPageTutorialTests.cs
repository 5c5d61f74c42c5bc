/*
 * Plays the puzzle screen by pointer and key and checks what interrupts ordinary play: the
 * lessons, the rating prompt and the bundle offers. Each test starts its own game, mostly through
 * In, where the argument taught decides whether the lessons count as completed before the level
 * opens. Tests about lessons pass taught: false, and tests about prompts leave the lessons skipped
 * so that these do not get in the way. State, Page, Progress and Wallet are static and show the
 * running game, so they have to be read again after each move that changes it.
 */
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Tessel;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests.Puzzle;

public class PlayPageTutorialTests
{
    private const string Words = "text Tutorial/Bubble/Text";

    [Fact]
    public void The_first_level_takes_its_two_words_only_in_order()
    {
        using var game = Game.StartNew();
        // YOU is swiped while the bubble asks for FOX, so an unchanged bubble shows that the word
        // was not taken out of turn.
        Assert.Equal("Swipe the word \"FOX\"", game.Play("find you", "cells 0 0 2 0", "wait .3", Words));
        Assert.DoesNotContain("[x]", game.Play("level"));
        Assert.Equal("Now, swipe diagonally \"YOU\"", game.Play("find fox", "find fox", "wait 1", Words));
        game.Play("find you", "gone Tutorial 0.1", "until ClearPopup");
    }

    [Fact]
    public void Escape_ends_the_swipe_lesson_and_the_level_can_be_played_freely()
    {
        // The lessons that In marks as completed do not include the swipe lesson, so it still
        // comes up on level 0 0.
        using var game = In("0 0");
        game.Play("key escape", "gone Tutorial 0.1", "find you", "wait 1");
        Assert.Equal(GAME_STATE.PLAY, State);
        game.Play("tap Setting", "until PlaySettingPopup");
    }

    [Theory]
    [InlineData("0 2", "answer", "Bulb", "tap Answer", 2)]
    [InlineData("1 0", "board", "Magnifier", "key escape", 3)]
    [InlineData("2 1", "magic", "Magic Wand", "tap 0 200", 3)]
    public void A_booster_comes_with_three_free_uses_once(string level, string item, string name, string ending, int left)
    {
        using var game = In(level, taught: false);
        Assert.Equal(GAME_STATE.TUTORIAL_BUTTON, State);
        Assert.Contains(name, game.Play(Words));

        game.Play(ending, "gone Tutorial 0.1", "until Foot/Light 0.1");
        // Opening the level again after a kill must neither repeat the lesson nor hand out the
        // three uses a second time.
        game.KillAndOpen(level);
        Assert.Equal((GAME_STATE.PLAY, left), (State, Wallet.GetItemCount(item)));
        game.Play("until Foot/Light 0.1");
    }

    [Theory]
    [InlineData(true, 5, "0 0 3")]
    [InlineData(false, 5, "0 3 3")]
    [InlineData(false, 14, "0 0 3")]
    public void A_restored_player_gets_the_free_boosters_of_the_levels_ahead(bool wereTaken, int level, string boosters)
    {
        using var game = In("0 1", taught: wereTaken);
        game.GoHome();
        // For level 5 this restores four cleared levels. An untaught player then has the booster
        // of the third level behind him and gets 0 of it, but 3 each of those from the fifth and
        // fourteenth, hence "0 3 3".
        RoreZururo.RestoreProgress(level - 1);
        game.Play("open 0 2", "open 1 0", "open 2 1");
        Assert.Equal(boosters, string.Join(' ', Booster.All.Select(booster => Wallet.GetItemCount(booster.Item))));
    }

    [Theory]
    [InlineData("tap Tutorial_Ok", "")]
    [InlineData("tap BounsWord", "BonusWordPopup")]
    public void The_first_bonus_word_is_explained_and_the_second_is_not(string ending, string opens)
    {
        using var game = In("2 0", taught: false);
        string[] bonusWords = Swipes(bonusWords: true);
        Assert.Contains("found a bonus word", game.Play(bonusWords[0], "wait 1", Words));
        game.Play(ending, "wait .5");
        Assert.Equal(opens, TZLPopupManager.CurrentPopup?.Name ?? "");
        if (opens != "")
            game.Play("key escape");

        game.Play(bonusWords[1], "wait 1");
        Assert.Equal((GAME_STATE.PLAY, 2), (State, Progress.bonusWordCount));
    }

    [Fact]
    public void The_first_coin_word_is_explained_once()
    {
        using var game = In("3 5", taught: false);
        Assert.Contains("Special Coins!", game.Play("wait .3", Words, "tap Tutorial_Ok"));
        game.KillAndOpen("3 5");
        Assert.Equal(GAME_STATE.PLAY, State);
    }

    [Theory]
    [InlineData("4 2", 0, "RatePopup_35", 1)]
    [InlineData("7 0", 1, "RatePopup_69", 1)]
    [InlineData("7 0", 2, "RatePopup_69", 0)]
    [InlineData("2 5", 0, "HARDBUNDLE_Watch_Level", 18)]
    public void A_prompt_is_marked_when_it_is_due_and_hands_the_board_back(string level, int rated, string key, int mark)
    {
        using var game = In(level, before: () => Preferences.Set("RatePopup_35", rated));
        // Not every row brings up the rating popup. Where it does, escape leads to a second popup
        // that needs an escape too.
        if (Tessel.TZLPopupManager.CurrentPopup?.Name == "RatePopup")
            game.Play("wait 0.3", "key escape", "until RateActionPopup", "wait 0.3", "key escape");

        game.Until(() => Page.TakesSwipes, 1);
        Assert.Equal(mark, Preferences.Get(key, 0));
    }

    [Theory]
    [InlineData("03/09/2026 11:00:00", true)]
    [InlineData("03/09/2026 13:00:00", false)]
    public void A_hard_level_offers_its_bundle_unless_that_was_bought_within_a_day(string bought, bool offers)
    {
        using var game = Game.StartReturning(level: 18, before: SkipLessons);
        // Stored before the level opens, because the offer is decided on the way into the level.
        Preferences.Set("HARDBUNDLE_Purchase_LastDay", bought);
        game.Play("wait 1", "tap MainTab/Play", "wait 8");
        Assert.Equal(offers, game.Play("buttons").Contains("ChallengerBundle"));
        Assert.Equal(offers, game.Happened("Challenger_Popup_Impression") != "");
    }

    [Fact]
    public void A_clock_that_was_ahead_keeps_a_hard_levels_bundle_away_for_a_day_at_most()
    {
        using var game = Game.StartReturning(level: 18, before: SkipLessons);
        Preferences.Set("HARDBUNDLE_Purchase_LastDay", "06/10/2027 12:00:00");
        Preferences.Set("HARDBUNDLE_Watch_LastDay", "06/10/2027 12:00:00");
        game.Play("wait 1", "tap MainTab/Play", "wait 8", "buttons", "expect not ChallengerBundle");
        // The new time is still earlier than both stored days, yet the bundle has to be back.
        game.Play("now 2026-03-11T12:01", "claimed", "restart", "wait 4", "tap MainTab/Play", "wait 8", "buttons", "expect ChallengerBundle");
    }

    [Fact]
    public void A_player_who_likes_the_game_is_led_to_its_page_in_the_store()
    {
        using var game = In("4 2");
        game.Play("until RatePopup", "wait .5", "tap Yes", "until RateActionPopup", "wait .5", "tap Yes");
        game.Play("until StorePage", "wait .3", "tap StorePage/Close");
        game.Until(() => Page.TakesSwipes, 1);
    }
}
