using System.Globalization;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Lexiglade.Engine;

/// <summary>Access to the real system and network for a desktop window. Each part is set up at its first use.</summary>
internal sealed partial class DesktopOutside(string productName, OwnServer? server = null) : Outside
{
    private const int MillisecondsBetweenLooks = 2000;

    private readonly bool isServerHere = server is { IsHere: true };
    private volatile bool reachable = true;
    private long nextLook;

    /// <summary>The last known state. A worker asks the system, because listing the adapters can take longer than a frame.</summary>
    public override bool IsReachable
    {
        get
        {
            if (isServerHere)
                return true;

            long now = Environment.TickCount64, due = Interlocked.Read(ref nextLook);
            if (now >= due && Interlocked.CompareExchange(ref nextLook, now + MillisecondsBetweenLooks, due) == due)
                Task.Run(() => reachable = HasNetwork());

            return reachable;
        }
    }

    public override HttpMessageHandler Http => LazyInitializer.EnsureInitialized(ref field, () => new DesktopHttp(server, this));

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override Facts Facts => field ??= new Facts
    {
        ProductName = productName,
        Version = typeof(Run).Assembly.GetName().Version!.ToString(fieldCount: 3),
        OperatingSystem = RuntimeInformation.OSDescription,
        DeviceModel = $"Desktop {RuntimeInformation.RuntimeIdentifier}",
        Locale = CultureInfo.CurrentCulture.Name is { Length: > 0 } locale ? locale : "en-US",
        MemoryMegabytes = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
    };

    /// <summary>Called with the text if the system shows no notification, so that the window can show it.</summary>
    public Action<string>? ShowOnWindow { get; set; }

    /// <summary>
    /// Returns the address if it is safe to open, or else null. Links can come from a server, and the system would also open files and
    /// start programs.
    /// </summary>
    public static string? SafeLink(string address, string? appScheme = null) =>
        Uri.TryCreate(address, UriKind.Absolute, out var link)
        && (link.Scheme is "http" or "https" or "mailto" || link.Scheme.Equals(appScheme, StringComparison.OrdinalIgnoreCase))
            ? link.AbsoluteUri
            : null;

    public override Task<string?> PickPicture() => PictureDialog.Show();

    public override void OpenFolder(string folder)
    {
        if (!Directory.Exists(folder) || !SDL_OpenURL(new Uri(folder).AbsoluteUri))
            Log.Warning($"The folder {folder} could not be opened.");
    }

    public override bool OpenLink(string address, string? appScheme = null)
    {
        if (SafeLink(address, appScheme) is not { } link)
        {
            Log.Info("A link was not opened: it is neither a web address nor a mail address.");
            return false;
        }

        if (SDL_OpenURL(link))
            return true;

        Log.Warning($"A link could not be opened: {SDL_GetError()}");
        return false;
    }

    // On Windows a notification would leave a key in the registry, and the game installs nothing.
    public override void Notify(string title, string text)
    {
        if (OperatingSystem.IsWindows() || !TryShowNotification(title, text))
            ShowOnWindow?.Invoke(text);
    }

    private static bool TryShowNotification(string title, string text)
    {
        try
        {
            return SDL_ShowNotification(title, text, image: 0, actions: 0, actionCount: 0) != 0;
        }
        catch (EntryPointNotFoundException)
        {
            return false;
        }
    }

    // The C# package lacks this function of the native library. It returns 0 if the desktop shows no notifications.
    [LibraryImport("SDL3", StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint SDL_ShowNotification(string title, string message, nint image, nint actions, int actionCount);

    private static bool HasNetwork()
    {
        try
        {
            return NetworkInterface.GetIsNetworkAvailable();
        }
        catch (NetworkInformationException)
        {
            // If the system does not know, only a request can tell.
            return true;
        }
    }
}
