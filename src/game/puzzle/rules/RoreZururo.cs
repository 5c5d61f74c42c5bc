using System.Collections.Immutable;

namespace Lexiglade.Puzzle;

/// <summary>The values that all screens of the puzzle share, and the small rules that several of them apply.</summary>
public static partial class RoreZururo
{
    /// <summary>The preference key of the selected data set's index.</summary>
    public const string dataVersion = "DataSet_1.2.3";

    // The prices of wand, magnifier and bulb, in coins.
    public const int magicItemPrice = 200;
    public const int boardItemPrice = 100;
    public const int answerItemPrice = 75;

    public const float eventBlockScale = .7f;

    public static readonly ImmutableArray<string> dataNames = ["MASTER"];
    public static readonly ImmutableArray<string> praiseTexts = ["AWESOME", "BRILLIANT", "AMAZING", "FANTASTIC", "MARVELOUS"];

    public static readonly ImmutableArray<Color> swipeColorArr =
    [
        new(1, .35f, .05f), new(1, .15f, .53f), new(.66f, 0, 1), new(1, .75f, .05f), new(.66f, .66f, 0),
        new(.2f, .15f, 1), new(0, .76f, .21f), new(0, .75f, .8f), new(0, .49f, 1),
    ];

    /// <summary>The colour of the answer list's rows, by pack.</summary>
    public static readonly ImmutableArray<Color> buttonColorArr = [.. Look.Palette.Chapters];

    /// <summary>A cell of the board at scale 1.</summary>
    public static Vector3 letterBlockSize => new(2, 2, 1);

    /// <summary>A tile of the answer list at scale 1.</summary>
    public static Vector3 answerBlockSize => new(AnswerRows.Pitch / View.UnitsPerWorld, 1);

    public static GAME_MODE gameMode { get => Current.Mode; set => Current.Mode = value; }
    public static GAME_STATE gameState { get => Current.Input; set => Current.Input = value; }
    public static float letterBlockScale { get => Current.LetterBlockScale; set => Current.LetterBlockScale = value; }
    public static float answerBlockScale { get => Current.AnswerBlockScale; set => Current.AnswerBlockScale = value; }

    /// <summary>The number of the weekend game's riddle that is being solved, from 0.</summary>
    public static int weekendStep { get => Current.WeekendStep; set => Current.WeekendStep = value; }

    private static State Current => Run.State<State>();
    private static Data.GameData.Record Progress => Root.Data.gameData.record;
    private static DateTime Today => Run.Clock.Now.Date;

    private sealed class State
    {
        public GAME_MODE Mode = GAME_MODE.NONE;
        public GAME_STATE Input = GAME_STATE.NONE;
        public float LetterBlockScale = 1;
        public float AnswerBlockScale = 1;
        public int WeekendStep;
    }
}
