namespace Lexiglade.Device;

/// <summary>The help desk's window: questions and answers on one tab, a message to the makers on the other.</summary>
public sealed class HelpSheet(IReadOnlyDictionary<string, string> data, Action? closed) : DeviceSheet
{
    public IReadOnlyList<HelpPage> Pages { get; } = HelpPage.ReadAll();
    public bool OpensOnWriting { get; init; }

    /// <summary>The key of the page that is unfolded at first.</summary>
    public string? FirstPage { get; init; }

    /// <summary>By which the server's operator knows the player; none before the game has started.</summary>
    public string? PlayerId => data.GetValueOrDefault("orrin_user_id") ?? data.GetValueOrDefault("vid");

    /// <summary>What goes with a message.</summary>
    public IEnumerable<string> Data =>
        [$"version: {Run.Outside.Facts.Version}", .. data.Where(entry => entry.Value != "").Select(entry => $"{entry.Key}: {entry.Value}")];

    /// <summary>What became of the message; empty until it is saved.</summary>
    public string Outcome { get; private set; } = "";

    public bool HasFile { get; private set; }
    public bool CanSend => HelpDesk.Address != null;

    public override void Cancel() => Close(closed);

    public void CopyId() => Run.Outside.Clipboard = PlayerId ?? "";
    public void OpenFolder() => Run.Outside.OpenFolder(HelpDesk.Folder);

    public void Save(string message)
    {
        HasFile = HelpDesk.SaveReport(message, Data);
        Outcome = HasFile
            ? "Saved on this computer. Nobody sees it until you pass it on."
            : "It could not be saved, but it is on the clipboard.";
        TellChange();
    }

    /// <summary>The report waits on the clipboard, to be pasted there.</summary>
    public void Send(string message)
    {
        Save(message);
        if (HelpDesk.Address is { } address)
            Links.Open(address);
    }
}
