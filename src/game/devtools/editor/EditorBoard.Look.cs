using Lexiglade.Look;
using Lexiglade.Puzzle;

namespace Lexiglade.Devtools;

// The look of the board: the grid on its sheet, and below it the words that are not on the grid. Positions start at the object's middle.
public partial class EditorBoard
{
    private const float Side = 600, GridY = 45, LargestPitch = Side / 4;
    private const float ShelfTop = -270, ShelfHeight = 88, ShelfWidth = 640;

    private readonly List<(BuilderWord Word, Rect Area)> shelf = [];
    private SceneObject boardRoot = null!, wordRoot = null!, hand = null!;
    private Figure chosenEdge = null!;

    private float Pitch => Builder.Size > 0 ? Side / Builder.Size : LargestPitch;

    public static EditorBoard AddTo(SceneObject page)
    {
        var area = page.Child("Board").Span(38, 486, 682, 1204);
        var board = area.Add<EditorBoard>();
        area.Sheet("Paper", 644, 622, 36, Tone.Birch, lip: 6, shadow: .2f).At(0, 48);
        (board.boardRoot, board.wordRoot) = (area.Child("Cells"), area.Child("Waiting"));
        board.chosenEdge = area.Child("Chosen").Hidden().Add<Figure>();
        board.hand = area.Child("Carried");
        return board;
    }

    /// <summary>Returns the middle of a cell in world coordinates.</summary>
    public Vector2 PlaceOf(Point cell) => Owner.ToWorld(Middle(cell));

    /// <summary>Returns the word at a point, on the grid or below it. Where words cross, returns the one that was placed last.</summary>
    public BuilderWord? WordAt(Vector2 point) => Builder.Contains(CellAt(point))
        ? Builder[CellAt(point)].Words.ElementAtOrDefault(0)
        : shelf.Find(each => each.Area.Contains(Owner.ToLocal(point))).Word;

    /// <summary>Moves the carried word. Its first letter is at the point.</summary>
    public void Follow(Vector2 point) => hand.AnchoredPosition = Owner.ToLocal(point);

    /// <summary>Redraws the board. Words, crossings and answers that can be read more than once have colours of their own.</summary>
    public void InitColor()
    {
        var repeats = Builder.CheckOverlap();
        Lay(boardRoot, Pitch, Builder.Points.Select(point => (Builder[point].Letter, ToneOf(point), Middle(point))));
        var step = Carried?.Placement.Step ?? Point.Empty;
        Lay(hand, Pitch, Carried == null ? [] : Letters(Carried, Vector2.Zero, new Vector2(step.X, step.Y) * Pitch));
        LayShelf();

        chosenEdge.Owner.Active = SelectedCell != null;
        if (SelectedCell is { } cell)
        {
            chosenEdge.Sized(Pitch - 4, Pitch - 4).Owner.AnchoredPosition = Middle(cell);
            chosenEdge.Look = size => Arts.Edge(size, size.X * .27f, Tone.Moss.Face, 5);
        }

        Tone? ToneOf(Point point) => Builder[point] switch
        {
            _ when repeats.Contains(point) => EditorTile.OfRepeat,
            { IsCrossing: true } => EditorTile.OfCrossing,
            { Words.Count: 1 } => EditorTile.OfWord,
            _ => null,
        };
    }

    private static IEnumerable<(char, Tone?, Vector2)> Letters(BuilderWord word, Vector2 first, Vector2 step) =>
        Enumerable.Range(0, word.Length).Select(k => (word.LetterAt(k), (Tone?)EditorTile.OfWord, first + step * k));

    /// <summary>Shows letters on the tiles below an object. Adds tiles if there are too few, and hides those that are left over.</summary>
    private static void Lay(SceneObject root, float pitch, IEnumerable<(char Letter, Tone? Tone, Vector2 Place)> pieces)
    {
        int used = 0;
        foreach (var (letter, tone, place) in pieces)
        {
            var tile = used < root.Children.Count ? root.Children[used] : root.Child("Tile", made => made.Add<EditorTile>());
            tile.Get<EditorTile>()!.Show(letter, tone, place, pitch);
            used++;
        }

        foreach (var spare in root.Children.Skip(used))
            spare.Active = false;
    }

    private Vector2 Middle(Point cell) => new((cell.X + .5f) * Pitch - Side / 2, (cell.Y + .5f) * Pitch - Side / 2 + GridY);

    private Point CellAt(Vector2 point)
    {
        var fromCorner = (Owner.ToLocal(point) - new Vector2(-Side / 2, GridY - Side / 2)) / Pitch;
        return new Point((int)MathF.Floor(fromCorner.X), (int)MathF.Floor(fromCorner.Y));
    }

    /// <summary>Shows the words that are not on the grid side by side. The more there are, the smaller they get.</summary>
    private void LayShelf()
    {
        var waiting = Builder.Words.Where(word => !word.IsFixed && word != Carried).ToList();
        float pitch = Math.Min(Pitch, ShelfHeight);
        while (!Shelve(waiting, pitch) && pitch > 8)
            pitch -= 2;

        Lay(wordRoot, pitch, shelf.SelectMany(each => Letters(each.Word, each.Area.Min + new Vector2(pitch / 2), new Vector2(pitch, 0))));
    }

    private bool Shelve(List<BuilderWord> words, float pitch)
    {
        shelf.Clear();
        float x = 0, depth = pitch;
        foreach (var word in words)
        {
            float width = word.Length * pitch;
            if (x > 0 && x + width > ShelfWidth - 20)
                (x, depth) = (0, depth + pitch);

            shelf.Add((word, new Rect(new Vector2(x - Side / 2, ShelfTop - depth), new Vector2(width, pitch))));
            x += width + pitch / 2;
        }

        return depth <= ShelfHeight && shelf.TrueForAll(each => each.Area.Right <= ShelfWidth / 2);
    }
}
