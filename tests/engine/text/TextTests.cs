/*
 * Checks texts from their tags to their pixels: what is read, how lines break and shrink, where
 * letters, links and carets stand, and when a new picture is needed. Most tests put a text on a
 * sized scene object with Place and ask it for measures, or let Ink draw it and find the box
 * around its pixels. Expected sizes are built from WidthOf, which lays out a string at size 30,
 * and from a line height of 1.38 times the font size, so 41.4. Character indices count in the
 * plain value, after the tags are gone.
 */
using CsCheck;
using SkiaSharp;

namespace Lexiglade.Engine.Tests;

public sealed class TextTests : IDisposable
{
    /// <summary>
    /// Each of these effects adds ink around the letters, so this style puts the reach and the
    /// pictures to the hardest test.
    /// </summary>
    private static readonly TextStyle Edged = new(Font.ExtraBold)
    {
        Fatten = .03f, Outline = Color.Black, OutlineWidth = new(.06f, Plus: 1), Drop = Color.Black, DropBy = new(.07f, Plus: 1),
    };

    private readonly HeadlessHost host = new HeadlessHost().Start();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Null means that the value must come back unchanged, as it does for unknown tags, bad numbers
    /// and a tag without an end. A sprite becomes the one character U+FFFC. What &lt;lt&gt;
    /// produces is not read again, so "&lt;lt&gt;size=90&gt;" shows a tag instead of obeying it.
    /// </summary>
    [Theory]
    [InlineData("<size=55>#<size=75>12", "#12")]
    [InlineData("a <color=\"red\">b</color> <COLOR=#009DFF>c", "a b c")]
    [InlineData("<lt>size=90>a<lt>lt>", "<size=90>a<lt>")]
    [InlineData("<line-height=45>a<br><alpha=#00>b<alpha=#ff></size>", "a\nb")]
    [InlineData("<sprite=5> <sprite index=\"7\">", "\uFFFC \uFFFC")]
    [InlineData("<link=\"a=b\">terms</link>", "terms")]
    [InlineData("1 < 2 <size=9>> <> <3 <hero>", "1 < 2 > <> <3 <hero>")]
    [InlineData("<size=big><color=#12><size=NaN><alpha=7><sprite=-1></hero><size=4", null)]
    public void Known_tags_vanish_and_all_else_is_read_as_written(string value, string? plain)
    {
        Assert.Equal(plain ?? value, new Text { Value = value }.PlainValue);
        Assert.Equal(value, new Text { Value = value, Tags = false }.PlainValue);
    }

    /// <summary>
    /// The text starts at size 30, so an M at 60 counts as 2. The second case nests: 2 + .5 + 2 + 1
    /// = 5.5, as each closing tag returns to the size before it. Closing a colour leaves the size
    /// alone, hidden letters count, spaces at the end do not, and the widest line decides.
    /// </summary>
    [Theory]
    [InlineData("<size=60>M", 2)]
    [InlineData("<size=60.0>M<size=15>M</size>M</size>M", 5.5)]
    [InlineData("<size=50%>M</size><size=+30>M", 2.5)]
    [InlineData("<color=red><size=60></color>M", 2)]
    [InlineData("<alpha=#00>M<alpha=#ff>M  ", 2)]
    [InlineData("M\nMMM\r\nMM", 3)]
    public void Width_follows_the_size_tags(string value, float widthsOfM) =>
        Assert.Equal(widthsOfM * WidthOf("M"), new Text { Value = value }.PreferredWidth, .01);

    /// <summary>
    /// Tags are taken out before the letters are raised, and "x3" stays small because of its digit.
    /// </summary>
    [Fact]
    public void Capitals_spare_tags_and_words_with_a_digit() =>
        Assert.Equal("CLAIM x3\nNOW", new Text { Value = "Claim <color=red>x3</color>\nnow", Capitals = true }.PlainValue);

