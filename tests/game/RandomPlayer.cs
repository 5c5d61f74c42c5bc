using System.Globalization;
using Lexiglade.Device;
using Lexiglade.Play;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Lexiglade.Tests.Accounts;
using Tessel;

namespace Lexiglade.Tests;

/// <summary>Plays random moves, while network, disk and clock keep failing. Notes everything that must never happen to a player.</summary>
/// <remarks>Every move is a line of a script, so the moves that come with a fault can be played again by hand.</remarks>
internal sealed class RandomPlayer
{
    private const string OtherDevice = "ada";
    private const int MovesBetweenWalksHome = 120;
    private const int MovesBetweenPictures = 30;
    private const int LongestWalkHome = 150;
    private const int LinesOfATrail = 24;
    private const int LinesOfAnError = 8;
    private const int HoursOfAYear = 24 * 365;
    private const string PowerCut = "blackout", LostUploads = "net lose /UpdateData";

    private static readonly string[] WaysOn = ["/Next", "/Continue", "/Claim", "MainTab/Play"];
    private static readonly string[] WaysOut = ["Home", "Yes", "Next", "OK", "Close", "Back", "Cancel", "Tabs/Main"];
    private static readonly string[] Troubles =
    [
        "offline", "net delay 2", "net delay 8", "net delay 40", "net garble", "net lose", "net stall", "net fail 500",
        LostUploads, LostUploads,
        "net expire\nwait 9\nnet ok", // each start with it ends in the same notice
    ];

    private const string AboutAFullDisk = "The preferences cannot be written";
    private static readonly string[] AboutGarbling = ["Unexpected character", "fail_deserialize", "decrypt Fail", "Fetch Failed"];
    private static readonly string[] AboutRefusal = ["status 401", "401 Unauthorized", "Invalid authentication", "Fetch Failed"];
    private static readonly string[] Texts = ["Owls", "robin", "Hello there", "DELETE", "DELETE", "<b>{0}%s\\", "Żółw 森"];
    private static readonly string[] Products = ["100coins", "650coins", "1200coins", "2400coins", "weekend1", "weekend2", "big", "super"];
    private static readonly string[] Sizes = ["720x1280", "720x1280", "540x960", "1920x1080", "333x777", "200x150"];
    private static readonly string[] Keys = ["tab", "shift+tab", "enter", "space", "backspace", "ctrl+a", "ctrl+x", "ctrl+v", "shift+home", "down"];
    private static readonly double[] Pauses = [0, .1, .4, .4, .7, .7, 1.5];

    /// <summary>The name under which a line of a script is counted, by a part of that line.</summary>
    private static readonly (string Part, string Name)[] CountedLines =
    [
        ("kill", "kills"), (PowerCut, "power cuts"), ("restart", "restarts"), ("start again", "second starts"),
        ("disk full", "full disks"),
        ("signin", "sign-ins"), ("Confirmation/Confirm", "choices of a copy"), ("player ", "changes of the device"),
        ("offline", "outages"), ("net fail", "outages"), ("net stall", "outages"), (LostUploads, "lost replies of uploads"),
        ("net lose", "lost replies"),
    ];

    private readonly Game game;
    private readonly Random chance;
    private readonly List<string> trail = [];
    private readonly Dictionary<string, int> taps = [];
    private readonly Dictionary<string, string> faults = [];
    private readonly SortedSet<string> screens = [];
    private readonly Dictionary<HeadlessHost, Holdings> holdings = [];
    private readonly MarkedGoods given;
    private readonly SortedDictionary<string, int> tries = new(StringComparer.Ordinal);
    private int moves, hoursWrong;
    private bool wasGarbled, wasRefused;

    public RandomPlayer(Game game, int seed)
    {
        (this.game, chance, given) = (game, new Random(seed), new MarkedGoods(game));
        Follow(game.Host);
        Try("restart");
    }

    /// <summary>Each fault once, with the moves that first led to it.</summary>
    public IEnumerable<string> Faults => faults.Values;

    public IReadOnlyCollection<string> ButtonsTried => taps.Keys;

    /// <summary>All pages, popups and sheets so far.</summary>
    public IEnumerable<string> ScreensMet => screens;

