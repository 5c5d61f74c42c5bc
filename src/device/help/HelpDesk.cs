using System.Globalization;

namespace Lexiglade.Device;

/// <summary>Stands in for the help desk. Its pages are part of the game, and a player's message stays on this computer.</summary>
public static class HelpDesk
{
    /// <summary>A link that begins like this opens a help page. The rest of the link is the page's key.</summary>
    public const string Scheme = "help:";

    private const string Service = "help", LogLines = "log";

    private sealed class State
    {
        public string? Address;
        public IReadOnlyDictionary<string, string> Data = new Dictionary<string, string>();
        public string Letter = "", Report = "";
    }

    /// <summary>The data that was passed to the last sheet.</summary>
    public static IReadOnlyDictionary<string, string> LastData => Own.Data;

    public static string LastReport => Own.Report;

    /// <summary>The player's message until it is saved. It outlives the sheet, but not the run of the game.</summary>
    public static string Letter { get => Own.Letter; set => Own.Letter = value; }

    public static string Folder => Path.Combine(Run.DataFolder, "reports");

    /// <summary>The address for reports. Null unless the domain is a web or mail address.</summary>
    internal static string? Address => Own.Address;

    private static State Own => Run.State<State>();

    /// <summary>Sets the address for reports, and starts to keep the last lines of the log for them.</summary>
    public static void Install(string? appId, string? domain, IReadOnlyDictionary<string, object> configuration)
    {
        Calls.Note(Service, $"install {appId} {domain} {string.Join(' ', configuration.Select(pair => $"{pair.Key}={pair.Value}"))}");
        Own.Address = Links.IsWebOrMail(domain) ? domain : domain?.Contains('@') == true ? $"mailto:{domain}" : null;
        Log.Hook += line => Calls.Note(LogLines, line.Text);
    }

    public static void ShowQuestions(IReadOnlyDictionary<string, string> data, Action? closed = null) => Show(data, false, null, closed);
    public static void ShowConversation(IReadOnlyDictionary<string, string> data, Action? closed = null) => Show(data, true, null, closed);
    public static void ShowPage(string key) => Show(Own.Data, false, key, null);

    public static void RegisterToken(string token) => Calls.Note(Service, "token");
    public static void HandlePush(IReadOnlyDictionary<string, object> data) => Calls.Note(Service, $"push {string.Join(' ', data.Keys)}");

    /// <summary>Reports 0 unread messages, because nobody answers here.</summary>
    public static void RequestUnread(bool fromServer, Action<int>? done = null)
    {
        Calls.Note(Service, "unread");
        Answer.Later(() => done?.Invoke(0));
    }

    /// <summary>Copies the report to the clipboard, and saves it in a file. Returns false if the file could not be written.</summary>
    internal static bool SaveReport(string message, IEnumerable<string> data)
    {
        string[] lines = [message.Trim(), "", .. data, "", "The last lines of the log:", .. Calls.Of(LogLines)];
        Run.Outside.Clipboard = Own.Report = string.Join('\n', lines);
        try
        {
            Directory.CreateDirectory(Folder);
            string name = $"help-{Run.Clock.Now.ToString("yyyy-MM-dd-HHmmss", CultureInfo.InvariantCulture)}.txt";
            File.WriteAllText(Path.Combine(Folder, name), Own.Report);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The report cannot be saved: {error.Message}");
            return false;
        }
    }

    private static void Show(IReadOnlyDictionary<string, string> data, bool writes, string? page, Action? closed)
    {
        Own.Data = data.ToDictionary();
        new HelpSheet(Own.Data, closed) { OpensOnWriting = writes, FirstPage = page }.Open();
    }
}
