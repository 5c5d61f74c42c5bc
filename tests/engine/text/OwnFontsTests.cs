/*
 * Checks that the built-in fonts load, and what takes over when a font file or a character is
 * missing. OwnFonts opens its files through a function, so a test can hand it a bad one. Faces are
 * told apart by the advance of a letter, the room it takes in its line.
 */
namespace Lexiglade.Engine.Tests;

public sealed class OwnFontsTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_bad_font_is_one_log_line_and_its_twin_stands_in(bool missing)
    {
        using var host = new HeadlessHost().Start();
        // Null stands for a missing file, and 900 zero bytes for a damaged one.
        var fonts = new OwnFonts(file => file != "OpenSans-Bold.ttf" ? Embedded(file) : missing ? null : new MemoryStream(new byte[900]));

        Assert.Equal(fonts[Font.RobotoBold].ShapeOf('g').Advance, fonts[Font.Bold].ShapeOf('g').Advance);
        Assert.True(fonts[Font.Bold].Has('W'));
        Assert.Contains("OpenSans-Bold.ttf", Assert.Single(host.LogLines).Text);
    }

    [Fact]
    public void Every_font_is_built_in()
    {
        using var host = new HeadlessHost().Start();
        var fonts = new OwnFonts(Embedded);
        // A font that fell back to another would repeat its advance.
        Assert.Distinct(Enum.GetValues<Font>().Select(font => fonts[font].ShapeOf('a').Advance));
        Assert.Empty(host.LogLines);
    }

    [Fact]
    public void A_character_that_a_font_lacks_comes_from_another()
    {
        var aleph = Fonts.Face(Font.Roboto).ShapeOf('\u05D0');
        Assert.Same(Fonts.Face(Font.Regular), aleph.Face);
        // In OpenType, glyph 0 is the one for missing characters.
        Assert.NotEqual(0, aleph.Glyphs[0].Id);
    }

    private static Stream? Embedded(string file) => typeof(Fonts).Assembly.GetManifestResourceStream($"Fonts/{file}");
}