    /// <summary>How often the player met with each kind of trouble, and how many purchases, gifts and prizes arrived.</summary>
    public IEnumerable<string> Tries =>
        from each in tries.Concat(given.Arrived).Append(new("daily and season levels", holdings.Values.Max(own => own.YearlyLevels)))
        select $"{each.Key} {each.Value}";

    private Holdings Own => holdings[game.Host];

    private bool IsHome =>
        game.Host.IsRunning && Holdings.IsLoaded && TZLPageManager.CurrentPage is MainPage && Buttons().Any(path => path.EndsWith("MainTab/Play"));

    public void Play(int count)
    {
        while (moves < count)
        {
            for (int i = 0; i < MovesBetweenWalksHome; i++)
                Move(AnyMove());

            WalkHome();
        }
    }

    private string AnyMove() => chance.Next(236) switch
    {
        < 2 => Pick(["kill", PowerCut, "restart"]),
        < 4 => $"now {Later()}",
        < 7 => Pick(Troubles),
        < 9 => $"net delay 2\n{UseScreen()}\nwait {chance.Next(4)}\n{Pick(Troubles)}", // it fails half-way through
        < 19 => "online\nnet ok\ndisk ok",
        < 20 => $"pause\nnow {Later(hours: .1)}\nresume",
        < 23 => Pick(["wait 5", "wait 12", "wait 70"]),
        < 26 when TakesSwipes() && RoreZururo.gameMode == GAME_MODE.WEEKEND => "wait 70", // the time runs out
        < 33 => "key escape",
        < 37 => $"wheel {chance.Next(-9, 4)} 0 0",
        < 40 => $"swipe {Point()} {Point()}",
        < 42 => $"press {Point()}\n{Pick(["key escape", "unfocus\nfocus", "wait 1"])}\nrelease",
        < 44 => Pick(["ads nofill", "ads fail", "ads ok", "store fail", "store pending", "store ok"]),
        < 48 when Buttons() is [_, ..] buttons => $"tap {Pick(buttons)}\ntap {Pick(buttons)}\n{Pick(["key escape", "kill", "wait 0"])}",
        < 51 => $"pause\nplayer {Pick(["me", OtherDevice])}\nresume",
        51 => $"net delay 1\nkill\nwait {chance.Next(1, 9)}\n{Pick(Troubles)}",
        >= 235 when chance.Next(2) == 0 => "start again",
        >= 232 => "disk full",
        >= 229 => $"disk full\n{UseScreen()}\n{Pick(["kill", "restart", "wait 7"])}\ndisk ok",
        >= 225 => SetClockWrong(),
        >= 223 => "server season",
        >= 218 => $"server {Pick(["gift me", "gift me", $"gift {OtherDevice}", "message me Thanks"])} shop:{Pick(Products)} 1",
        217 when HasDailyPuzzle() => $"open {Run.Clock.Now.Month - 1} {Run.Clock.Now.Day - 1} daily\nsolve",
        216 when HasDailyPuzzle() => BuyTime(),
        >= 213 => $"press {Point()}\nmove {Point()}\nsize {Pick(Sizes)}\nmove {Point()}\nrelease",
        >= 209 => $"key {Pick(Keys)}",
        >= 208 => $"pause\nnow {Later()}\nresume", // the computer has slept
        >= 207 => $"now {Later(Pick([-1, -24, -24 * 30]))}", // the clock is put right
        >= 204 => $"{UseScreen()}\n{Pick(["restart", "kill", PowerCut, "pause\nresume", "unfocus\nfocus"])}", // in the middle of it
        >= 202 => $"player {Pick(["me", OtherDevice])}\nresume", // while the other goes on
        >= 200 => $"{UseScreen()}\n{UseScreen()}\n{UseScreen()}", // within a few frames
        < 150 when TakesSwipes() => chance.Next(8) switch { 0 => "bonus", < 3 => "solve", _ => FindWord() },
        _ => UseScreen(),
    };

