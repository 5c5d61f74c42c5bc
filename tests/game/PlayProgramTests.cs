/*
 * Runs scripts through PlayProgram.Run, with strings in place of the console, and compares exit
 * code, output and errors. Code 0 means that the script was played, 1 that a command failed or the
 * store was in use, and 2 that the command line was refused. Most tests use the Play helper at the
 * end; those about sounds and covered buttons drive a Game, because they need its objects or the
 * ScriptError itself.
 */
using Lexiglade.Play;

namespace Lexiglade.Tests;

/// <summary>The script runner as its users see it: what it prints, and with which code it ends. Lines are joined by '|' here.</summary>
public class PlayProgramTests
{
    /// <summary>
    /// A whole number written over a fraction stays a fraction, so Volume prints 1.0. Time in the
    /// background does not count: 2 s, not 602. The window is always 1280 units high here, so
    /// 1280x720 gives 1280 * 1280 / 720 = 2276 units of width.
    /// </summary>
    [Theory]
    [InlineData("", "# a comment||  wait 0.5   # and another", "")]
    [InlineData("", "prefs A = 3|prefs B = 0.5|prefs C = #ff0000 and more|prefs|prefs D", "A = 3|B = 0.5|C = #ff0000 and more|(none)")]
    [InlineData("", "prefs Volume = 0.5|prefs Volume = 1|prefs Volume", "1.0")]
    [InlineData("", "swipe 0 0 100 -200|press 5 6|move 30 40|text Pointer", "pointer held at 30 40")]
    [InlineData("", "wait 2|pause|wait 600|resume|text News|expect not 602", "resumed at 2 s of game time, pauses: 1")]
    [InlineData("--size 1280x720", "text window/Size", "window 2276 x 1280 units")]
    [InlineData("", "tree Next/Sign", "Gallery/Frame/Bar/Next/Sign  Text  \">\"  300 605  100x50")]
    [InlineData("", "text Sign[1]|tap Sign[1]|gone window 0|tap -300 605|until window 0", ">")]
    public void A_script_prints_its_results(string options, string script, string printed) =>
        Assert.Equal((0, printed, ""), Play($"{options} --gallery window -", script));

    [Theory]
    [InlineData("start||dance", "line 3: unknown command 'dance'")]
    [InlineData("wait", "line 1: usage: wait SECONDS")]
    [InlineData("wait 1 2", "line 1: usage: wait SECONDS")]
    [InlineData("wait soon", "line 1: 'soon' is no number")]
    [InlineData("key meta", "line 1: there is no key 'meta'")]
    [InlineData("tap ext", "line 1: there is no 'ext'")]
    [InlineData("tap Sign", "line 1: 'Sign' fits 2 objects: Gallery/Frame/Bar/Previous/Sign, Gallery/Frame/Bar/Next/Sign")]
    [InlineData("tap 0 -400", "line 1: nothing at 0 -400 takes the click")]
    [InlineData("tap Title", "line 1: nothing at 'Title' takes the click")]
    [InlineData("pause|tap Next", "line 2: the game is in the background: resume it first")]
    [InlineData("gone Next 0.5", "line 1: 'Next' is still shown after 0.5 s")]
    [InlineData("expect not anything", "line 1: nothing was printed yet")]
    [InlineData("text Next|expect back", "line 2: expected \"back\" in \">\"")]
    [InlineData("text Next|expect not >", "line 2: expected no \">\" in \">\"")]
    public void A_command_that_fails_tells_its_line_and_why(string script, string complaint)
    {
        var (code, _, errors) = Play("--gallery window -", script);
        Assert.Equal((1, complaint), (code, errors));
    }

    [Theory]
    [InlineData("")]
    [InlineData("--size 0x0 -")]
    [InlineData("--now yesterday -")]
    [InlineData("--gallery nowhere -")]
    [InlineData("no-such-script.play")]
    public void A_wrong_command_line_plays_nothing(string arguments) => Assert.Equal(2, Play(arguments, "start").Code);

