/*
 * Loads the built content as the game does and checks every pack, level and definition against the
 * rules that players rely on. Each test starts a bare game first, because Packs and Levels read
 * Root.Data at the moment they are used. Lines rebuilds all readings of a board from its stored
 * letters alone, so that it can check the work of BoardBuilder, which Loaded uses. The authored
 * word lists serve as the yardstick for blocked words and letter frequencies.
 */
using Data;
using Lexiglade.Puzzle;
using Newtonsoft.Json.Linq;
using Root = Lexiglade.Puzzle.Root;

namespace Lexiglade.Tests.Puzzle;

/// <summary>Checks that the built content, as the game loads it, is what screens and players expect.</summary>
public class ShippedContentTests
{
    private static IEnumerable<Pack> Packs => Root.Data.packs.Concat(Root.Data.daily).Concat(Root.Data.events);
    private static IEnumerable<Level> Levels => Packs.SelectMany(pack => pack.levels);
    /// <summary>
    /// Lines that begin with # are comments. The list may hold no empty line, since the first
    /// character of each line is read.
    /// </summary>
    private static string[] Blocked => [.. File.ReadLines(ContentCopy.Original("words/blocked.txt")).Where(line => line[0] != '#')];

    [Fact]
    public void The_game_has_its_chapters_months_and_events()
    {
        using var game = BareGame.Start();
        Assert.Equal([4, 8, 8, .. Enumerable.Repeat(12, 24)], Root.Data.packs.Select(pack => pack.levels.Length));
        // 4 + 8 + 8 + 24 x 12 = 308, and the index counts on through the chapters without a gap or
        // a restart.
        Assert.Equal(Enumerable.Range(1, 308), Root.Data.packs.SelectMany(pack => pack.levels).Select(level => level.index));

        // Players who have cleared everything are one level beyond the last. The server lists nobody above that.
        Assert.Equal(308 + 1, new Server.Settings().HighestLevel);
        // The daily puzzles include one for 29 February.
        Assert.Equal(366, Root.Data.daily.Sum(month => month.levels.Length));
        Assert.Equal(["heart", "fork", "toast", "rose", "juice", "pillow"], Root.Data.events[0].levels[0].answers);

        // Records are stored by key in one shared space, so two nodes with the same key would
        // overwrite each other's progress.
        string[] keys = [Root.Data.gameData.key, .. Packs.Select(pack => pack.key), .. Levels.Select(level => level.key)];
        Assert.Distinct(keys);
        Assert.All(keys, key => Assert.StartsWith("Progress.", key));
    }

    /// <summary>
    /// On this board of 3, FOX fills cells 3, 4 and 5. YOU is placed in reverse from cell 0 and
    /// thus reads from 8 over 4 to 0, sharing the O in the middle.
    /// </summary>
    [Fact]
    public void The_first_level_lies_under_the_hand_of_its_tutorial()
    {
        using var game = BareGame.Start();
        var level = Root.Data.packs[0].levels[0];
        Assert.Equal(["2,O", "3,R"], level.info);
        Assert.Equal([3, 0], level.indices);
        Assert.Matches("^u..fox..y$", level.board);
    }

    [Fact]
    public void Every_answer_reads_once_and_where_its_level_says()
    {
        using var game = BareGame.Start();
        Assert.All(Levels, level =>
        {
            Assert.Matches($"^[a-z]{{{level.size * level.size}}}$", level.board);
            // Lines holds both reading directions, so this also rules out a palindrome, which
            // would count twice.
            Assert.All(level.answers, answer => Assert.Equal(1, Occurrences(answer, Lines(level))));

            // The builder writes each answer into its place: the board stays the same only if it stood there already.
            Assert.Equal(level.board, Loaded(level).GetBoardAllWords());
        });
    }

    [Fact]
    public void No_line_spells_a_blocked_word_that_no_answer_brings_along()
    {
        using var game = BareGame.Start();
        string[] blocked = Blocked;
        Assert.All(Levels, level =>
        {
            string lines = Lines(level), answers = BothWays(string.Join(' ', level.answers));
            // An answer may itself contain a blocked word, so only occurrences beyond those in the
            // answers are a fault of the board.
            Assert.DoesNotContain(blocked, word => Occurrences(word, lines) > Occurrences(word, answers));
        });
    }

    [Fact]
    public void Boards_have_crossings_and_mix_their_directions()
    {
        using var game = BareGame.Start();
        // At least half of the boards of each size from 5 up must have a crossing; 1000 only
        // leaves the range open at the top.
        foreach (var sameSize in Levels.Where(level => level.size >= 5).GroupBy(level => level.size, Loaded))
            Assert.InRange(sameSize.Count(board => board.Points.Any(point => board[point].IsCrossing)), sameSize.Count() / 2.0, 1000);

        var chapters = Root.Data.packs;
        // After the tutorial level, each level of the first chapter must use both plain axes,
        // across and down, and nothing else.
        Assert.All(chapters[0].levels.Skip(1), level => Assert.Equal(["0,O", "2,O"], level.info.Distinct().Order()));
        // The third to fifth chapters need at least one diagonal answer, on axis 1 or 3, and may
        // have none that is reversed.
        Assert.All(chapters[2..5].SelectMany(chapter => chapter.levels), level => Assert.Matches("^[^R]*[13],O[^R]*$", Info(level)));
        // From the seventh chapter on, each level needs a reversed answer, a forward one and a
        // diagonal one; a single answer may meet two of these.
        Assert.All(chapters[6..].SelectMany(chapter => chapter.levels), level => Assert.Matches("(?=.*R)(?=.*O)(?=.*[13])", Info(level)));
    }

