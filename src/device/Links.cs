namespace Lexiglade.Device;

/// <summary>Opens addresses in the player's browser or mail program, or in the device's store or help desk.</summary>
public static class Links
{
    public static bool CanOpen(string? address) => IsWebOrMail(address) || IsStore(address) || HelpPageOf(address) != null;

    /// <summary>Whether an address may leave the game. Some come from servers, and a "file:" address could start a program.</summary>
    public static bool IsWebOrMail(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto";

    /// <summary>Opens an address. Logs a line and returns false if that fails.</summary>
    public static bool Open(string address)
    {
        if (HelpPageOf(address) is { } key)
            HelpDesk.ShowPage(key);
        else if (IsStore(address))
            StorePage.Show();
        else if (!IsWebOrMail(address) || !Run.Outside.OpenLink(address))
        {
            Log.Info($"Nothing here opens the link '{address}'.");
            return false;
        }

        return true;
    }

    public static void OpenStore(string appId) => Open($"{StorePage.Scheme}//details?id={Uri.EscapeDataString(appId)}");

    private static bool IsStore(string? address) => address?.StartsWith(StorePage.Scheme, StringComparison.Ordinal) == true;

    private static string? HelpPageOf(string? address) =>
        address?.StartsWith(HelpDesk.Scheme, StringComparison.Ordinal) == true ? address[HelpDesk.Scheme.Length..] : null;
}
