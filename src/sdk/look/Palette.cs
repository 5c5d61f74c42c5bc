namespace Lexiglade.Look;

/// <summary>The plain colours of the game; those of thick paper are each a <see cref="Tone"/>.</summary>
public static class Palette
{
    /// <summary>Text on paper.</summary>
    public static readonly Color Ink = Color.Hex("#3D3A2B");

    /// <summary>Notes and second lines.</summary>
    public static readonly Color Soft = Color.Hex("#766749");

    /// <summary>Locked things.</summary>
    public static readonly Color Faint = Color.Hex("#9B8C6D");

    /// <summary>A word that stands out.</summary>
    public static readonly Color Accent = Color.Hex("#D9780F");

    /// <summary>All shadows, the edge of titles, toasts and the clue.</summary>
    public static readonly Color Forest = Color.Hex("#0F4B3F");

    /// <summary>Wells in the paper.</summary>
    public static readonly Color Inset = Color.Hex("#F6E6C4");

    /// <summary>Wells, rules, notes and what is switched off, on birch paper.</summary>
    public static readonly Color PlainInset = Color.Hex("#EEF3E6"), PlainLine = Color.Hex("#DCE4D2"), PlainSoft = Color.Hex("#66755F"),
        PlainFaint = Color.Hex("#A3AF9A");

    /// <summary>The glow behind pieces that would be hard to see on their background.</summary>
    public static readonly Color Sunlight = Color.Hex("#FFF3B8");

    /// <summary>The highlight of cream paper under the mouse, where white would not show.</summary>
    public static readonly Color Warmth = Color.Hex("#FFC94D").WithAlpha(.42f);

    /// <summary>Mixed into a colour to make the ink that goes with it.</summary>
    public static readonly Color Depth = Color.Hex("#0A2A33");

    /// <summary>Mixed into a colour to make its lip and its shade.</summary>
    public static readonly Color Dusk = Color.Hex("#1A1A38");

    /// <summary>Strokes on the board, in the order in which a level uses them.</summary>
    public static readonly IReadOnlyList<Color> Swipes =
        List("#007DFF", "#FF2687", "#00C236", "#A800FF", "#FF590D", "#00BFCC", "#3326FF", "#A8A800", "#FFBF0D");

    /// <summary>The eleventh chapter starts again with the first.</summary>
    public static readonly IReadOnlyList<Color> Chapters =
    [
        new(.18f, .65f, .92f), new(0, .75f, .02f), new(.22f, .25f, 1), new(.91f, .15f, 1), new(.53f, .22f, 1),
        new(0, .78f, .61f), new(.65f, .71f, 0), new(1, .53f, .07f), new(.94f, .28f, .58f), new(.34f, .72f, 0),
    ];

    /// <summary>Leaves that fly for something won.</summary>
    public static readonly IReadOnlyList<Color> Leaves = List("#FFC24A", "#9FDB5A", "#6BCBF3", "#FF9077", "#FFF1D2");

    /// <summary>Mixes in a share of another colour, from 0 to 1.</summary>
    public static Color Mix(this Color color, Color other, float share) => Color.Lerp(color, other, share);

    private static Color[] List(params string[] colors) => [.. colors.Select(Color.Hex)];
}
