namespace Lexiglade.Content;

/// <summary>Makes pictures out of others by cutting or recolouring them, so that each is drawn by hand only once.</summary>
public static class ArtVariants
{
    private static readonly string[] Coral = ["#FF9775", "#F15B41", "#B5372B"];

    private static readonly (string Name, string[] Colors)[] Dyes =
    [
        ("violet", ["#BF98EE", "#8259CB", "#533293"]),
        ("leaf", ["#A4DD5C", "#58B33F", "#2C7A34"]),
        ("gold", ["#FFE07A", "#FFB02E", "#CF7411"]),
        ("sky", ["#7FD7F8", "#319FE0", "#1A679F"]),
        ("pine", ["#4FB58A", "#1F7F62", "#0F4B3F"]),
    ];

    /// <summary>The colours of the other eggs. Violet and gold are missing, because the drawn egg has them.</summary>
    private static readonly (string Name, string[] Colors)[] EggDyes = [("coral", Coral), Dyes[1], Dyes[3], Dyes[4]];

    /// <summary>Returns the picture and all others that are made out of it.</summary>
    public static IEnumerable<(string Name, string Svg)> Of(string name, string svg) => name switch
    {
        "icon_chocolate" or "icon_ornament" =>
            [(name, svg), .. Dyes.Select(dye => ($"{name}_{dye.Name}", Dyed(svg, Coral, dye.Colors)))],
        "icon_egg" => [(name, svg), .. EggDyes.Select(dye => ($"{name}_{dye.Name}", Dyed(svg, Dyes[0].Colors, dye.Colors)))],
        _ when name.StartsWith("emblem_team_", StringComparison.Ordinal) => [(name, svg), .. Cut(name, svg)],
        _ => [(name, svg)],
    };

    private static string Dyed(string svg, string[] own, string[] colors) =>
        own.Zip(colors).Aggregate(svg, (text, swap) => text.Replace(swap.First, swap.Second));

    /// <summary>A team's badge is any figure on any shield. In an emblem's file the figure is the one group, after the shield.</summary>
    private static (string, string)[] Cut(string name, string svg)
    {
        int shield = svg.IndexOf("</defs>", StringComparison.Ordinal) + "</defs>".Length;
        int figure = svg.IndexOf("<g transform", StringComparison.Ordinal);
        return [($"{name}_shield", svg[..figure] + "</svg>"), ($"{name}_figure", svg[..shield] + svg[figure..])];
    }
}
