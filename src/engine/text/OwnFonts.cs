using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Reads font files when they are first needed. If a file or a character is missing, another of these fonts stands in.</summary>
/// <param name="open">Opens a font file by its name. Returns null if there is no such file.</param>
internal sealed class OwnFonts(Func<string, Stream?> open)
{
    /// <summary>The font that replaces each <see cref="Font"/>, in their order: the nearest weight of the other family.</summary>
    private static ReadOnlySpan<Font> Twins => [Font.RobotoBold, Font.RobotoBold, Font.RobotoBold, Font.Roboto, Font.Regular, Font.Bold];

    private readonly FontFace?[] faces = new FontFace?[Twins.Length];
    private readonly Lock loading = new();

    public FontFace this[Font font] => Volatile.Read(ref faces[(int)font]) ?? Load(font);

    private FontFace Load(Font font)
    {
        lock (loading)
        {
            if (faces[(int)font] is { } known)
                return known;

            var typeface = Read(font);
            if (typeface == null)
                Log.Warning($"The font {FileOf(font)} is missing or damaged; another one stands in.");

            return faces[(int)font] = new FontFace(typeface ?? Read(Twins[(int)font]) ?? SKTypeface.Default, StandIn);
        }

        FontFace? StandIn(int codePoint)
        {
            var twin = this[Twins[(int)font]];
            return twin.Has(codePoint) ? twin : null;
        }
    }

    private SKTypeface? Read(Font font)
    {
        using var file = open(FileOf(font));
        if (file == null)
            return null;

        using var data = SKData.Create(file);
        return data == null ? null : SKTypeface.FromData(data);
    }

    private static string FileOf(Font font) => font switch
    {
        Font.ExtraBold => "OpenSans-ExtraBold.ttf",
        Font.Bold => "OpenSans-Bold.ttf",
        Font.SemiBold => "OpenSans-SemiBold.ttf",
        Font.Regular => "OpenSans-Regular.ttf",
        Font.Roboto => "Roboto-Regular.ttf",
        _ => "Roboto-Bold.ttf",
    };
}