    // Ends all trouble, and leaves the present screen. Buttons that look like a way out come first.
    private void WalkHome()
    {
        Move($"online\nnet ok\nads ok\nstore ok\ndisk ok\n{SetClockRight()}");
        for (int i = 0; i < LongestWalkHome; i++)
        {
            if (IsHome)
            {
                CheckHomePage();
                return;
            }

            string[] buttons = Buttons();
            string? exit = WaysOut.SelectMany(name => buttons.Where(path => path.EndsWith($"/{name}"))).FirstOrDefault();
            Move(chance.Next(10) switch
            {
                < 6 when exit != null => $"tap {exit}",
                < 6 => "key escape",
                6 => "wait 5",
                7 when TakesSwipes() => "solve",
                _ => UseScreen(),
            });
        }

        Note($"No way home from {TZLPageManager.CurrentPage?.Name}, {TZLPopupManager.CurrentPopup?.Name}: {string.Join(' ', Buttons())}");
        Move("kill");
    }

    private string UseScreen()
    {
        if (Sheets.Top is SignInSheet && chance.Next(4) > 0)
            return $"signin {Pick(["robin", "robin", "wren"])} {Account.Password}";

        if (Input.TextArea != null && chance.Next(3) > 0)
            return $"type {Pick(Texts)}{Pick(["", "\nkey enter"])}";

        string[] buttons = Buttons();
        if (buttons.Length == 0)
            return Pick(["wait 1", "wait 1", $"press {Point()}\nrelease"]);

        // Most players play on, most of the time.
        string? onwards = WaysOn.SelectMany(name => buttons.Where(path => path.EndsWith(name))).FirstOrDefault();
        if (onwards != null && chance.Next(3) == 0)
            return $"tap {onwards}";

        // Takes the least used of three buttons, which leads deeper into the game than plain chance. The rows of a list count together.
        string button = new[] { Pick(buttons), Pick(buttons), Pick(buttons) }.MinBy(path => Wear(path) + Wear(ParentOf(path)))!;
        taps[button] = Wear(button) + 1;
        taps[ParentOf(button)] = Wear(ParentOf(button)) + 1;
        return $"tap {button}";
    }

    private int Wear(string path) => taps.GetValueOrDefault(path);
    private static string ParentOf(string path) => path[..path.LastIndexOf('/')];

    private static bool TakesSwipes() => TZLPageManager.CurrentPage is PlayPage { TakesSwipes: true };

    private static bool HasDailyPuzzle() => Holdings.IsLoaded && RoreZururo.CheckDailyPuzzle();

    private string FindWord() =>
        ((PlayPage)TZLPageManager.CurrentPage!).playBoard.boardWordList.FindAll(word => !word.isClear) is [_, ..] left
            ? $"find {Pick(left).answer}"
            : "wait 1";

    private string[] Buttons()
    {
        string[] paths = game.Play("buttons").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        screens.UnionWith(paths.Select(ScreenOf));
        return paths;
    }

    private static string ScreenOf(string path) =>
        path.Split('/').First(step => step is not ("Main" or "Pages" or "Popups" or "SystemSheet") && !step.StartsWith("Popup Parent"));

    private T Pick<T>(IReadOnlyList<T> among) => among[chance.Next(among.Count)];
    private string Point() => $"{chance.Next(-350, 350)} {chance.Next(-630, 630)}";

    private string Later(double? hours = null) =>
        game.Host.Time.GetUtcNow().AddHours(hours ?? Pick([3, 24, 24, 24, 72, 24 * 9])).ToString("s", CultureInfo.InvariantCulture);

    /// <summary>Puts the clock of all devices and the server years ahead or back.</summary>
    private string SetClockWrong()
    {
        int error = Pick([-1, 1, 1, 2]) * HoursOfAYear;
        hoursWrong += error;
        Count("clocks wrong by years");
        return $"now {Later(error)}\n{Pick(["restart", "kill", "pause\nresume"])}";
    }

    private string SetClockRight()
    {
        string right = $"now {Later(-hoursWrong)}";
        hoursWrong = 0;
        return right;
    }

    /// <summary>Lets the time of a weekend game run out and buys more.</summary>
    private string BuyTime() =>
        $"open weekend\nwait 133\ntap Form/{Pick(["First", "Later"])}/Continue\nwait 1\n{Pick(["kill", "restart", "wait 35"])}";

