/*
 * Checks the word filter and the life of popups, from opening to the answer they close with.
 * PopupManager and PopupUtility are static, so each test starts a game first and then shows popups
 * directly. ShowAsync hands back a task that ends with the popup's answer, and nothing moves on
 * until the game is played or awaited.
 */
using Q7RModule.Core;
using Q7RModule.Quokka;
using Q7RPlatform.Covey.UI;
using static Lexiglade.Tests.Teams.Screens;

namespace Lexiglade.Tests.Teams;

public class TeamPopupTests
{
    private const string Question = nameof(CommonTwoButtonPopup), NameInput = nameof(InputNamePopup);

    private static readonly CommonTwoButtonPopup.Param Asked = new("Sure?", "Really?", "Cancel", "Leave");

    /// <summary>
    /// Case does not matter, and a hyphen or a letter like é ends a word, so "éass" counts while
    /// "class" does not. Text without any word passes.
    /// </summary>
    [Theory]
    [InlineData("Shit", true)]
    [InlineData("no-BITCHES-here", true)]
    [InlineData("éass", true)]
    [InlineData("Grass and class", false)]
    [InlineData("a dumb move, you nerd", false)]
    [InlineData("", false)]
    [InlineData(" - ", false)]
    public void Only_whole_listed_words_are_bad(string text, bool isBad)
    {
        using var game = Game.Start();

        Assert.Equal(isBad, BadWordFilter.IsContainBadWord(text));
        // DoesNotContain would pass on an empty list, so the list is first shown to have entries.
        Assert.NotEmpty(BadWordFilter.OKWords);
        Assert.DoesNotContain(BadWordFilter.OKWords, BadWordFilter.IsContainBadWord);
    }

    [Theory]
    [InlineData("tap Panel/Green", false)]
    [InlineData("tap Panel/Red", true)]
    [InlineData("key escape", null)]
    public void A_question_closes_with_its_answer_and_is_destroyed(string move, bool? answer)
    {
        using var game = Game.StartReturning();
        var result = PopupUtility.ShowAsync(Question, Asked);
        var popup = (Component)PopupManager.CurrentPopup!;
        // A click beside the panel must not answer the question.
        game.Play("wait .5", "press 0 500", "release");
        Assert.False(result.IsCompleted);

        game.Play(move);

        Assert.Equal(answer, game.Await(result));
        Assert.False(popup.Exists() || PopupManager.Contains(Question));
        // This turns true only when the last close lies more than the given seconds back: false
        // right after the answer, true after 1.1 seconds.
        Assert.False(PopupUtility.IsAllPopupClosedWithin(1));
        game.Play("wait 1.1", "tap Setting");
        Assert.True(PopupUtility.IsAllPopupClosedWithin(1));
    }

    [Fact]
    public void A_close_while_the_popup_still_opens_is_carried_out_once_and_leaves_no_lock()
    {
        using var game = Game.StartReturning();
        PopupUtility.Show(NameInput);
        var upper = PopupUtility.ShowAsync(Question, Asked);
        game.Until(() => TopPopup == Question);
        Assert.Equal(2000, ((BasePopupHandler)PopupManager.CurrentPopup!).Canvas!.Order);

        // Both calls come while the upper popup is still opening. The first one gives the answer;
        // the second must not fall through and close the name input below.
        PopupUtility.Close("first");
        PopupUtility.Close("second");

        Assert.Equal("first", game.Await(upper));
        // ContinueWith gives the task a value for Await to return.
        game.Await(PopupUtility.WaitStable().ContinueWith(_ => true, TaskContinuationOptions.ExecuteSynchronously));
        Assert.Equal((NameInput, false), (TopPopup, ScreenLock.IsAnyLock));
    }

    [Fact]
    public void All_popups_close_although_one_still_opens()
    {
        using var game = Game.StartReturning();
        PopupUtility.Show(NameInput);
        var upper = PopupUtility.ShowAsync(Question, Asked);
        game.Until(() => TopPopup == Question);

        PopupUtility.CloseAll("all");

        Assert.Equal("all", game.Await(upper));
        Assert.True(PopupUtility.IsAllPopupClosed);
    }

    /// <summary>
    /// The callback shows a popup of the same name while the first is closing, so that close must
    /// not take the new one with it.
    /// </summary>
    [Fact]
    public void A_popup_that_its_own_callback_shows_again_stays()
    {
        using var game = Game.StartReturning();
        PopupUtility.Show(Question, Asked, _ => PopupUtility.Show(Question, Asked with { message = "Again?" }));

        Assert.Equal("Again?", game.Play("wait .5", "tap Panel/Red", "wait .5", "text Panel/Message"));
        game.Play("tap Panel/Green");
        Assert.True(PopupUtility.IsAllPopupClosed);
    }

    /// <summary>
    /// Trailing blanks do not count, so "R  " is one character long. The third name has three
    /// characters, enough for the length, but none that can be seen.
    /// </summary>
    [Theory]
    [InlineData("Ro", "At least three characters needed!")]
    [InlineData("R  ", "At least three characters needed!")]
    [InlineData("\u3164\u2800\u00ad", "A name needs letters, digits or signs, in one line.")]
    [InlineData("big ass", "Invalid name. Please type another one.")]
    public void A_name_that_will_not_do_cannot_be_confirmed(string name, string error)
    {
        using var game = Game.StartReturning();
        PopupUtility.Show(NameInput, name);

        Assert.EndsWith(error, game.Play("wait .5", "key enter", "text Panel/Error"));
        Assert.DoesNotContain("Panel/OK", game.Play("buttons"));
        // All passes on an empty list: a case may log nothing, but no other line than this.
        Assert.All(game.TakeErrors(), line => Assert.Equal("is contain bad name : big ass", line));
    }

    [Fact]
    public void Enter_on_a_name_that_is_too_short_lets_the_player_write_on()
    {
        using var game = Game.StartReturning();
        PopupUtility.Show(NameInput);
        // The second word is added to the first, giving "Robin", which only works if the refused
        // Enter leaves the text and the input as they were.
        game.Play("wait .5", "type Ro", "key enter", "type bin", "key enter", "gone InputNamePopup");
        game.Until(() => Controller.IsMyUserExist);
    }

    [Theory]
    [InlineData(false, null)]
    [InlineData(true, NameInput)]
    public void Escape_closes_the_name_input_unless_it_is_forced(bool isForced, string? left)
    {
        using var game = Game.StartReturning();
        // The popup takes a string as the name to begin with and a bool as the force to choose
        // one.
        PopupUtility.Show(NameInput, isForced);
        Assert.Equal(!isForced, game.Play("wait .5", "buttons").Contains("Panel/Close"));

        game.Play("type Robin", "key escape", "wait .5");

        Assert.Equal((left, false), (TopPopup, Controller.IsMyUserExist));
        // Escape must not reach past the name input and open something in the other popup manager.
        Assert.Null(Tessel.TZLPopupManager.CurrentPopup);
    }

    [Fact]
    public void A_name_chosen_offline_is_kept()
    {
        using var game = Game.StartReturning();
        game.Play("offline");
        var name = PopupUtility.ShowAsync(NameInput);

        game.Play("wait .5", "type Robin", "tap Panel/OK");

        Assert.Equal("Robin", game.Await(name));
        // The name is read only after Kill, so it must have outlived the game in which it was
        // typed.
        game.Kill();
        Assert.Equal("Robin", Controller.GetCovey().MyUserName);
    }
}
