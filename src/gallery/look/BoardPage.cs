/*
 * Builds a sample puzzle screen from fixed data: answers and passage above, the letter board in
 * the middle, boosters below. Answers shows word plates and passage letters in their states, and
 * Board adds cells, strokes and letters from the same rows. Place turns a column and row into a
 * position, and StrokeAt tells the colour of the stroke a letter lies on, so Rows, the strokes in
 * Board and StrokeAt have to be changed together.
 */
using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>Shows the pieces of the puzzle screen, each in all its states. The round button makes the board that of a hard level.</summary>
internal static class BoardPage
{
    private const int Cells = 6;
    private const float Pitch = 600f / Cells;

    /// <summary>
    /// One string for each row from the top, as long as Cells, since Place centres the board by
    /// that number. A space makes an empty cell.
    /// </summary>
    private static readonly IReadOnlyList<string> Rows = ["SHARKC", "TIDE O", "WHALER", "N SEAA", "FOAM L", "KELPGO"];
    private static readonly Color Chapter = Palette.Chapters[5];

    public static void Layout(SceneObject page)
    {
        page.Backdrop("bg_play_6");
        Answers(page);
        var sheet = page.BoardSheet();
        Board(page.Child("Board").Put(360, 800));
        page.Typed("Typed", "WHAL", Palette.Swipes[4]).Put(250, 438);
        page.Typed("NoWord", "WHRK", Color.Grey).Put(490, 438);

        page.BonusButton("Bonus").Put(70, 1188).Show(12, goal: 25);
        page.Booster("Wand", "wand").Put(215, 1188).Show(owned: 2, price: 200);
        page.Booster("Magnifier", "magnifier").Put(360, 1188).Show(owned: 0, price: 100);
        page.Booster("Bulb", "bulb").Put(505, 1188).LooksOff = true;
        page.RoundButton("Hard", "hard", 84).Put(650, 1188).OnClick(() => sheet.FadeToHard());
    }

    private static void Answers(SceneObject page)
    {
        page.Vellum("Answers").Span(38, 108, 682, 290);
        page.ClueTag("Clue", "UNDER THE SEA").Put(360, 108);
        Plate("TIDE", 150, 178);
        Plate("WHALE", 360, 178).ShowOpen(revealed: 2);
        Plate("FOAM", 570, 178).ShowOpen(revealed: 1, coins: true);
        Plate("SHARK", 250, 240).ShowFound();
        Plate("CORAL", 470, 240).ShowFound();

        page.PassagePanel().Span(38, 304, 682, 392);
        Passage("Hidden", 90, null);
        Passage("Revealed", 270, PassageLetter.Revealed);
        Passage("Found", 450, PassageLetter.Found);

        void Passage(string name, float x, Color? color)
        {
            foreach (char letter in "robin")
            {
                var piece = page.PassageLetter($"{name} {letter}", 30);
                // The letter is set before its width is read. Each piece is put half its width
                // past x, then x moves on by the whole width, so the letters stand side by side.
                piece.Value = letter.ToString();
                piece.Put(x + piece.Label.PreferredWidth / 2, 348).Show(color);
                x += piece.Label.PreferredWidth;
            }
        }

        WordPlate Plate(string word, float x, float y)
        {
            var plate = page.AnswerPlate(word, word, 1, Chapter).Put(x, y);
            plate.Owner.Add<Button>().OnClick(() =>
            {
                // Each tile turns by its own look, so a click on a partly opened plate makes it
                // all found. Tile 4 starts .16 s after the first.
                foreach (var (i, tile) in plate.Tiles.Index())
                    tile.FlipTo(tile.Look == TileLook.Found ? TileLook.Hidden : TileLook.Found).Delay(.04 * i);
            });
            return plate;
        }
    }

    private static void Board(SceneObject board)
    {
        // Made into a list because it is walked twice: cells first, then letters, with the strokes
        // added in between.
        var cells = Rows.SelectMany((row, y) => row.Select((letter, x) => (x, y, letter))).ToList();
        foreach (var (x, y, letter) in cells)
        {
            var look = (x, y) switch { (0, 4) => CellLook.MarkedEarlier, (1, 4) => CellLook.Marked, _ => CellLook.Letter };
            board.Cell("Cell", Pitch, letter == ' ' ? CellLook.Empty : look).Owner.AnchoredPosition = Place(x, y);
        }

        board.Stroke("Shark", Pitch, Palette.Swipes[0]).Found(Place(0, 0), Place(4, 0));
        board.Stroke("Coral", Pitch, Palette.Swipes[1]).Found(Place(5, 0), Place(5, 4));
        board.Stroke("Slant", Pitch, Palette.Swipes[2]).Found(Place(2, 5), Place(4, 3));
        // The stroke of a swipe still under way, over W, H, A and L, in the colour of the typed
        // word above the board.
        board.Stroke("Swipe", Pitch, Palette.Swipes[4]).Swipe(Place(0, 2), Place(3, 2));
        foreach (var (x, y, letter) in cells)
            board.CellLetter("Letter", $"{letter}", Pitch).OnStroke(StrokeAt(x, y)).Owner.AnchoredPosition = Place(x, y);
    }

    /// <summary>
    /// Rows count downwards but positions grow upwards, hence the minus before y. With a pitch of
    /// 100, (0, 0) gives (-250, 250) and (5, 5) gives (250, -250).
    /// </summary>
    private static Vector2 Place(int x, int y) => new Vector2(x + .5f - Cells / 2f, Cells / 2f - y - .5f) * Pitch;

    /// <summary>
    /// The corner (5, 0) is the C of CORAL, so the first arm stops before column 5. Letters under
    /// no stroke get null.
    /// </summary>
    private static Color? StrokeAt(int x, int y) => (x, y) switch
    {
        ( < 5, 0) => Palette.Swipes[0],
        (5, < 5) => Palette.Swipes[1],
        (2, 5) or (3, 4) or (4, 3) => Palette.Swipes[2],
        ( < 4, 2) => Palette.Swipes[4],
        _ => null,
    };
}
