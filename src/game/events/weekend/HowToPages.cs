/*
 * Builds the explanation pages once, in the constructor, as layers of one panel that lie over each
 * other. Each gets its text first and is then filled by its own layout method. The constructor
 * hides none of them, so the owner must call Show to pick one. Only the first page moves: a
 * repeating callback swipes a word on a small board.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;

namespace Lexiglade.Events;

/// <summary>The three pages that explain the weekend game: how to play, to score and to win.</summary>
internal sealed class HowToPages
{
    private const float SwipeTakes = 1.5f, RowY = 520, Pitch = 76;
    private const int SwipedLetters = 3;

    private static readonly Color SwipeColor = Palette.Swipes[0];

    private readonly SceneObject[] pages;

    public HowToPages(SceneObject panel)
    {
        panel.Well("Well", corner: 30).Span(112, 340, 608, 740);
        pages =
        [
            Page("Play", "Guess the word from the pictures\nand swipe it on the board.", LayOutPlay),
            Page("Score", "Every word brings points.\nFind all you can in {2 minutes}.", LayOutScore),
            Page("Win", "Your best game counts.\nPlaces {1 to 10} win a prize.", LayOutWin),
        ];

        SceneObject Page(string name, string words, Action<SceneObject> layout)
        {
            var page = panel.Layer(name);
            page.Lines("Text", words, 27).Put(360, 800);
            layout(page);
            return page;
        }
    }

    public int Count => pages.Length;

    /// <summary>
    /// A number outside 0 to Count - 1 matches no page and would hide them all, so callers clamp it
    /// first.
    /// </summary>
    public void Show(int page)
    {
        foreach (var (i, each) in pages.Index())
            each.Active = i == page;
    }

    private static void LayOutPlay(SceneObject page)
    {
        // Four letters go in a row, so the rows read OWLF, KARE and TOMI. The swiped word must be
        // the first SwipedLetters letters of the top row, here OWL.
        const string Letters = "OWLFKARETOMI";
        page.Picture("Bird", "emoji_bird", 104, 104).Put(284, 410);
        page.Picture("Moon", "emoji_moon", 104, 104).Put(436, 410);
        var grid = page.Child("Board").Put(360, RowY);
        for (int i = 0; i < Letters.Length; i++)
            grid.Flat("Cell", 84, 68, 18, Color.Hex("#FFFDF5").WithAlpha(.9f)).Owner.AnchoredPosition = CellAt(i);

        var stroke = grid.Stroke("Stroke", Pitch, SwipeColor);
        var letters = Letters.Select((letter, i) => grid.CellLetter("Letter", $"{letter}", 80).At(CellAt(i).X, CellAt(i).Y)).ToArray();
        var finger = grid.Hand("Finger");
        int taken = 0;
        grid.Add(new Repeat(SwipeTakes, time =>
        {
            // The finger rests on the last letter for a moment, so that the word can be read.
            float way = Math.Min(1, time / .7f) * (SwipedLetters - 1);
            // The way runs from 0 to 2, so Lerp goes on past the second cell: at 2 it gives 46,
            // the middle of the third, because the cells are evenly spaced.
            finger.At(float.Lerp(CellAt(0).X, CellAt(1).X, way) + 8, -14);
            // At time .35 the way is 1, so two letters are taken; from .7 on it is 2, and all
            // three are.
            int reached = (int)MathF.Round(way) + 1;
            // Stroke and letters are redrawn only when the number changes. A new round drops it
            // from 3 to 1, which also clears the colour of the later letters.
            if (reached == taken)
                return;

            taken = reached;
            stroke.Swipe(CellAt(0), CellAt(taken - 1));
            for (int i = 0; i < SwipedLetters; i++)
                letters[i].OnStroke(i < taken ? SwipeColor : null);
        }));

        // Cell 5 is column 1 of row 1, which gives (-46, -76).
        static Vector2 CellAt(int i) => new((i % 4 - 1.5f) * 92, -(i / 4) * Pitch);
    }

    private static void LayOutScore(SceneObject page)
    {
        page.Icon("Clock", "clock", 124).Put(268, 440);
        page.Text("Time", "01:36", 60, align: TextAlign.Left).Put(344, 440);
        page.ProgressBar("Bar", 416, 32, Tone.Leaf, share: .8f).Put(360, 536);
        // The points come from the game's own rule, so this page follows when that changes.
        foreach (var (category, x, size) in (ReadOnlySpan<(int, float, float)>)[(0, 216, 108), (1, 352, 126), (2, 500, 144)])
        {
            page.Icon("Star", "star", size).Put(x, 644);
            page.Headline("Points", $"+{WeekendGame.PointsOf(category)}", size * .26f, edge: Tone.Marigold.Lip).Put(x, 650);
        }
    }

    private static void LayOutWin(SceneObject page)
    {
        page.Sprigs(apart: 104, size: 76).Put(360, 440);
        page.Icon("Trophy", "trophy", 140).Put(360, 428);
        PlacePrizes.Podium(page).Put(360, 712).Scaled(.92f);
    }
}
