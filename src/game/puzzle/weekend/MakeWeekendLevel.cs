/*
 * Draws the riddles of a board, lays their words on a builder and fills the other cells with
 * letters, starting again with newly drawn riddles when no layout works. Init must begin a game,
 * and GetLevel is then called once per board, because each call moves on to the next size. The
 * used words, the size index and the unused tables carry over between boards, so the order of
 * calls shapes the game. Build leaves its result in the shared builder, from which ToLevel takes
 * it and then empties it.
 */
using System.Collections.Immutable;

namespace Lexiglade.Puzzle;

/// <summary>Makes the boards of a weekend game, one after the other, each larger than the last until they are nine cells wide.</summary>
public sealed class MakeWeekendLevel
{
    /// <summary>
    /// These number the entries of Weekend.json by position, so the order of that file must match
    /// them.
    /// </summary>
    private const int Story = 0, LongCompound = 1, ShortCompound = 2;
    private const int PlacementTries = 1000, FillRounds = 100;
    /// <summary>
    /// Of the sizes below, only 9 is above 8, so only boards nine cells wide can hold three
    /// riddles.
    /// </summary>
    private const int RiddlesOnALargeBoard = 3, LargeAbove = 8;

    /// <summary>
    /// The width of the boards in cells, in playing order. The last entry repeats for the rest of
    /// the game.
    /// </summary>
    private static readonly ImmutableArray<int> difficultLevel = [4, 5, 7, 9];

    private readonly BoardBuilder editorBoard = new();

    /// <summary>The tables of <see cref="DrawWay"/> that are still unused. Three boards in a row use all three.</summary>
    private readonly List<int> rateTypeList = [];

    /// <summary>The words that this game has used.</summary>
    private readonly HashSet<string> allAnswerList = [];

    /// <summary>
    /// The index in difficultLevel of the next board's size.
    /// </summary>
    private int curDiff;

    private enum Way { Straight, StraightBack, Diagonal, DiagonalBack }

    /// <summary>
    /// Entry is the raw text that goes into the level's answers, and Words are the answers that
    /// were cut from it.
    /// </summary>
    private sealed record Riddle(string Entry, string[] Words, int Category);

    /// <summary>
    /// Parsed at first use and then kept. Take compares riddles as records, whose arrays are equal
    /// only when they are the same instance, so the riddles must not be parsed anew.
    /// </summary>
    private Riddle[][] weekendDatas => field ??=
    [
        .. JsonReader.Deserialize<WeekendData[]>(Resources.Text("Weekend/Data/Weekend.json")!)!
            .Select((data, category) => data.answers.Select(entry => new Riddle(entry, WeekendData.WordsOf(entry), category)).ToArray()),
    ];

    private string[] Blocked => field ??= Resources.Text("Weekend/Data/Blocked.txt")!.Split('\n');

    /// <summary>Begins a game.</summary>
    public void Init()
    {
        rateTypeList.Clear();
        allAnswerList.Clear();
        curDiff = 0;
    }

    /// <param name="step">The number of the board's first riddle in the game, from 0.</param>
    public WeekendLevel GetLevel(int step)
    {
        int size = difficultLevel[curDiff];
        // The boards are 4, 5, 7 and 9 wide, and then stay at 9 because the index stops at 3.
        curDiff = Math.Min(curDiff + 1, difficultLevel.Length - 1);
        // A failed attempt leaves its words marked as used, so the next one tends to draw other
        // riddles instead of repeating the same failure.
        while (true)
        {
            List<Riddle> riddles = [];
            foreach (int category in Categories(step, size))
                riddles.Add(Take(category, size, riddles));

            if (Build(size, riddles))
                return new WeekendLevel(ToLevel(riddles), [.. riddles.Select(riddle => riddle.Category)]);
        }
    }

    /// <summary>Draws how each word lies. No two in a row lie the same way.</summary>
    public static Placement[] GetAnswersInfo(int rateIndex, IReadOnlyList<int> categoryArr)
    {
        var placements = new Placement[categoryArr.Count];
        for (int i = 0; i < placements.Length; i++)
        {
            var way = DrawWay(rateIndex, categoryArr[i]);

            // The straight axes are 0 and 2, the diagonal ones 1 and 3.
            int axis = (way is Way.Diagonal or Way.DiagonalBack ? 1 : 0) + 2 * Run.Random.Range(0, 2);
            placements[i] = new Placement((ANSWER_AXIS)axis, way is Way.StraightBack or Way.DiagonalBack);
            // Turns a repeated placement to the other axis of its kind, so 3 becomes (3 + 2) % 4 =
            // 1 and stays diagonal. The direction is kept, and the result must differ from the
            // previous placement, so one check is enough.
            if (i > 0 && placements[i] == placements[i - 1])
                placements[i] = placements[i] with { Axis = (ANSWER_AXIS)((axis + 2) % 4) };
        }

        return placements;
    }

    /// <summary>
    /// The upper bound is excluded, so this gives 0 to 100, which are 101 equally likely values.
    /// </summary>
    private static int DrawPercent() => Run.Random.Range(0, 101);

