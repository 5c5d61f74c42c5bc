/*
 * Checks the list of answers beside the board: how words are sorted into rows and scaled, how
 * hints and coins change them, and when a tap looks a word up. AnswerRows is tried alone; the
 * other tests lay a level on a Table and work on its AnswerBoard. Answers are sorted when laid, so
 * answerObjectList[0] is not always the level's first answer.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Puzzle;

public class AnswerBoardTests
{
    /// <summary>
    /// The lower bound for the letter size, which the test takes as 25 times the block scale, so a
    /// scale below .68 fails.
    /// </summary>
    private const float LeastLetterSize = 17;

    [Theory]
    [InlineData("fghij abcde", "abcde fghij", 1.4f * 10 / 10.38f)]
    [InlineData("abcdefg", "abcdefg", 1.4f)]
    [InlineData("qrstuv cd ab efg lmnop hijk", "ab cd efg / hijk lmnop / qrstuv", 1)]
    [InlineData("sun moon star", "sun moon / star", 1.4f)]
    public void Answers_stand_shortest_first_in_even_rows(string answers, string rows, float scale)
    {
        var laid = new AnswerRows(answers.Split(' '));
        // Words of equal length go in alphabetical order, so moon comes before star. The third
        // case makes rows of 7, 9 and 6 letters.
        Assert.Equal(rows, string.Join(" / ", laid.Rows.Select(row => string.Join(' ', row))));
        // Seven letters in a row still have the full 1.4, while ten in a row come down to about
        // 1.349.
        Assert.Equal(scale, laid.Scale, tolerance: .001f);
    }

    [Fact]
    public void Every_level_and_daily_puzzle_is_readable_and_keeps_to_its_panel()
    {
        using var table = new Table();
        // Reaches from x 56 to 664 and from y 894 to 1100 on the screen.
        var room = new Rect(new Vector2(56, 1280 - 386), new Vector2(608, 206));
        foreach (var level in Root.Data.packs.Concat(Root.Data.daily).SelectMany(pack => pack.levels))
        {
            table.Lay(level).Page.FindBelow("Panel")!.Scaled(1);
            var boxes = table.Answers.answerObjectList.Select(answer => OnScreen(answer.Owner.WorldRect)).ToList();
            Assert.True(boxes.Count == level.answers.Length, $"{level.key}: an answer is missing");
            Assert.True(25 * RoreZururo.answerBlockScale >= LeastLetterSize, $"{level.key}: scale {RoreZururo.answerBlockScale}");
            Assert.False(boxes.Any(a => boxes.Any(b => a != b && Overlap(a, b))), $"{level.key}: answers overlap");

            if (table.Page.FindBelow("Passage")!.Get<Text>() is { Owner.Active: true } passage)
            {
                var lines = passage.RectsOfCharacters(0, passage.PlainValue.Length);
                // The passage's lines join the boxes only after the overlap check, so they are
                // held to the room but not compared with the answers.
                boxes.AddRange(lines.Select(line => OnScreen(line.Transformed(passage.Owner.WorldMatrix))));
            }

            Assert.True(boxes.TrueForAll(box => room.Contains(box.Min) && room.Contains(box.Min + box.Size)), $"{level.key}: too large");
        }

        static Rect OnScreen(Rect world) => new(View.WorldToScreen(world.Min), world.Size * View.UnitsPerWorld);
        // Boxes overlap when their centres are nearer than half the summed sizes on both axes. The
        // comparison is strict, so boxes that just touch do not count.
        static bool Overlap(Rect a, Rect b) => Vector2.LessThanAll(Vector2.Abs(a.Center - b.Center), (a.Size + b.Size) / 2);
    }

    [Fact]
    public void The_bulb_gives_each_open_word_a_letter_before_any_gets_another()
    {
        using var table = new Table().Lay(Table.Alphabet(5, "klmn", "fgh", "ab"));
        table.Answers.GetAnswerWord("FGH")!.SetClear();

        string revealed = "";
        // Ends when no open word has a letter left to reveal and the lookup returns null.
        while (table.Answers.GetAnswerWordUseHint() is { } word)
        {
            word.UseHint(isLoad: false);
            // Hints reveal a word from its first letter on, so the last revealed letter is the
            // newest.
            revealed += word.Letters.Last(letter => letter.IsRevealed).letter;
        }

        // AB and KLMN take turns for A, K and B. Then AB is full and KLMN gets the rest, while the
        // cleared FGH gets none.
        Assert.Equal("AKBLMN", revealed);
    }

    [Theory]
    [InlineData(3, "klm")]
    [InlineData(8, "klm")]
    [InlineData(9, "fgh")]
    public void A_coin_word_loses_a_coin_with_each_hint(int pack, string coinWord)
    {
        using var table = new Table().Lay(Table.Alphabet(5, "abc", "fgh", "klm", "pqr"));
        table.Answers.SetCoinAnswerObject(pack);
        var word = (AnswerWord)table.Answers.GetAnswerWord(coinWord)!;
        // Runs anew at each call, so it shows the tiles as they are after the hints.
        IEnumerable<TileLook> Tiles() => word.answerBlockList.Select(block => block.Owner.GetBelow<WordTile>()!.Look);

        word.LoadHint(2);
        // Two hints use up the coins on K and L when klm is the coin word. The word counts as a
        // coin word until the third hint takes the last one.
        Assert.Equal([TileLook.Revealed, TileLook.Revealed, TileLook.Coin], Tiles());
        Assert.True(word.isCoin);

        word.UseHint(isLoad: false);
        Assert.False(word.isCoin);
    }

    [Fact]
    public void A_daily_word_keeps_the_passages_spelling_and_drops_its_number_once_it_can_be_read()
    {
        using var table = new Table();
        var level = Table.Alphabet(4, "efg", "abc");
        level.daily = "*Abc* comes first,\nthen *efg*.";
        table.Lay(level);
        var first = table.Answers.answerObjectList[0];
        // The answer is given as abc, but the capital comes from the passage's *Abc*.
        Assert.Equal("Abc", string.Concat(first.word.Letters.Select(letter => letter.letter)));

        // One entry for each hint: with one or two of the three letters open the number stays,
        // with the third it goes.
        foreach (bool numbered in new[] { true, true, false })
        {
            first.word.UseHint(isLoad: false);
            table.Answers.SetDailyHintBg();
            Assert.Equal(numbered, first.Owner.FindBelow("Length")!.Active);
        }
    }

    [Theory]
    [InlineData(true, GAME_STATE.PLAY, "abc")]
    [InlineData(true, GAME_STATE.RESULT, "abc")]
    [InlineData(true, GAME_STATE.WAIT, null)]
    [InlineData(false, GAME_STATE.PLAY, null)]
    public void Only_a_found_word_is_looked_up_by_a_tap(bool found, GAME_STATE state, string? lookedUp)
    {
        using var table = new Table().Lay(Table.Alphabet(4, "abc", "efg"));
        string? tapped = null;
        table.Answers.WordTapped += word => tapped = word;
        table.Answers.Opening();
        if (found)
            table.Answers.ClearAnswerObject(table.Answers.GetAnswerWord("abc")!, isLoad: true);

        table.Game.Wait(.5);
        // Set after the wait, just before the tap, so that the state under test is the one the tap
        // meets.
        RoreZururo.gameState = state;
        table.Game.Host.Tap(table.Answers.answerObjectList[0]);
        Assert.Equal(lookedUp, tapped);
    }
}