    [Fact]
    public void Fillers_are_about_as_frequent_as_in_english_words()
    {
        using var game = BareGame.Start();
        string english = string.Concat(File.ReadLines(ContentCopy.Original("words/common.txt"))).ToUpperInvariant();
        var cells = Levels.Select(Loaded).SelectMany(board => board.Points.Select(point => board[point]));
        string fillers = string.Concat(cells.Where(cell => cell.IsFiller).Select(cell => cell.Letter));

        static double Share(char letter, string text) => text.AsSpan().Count(letter) / (double)text.Length;
        // Allows each letter a difference of 1.5 percentage points between its share of the
        // fillers and its share of the word list.
        Assert.All("ABCDEFGHIJKLMNOPQRSTUVWXYZ", letter => Assert.Equal(Share(letter, english), Share(letter, fillers), .015));
    }

    [Fact]
    public void A_passage_marks_exactly_its_answers()
    {
        using var game = BareGame.Start();
        Assert.All(Root.Data.daily.SelectMany(month => month.levels), day =>
        {
            Assert.NotEmpty(day.dailyName!);
            string[] lines = day.daily!.ToLowerInvariant().Split('\n');
            // Splitting at asterisks puts the marked text at the odd positions: "The *wind* blows"
            // gives "wind" at 1. Each line is split by itself, so a pair of asterisks cannot span
            // two lines, and the marked words must come in the order of the answers.
            Assert.Equal(day.answers, lines.SelectMany(line => line.Split('*').Where((_, i) => i % 2 == 1)));
        });
    }

    [Fact]
    public void Every_answer_is_a_known_word_with_a_meaning_and_no_slur_is()
    {
        using var game = BareGame.Start();
        Assert.All(Levels.SelectMany(level => level.answers).Distinct(), answer =>
        {
            Assert.True(IsKnown(answer));
            // The first entry is the one checked, and it needs a source, a text and a part of
            // speech.
            var meaning = JArray.Parse(BuiltInDefinitions.Find(answer.ToUpperInvariant())!)[0];
            Assert.All([meaning["src"], meaning["txt"], meaning["pos"]!["name"]], text => Assert.NotEmpty((string)text!));
        });
        // The form with an added s is tried too, as a plural could be in the vocabulary without
        // its singular.
        Assert.DoesNotContain(Blocked, word => IsKnown(word) || IsKnown(word + "s"));
    }

    [Fact]
    public void The_dictionary_explains_the_bonus_words_on_the_boards()
    {
        using var game = BareGame.Start();
        // Cuts each line into all runs of two letters or more: "cats" gives ca, cat, cats, at, ats
        // and ts. Shorter runs would break IsKnown, which needs two letters.
        var runs = Levels.SelectMany(level => Lines(level).Split(' ')).SelectMany(line =>
            from start in Enumerable.Range(0, line.Length)
            from end in Enumerable.Range(start + 2, Math.Max(0, line.Length - start - 1))
            select line[start..end]);
        string[] unexplained = [.. runs.Distinct().Where(word => IsKnown(word) && BuiltInDefinitions.Find(word) == null)];

        // A new level may bring a few along.
        Assert.True(unexplained.Length < 20, $"These words need a definition: {string.Join(' ', unexplained.Order())}");
    }

    /// <summary>
    /// The vocabulary is loaded in portions by the first two letters, so the portion must be there
    /// before the word is looked up. The length rule for bonus words is switched off, since answers
    /// and blocked words may fall outside it.
    /// </summary>
    private static bool IsKnown(string word)
    {
        Vocabulary.LoadVocabulary(word[..2]);
        return Vocabulary.IsExtraWord(word, isBonusWordLengthCheck: false);
    }

    private static BoardBuilder Loaded(Level level)
    {
        var board = new BoardBuilder();
        board.LoadLevel(level);
        return board;
    }

    /// <summary>All rows, columns and diagonals, both ways, found without the builder's help.</summary>
    private static string Lines(Level level)
    {
        var cells = level.board.Select((letter, i) => (letter, x: i % level.size, y: i / level.size)).ToList();
        // Cells with the same key share a line: x for columns, y for rows, x + y and x - y for the
        // two diagonals. On a board of 3, x + y = 2 collects cells 2, 4 and 6.
        Func<(char letter, int x, int y), int>[] lineOf = [at => at.x, at => at.y, at => at.x + at.y, at => at.x - at.y];
        var lines = lineOf.SelectMany(line => cells.GroupBy(line, cell => cell.letter), (_, letters) => string.Concat(letters));
        // The spaces keep a word from being found across the end of one line and the start of the
        // next.
        return BothWays(string.Join(' ', lines));
    }

    private static string Info(Level level) => string.Join(' ', level.info);

    /// <summary>
    /// Reversing the whole text also reverses the order of its words, which does not matter when
    /// occurrences are counted.
    /// </summary>
    private static string BothWays(string text) => $"{text} {RoreZururo.Reverse(text)}";

    /// <summary>
    /// Counts matches that do not overlap, inside longer words too.
    /// </summary>
    private static int Occurrences(string word, string text) => text.AsSpan().Count(word);
}