    private static Way DrawWay(int rateIndex, int category)
    {
        // The last arm serves long compounds with table 0 and the other categories with tables 1
        // and 2.
        var (first, second) = (category, rateIndex) switch
        {
            (LongCompound, 1) => (Way.Diagonal, Way.DiagonalBack),
            (LongCompound, 2) => (Way.StraightBack, Way.DiagonalBack),
            (not LongCompound, 0) => (Way.Straight, Way.DiagonalBack),
            _ => (Way.StraightBack, Way.Diagonal),
        };
        // Straight comes from 0 alone, once in 101 draws. The values 1 to 50 give the first way
        // and 51 to 100 the second.
        return DrawPercent() switch { 0 => Way.Straight, <= 50 => first, _ => second };
    }

    /// <summary>
    /// Chosen by the riddle's number and not the board's. The first three boards hold one riddle
    /// each, so step 3 is the fourth board: a single long compound in the practice, three drawn
    /// riddles otherwise.
    /// </summary>
    private static int[] Categories(int step, int size) => step switch
    {
        0 or 1 => [Story],
        2 => [ShortCompound],
        3 when !Root.Data.gameData.record.isClearWeekend => [LongCompound],
        _ => [.. Enumerable.Range(0, size > LargeAbove ? RiddlesOnALargeBoard : 1).Select(_ => DrawCategory())],
    };

    private static int DrawCategory() => DrawPercent() switch { <= 60 => Story, <= 90 => ShortCompound, _ => LongCompound };

    private Riddle Take(int category, int size, List<Riddle> onBoard)
    {
        var fitting = Array.FindAll(weekendDatas[category], riddle => riddle.Words.All(word => word.Length <= size));
        // When the category has no unused riddle of this size left, the words of its fitting
        // riddles are released, except for riddles already on this board. Otherwise the pick below
        // would have nothing to choose from.
        if (!fitting.Any(IsFresh))
            allAnswerList.ExceptWith(fitting.Except(onBoard).SelectMany(riddle => riddle.Words));

        var taken = Run.Random.Pick(Array.FindAll(fitting, IsFresh));
        allAnswerList.UnionWith(taken.Words);
        return taken;

        // One used word is enough to rule a riddle out, even if the word came from another
        // category.
        bool IsFresh(Riddle riddle) => !riddle.Words.Any(allAnswerList.Contains);
    }

    private bool Build(int size, List<Riddle> riddles)
    {
        editorBoard.Init();
        editorBoard.SetBoard(size);
        foreach (string word in riddles.SelectMany(riddle => riddle.Words))
            editorBoard.CreateBoardWord(word);

        if (rateTypeList.Count == 0)
            rateTypeList.AddRange(0, 1, 2);

        // The table is spent even if this attempt fails, so a retry uses a different one until the
        // list is refilled.
        int rate = Run.Random.Pick(rateTypeList);
        rateTypeList.Remove(rate);
        // One category per word, because placements are matched to words by index. A riddle of
        // category 2 with two words gives 2, 2.
        int[] categories = [.. riddles.SelectMany(riddle => riddle.Words.Select(_ => riddle.Category))];
        for (int i = 0; i < PlacementTries; i++)
        {
            if (Place(GetAnswersInfo(rate, categories)) && Fill())
                return true;
        }

        return false;
    }

    private bool Place(Placement[] placements)
    {
        var words = editorBoard.Words;
        // All words come off before the first is thrown, so that positions from the previous try,
        // even a half-finished one, do not stand in the way.
        for (int i = 0; i < words.Count; i++)
            editorBoard.RemoveBoardWord(words[i]);

        for (int i = 0; i < words.Count; i++)
        {
            words[i].Placement = placements[i];
            if (!editorBoard.TryThrow(words[i], Run.Random.Range))
                return false;
        }

        return true;
    }

    /// <summary>Fills the empty cells. Draws letters again that spell an answer a second time, or a blocked word.</summary>
    private bool Fill()
    {
        for (int round = 0; round < FillRounds; round++)
        {
            editorBoard.FillLetterBlock(letters => Run.Random.Range(0, letters.Length));
            var insults = editorBoard.FindAccidents(Blocked).ToList();
            // A blocked word made of answer letters alone cannot be broken by drawing fillers
            // again, so the whole layout is given up.
            if (insults.Exists(run => !run.Any(IsFiller)))
                return false;

            var spoilt = editorBoard.CheckOverlap().Concat(insults.SelectMany(run => run)).Where(IsFiller).ToList();
            if (spoilt.Count == 0)
                return true;

            // Only the emptied cells get new letters in the next round. The other fillers stay.
            spoilt.ForEach(point => editorBoard[point].SetFiller(BuilderCell.NoLetter));
        }

        return false;

        bool IsFiller(Point point) => editorBoard[point].IsFiller;
    }

    private Data.Level ToLevel(List<Riddle> riddles)
    {
        var level = editorBoard.ToLevel();
        (level.author, level.index, level.answers) = ("varnholt", 1, [.. riddles.Select(riddle => riddle.Entry)]);
        // Must come after the level was taken, as it clears the board that the level is read from.
        editorBoard.Init();
        return level;
    }
}