    [Theory]
    [InlineData("one two three", "one two", "one two |three")]
    [InlineData("well-known", "well-kn", "well-|known")]
    [InlineData("mmmmm", "mm", "mm|mm|m")]
    [InlineData("a\n\nb\n", "wide", "a\n|\n|b\n|")]
    [InlineData("to 100\u00A0coins", "100\u00A0coins", "to |100\u00A0coins")]
    public void Lines_break_where_a_reader_expects_it(string value, string asWideAs, string lines)
    {
        var text = Place(new Text { Value = value, Wrap = true }, WidthOf(asWideAs), 0);
        // An inactive object must still be able to measure its text.
        text.Owner.Active = false;

        // Characters with the same top share a line. The index after the last character is
        // included, though it adds no character, because an empty last line has nothing else:
        // "a\n\nb\n" gives four groups, the last one empty.
        var shown = Enumerable.Range(0, value.Length + 1).GroupBy(i => text.RectOfCharacter(i).Top, i => value.Skip(i).Take(1));
        Assert.Equal(lines, string.Join('|', shown.Select(line => string.Concat(line.SelectMany(characters => characters)))));
        Assert.Equal(lines.Split('|').Length, text.LineCount);
        Assert.Equal(text.LineCount * 30 * 1.38f, text.PreferredHeight, .01);

        // At this width only the line breaks in the value remain, and the preferred height must
        // follow the new size.
        text.Owner.Sized(1000, 0);
        Assert.Equal(value.Split('\n').Length * 30 * 1.38f, text.PreferredHeight, .01);
    }

    /// <summary>
    /// The tag sets the height of the whole line, without the factor 1.38, and all three lines keep
    /// it: 3 * 45 = 135.
    /// </summary>
    [Fact]
    public void A_line_height_tag_holds_to_the_end() => Assert.Equal(135, new Text { Value = "<line-height=45>a\nb\nc" }.PreferredHeight);

