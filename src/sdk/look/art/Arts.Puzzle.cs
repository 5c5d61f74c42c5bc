namespace Lexiglade.Look;

// The board, its cells and strokes, and the panels above it. A cell's pitch is the board's width divided by its cells.
public partial class Arts
{
    /// <summary>The share of a cell's pitch that a stroke covers.</summary>
    public const float BandWidth = .75f;

    private static readonly Color Mark = Color.Hex("#F2D10D");

    /// <summary>A hard level's board lies in a coral frame.</summary>
    public static Art Board(Vector2 size, bool hard) => Make($"board {hard}", size, ShadowReach, (canvas, box) =>
    {
        canvas.Sheet(box, 46, hard ? Tone.Coral : Tone.Cream, lip: 10, shadow: .4f);
        if (hard)
            canvas.Fill(box.Grown(-9), 38, Tone.Cream.Top, Tone.Cream.Face);
    }, below: 10 + ShadowDrop);

    /// <summary>The paper under a letter of the board, for a cell of this size.</summary>
    public static Art Cell(Vector2 size, CellLook look)
    {
        float pitch = size.X, corner = Math.Min(20, pitch * .25f);
        if (look is CellLook.Letter or CellLook.Empty)
            return Fill(size - new Vector2(8), corner, Palette.Inset.WithAlpha(look == CellLook.Letter ? .55f : .22f));

        return Make($"cell {look}", size - new Vector2(8), pitch * .07f, (canvas, box) =>
        {
            if (look == CellLook.Marked)
                canvas.Fill(box.Grown(pitch * .07f), corner + pitch * .07f, Mark.WithAlpha(.3f));

            var tile = box.Grown(-pitch * .03f);
            canvas.Fill(tile.Lowered(pitch * .05f), corner, Color.Hex("#BF9410"));
            canvas.Fill(tile, corner, Color.Hex("#FFE75A"), Mark);
        });
    }

    /// <summary>The ring around the cell under the mouse. It is green, because the magnifier marks letters in yellow.</summary>
    public static Art CellRing(Vector2 size) => Make($"cell ring", size - new Vector2(4), 0, (canvas, box) =>
    {
        canvas.Edge(box, Math.Min(20, size.X * .25f) + 2, Tone.Leaf.Face, 3);
    });

    /// <summary>A solid band with round ends, 3 above a darker copy. It runs along <paramref name="way"/>, y downwards.</summary>
    public static Art Band(Vector2 way, float pitch, Color color) =>
        Make($"band {way.X} {way.Y} {pitch} {color}", Vector2.Abs(way), pitch / 2 + 3, (canvas, _) =>
        {
            using var under = Paints.Stroke(BandShade(color), pitch * BandWidth);
            using var over = Paints.Stroke(color, pitch * BandWidth);
            var (x, y) = (way.X / 2, way.Y / 2);
            canvas.DrawLine(-x, -y + 3, x, y + 3, under);
            canvas.DrawLine(-x, -y, x, y, over);
        });

    public static Color BandShade(Color color) => color.Mix(Color.Hex("#2A1030"), .3f);

    /// <summary>Dark glass for the passage of a daily puzzle. White text is readable on it over every scene.</summary>
    public static Art Glass(Vector2 size) => Make($"glass", size, 0, (canvas, box) =>
    {
        canvas.Fill(box, 30, Color.Hex("#12594B").WithAlpha(.86f), Color.Hex("#0A382F").WithAlpha(.86f));
        canvas.Edge(box, 30, Color.White.WithAlpha(.35f), 2.5f);
    });

    /// <summary>A white star of four points, to be tinted.</summary>
    public static Art Sparkle(float size) => Make($"sparkle", new Vector2(size), 2, (canvas, box) =>
    {
        float tip = box.Right, waist = tip * .16f;
        canvas.BothSides(() => canvas.Shape($"M0 {-tip}Q{waist} {-waist} {tip} 0Q{waist} {waist} 0 {tip}Z", Color.White, round: 2));
    });

    /// <summary>A ring that is filled clockwise from the top, by a share from 0 to 1.</summary>
    public static Art Ring(Vector2 size, float share) => Make($"ring {share}", size, 4, (canvas, box) =>
    {
        using var paint = Paints.Stroke(Color.Hex("#EBDAB3"), 8);
        canvas.DrawOval(box, paint);
        paint.Color = Tone.Sky.Face;
        canvas.DrawArc(box, -90, 360 * share, false, paint);
    });
}