    [Theory]
    [InlineData("-")]
    [InlineData("--live")]
    public void Over_the_store_of_an_open_game_it_ends_with_one_line(string script)
    {
        // This host holds the store open while the second program tries the same folder. Even a
        // live session then ends with code 1, although failed commands do not end it.
        using var open = new HeadlessHost().Start();
        var (code, _, errors) = Play($"--gallery window {script}", "start|wait 1", open.DataFolder);
        Assert.Equal((1, $"The game is open already, over the progress in {open.DataFolder}."), (code, errors));
    }

    /// <summary>
    /// Five lines give six answers, because 'text Next' prints its result before its ok. A comment
    /// is answered too, so a caller can count on a reply to each line.
    /// </summary>
    [Fact]
    public void Live_each_line_is_answered_and_a_failure_ends_nothing() => Assert.Equal(
        (0, "failed: unknown command 'dance'|>|ok|failed: expected \"back\" in \">\"|ok|ok", ""),
        Play("--gallery window --live", "dance|text Next|expect back|# nothing|tap Next"));

    [Fact]
    public void Buttons_are_those_that_are_neither_covered_nor_switched_off() => Assert.Equal(
        string.Join('|', "Close Name Password Cancel".Split(' ').Select(name => $"SystemSheet/FormSheet/{name}")),
        Play("--gallery device -", "tap Form|wait .3|buttons").Output);

    [Fact]
    public void An_empty_value_is_none() =>
        Assert.Equal(2, PlayProgram.Run(["--store", "", "-"], new StringReader("start"), TextWriter.Null, TextWriter.Null));

    [Fact]
    public void The_next_script_over_a_store_finds_what_the_last_left()
    {
        // This host is never started, so it only lends its folder. The first script must let go of
        // the store when it ends, or the second would find it in use.
        using var store = new HeadlessHost();
        Play("-", "start|prefs Visits = 1", store.DataFolder);
        Assert.Equal("1", Play("-", "prefs Visits", store.DataFolder).Output);
    }

    [Fact]
    public void Sounds_are_told_once_and_outlast_a_restart()
    {
        using var game = Game.Start(app: new App());
        // The sound is played before the restart. The first 'sounds' still tells it and uses it
        // up, so the second does not.
        Audio.Play("btn");
        game.Play("restart", "sounds", "expect btn", "sounds", "expect not btn");
    }

    [Fact]
    public void A_tap_fails_on_a_button_that_is_covered_or_disabled()
    {
        using var game = Game.Start(app: new App());
        var page = Canvas.Create("Page").Owner;
        var button = page.Child("Buy").Sized(100, 100).Add<Button>();
        // The veil is added after the button and fills the page, so it lies on top and would take
        // the click.
        var veil = page.Child("Veil").Stretched().Add<Button>();
        int clicks = 0;
        button.Clicked += _ => clicks++;
        Assert.EndsWith("'Buy' is covered by Page/Veil", Assert.Throws<ScriptError>(() => game.Play("tap Buy")).Message);

        (veil.Owner.Active, button.Interactable) = (false, false);
        Assert.EndsWith("'Buy' is disabled", Assert.Throws<ScriptError>(() => game.Play("tap Buy")).Message);

        button.Interactable = true;
        game.Play("tap Buy");
        // Counting began before the two failed taps, so this also proves that neither of them
        // clicked the button.
        Assert.Equal(1, clicks);
    }

    private static (int Code, string Output, string Errors) Play(string arguments, string script, string? store = null)
    {
        StringWriter output = new() { NewLine = "|" }, errors = new() { NewLine = "|" };
        string[] folder = store == null ? [] : ["--store", store];
        // The store's folder is kept out of the split, so its path may contain spaces. Other
        // arguments may not.
        string[] words = [.. folder, .. arguments.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        int code = PlayProgram.Run(words, new StringReader(script.Replace('|', '\n')), output, errors);
        return (code, output.ToString().TrimEnd('|'), errors.ToString().TrimEnd('|'));
    }
}