    /// <summary>
    /// The text starts at size 30. At a tenth of its width it would need size 3, but the least size
    /// stops it at 10. A height of 20 allows size 20, although the full line height would be 27.6,
    /// so a single line is measured by its font size.
    /// </summary>
    [Theory]
    [InlineData(2, 100, false, 30)]
    [InlineData(.5, 100, false, 15)]
    [InlineData(.5, 100, true, 15)] // one word is shrunk rather than split
    [InlineData(.1, 100, false, 10)]
    [InlineData(2, 20, false, 20)]
    public void A_text_shrinks_only_as_far_as_it_must(float shareOfWidth, float height, bool wrap, float size)
    {
        var text = Place(new Text { Value = "Wonderful", LeastFontSize = 10, Wrap = wrap }, WidthOf("Wonderful") * shareOfWidth, height);
        Assert.Equal(size, text.ShownFontSize, .1);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void What_is_cut_stays_in_its_rectangle(bool wrap, int lines)
    {
        // Two lines take 82.8 of the 90 units, and a third would need 124.2.
        var text = Place(new Text { Value = "The longest name that any player ever had", Ellipsis = true, Wrap = wrap }, 200, 90);
        Assert.Equal(lines, text.LineCount);
        Assert.InRange(Ink(text).Width, 150, 200);
        // A character that was cut off has the rectangle of the ellipsis, so the last index leads
        // there.
        Assert.Equal(WidthOf("\u2026"), text.RectOfCharacter(text.Value.Length - 1).Width, .01);
    }

    [Fact]
    public void A_cut_label_without_a_height_stays_one_line() =>
        Assert.Equal(1, Place(new Text { Value = "A\nname\nof\nlines", Ellipsis = true }, 200, 0).LineCount);

    /// <summary>
    /// The last two numbers tell which way the text moves from the centre. In a rectangle without a
    /// size, left and top mean that the text begins at that point, so its middle lies half its
    /// width to the right. In one 150 high, top gives (41.4 - 150) / 2 = -54.3, which is upwards.
    /// </summary>
    [Theory]
    [InlineData(0, 0, TextAlign.Center, TextVerticalAlign.Middle, 0, 0)]
    [InlineData(0, 0, TextAlign.Left, TextVerticalAlign.Top, 1, 1)]
    [InlineData(200, 150, TextAlign.Left, TextVerticalAlign.Top, 1, 1)]
    [InlineData(200, 150, TextAlign.Right, TextVerticalAlign.Bottom, -1, -1)]
    public void Capitals_stand_as_aligned(int width, int height, TextAlign align, TextVerticalAlign vertical, int right, int down)
    {
        var ink = Ink(Place(new Text { Value = "HH", Align = align, VerticalAlign = vertical }, width, height));
        Assert.Equal(right * (WidthOf("HH") - width) / 2, ink.MidX, 1.0);
        Assert.Equal(down * (30 * 1.38f - height) / 2, ink.MidY, 1.0);
    }

    [Fact]
    public void A_world_text_is_the_same_text_a_hundred_times_smaller()
    {
        var world = Place(new WorldText { Value = "a <size=6>b\nc", FontSize = 3 }, 0, 0);
        var flat = Place(new Text { Value = "a <size=60>b\nc", FontSize = 30 }, 0, 0);
        Assert.Equal(flat.PreferredWidth, world.PreferredWidth * 100, .01);
        Assert.Equal(flat.PreferredHeight, world.PreferredHeight * 100, .01);
        // Character 4 is the c, so this compares the tops of the second lines, below a line with a
        // larger letter.
        Assert.Equal(flat.RectOfCharacter(4).Top, world.RectOfCharacter(4).Top * 100, .01);
        Assert.Equal(Ink(flat), Ink(world));
    }

    [Fact]
    public void A_link_is_found_under_its_letters_and_nowhere_else()
    {
        var text = Place(new Text { Value = "See <link=\"terms\">ours</link> and\n<link=privacy>more", Align = TextAlign.Left }, 400, 200);
        // The owner is moved and scaled, so LinkAt must turn the world point back into the text's
        // own units.
        text.Owner.Anchored(Vector2.Zero).At(3, 2).Scaled(.01f);
        string? LinkOf(int index, float beside = 0) =>
            text.LinkAt(text.Owner.ToWorld(text.RectOfCharacter(index).Center + new Vector2(beside, 0)));

        // The plain text is "See ours and", a line break and "more". Indices 4 and 7 are the ends
        // of "ours", 3 and 8 the spaces around it, and 16 is the last letter.
        Assert.Equal([null, "terms", "terms", null, "privacy"], [LinkOf(3), LinkOf(4), LinkOf(7), LinkOf(8), LinkOf(16)]);
        // This point is still in the text's rectangle, but beyond the end of its line.
        Assert.Null(LinkOf(16, beside: 50));
        Assert.Equal(0, text.RectOfCharacter(0).Left, .01);
    }

    [Fact]
    public void A_sprite_takes_room_in_its_line_and_keeps_its_own_colours()
    {
        // Sprites count from 0, so 1 is the coin. There is no sprite 2: it takes no room and logs
        // nothing.
        var text = Place(new Text { Value = "<sprite=1><sprite=2>", InlineSprites = ["unused", "icon_coin"], Color = Color.Black }, 0, 0);
        Assert.InRange(Ink(text).Width, 30, text.PreferredWidth);
        Assert.Equal(0, text.RectOfCharacter(1).Width);
        Assert.Equal(Color.White, text.Tint);
        Assert.Empty(host.LogLines);
    }

    [Fact]
    public void An_unseen_word_keeps_its_room()
    {
        var hidden = Ink(Place(new Text { Value = "<alpha=#00>HHH<alpha=#ff>H", Style = Edged }, 0, 0));
        // The right edges agree only if the hidden letters keep their full width. The left edge is
        // right of the centre because just the fourth of four equal letters is seen, and no
        // outline is left of the others.
        Assert.Equal(Ink(Place(new Text { Value = "HHHH", Style = Edged }, 0, 0)).Right, hidden.Right);
        Assert.True(hidden.Left > 0);
    }

    [Fact]
    public void Only_a_new_face_within_an_outline_needs_a_new_picture()
    {
        Text plain = new() { Value = "Glade" }, edged = new() { Value = "Glade", Style = Edged };
        Art? plainArt = plain.ArtFor(default), edgedArt = edged.ArtFor(default);

        (plain.Color, edged.Opacity) = (Color.Grey, .5f);
        Assert.Same(plainArt, plain.ArtFor(default));
        Assert.Same(edgedArt, edged.ArtFor(default));
        Assert.Equal(Color.Grey, plain.Tint);

        edged.Color = Color.Grey.WithAlpha(.5f);
        Assert.NotEqual(edgedArt!.Name, edged.ArtFor(default)!.Name);
        // The alpha is .5 and not .25, so the opacity set before is not multiplied with that of
        // the new colour.
        Assert.Equal(Color.White.WithAlpha(.5f), edged.Tint);
    }

    [Fact]
    public void Setting_and_measuring_the_same_again_allocates_nothing()
    {
        var text = Place(new Text { Style = Edged, Wrap = true }, 100, 100);
        // This is another string object with the same content, so comparing references would not
        // be enough.
        string equal = new("1240 coins");
        float Touch(string value)
        {
            (text.Value, text.FontSize, text.LeastFontSize, text.Style, text.Font) = (value, 24, 12, Edged, Edged.Font);
            return text.PreferredWidth + text.PreferredHeight + text.LineCount + text.Tint.A + text.ArtFor(new(100, 100))!.Reach.Width;
        }

        // Two rounds go before the count, so that the first layout, the picture and other
        // first-time costs are not in it.
        Touch("1240 coins");
        Touch(equal);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Touch(equal);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// The values have stacked accents, letters that hang below the line and a j that reaches out
    /// to the left. Edged adds to all of them.
    /// </summary>
    [Theory]
    [InlineData("\u00C5\u1EA8gjQ\u0132")]
    [InlineData("jf<size=70>\u00C9j\nf")]
    public void Nothing_is_drawn_outside_the_reach(string value)
    {
        var text = Place(new Text { Value = value, Style = Edged, FontSize = 40 }, 0, 0);
        Assert.True(text.ArtFor(default)!.Reach.Contains(Ink(text)));
    }

    /// <summary>
    /// The a after the accent would move if the accent took room of its own.
    /// </summary>
    [Fact]
    public void An_accent_joins_its_letter() =>
        Assert.Equal(Ink(Place(new Text { Value = "\u00C9a" }, 0, 0)), Ink(Place(new Text { Value = "E\u0301a" }, 0, 0)));

    [Theory]
    [InlineData("a \u05D0\u05D1 \u05D2 b", "a \u05D2 \u05D1\u05D0 b")]
    [InlineData("a\u060C \u0627 \u0661\u0662, \u0628", "a\u060C \u0628 ,\u0661\u0662 \u0627")]
    [InlineData("\u05D0 12:30, $5 \u05D1", "\u05D1 $5 ,12:30 \u05D0")]
    [InlineData("50% \u05D0\u05D1? ", " ?\u05D1\u05D0 50%")]
    [InlineData("\u05D0 (12)! :)", "(: !(12) \u05D0")]
    [InlineData("\u05D0 (b)", "\u05D0 (b)")]
    [InlineData("b \u05D0 \u00AB\u05D1\u00BB \u05D2", "b \u05D2 \u00AB\u05D1\u00BB \u05D0")]
    public void Hebrew_and_Arabic_run_to_the_left_but_numbers_do_not(string value, string seen)
    {
        // The letters are sorted by their place, so they read as seen from left to right. Brackets
        // in a run to the left are mirrored, so ")" is found as "(". The row with a Latin b keeps
        // running to the right although it begins with Hebrew.
        var row = TextLayout.Set(new ShapedText(value, Font.Bold), new TextSetting(TextStyle.Default, 30)).Lines[0].Letters;
        Assert.Equal(seen, string.Concat(row.OrderBy(placed => placed.X).Select(placed => placed.Letter.First)));
    }

    [Fact]
    public void A_caret_moves_with_the_letters_of_each_script()
    {
        var text = Place(new Text { Value = "\u05D0 12" }, 0, 0);
        // On screen the 12 is to the left of the Hebrew letter. From left to right come the carets
        // before, between and after its digits, then the two sides of that letter, with its
        // beginning on the right.
        Assert.Equal([2, 3, 4, 1, 0], Enumerable.Range(0, 5).OrderBy(i => text.CaretAt(i).Left));
        Assert.Equal([0, 1, 2, 3, 4], Enumerable.Range(0, 5).Select(i => text.IndexNear(new Vector2(text.CaretAt(i).Left - 1, 0))));
    }

    [Fact]
    public void A_letter_that_no_font_has_is_seen_only_if_there_is_nothing_else()
    {
        const string Unknown = "\U0010FFFD";
        Text alone = Place(new Text { Value = Unknown }, 0, 0), among = Place(new Text { Value = "H" + Unknown }, 0, 0);
        Assert.NotEqual(alone.PreferredWidth, among.PreferredWidth);

        // A worker looks for a font first.
        host.Step(2);
        // Alone, the unknown letter is drawn as something visible. After the H it leaves no ink.
        Assert.True(Ink(alone).Width > 5);
        Assert.Equal(Ink(Place(new Text { Value = "H" }, 0, 0)).Width, Ink(among).Width, 1.0);

        // An accent that is missing takes no room.
        Text plain = Place(new Text { Value = "HH" }, 0, 0), accented = Place(new Text { Value = "H\u0363\u0364H" }, 0, 0);
        Assert.Equal(plain.PreferredWidth, accented.PreferredWidth, .01f);
    }

    [Fact]
    public void No_text_throws_or_asks_for_a_giant_picture()
    {
        string[] pieces =
        [
            "<", ">", "</size>", "<size=0>", "<size=999>", "<size=-99>", "<color=", "<sprite=9>", "<line-height=0>", "<link=x>", "\n", "\r",
            " ", "\t", "\0", "\uD83D", "\uDE00", "\u0301", "\u200D", "\u05D0", "\u0644\u0627", "\u0915\u094D", "\u6F22", "so-",
        ];
        // Each value joins up to 12 random pieces, so tags are left open, closed twice or cut by
        // halves of surrogate pairs. The samples share one host, so they run on one thread.
        var values = Gen.Int[0, pieces.Length - 1].Select(i => pieces[i]).Array[0, 12].Select(string.Concat);
        Gen.Select(values, Gen.Int[0, 60], Gen.Bool, Gen.Bool).Sample(Survive, iter: 400, threads: 1);
        Survive(new string('W', 1_000_000), 20, true, false);
        Survive("a" + new string('\u0301', 100_000), 20, false, true);

        static void Survive(string value, int room, bool wrap, bool ellipsis)
        {
            var text = Place(new Text { Value = value, Wrap = wrap, Ellipsis = ellipsis, LeastFontSize = 20, Style = Edged }, room, room);
            // One sum checks all three, since an infinite or undefined part would spoil it.
            // Indices 3 and -1 can lie outside the text, and must still get a rectangle.
            Assert.True(float.IsFinite(text.PreferredHeight + text.RectOfCharacter(3).Left + text.RectOfCharacter(-1).Top));
            Assert.InRange(text.IndexNear(Vector2.One), 0, text.PlainValue.Length);
            using var surface = SKSurface.Create(new SKImageInfo(8, 8));
            var art = text.ArtFor(text.Owner.Size);
            art?.Draw(surface.Canvas);
            // There may be no art at all, but art that exists has a limit, even for a million
            // letters.
            Assert.True(art == null || art.Reach is { Width: < 3100, Height: < 3100 });
        }
    }

    private static float WidthOf(string value) => TextLayout.Set(new ShapedText(value, TextStyle.Default.Font), new TextSetting(TextStyle.Default, 30)).Width;

    private static Text Place(Text text, float width, float height) => SceneObject.Create("Text").Sized(width, height).Add(text);

    /// <summary>The box around all pixels that the text covers, from the centre of its rectangle, y downwards.</summary>
    private static SKRect Ink(Text text)
    {
        // Only ink within 150 units of the centre is seen, so the texts measured here must be
        // smaller than that.
        const int Half = 150;
        using var bitmap = new SKBitmap(2 * Half, 2 * Half);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Translate(Half, Half);
        text.ArtFor(text.Owner.Size * text.ArtUnits)!.Draw(canvas);
        // Pixels are counted row by row, so 45150 is row 150, column 150, the centre. Faint pixels
        // at the edges are left out. Without any ink Aggregate throws, so a text that draws
        // nothing fails its test.
        return bitmap.Pixels.Index()
            .Where(pixel => pixel.Item.Alpha > 40)
            .Select(pixel => SKRect.Create(pixel.Index % bitmap.Width - Half, pixel.Index / bitmap.Width - Half, 1, 1))
            .Aggregate(SKRect.Union);
    }
}
