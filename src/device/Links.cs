namespace Lexiglade.Device;

/// <summary>Hands addresses to the player's browser or mail program.</summary>
public static class Links
{
    private sealed class State
    {
        public string StorePage = "";
    }

    /// <summary>The address to which an app's id is added to give its page in the store. The desktop has none.</summary>
    public static string StorePage { get => Run.State<State>().StorePage; set => Run.State<State>().StorePage = value; }

    public static bool HasStore => StorePage.Length > 0;

    public static bool CanOpen(string? address) => IsWebOrMail(address) || HelpPageOf(address) != null;

    /// <summary>Only these leave the game. Some addresses come from servers, and a "file:" one would start a program.</summary>
    public static bool IsWebOrMail(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto";

    public static void Open(string address)
    {
        if (HelpPageOf(address) is { } key)
            HelpDesk.ShowPage(key);
        else if (!IsWebOrMail(address) || !Run.Outside.OpenLink(address))
            Log.Info($"Nothing here opens the link '{address}'.");
    }

    public static void OpenStore(string appId)
    {
        if (HasStore)
            Open(StorePage + Uri.EscapeDataString(appId));
        else
            Log.Info($"There is no store here that has a page for '{appId}'.");
    }

    private static string? HelpPageOf(string? address) =>
        address?.StartsWith(HelpDesk.Scheme, StringComparison.Ordinal) == true ? address[HelpDesk.Scheme.Length..] : null;
}