    private void Move(string lines)
    {
        moves++;
        wasGarbled |= lines.Contains("net garble");
        wasRefused |= lines.Contains("net expire");
        if (lines.Contains("SyncChoicePopup"))
            Own.Forgive();

        // A deleted account is gone from all its devices.
        if (lines.Contains("Delet") || lines.Contains("DataNotice"))
            Array.ForEach([.. holdings.Values], each => each.Forgive());

        foreach (string line in lines.Split('\n').Append(FormattableString.Invariant($"wait {Pick(Pauses)}")))
            Play(line);

        if (moves % MovesBetweenPictures == 0)
            game.Host.Draw();

        // Some popups have no button and close by themselves.
        if (TZLPopupManager.CurrentPopup is { } popup)
            screens.Add(popup.Name);

        foreach (string fault in Own.Check())
            Note(fault);

        var errors = holdings.Keys.SelectMany(host => host.TakeLogLines()).Where(line => line.Kind is LogKind.Error or LogKind.Exception);
        foreach (var error in errors.Where(error => !IsExpected(error.Text)))
            Note(string.Join('\n', error.Text.Split('\n').Take(LinesOfAnError)));

        game.Events.Take();
        game.Net.TakeRequests(withEvents: true);
    }

    private void Play(string line)
    {
        var (own, host, run) = (Own, game.Host, game.Host.Run);
        // A run that ends before it has loaded leaves the stake of the run before to the next one.
        var stake = Holdings.IsLoaded ? Holdings.Stake : [];
        var (isOnBoard, isSaved) = (Holdings.IsOnBegunBoard, Preferences.IsSaved);
        Try(line);
        Follow(game.Host);
        if (!game.Host.IsRunning)
            Try("start");

        if (host.Run != run)
        {
            own.Expect(stake);
            if (!isSaved || line == PowerCut)
                own.Forgive();

            if (line == PowerCut)
                given.ExpectPowerCut(host);

            if (stake is not [])
                Count("ends while bought time ran");
        }

        if (isOnBoard && TZLPageManager.CurrentPage is not PlayPage)
            Count("boards left half-solved");

        foreach (string fault in given.Check())
            Note(fault);
    }

    private void Try(string line)
    {
        trail.Add(line);
        try
        {
            game.Play(line);
            if (Array.Find(CountedLines, each => line.Contains(each.Part)).Name is { } name)
                Count(name);
        }
        catch (ScriptError error) when (error.GetBaseException() is ScriptError || !game.Host.IsRunning)
        {
            // The screen changed before the player clicked, or the game has quit.
        }
        catch (ScriptError error)
        {
            Note(error.Message);
        }
    }

    private void Count(string what) => tries[what] = tries.GetValueOrDefault(what) + 1;

    // Errors about a full disk, a reply that makes no sense or a refused session are right.
    private bool IsExpected(string error) =>
        error.StartsWith(AboutAFullDisk, StringComparison.Ordinal)
        || (wasGarbled && AboutGarbling.Any(error.Contains)) || (wasRefused && AboutRefusal.Any(error.Contains));

    private void Follow(HeadlessHost host)
    {
        if (holdings.ContainsKey(host))
            return;

        holdings[host] = new Holdings(host);
        given.Follow($"device {holdings.Count}", host);
    }

    // The home page must show the present coins and level, even if they came by themselves or from another device.
    private void CheckHomePage()
    {
        Move("wait 3");
        if (!IsHome)
            return;

        string shown = game.Play("text CoinBar/Coins", "text MainTab/Play");
        string expected = $"{Wallet.GetItemCount("coin")}\nLEVEL {CommonFunctions.GetMyLevel()}";
        if (shown != expected)
            Note($"The home page shows '{shown}', not '{expected}'");
    }

    private void Note(string fault) => faults.TryAdd(
        string.Concat(fault.Where(letter => !char.IsDigit(letter)).Take(80)),
        $"Move {moves}: {fault}\n  after: {string.Join("; ", trail.TakeLast(LinesOfATrail))}");
}
