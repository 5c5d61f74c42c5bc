namespace Lexiglade.Look;

// The pieces of the puzzle screen. The pitch of a board is the width of a cell: 600 units divided by the number of cells in a row.
// Add all cells first, then the strokes, then the letters.
public partial class Kit
{
    /// <summary>The sheet under the letters, at its usual place, with its twigs. The square of cells lies around (360, 800).</summary>
    public static BoardSheet BoardSheet(this SceneObject page, string name = "BoardSheet")
    {
        var board = page.Child(name).Span(38, 482, 682, 1118);
        return board.Add(new BoardSheet(Dress("Plain", "sprig", hard: false), Dress("Hard", "bramble", hard: true)));

        CanvasGroup Dress(string look, string twig, bool hard)
        {
            var layer = board.Layer(look);
            layer.Sprig(118, -34, kind: twig).Put(70, 500);
            layer.Sprig(118, 40, flip: true, twig).Put(650, 500);
            layer.Figure("Paper", 0, 0, size => Arts.Board(size, hard)).Span(38, 482, 682, 1118);
            if (hard)
                layer.Icon("Chestnut", "hard", 96).Put(56, 470);

            return layer.Add<CanvasGroup>();
        }
    }

    /// <summary>The paper under one letter of the board.</summary>
    public static CellPaper Cell(this SceneObject parent, string name, float pitch, CellLook look = CellLook.Letter) =>
        parent.Child(name).Sized(pitch, pitch).Add(new CellPaper { Look = look });

    public static Text CellLetter(this SceneObject parent, string name, string letter, float pitch) =>
        parent.Text(name, letter, pitch * .55f);

    /// <summary>Styles a letter of the board: white on a stroke of this colour, or dark if there is no stroke.</summary>
    public static Text OnStroke(this Text letter, Color? stroke)
    {
        if (stroke?.Mix(Palette.Dusk, .64f) is not { } shade)
            return letter.On(Tone.Cream);

        // White letters need a dark edge on light strokes. It is at least a pixel wide, even on the largest board in a small window.
        var edge = new TextLength(.03f, Plus: 1.1f);
        return letter.Styled(Lettering.Heavy with { Outline = shade, OutlineWidth = edge, Drop = shade, DropBy = .04f }, Color.White);
    }

    /// <summary>A paper band over the cells of a word. Invisible until it gets its ends by <c>Swipe</c> or <c>Found</c>.</summary>
    public static Stroke Stroke(this SceneObject parent, string name, float pitch, Color color) =>
        parent.Child(name).Add(new Stroke { Pitch = pitch, Color = color });

    /// <summary>The letters that are being swiped, on a pill of the swipe's tone. It belongs at (360, 438).</summary>
    public static TypedWord Typed(this SceneObject parent, string name, string letters, Color color)
    {
        var pill = parent.Child(name).Sized(0, 60);
        var label = pill.Text("Label", letters, 38);
        return pill.Add(new TypedWord { Label = label, Tone = Tone.Of(color), Padding = 64, MostTextWidth = 580 });
    }

    /// <summary>The clue. It belongs at (360, 148), on the upper edge of the vellum or the glass behind the answers.</summary>
    public static Pill ClueTag(this SceneObject parent, string name, string clue)
    {
        var tag = parent.Pill(name, "", 24, 50, padding: 84, shadow: .2f);
        (tag.Label.Color, tag.MostTextWidth, tag.Value) = (Palette.Forest, 400, clue);
        return tag;
    }

    /// <summary>The dark glass behind the passage of a daily puzzle, at its usual place.</summary>
    public static Figure PassagePanel(this SceneObject page, string name = "PassagePanel") =>
        page.Figure(name, 0, 0, Arts.Glass).Span(38, 148, 682, 392);

    /// <summary>One word of the list, with a tile for each letter. At scale 1 the tiles are 38 apart.</summary>
    public static WordPlate AnswerPlate(this SceneObject parent, string name, string word, float scale, Color color)
    {
        const float Pitch = 38;
        var plate = parent.Plate(name, (Pitch * (word.Length - 1) + 44) * scale, 37 * scale, color).Owner;
        float XOf(int i) => (i - (word.Length - 1) / 2f) * Pitch * scale;
        var tiles = word.Select((letter, i) => plate.AnswerTile($"Tile{i}", $"{letter}", scale, color).At(XOf(i), 0));
        return plate.Add(new WordPlate([.. tiles]));
    }

    /// <summary>The paper of an answer without its tiles, for a screen that places tiles in its own way.</summary>
    public static Sheet Plate(this SceneObject parent, string name, float width, float height, Color color) =>
        parent.Sheet(name, width, height, corner: height * 11 / 37, Tone.Of(color), lip: height * 3.5f / 37, shadow: .18f);

    /// <summary>One letter of an answer, hidden at first.</summary>
    public static WordTile AnswerTile(this SceneObject parent, string name, string letter, float scale, Color color)
    {
        var tile = parent.Child(name).Sized(34.5f * scale, 30 * scale);
        return tile.Add(new WordTile(corner: 8 * scale, tile.Icon("Coin", "coin", 29 * scale))
        {
            Color = color,
            Label = tile.Text("Letter", letter, 25 * scale),
        });
    }

    /// <summary>One letter of a word in the passage, a dash at first.</summary>
    public static PassageLetter PassageLetter(this SceneObject parent, string name, float size = 25)
    {
        var letter = parent.Child(name).Sized(0, size);
        var dash = letter.Flat("Dash", 0, size * .13f, 1.5f, Color.White).At(0, -size * .425f);
        return letter.Add(new PassageLetter(dash.Owner) { Label = letter.Note("Letter", "", size) });
    }

    /// <summary>The small disc with the length of a hidden word. It stays at the right end of its parent.</summary>
    public static Labelled PassageCount(this SceneObject word, int length)
    {
        var disc = word.Flat("Length", 22, 22, Round, Tone.Cream.Top).Anchored(Anchors.Right, Anchors.Center).At(-13, 7).Owner;
        return disc.Add(new Labelled { Label = disc.Text("Label", $"{length}", 16).Fit(19) });
    }

    /// <summary>The round button of the bonus words: a ring fills until the next payout, and the badge counts.</summary>
    public static StarButton BonusButton(this SceneObject parent, string name) => parent.Child(name).Sized(92, 92).Add<StarButton>();

    /// <summary>The round button of a booster, with how many are owned or what one costs on its lower edge.</summary>
    public static BoosterButton Booster(this SceneObject parent, string name, string icon) =>
        parent.Child(name).Sized(104, 104).Add(new BoosterButton(icon));

    /// <summary>The pointing hand. Its position is the fingertip.</summary>
    public static Image Hand(this SceneObject parent, string name = "Hand", float size = 150) =>
        parent.Icon(name, "hand_tap", size).Anchored(Anchors.Center, new Vector2(.5f - 14 / 160f, .5f + 44 / 160f));
}
