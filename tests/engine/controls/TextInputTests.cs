/*
 * Checks editing, selection, focus and events of a text field by sending it keys, typed text, taps
 * and swipes through a headless host. The constructor builds a canvas with one field and records
 * its Changed, Submitted and Ended events in `told`, where their order can be compared. Play turns
 * a short script into key presses and typing, and GapAt finds the screen point between two letters
 * for the pointer. Dispose also fails a test during which the host logged anything.
 */
namespace Lexiglade.Engine.Tests;

public sealed class TextInputTests : IDisposable
{
    private readonly HeadlessHost host = new HeadlessHost().Start();
    private readonly List<string> told = [];
    private readonly TextInput field;

    public TextInputTests()
    {
        field = Canvas.Create("Canvas").Owner.Child("Field").Sized(300, 70).Add<TextInput>();
        field.Changed += value => told.Add($"changed {value}");
        field.Submitted += value => told.Add($"submitted {value}");
        field.Ended += value => told.Add($"ended {value}");
    }

    public void Dispose()
    {
        var logged = host.LogLines;
        // The host is closed before the assertion, which may throw.
        host.Dispose();
        Assert.Empty(logged);
    }

    /// <summary>
    /// Left with a selection goes to its left edge without a further step: in "one two" two +Left
    /// select "wo", ^C copies it, Left stands after "one t", and ^V gives "one twowo". In the last
    /// row a surrogate pair and a letter with its combining accent each go by one key press, though
    /// each is two chars.
    /// </summary>
    [Theory]
    [InlineData("one two", "Left Left 'x", "one txwo")]
    [InlineData("one two", "Home Backspace Delete End Delete Backspace", "ne tw")]
    [InlineData("one two ", "^Backspace", "one ")]
    [InlineData("one two", "^Left +End 'x", "one x")]
    [InlineData("one two", "Home +^Right ^X End ^V ^V", " twooneone")]
    [InlineData("one two", "+Left +Left ^C Left ^V", "one twowo")]
    [InlineData("one two", "^A Delete", "")]
    [InlineData("a\U0001F98Ae\u0301b", "Left Backspace Left Delete", "ab")]
    public void Keys_edit_as_in_any_field(string start, string keys, string end)
    {
        field.Value = start;
        field.Select();
        Play(keys);
        Assert.Equal(end, field.Value);
    }

    /// <summary>
    /// The emoji takes two chars, so with a limit of 3 it is left out whole, not halved. The filter
    /// works before the limit: cutting "a-b c!de" to 4 first would leave "ab". A limit of 0 means
    /// none; a line break becomes one space, a tab another, the null character goes, and what looks
    /// like markup stays as letters.
    /// </summary>
    [Theory]
    [InlineData(5, false, "abcdefg", "abcde")]
    [InlineData(3, false, "ab\U0001F98A", "ab")]
    [InlineData(4, true, "a-b c!de", "abcd")]
    [InlineData(0, false, "a\r\nb\tc\0<size=9>", "a b c<size=9>")]
    public void Only_what_is_allowed_is_pasted(int limit, bool lettersOnly, string pasted, string kept)
    {
        (field.Limit, field.Filter, host.Outside.Clipboard) = (limit, lettersOnly ? char.IsLetter : null, pasted);
        field.Select();
        Play("^V");
        Assert.Equal(kept, field.Label.PlainValue);
    }

    [Fact]
    public void A_full_field_takes_letters_only_over_a_selection()
    {
        (field.Limit, field.Value) = (3, "abcdef");
        field.Select();
        // The assignment has already cut the value to "abc" and raised the first event. The x
        // finds the field full; then y replaces the selected c, and z is refused again.
        Play("'x +Left 'yz");
        Assert.Equal(["changed abc", "changed aby"], told);
    }

    [Fact]
    public void Writing_lasts_from_a_tap_to_Enter_or_a_tap_elsewhere()
    {
        // Typed before the field is tapped, so it must go nowhere.
        host.Type("lost");
        host.Tap(field);
        Assert.NotNull(Input.TextArea);

        Play("'a Enter 'lost");
        Assert.Null(Input.TextArea);

        host.Tap(field);
        host.Type("b");
        // A tap off the field ends the writing without submitting, so "ended ab" follows with no
        // "submitted ab" before it.
        host.Tap(Vector2.One);
        Assert.Equal(["changed a", "submitted a", "ended a", "changed ab", "ended ab"], told);
    }

    /// <summary>
    /// The round is `field`, then `last`: the field that is not interactable is passed over and the
    /// one on another canvas is never entered. Going on from the last, or back from the first,
    /// wraps round.
    /// </summary>
    [Theory]
    [InlineData("Tab 'x", 1)]
    [InlineData("Tab Tab 'x", 0)]
    [InlineData("+Tab 'x", 1)]
    [InlineData("Tab +Tab 'x", 0)]
    public void Tab_goes_round_the_fields_of_the_form(string keys, int written)
    {
        var canvas = field.Owner.Parent!;
        canvas.Child("Off").Sized(300, 70).Add<TextInput>().Interactable = false;
        var last = canvas.Child("Last").Sized(300, 70).Add<TextInput>();
        Canvas.Create("Other").Owner.Child("Field").Sized(300, 70).Add<TextInput>();
        field.Select();
        Play(keys);
        Assert.Equal("x", new[] { field, last }[written].Value);
    }

