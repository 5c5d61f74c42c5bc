/*
 * Checks how letters that the game's own fonts lack are found in the fonts of the system, and how
 * they are then drawn. Each test fills a temporary folder that the host reports as the system's
 * font folder, mostly with tiny fonts that FontFor assembles table by table. Some tests search
 * directly through SystemFonts. Others draw or measure a text, which asks for the letter, and then
 * step the host so that a worker can find the font.
 */
using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace Lexiglade.Engine.Tests;

/// <summary>These tests bring the system's fonts along, so that they do not depend on those of the machine.</summary>
public sealed class SystemFontsTests : IDisposable
{
    /// <summary>A letter that no real font has.</summary>
    private const string Emoji = "\U0010FFF0";

    private readonly HeadlessHost host = new HeadlessHost().Start();
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public SystemFontsTests() => host.Outside.Device = new Facts { FontFolder = folder.FullName };

    /// <summary>
    /// The host goes first, so that nothing of it still uses the folder when that is deleted.
    /// </summary>
    public void Dispose()
    {
        host.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void Letters_that_must_fit_together_come_from_one_font()
    {
        foreach (string name in (string[])["Roboto-Regular.ttf", "OpenSans-Regular.ttf", "Roboto-Bold.ttf"])
            Install(name, BuiltIn(name));

        // Roboto has no Hebrew letters.
        Install("Broken.ttf", [1, 2, 3]);
        // Only OpenSans-Regular has both letters of the first text, so two Roboto fonts and a
        // broken file must be passed over. For the second text no font is found: Knows still
        // returns true, because the search is done, but the face is null.
        var fonts = new SystemFonts();
        fonts.Search(["A\u05D0", "A\uFFFF"]);
        Assert.True(fonts.Knows("A\u05D0", out var face) && fonts.Knows("A\uFFFF", out var none) && none == null);
        Assert.False(face!.ShapeOf('A').IsMissing || face.ShapeOf('\u05D0').IsMissing);
    }

    [Fact]
    public void An_emoji_has_colours_even_if_another_font_was_needed_first()
    {
        Install("Black.ttf", FontFor(Emoji, isColored: false, letters: 2));
        Install("Emoji.ttf", FontFor(Emoji, isColored: true));
        var fonts = new SystemFonts();
        // Only the second letter is searched for, and only Black.ttf has it. The first letter is
        // in both fonts, and must come from the coloured one although Black.ttf is already in use.
        fonts.Search(["\U0010FFF1"]);
        Assert.True(fonts.Knows("\U0010FFF1", out var black) && fonts.Knows(Emoji, out var red) && red!.IsColored && !black!.IsColored);
    }

    [Fact]
    public void Letters_are_bold_even_if_those_of_a_variable_font_are_thin_by_default()
    {
        Install("Variable.ttf", FontFor(Emoji, isColored: false, isVariable: true));
        var fonts = new SystemFonts();
        fonts.Search([Emoji]);
        Assert.True(fonts.Knows(Emoji, out var face));
        // FontFor makes the letter 2560 units wide, and the boldest weight adds 1536. That is 4096
        // units, or 2 font sizes of 2048 units. At the default weight it would be 1.25.
        Assert.Equal(2, face!.ShapeOf(char.ConvertToUtf32(Emoji, 0)).Advance, .01);
    }

    [Theory]
    [InlineData(Emoji)]
    [InlineData("\u0254")] // our fonts also lack some Latin letters
    public void A_borrowed_letter_keeps_its_colours_and_gets_no_edge(string letter)
    {
        Install("Black.ttf", FontFor(letter, isColored: false));
        Install("Emoji.ttf", FontFor(letter, isColored: true));
        var text = SceneObject.Create("Text").Add(new Text { Value = letter, Color = Color.Black });
        // The first picture is made before a font is found, and asking for it starts the search.
        // Its name identifies it, so a new name means a new picture.
        object first = text.ArtFor(default)!.Name;

        // A worker looks for the font, and then the text is drawn again.
        host.Step(2);
        Assert.NotEqual(first, text.ArtFor(default)!.Name);
        SKColor[] plain = Draw();
        // Only opaque pixels count, as those at the edges are blended. Red comes from the font's
        // palette, so neither the black text colour nor Black.ttf was used.
        Assert.Equal(SKColors.Red, Assert.Single(plain.Where(pixel => pixel.Alpha == 255).Distinct()));
        Assert.Equal(Color.White, text.Tint);

        text.Style = new TextStyle { Fatten = .03f, Outline = Color.Black, OutlineWidth = .1f, Drop = Color.Black, DropBy = .1f };
        // Fattening, outline and drop would all change pixels, so equal pictures prove that the
        // style is left out.
        Assert.Equal(plain, Draw());

        SKColor[] Draw()
        {
            using var bitmap = new SKBitmap(60, 60);
            using var canvas = new SKCanvas(bitmap);
            canvas.Translate(30, 30);
            text.ArtFor(default)!.Draw(canvas);
            return bitmap.Pixels;
        }
    }

    [Fact]
    public void A_letter_of_a_tall_script_is_not_cut()
    {
        Install("Tall.ttf", FontFor("\u1000", isColored: false, size: 2));
        var text = SceneObject.Create("Text").Add(new Text { Value = "\u1000" });
        // Measuring is enough to start the search for the letter.
        _ = text.PreferredWidth;
        host.Step(2);

        var art = text.ArtFor(default)!;
        using var above = new SKBitmap(100, 50);
        using var canvas = new SKCanvas(above);
        // This puts the top of the reach on the lower edge of the bitmap, so that the bitmap shows
        // only what lies above it. With a top of -40 the shift is 90, and -40 lands on 50. A
        // covered pixel would be a part of the letter outside its reach.
        canvas.Translate(50, above.Height - art.Reach.Top);
        art.Draw(canvas);
        Assert.All(above.Pixels, pixel => Assert.Equal(0, pixel.Alpha));
    }

    [Fact]
    public void All_letters_are_looked_for_even_if_one_text_measures_several_messages()
    {
        string[] letters = ["\U0010FFF1", "\U0010FFF2", "\U0010FFF3"];
        var text = new Text();
        // No frame passes between the letters, so each request must outlive the next change of the
        // value. The folder is empty, so Knows can only report that the search is done.
        foreach (string letter in letters)
        {
            text.Value = letter;
            _ = text.PreferredWidth;
        }

        host.Step(3);
        Assert.All(letters, letter => Assert.True(Run.State<SystemFonts>().Knows(letter, out _)));
    }

    [Fact]
    public void Emoji_fill_lines_without_spaces_rather_than_shrink()
    {
        Install("Emoji.ttf", FontFor(Emoji, isColored: true));
        var text = SceneObject.Create("Text").Add(new Text { Value = $"{Emoji}{Emoji}{Emoji}{Emoji}!", Wrap = true, LeastFontSize = 1 });
        // The line has room for two emoji, and the least size of 1 would allow the text to shrink
        // until all fit. Equal sizes show that it was broken into lines instead.
        text.Owner.Sized(new Text { Value = $"{Emoji}{Emoji}" }.PreferredWidth, 200);
        Assert.Equal(text.FontSize, text.ShownFontSize);

        // The exclamation mark does not begin a line.
        Assert.Equal(text.RectOfCharacter(3 * Emoji.Length).Top, text.RectOfCharacter(4 * Emoji.Length).Top);
    }

    private void Install(string name, byte[] font) => File.WriteAllBytes(Path.Combine(folder.FullName, name), font);

    private static byte[] BuiltIn(string name)
    {
        using var bytes = new MemoryStream();
        typeof(Fonts).Assembly.GetManifestResourceStream($"Fonts/{name}")!.CopyTo(bytes);
        return bytes.ToArray();
    }

    /// <summary>Makes a font that has only this letter, or also those after it. The first looks like an H, and can be red.</summary>
    private static byte[] FontFor(string letter, bool isColored, int letters = 1, bool isVariable = false, int size = 1)
    {
        // Both numbers belong to OpenSans-Regular.ttf, whose outlines are copied below. Glyphs
        // must agree with its maxp table, because gvar and HVAR have an entry for each glyph.
        const int Glyph = 43, Glyphs = 1140;
        int character = char.ConvertToUtf32(letter, 0);
        int last = character + letters - 1;
        // The table directory of a font is sorted by tag in byte order, hence the ordinal
        // comparison. In cmap, one group maps the characters up to the last one to glyphs from 43
        // on, so a second letter gets glyph 44.
        var tables = new SortedDictionary<string, byte[]>(StringComparer.Ordinal)
        {
            ["cmap"] = Words([0, 1, 3, 10, 0, 12, 12, 0, 0, 28, 0, 0, 0, 1, character >> 16, character, last >> 16, last, 0, Glyph]),
        };
        if (isColored)
        {
            // The glyph has one layer, which is itself in palette entry 0. The palette stores
            // blue, green, red and alpha, so 00 00 FF FF is opaque red.
            tables["COLR"] = Words(0, 1, 0, 14, 0, 20, 1, Glyph, 0, 1, Glyph, 0);
            tables["CPAL"] = Words(0, 1, 1, 1, 0, 14, 0, 0x0000, 0xFFFF);
        }

        if (isVariable)
        {
            // The weight goes from 100, which is the default, to 700. The boldest letters are 1536 units wider, so twice the font size.
            tables["fvar"] = Words(1, 0, 16, 2, 1, 20, 0, 8, 0x7767, 0x6874, 100, 0, 100, 0, 700, 0, 0, 256);
            // All offsets are zero, so no outline changes with the weight. Only the widths do,
            // through HVAR.
            tables["gvar"] = Words([1, 0, 1, 0, 0, 20, Glyphs, 0, 0, 20, .. new int[Glyphs + 1]]);
            int[] wider = [Glyphs, 1, 1, 0, .. Enumerable.Repeat(1536, Glyphs)];
            tables["HVAR"] = Words([1, 0, 0, 20, 0, 0, 0, 0, 0, 0, 1, 0, 12, 1, 0, 22, 1, 1, 0, 0x4000, 0x4000, .. wider]);
        }

        using var data = SKData.CreateCopy(BuiltIn("OpenSans-Regular.ttf"));
        using var full = SKTypeface.FromData(data);
        // The old cmap is not copied, so the font keeps the outlines but knows only the letters
        // mapped above.
        foreach (string name in (string[])["OS/2", "glyf", "head", "hhea", "hmtx", "loca", "maxp", "name", "post"])
            tables[name] = full.GetTableData(BinaryPrimitives.ReadUInt32BigEndian(Encoding.ASCII.GetBytes(name)));

        // With fewer units in a font size, the letter gets larger.
        BinaryPrimitives.WriteInt16BigEndian(tables["head"].AsSpan(18), (short)(2048 / size));

        // The letter gets the width of the room that was left for it. So only its look tells the two pictures apart.
        BinaryPrimitives.WriteInt16BigEndian(tables["hmtx"].AsSpan(4 * Glyph), 2560);

        List<byte> head = [.. Words(1, 0, tables.Count, 0, 0, 0)], body = [];
        foreach (var (name, table) in tables)
        {
            // Offsets count from the start of the file: 12 bytes of header, 16 for each table's
            // record, then the tables so far.
            int start = 12 + 16 * tables.Count + body.Count;
            head.AddRange([.. Encoding.ASCII.GetBytes(name), .. Words(0, 0, start >> 16, start, table.Length >> 16, table.Length)]);
            // Tables begin at multiples of four. One of 18 bytes gets 2 more, and one of 28 gets
            // none.
            body.AddRange([.. table, .. new byte[-table.Length & 3]]);
        }

        return [.. head, .. body];
    }

    /// <summary>
    /// Writes the low 16 bits of each value, high byte first. A 32-bit number therefore takes two
    /// values: 0x10FFF0 is passed as itself shifted by 16 and then as itself, which gives 00 10 FF
    /// F0.
    /// </summary>
    private static byte[] Words(params int[] values) => [.. values.SelectMany(value => new[] { (byte)(value >> 8), (byte)value })];
}
