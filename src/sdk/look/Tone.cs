namespace Lexiglade.Look;

/// <summary>The colours of thick paper: the face from top to bottom, the darker lip below, and the shade under white text.</summary>
public sealed record Tone(Color Top, Color Face, Color Lip, Color Shade)
{
    /// <summary>For sheets, round buttons, and "no".</summary>
    public static readonly Tone Cream = Hex("#FFFDF5", "#FFF3D9", "#DDBF8C", "#FFFFFF");

    /// <summary>For "go on", ribbons, counts, and the player's own place.</summary>
    public static readonly Tone Leaf = Hex("#9FDB5A", "#5DB936", "#2F8431", "#3B8B2B");

    /// <summary>For "play", rewards, and prices.</summary>
    public static readonly Tone Marigold = Hex("#FFC24A", "#FF9420", "#CC6410", "#C4600C");

    /// <summary>For second choices, timers, and trouble.</summary>
    public static readonly Tone Sky = Hex("#6BCBF3", "#2F9CDF", "#1B6AA3", "#1F71AC");

    /// <summary>For "close", "leave", discounts, and hard levels.</summary>
    public static readonly Tone Coral = Hex("#FF9077", "#F05C45", "#B53A2E", "#B93F31");

    /// <summary>For disabled buttons.</summary>
    public static readonly Tone Stone = Hex("#E9DFC8", "#D8CBAE", "#B7A786", "#FFFFFF");

    /// <summary>The whiter paper of the device's sheets and the testers' tools, and their "no".</summary>
    public static readonly Tone Birch = Hex("#FFFFFF", "#FBFCF6", "#C3CFB8", "#FFFFFF");

    /// <summary>The "yes" of the device's sheets and the testers' tools.</summary>
    public static readonly Tone Moss = Hex("#2F9377", "#1F7F62", "#0F4B3F", "#0F4B3F");

    // The following tones are for offers and events only.
    public static readonly Tone Violet = Of(Color.Hex("#8F5CF2"));
    public static readonly Tone Teal = Of(Color.Hex("#21B29E"));
    public static readonly Tone Rose = Of(Color.Hex("#EE5F86"));
    public static readonly Tone Indigo = Of(Color.Hex("#5473FA"));
    public static readonly Tone Pine = Of(Color.Hex("#2A8A6C"));
    public static readonly Tone Pumpkin = Of(Color.Hex("#F2752C"));

    /// <summary>The colour inside a fold.</summary>
    public Color Deep => Lip.Mix(Color.Hex("#0A2A20"), .45f);

    /// <summary>Makes a tone from any swipe, chapter or event colour.</summary>
    public static Tone Of(Color color) =>
        new(color.Mix(Color.White, .17f), color, color.Mix(Palette.Dusk, .36f), color.Mix(Palette.Dusk, .3f));

    public override string ToString() => $"{Top}{Face}{Lip}";

    private static Tone Hex(string top, string face, string lip, string shade) =>
        new(Color.Hex(top), Color.Hex(face), Color.Hex(lip), Color.Hex(shade));
}
