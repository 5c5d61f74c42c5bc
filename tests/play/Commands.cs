/*
 * Lists the commands of the script language as data: a usage text, a delegate, and whether a run
 * must exist first. Script turns the list into a dictionary by name and looks up the first word of
 * each line there. It then begins a run if the command needs one and none has started, enters the
 * run if there is one, and calls the delegate with the current script and the remaining words.
 * Short commands are lambdas here, and the others are methods of the classes named after their
 * subject. Both reach the device through script.Host, so they follow the current player after a
 * switch.
 */
using Lexiglade.Device;
using Tessel;

namespace Lexiglade.Play;

/// <summary>Every command that a script can use. README.md beside this file tells what each does.</summary>
internal static class Commands
{
    /// <summary>
    /// The name is the usage text up to its first space, so "disk full|ok" is called as "disk".
    /// Names must be unique, or the dictionary in Script throws before any line is played. NeedsRun
    /// is true unless a row says otherwise; set it to false for whatever must be possible before
    /// the game starts. For example, "size 800x600" as the first line sets the window and starts
    /// nothing, while "tap" there begins a run first. "player" needs it false too: SwitchTo renames
    /// the first player only while that one has not started. The list is built anew at each read.
    /// </summary>
    public static IReadOnlyList<Command> All =>
    [
        new("start [again]", RunCommands.Start, NeedsRun: false),
        new("restart", RunCommands.Restart),
        new("kill", RunCommands.Kill),
        new("blackout", RunCommands.Blackout),
        new("gallery [PAGE]", RunCommands.Gallery, NeedsRun: false),
        new("wait SECONDS", RunCommands.Wait),
        new("until PATH [SECONDS]", SightCommands.Until),
        new("gone PATH [SECONDS]", SightCommands.Gone),

        new("tap PATH | X Y", InputCommands.Tap),
        new("press X Y", InputCommands.Press),
        new("move X Y", InputCommands.Move),
        new("release", InputCommands.Release),
        new("swipe X Y X Y [SECONDS]", InputCommands.Swipe),
        new("right X Y [SECONDS]", InputCommands.Right),
        new("wheel NOTCHES [X Y]", InputCommands.Wheel),
        new("key NAME", InputCommands.PressKey),
        new("type TEXT", InputCommands.Type),

        new("pause", (script, _) => script.Host.Run.Pause(true)),
        new("resume", (script, _) => script.Host.Run.Pause(false)),
        new("unfocus", (script, _) => script.Host.Run.Focus(false)),
        new("focus", (script, _) => script.Host.Run.Focus(true)),
        new("size WxH", (script, words) => script.Host.WindowPixels = Words.ToSize(words.Word()), NeedsRun: false),
        new("offline", (script, _) => script.Host.Outside.Online = false, NeedsRun: false),
        new("online", (script, _) => script.Host.Outside.Online = true, NeedsRun: false),
        new("disk full|ok", RunCommands.Disk),
        new("now ISO-TIME", ReminderCommands.Now, NeedsRun: false),

        new("player NAME", (script, words) => script.SwitchTo(words.Word()), NeedsRun: false),
        new("net delay SECONDS|fail STATUS|stall|drip|lose|garble|expire|ok [PATH]", ServerCommands.Net, NeedsRun: false),
        new("requests", (script, _) => script.Print(script.Player.Net.TakeRequests()), NeedsRun: false),
        new("server COMMAND ...", ServerCommands.Server, NeedsRun: false),

        new("prefs [KEY [= VALUE]]", PreferenceCommands.Prefs, NeedsRun: false),
        new("text PATH", SightCommands.TextOf),
        new("tree [PATH]", SightCommands.Tree),
        new("buttons", InputCommands.Buttons),
        new("locked SECONDS", InputCommands.Locked),
        new("log", ResultCommands.Log),
        new("sounds", ResultCommands.Sounds),
        new("shot FILE.png", SightCommands.Shot),
        new("expect [not] TEXT", ResultCommands.Expect, NeedsRun: false),

        // The game's own features
        new("page NAME", (_, words) => TZLPageManager.Change(words.Word())),
        new("popup NAME", (_, words) => TZLPopupManager.Show(words.Word(), TZLPageManager.CurrentPage)),
        new("reminders", ReminderCommands.List),
        new("events", (script, _) => script.Print(script.Events.Take())),
        new("cells X Y X Y", PuzzleCommands.Cells),
        new("find WORD", PuzzleCommands.Find),
        new("solve", PuzzleCommands.Solve),
        new("bonus", PuzzleCommands.Bonus),
        new("level", PuzzleCommands.Level),
        new("open PACK LEVEL [daily]", PuzzleCommands.Open),
        new("season SEQUENCE|DAILY", SeasonCommands.Season, NeedsRun: false),
        new("signin [NAME PASSWORD | fail | notoken | silent | ok]", SignInCommands.Signin, NeedsRun: false),
        new("share [accept | ok]", SocialCommands.Share, NeedsRun: false),
        new("scores [fail | ok]", SocialCommands.Scores, NeedsRun: false),
        new("consent [ask | fail update|load|show | silent | ok]", ConsentCommands.Consent, NeedsRun: false),
        new("phone [COUNTRY [LANGUAGE]]", ConsentCommands.SetPhone, NeedsRun: false),
        new("ads [down|nofill|stale|fail|silent|ok|click|nocards | slow SECONDS | pay MICROS PRECISION]", AdCommands.Ads, NeedsRun: false),
        new("claimed", (script, _) => script.Host.WithStore(DailyCommands.ClearHome), NeedsRun: false),
        new("store [down | fail [REASON] | pending | silent | price CODE N TEXT | build N | ok]", StoreCommands.Store, NeedsRun: false),
        new("alert [BUTTON]", AlertCommands.Alert),
        new("calls NAME", (script, words) => script.Print(Calls.Of(words.Word()))),
        new("hosted [down|fail|ok]", ServiceCommands.Hosted, NeedsRun: false),
        new("install [KEY=VALUE ... | ok]", ServiceCommands.Install, NeedsRun: false),
        new("push KEY=VALUE ...", ServiceCommands.Push),
        new("memory warning|low|medium|high|critical", ServiceCommands.Memory),
        new("link [URL]", ServiceCommands.Link, NeedsRun: false),
        new("help", ServiceCommands.Help),
    ];
}