    [Fact]
    public void Escape_puts_the_earlier_value_back_and_is_used_up()
    {
        field.SetSilently("old");
        field.Select();
        host.Type("er");
        host.Send(InputEvent.KeyDown(Key.Escape));
        // The field has used the key, so the same press must not also count as a step back for the
        // rest of the program.
        Assert.False(Input.BackPressed);
        Assert.Equal(["changed older", "changed old", "ended old"], told);
    }

    [Fact]
    public void A_text_that_is_refused_can_be_written_on_and_Escape_goes_back_to_it()
    {
        // WriteOn is called while the event is being raised, and keeps the field selected, so no
        // "ended" is heard. It also makes "a" the value to which Escape returns.
        field.Submitted += _ => field.WriteOn();
        field.Select();
        Play("'a Enter 'b");
        Assert.Equal(["changed a", "submitted a", "changed ab"], told);

        host.Send(InputEvent.KeyDown(Key.Escape));
        Assert.Equal(("a", false), (field.Value, field.IsSelected));
    }

    [Fact]
    public void What_is_written_back_from_an_event_raises_none()
    {
        field.Changed += value => field.Value = value.ToUpperInvariant();
        field.Ended += _ => field.Value = "";
        field.Select();
        // The event carries the new letter before the handler raises its case: typing b into "AC"
        // is told as "AbC". The x then lands after the B, so writing the value back must leave the
        // caret where it was.
        Play("'ac Left 'b 'x Enter");
        Assert.Equal(["changed ac", "changed AbC", "changed ABxC", "submitted ABXC", "ended ABXC"], told);
        Assert.True(field.Placeholder.IsRunning);
    }

    [Fact]
    public void A_composition_is_shown_but_is_no_value_until_it_is_done()
    {
        field.SetSilently("ab");
        field.Select();
        Play("Left");
        host.Send(InputEvent.Composition("ni", 2));
        // While a composition is open these two keys belong to it: they neither delete the a nor
        // submit.
        Play("Backspace Enter");
        Assert.Equal(("anib", "ab"), (field.Label.Value, field.Value));

        host.Type("\u4F60");
        Assert.Equal(["changed a\u4F60b"], told);
        Assert.Equal(field.Value, field.Label.Value);
    }

    [Fact]
    public void The_pointer_selects_by_a_drag_or_a_double_click()
    {
        field.Value = "one two three";
        // From before letter 1 to before letter 6 lie "ne tw". Two taps in the same place then
        // select the whole word "two".
        host.Swipe(GapAt(1), GapAt(6));
        Play("^C");
        Assert.Equal("ne tw", host.Outside.Clipboard);

        host.Tap(GapAt(5));
        host.Tap(GapAt(5));
        host.Type("2");
        Assert.Equal("one 2 three", field.Value);
    }

    [Fact]
    public void In_many_lines_Enter_begins_a_line_and_the_arrows_walk_them()
    {
        field.Multiline = true;
        field.Select();
        // Left puts the caret before the last 2, and Up keeps that column, giving "11x1". End and
        // y finish the first line, Down and Home lead to the start of the second, and Enter with
        // Control ends the writing instead of breaking the line.
        Play("'111 Enter '222 Left Up 'x End 'y Down Home 'z ^Enter");
        Assert.Equal("ended 11x1y\nz222", told[^1]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_caret_stays_in_sight(bool multiline)
    {
        field.Multiline = multiline;
        field.Select();
        host.Type(string.Concat(Enumerable.Repeat("many words ", 30)));
        foreach (string key in (string[])["End", "^Home", "^End"])
        {
            Play(key);
            Assert.True(field.Area.WorldRect.Contains(field.Owner.FindBelow("Caret")!.WorldRect.Center));
            // Length - 2 is the final s, as the text ends with a space. Checking a letter as well
            // as the caret shows that the text itself has scrolled along.
            Assert.True(field.Area.WorldRect.Contains(View.ScreenToWorld(GapAt(key == "^Home" ? 1 : field.Value.Length - 2))));
        }
    }

    /// <summary>
    /// The index names the letter to the right of the gap. Its rectangle is in the label's own
    /// space, so the point goes through world space to the screen.
    /// </summary>
    private Vector2 GapAt(int index)
    {
        var letter = field.Label.RectOfCharacter(index);
        return View.WorldToScreen(field.Label.Owner.ToWorld(new Vector2(letter.Left, letter.Center.Y)));
    }

    /// <summary>Keys by name, with + for Shift and ^ for Control; what begins with an apostrophe is typed.</summary>
    private void Play(string keys)
    {
        foreach (string key in keys.Split(' '))
        {
            // Modifiers may come in either order, as TrimStart removes both signs before the name
            // is parsed; an unknown name throws. Scripts are split at spaces, so text with spaces
            // needs host.Type.
            var held = (key.Contains('+') ? KeyModifiers.Shift : 0) | (key.Contains('^') ? KeyModifiers.Control : 0);
            if (key is ['\'', .. var typed])
                host.Type(typed);
            else
                host.Key(Enum.Parse<Key>(key.TrimStart('+', '^')), held);
        }
    }
}
