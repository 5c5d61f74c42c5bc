/*
 * Checks how pointer input becomes letters, words, sounds and coins, from a single swipe to the
 * bonus star that pays out when it is full. Swipes supplies moves that spell a bonus word or a
 * mistake on the open level, so it has to be called after the level is open. Cells are placed in
 * units of 100 script pixels, which is why positions are multiplied by 100. The star tests also
 * kill the game around the payout, as the count, the wallet and the board are stored and must
 * agree after a restart.
 */
using Lexiglade.Puzzle;
using Q7RModule.Core;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests.Puzzle;

public class PlayPageSwipeTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_swipe_reaches_the_board_through_a_lock(bool counted)
    {
        using var game = In("1 1");
        var word = Page.playBoard.boardWordList[0];
        // Aims from the first to the last letter of the word. The same swipe succeeds once the
        // locks are gone, which shows that the lock and not a bad aim stopped it.
        var (from, to) = (word.BlockOf(0).Owner.Position * 100, word.BlockOf(word.answer.Length - 1).Owner.Position * 100);
        string swipe = FormattableString.Invariant($"swipe {from.X:0} {from.Y:0} {to.X:0} {to.Y:0}");

        if (counted)
            ScreenMultiLock.Lock();
        else
            ScreenLock.Lock();

        game.Play(swipe, "wait 1");
        Assert.False(word.isClear);

        // Both kinds are released whichever one was taken, as they are static and would otherwise
        // go on blocking input.
        ScreenLock.Unlock();
        ScreenMultiLock.Unlock();
        game.Play(swipe, "wait 1");
        Assert.True(word.isClear);
    }

    [Fact]
    public void A_swipe_is_an_answer_a_known_word_a_mistake_or_nothing()
    {
        using var game = In("1 1");
        string mistake = Swipes(bonusWords: false)[0];
        string[] verdicts = ["play_correct", "play_already", "play_wrong"];
        // Plays the move and keeps just the verdict sounds from what was heard, so that other
        // sounds do not matter. An empty string means that the swipe was not judged.
        string Heard(string move) => string.Join(' ', game.Play(move, "sounds").Split('\n').Intersect(verdicts));

        Assert.Equal("play_wrong", Heard(mistake));
        Assert.Equal("", Heard("cells 0 0 0 0"));
        Assert.Equal("play_correct", Heard("find rose"));
        Assert.Equal("play_already", Heard("find rose"));
        // Only the real mistake is recorded. The swipe over a single cell and the repeated word
        // are not.
        Assert.Single(Page.playBoard.emptyWordIndexList);

        game.ClearLevel();
        Assert.Matches(@"=1 \S+=42\.857\d* \S+=bread", game.Happened("LevelQuality"));
    }

    /// <summary>
    /// No move is sent between press and release, so the position of the release itself has to
    /// extend the selection to the fifth letter.
    /// </summary>
    [Fact]
    public void The_last_letter_counts_when_the_pointer_reaches_it_as_it_lets_go()
    {
        using var game = In("1 1");
        var word = Page.playBoard.GetBoardWord("bread")!;
        game.Host.Press(HeadlessHost.CenterOf(word.BlockOf(0).Owner));
        game.Host.Send(InputEvent.Release(HeadlessHost.CenterOf(word.BlockOf(4).Owner)));
        Assert.True(word.isClear);
    }

    /// <summary>
    /// The pointer rests where a letter lies when the level opens again, but without a move no ring
    /// appears. The cell of rose is ringed until the word is found, and not afterwards. In the
    /// tutorial no letter is ringed.
    /// </summary>
    [Fact]
    public void Only_a_mouse_that_moves_rings_a_letter_and_never_one_of_a_found_word()
    {
        using var game = In("1 1");
        string found = MoveTo(Page.playBoard.GetBoardWord("rose")!.BlockOf(1));
        string free = MoveTo(Page.playBoard.GetBoardWord("bread")!.BlockOf(0));

        game.Play(found, "until Root/Ring .1", "open 1 1", "wait 1", "gone Root/Ring 0");
        game.Play(free, "until Root/Ring .1", found, "until Root/Ring .1");
        game.Play("find rose", "wait 1", "gone Root/Ring 0", found, "wait .1", "gone Root/Ring 0", free, "until Root/Ring .1");
        game.Play("open 0 0", MoveTo(Page.playBoard.board[0, 0]), "wait .1", "until Tutorial 0", "gone Root/Ring 0");

        static string MoveTo(LetterBlock cell) =>
            FormattableString.Invariant($"move {cell.Owner.Position.X * 100:0} {cell.Owner.Position.Y * 100:0}");
    }

    [Fact]
    public void Escape_sounds_like_the_button_that_it_stands_for()
    {
        using var game = In("1 1");
        // The first sounds command clears what was heard before, so that btn can come from this
        // Escape alone. The list is played twice on each page, once to open the popup and once to
        // close it.
        string[] escape = ["sounds", "key escape", "wait .5", "sounds", "expect btn"];
        game.Play([.. escape, "until PlaySettingPopup", .. escape, "gone PlaySettingPopup"]);
        game.GoHome();
        game.Play([.. escape, "until QuitPopup", .. escape, "gone QuitPopup"]);
    }

    /// <summary>
    /// Three words in a row bring the praise. A press alone, before any letter is swiped, must
    /// remove it within .05 seconds.
    /// </summary>
    [Fact]
    public void The_praise_makes_way_for_the_next_swipe()
    {
        using var game = In("4 5");
        game.Play("find plop", "find slosh", "find squish", "wait .3", "tree", "expect PraiseObject");
        game.Play("press 0 -160", "wait .05", "tree", "expect not PraiseObject");
    }

    /// <summary>
    /// The menu opens while the found word is still on its way. Its arrival would normally hand the
    /// board back, but under the menu the state must stay WAIT.
    /// </summary>
    [Fact]
    public void A_word_that_lands_under_the_menu_does_not_wake_the_board()
    {
        using var game = In("1 1");
        game.Play("find rose", "key escape", "wait 2");
        Assert.Equal(GAME_STATE.WAIT, State);

        game.Play("key escape", "wait .5");
        Assert.Equal(GAME_STATE.PLAY, State);
    }

    /// <summary>
    /// The star is full at 25. From 23 the word gives 24 and no pay, while from 24 it empties the
    /// star and pays 25 coins. After the kill the same word is already known and changes neither
    /// count nor coins.
    /// </summary>
    [Theory]
    [InlineData(23, 24, 0)]
    [InlineData(24, 0, 25)]
    public void A_bonus_word_counts_once_and_the_full_star_pays_once_even_across_a_kill(int before, int after, int paid)
    {
        using var game = In("2 0", coins: 10);
        Progress.bonusWordCount = before;
        string bonus = Swipes(bonusWords: true)[0];
        game.Play(bonus);
        Assert.Equal(paid > 0, game.Happened("Get_Coin") is { } line && line.Contains("=Bonus_Word") && line.EndsWith("=10"));

        game.KillAndOpen("2 0");
        Assert.Contains("play_already", game.Play(bonus, "sounds"));
        Assert.Equal((after, 10 + paid), (Progress.bonusWordCount, Coins));
    }

    [Fact]
    public void A_kill_in_the_middle_of_the_stars_payout_neither_loses_nor_doubles_it()
    {
        using var game = In("2 0", coins: 10);
        Progress.bonusWordCount = 24;
        // Stores the count of 24 first, since a kill keeps only what was saved. The handler that
        // kills is added after this, or it would fire here already.
        Root.Data.gameData.SaveContext();
        Preferences.Save();
        string bonus = Swipes(bonusWords: true)[0];

        // At this moment the wallet has asked for its save, but the emptied star has not.
        Root.Data.gameData.OnSaveContext += _ => Run.Current.Kill();
        game.Play(bonus);
        Assert.False(game.Host.IsRunning);

        game.KillAndOpen("2 0");
        game.Play(bonus);
        // The word is swiped again after the restart, and the sum must come to a single payout: 10
        // + 25 = 35 coins and an empty star.
        Assert.Equal((0, 35), (Progress.bonusWordCount, Coins));
    }

    [Theory]
    [InlineData(299, false, 1)]
    [InlineData(300, false, 0)]
    [InlineData(300, true, 1)]
    public void From_level_300_on_a_bonus_word_of_three_letters_needs_an_answer_as_short(int from, bool hasShortAnswer, int counted)
    {
        using var game = In("2 0");
        var levels = Root.Data.packs.SelectMany((pack, p) => pack.levels.Select((level, l) => (level.answers, Place: $"{p} {l}"))).ToList();
        // Levels count from 1 here, so 299 searches backwards from level 299 and 300 searches
        // forwards from level 300. Either way the test stays as close to the border as it can.
        var nearest = from < 300 ? levels.Take(from).Reverse() : levels.Skip(from - 1);
        // The query is lazy and opens one level after another until a swipe is found. The level
        // that is open at the end is therefore the one the swipe belongs to, which a ToList before
        // First would break.
        string swipe = nearest.Where(level => level.answers.All(answer => answer.Length > 3))
            .Select(level => ShortBonusSwipe(level.answers, level.Place)).First(line => line != null)!;
        game.Play(swipe);
        Assert.Equal(counted, Progress.bonusWordCount);

        string? ShortBonusSwipe(string[] answers, string place)
        {
            // Shortens an answer in the loaded level data itself, before the level is opened, so
            // that the level has an answer of three letters.
            if (hasShortAnswer)
                answers[0] = answers[0][..3];

            game.Play($"open {place}");
            return Swipes(bonusWords: true, letters: 3).FirstOrDefault();
        }
    }

    /// <summary>
    /// While the payout runs, the star still shows 25 and the board waits. Only when PLAY returns
    /// must the star read 0 and the coin bar 10 + 25 = 35.
    /// </summary>
    [Fact]
    public void The_full_star_hands_the_board_back_and_shows_the_new_balance()
    {
        using var game = In("2 0", coins: 10);
        Progress.bonusWordCount = 24;
        game.Play(Swipes(bonusWords: true)[0]);
        Assert.Equal((GAME_STATE.WAIT, "25"), (State, game.Play("text BounsWord/Count")));

        game.Until(() => State == GAME_STATE.PLAY);
        Assert.Equal("0\n35", game.Play("text BounsWord/Count", "text PlayPage/Canvas/CoinBar/Coins"));
    }

    /// <summary>
    /// The starting coins pay for exactly the bulbs, so whatever is left was earned. The word berry
    /// pays 5 in both cases, which means that a coin already paid by a bulb is not paid again with
    /// the word. The kill right after the find checks that the coins were stored at once.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(3, 5)] // the third bulb uncovers a coin, which it pays at once
    public void A_coin_word_pays_a_coin_a_letter_as_soon_as_it_is_found(int bulbs, int paid)
    {
        using var game = In("3 5", coins: bulbs * RoreZururo.answerItemPrice);
        for (int i = 0; i < bulbs; i++)
            game.Play("tap Answer", "wait .3");

        game.Play("find berry");
        game.KillAndOpen("3 5");
        Assert.Equal(paid, Coins);
    }
}
