/*
 * Builds a crowded page from the game's own parts and can set some of them moving for ever. Build
 * lays out the answers, notes, board and buttons at fixed places, so each run gets the same
 * picture. SetMoving needs a page from Build, because it looks for the answers' tiles and for the
 * stroke named "Swipe". Place gives the board, its strokes and the moving swipe their common
 * positions.
 */
using Lexiglade.Look;

namespace Lexiglade.Benchmarks;

/// <summary>A page as busy as the game gets: a scene, cards with soft shadows, 100 letter cells, 40 tiles and 30 texts.</summary>
internal static class BusyPage
{
    private const int Cells = 10, MovingTiles = 10;
    /// <summary>
    /// The width of one cell: 600 / 10 = 60.
    /// </summary>
    private const float Pitch = 600f / Cells;

    private static readonly string[] Answers = ["SHARK", "WHALE", "CORAL", "SHELL", "OTTER", "SQUID", "PEARL", "STORM"];

    public static SceneObject Build() => SceneObject.Build("Page", null, page =>
    {
        page.Add<Canvas>();
        page.Backdrop("bg_play_6");
        page.CornerButton("Back");
        page.PageTitle("Level 128");
        page.CoinBar("1,250");
        page.Vellum("Answers").Span(38, 148, 682, 392);
        page.ClueTag("Clue", "UNDER THE SEA").Put(360, 148);
        // Three plates to a row: number 4, OTTER, goes to column 1 and row 1, at 360, 260.
        foreach (var (i, word) in Answers.Index())
            page.AnswerPlate(word, word, 1, Palette.Chapters[5]).Put(150 + i % 3 * 210, 210 + i / 3 * 50).ShowFound();

        // Three rows of ten: the last, number 29, stands at 630, 376.
        for (int i = 0; i < 30; i++)
            page.Note("Note", $"word {i}", 16).Put(90 + i % 10 * 60, 342 + i / 10 * 17);

        page.BoardSheet();
        Board(page.Child("Board").Put(360, 800));
        page.BonusButton("Bonus").Put(70, 1188).Show(12, goal: 25);
        foreach (var (i, booster) in new[] { "wand", "magnifier", "bulb" }.Index())
            page.Booster(booster, booster).Put(215 + i * 145, 1188).Show(owned: i, price: 100);
    });

    /// <summary>Sets ten tiles all over the answers moving, turning and growing, and a swipe following a finger.</summary>
    public static void SetMoving(SceneObject page)
    {
        var tiles = page.GetAllBelow<WordTile>().Select(tile => tile.Owner).ToList();
        // Spreads the ten over all tiles. Eight answers of five letters make 40, so it takes tiles
        // 0, 4, 8 up to 36.
        for (int i = 0; i < MovingTiles; i++)
            Move(tiles[i * tiles.Count / MovingTiles], i).Loops(Tween.Endless, LoopKind.BackAndForth);

        var swipe = page.FindBelow("Swipe")!.Get<Stroke>()!;
        Tweens.Float(swipe, 0, 1, 1.5, share => swipe.Swipe(Place(72), Vector2.Lerp(Place(73), Place(38), share)))
            .Loops(Tween.Endless, LoopKind.BackAndForth);

        // The kinds of movement take turns, and the durations run from 1 to 1.9, so the tiles
        // don't move in step.
        static Tween Move(SceneObject tile, int i) => (i % 3) switch
        {
            0 => tile.TweenY(-400, 1 + i * .1),
            1 => tile.TweenRotation(120, 1 + i * .1),
            _ => tile.TweenScale(1.4f, 1 + i * .1),
        };
    }

    /// <summary>
    /// The strokes are added after the cells and before the letters, and so stand between them
    /// among the children. The letters follow a fixed rule: cell 4 gives 28 % 26 = 2, a C.
    /// </summary>
    private static void Board(SceneObject board)
    {
        for (int i = 0; i < Cells * Cells; i++)
            board.Cell("Cell", Pitch).Owner.AnchoredPosition = Place(i);

        board.Stroke("Found", Pitch, Palette.Swipes[0]).Found(Place(0), Place(44));
        board.Stroke("Swipe", Pitch, Palette.Swipes[4]).Swipe(Place(72), Place(77));
        for (int i = 0; i < Cells * Cells; i++)
            board.CellLetter("Letter", $"{(char)('A' + i * 7 % 26)}", Pitch).Owner.AnchoredPosition = Place(i);
    }

    /// <summary>
    /// The middle of a cell, measured from the middle of the board, with cells numbered row by row
    /// from the top left. Cell 0 is at -270, 270 and cell 72, in column 2 and row 7, at -150, -150.
    /// The row needs the integer division.
    /// </summary>
    private static Vector2 Place(int cell) => new Vector2(cell % Cells + .5f - Cells / 2f, Cells / 2f - cell / Cells - .5f) * Pitch;
}
