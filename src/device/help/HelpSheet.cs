namespace Lexiglade.Device;

/// <summary>The help desk's window: questions and answers on one tab, and a message to the makers on the other.</summary>
public sealed class HelpSheet(IReadOnlyDictionary<string, string> data, Action? closed) : DeviceSheet
{
    public IReadOnlyList<HelpPage> Pages { get; } = HelpPage.ReadAll();
    public bool OpensOnWriting { get; init; }

    /// <summary>The key of the page that is open at first.</summary>
    public string? FirstPage { get; init; }

    /// <summary>The id by which the server's operator can find the player. Null before the game has started.</summary>
    public string? PlayerId => data.GetValueOrDefault("orrin_user_id") ?? data.GetValueOrDefault("vid");

    /// <summary>The data that is added to a message.</summary>
    public IEnumerable<string> Data =>
        [$"version: {Run.Outside.Facts.Version}", .. data.Where(entry => entry.Value != "").Select(entry => $"{entry.Key}: {entry.Value}")];

    /// <summary>Tells the player what happened to the message. Empty until it is saved.</summary>
    public string Outcome { get; private set; } = "";

    public bool HasFile { get; private set; }
    public bool CanSend => HelpDesk.Address != null;

    public override void Cancel() => Close(closed);

    public void CopyId() => Run.Outside.Clipboard = PlayerId ?? "";
    public void OpenFolder() => Run.Outside.OpenFolder(HelpDesk.Folder);

    public void Save(string message)
    {
        HasFile = HelpDesk.SaveReport(message, Data);
        if (HasFile)
            HelpDesk.Letter = "";

        Outcome = HasFile
            ? "Saved on this computer. Nobody sees it until you pass it on."
            : "It could not be saved, but it is on the clipboard.";
        TellChange();
    }

    /// <summary>Saves the report, and opens the address for reports. The player can paste the report there from the clipboard.</summary>
    public void Send(string message)
    {
        Save(message);
        if (HelpDesk.Address is { } address)
            Links.Open(address);
    }
}
