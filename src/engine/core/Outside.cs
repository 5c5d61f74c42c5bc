using System.Collections.Concurrent;

namespace Lexiglade.Engine;

/// <summary>A run's access to everything outside it: network, clipboard, links, and facts about the program and the device.</summary>
public abstract class Outside
{
    private readonly ConcurrentDictionary<Type, object> modes = new();

    public abstract bool IsReachable { get; }

    /// <summary>Every HTTP request of the program goes through this handler.</summary>
    public abstract HttpMessageHandler Http { get; }

    public abstract string Clipboard { get; set; }
    public abstract Facts Facts { get; }

    /// <summary>Whether requests to the program's own server bypass the proxy even over https. Other requests are not affected.</summary>
    public bool IsOwnServerDirect { get; set; }

    public Sockets Sockets { get; set; } = new();
    public IReadOnlyList<string> Arguments { get; set; } = [];

    /// <summary>A size for this run's window in place of the player's, which is remembered. Set it before the first scene.</summary>
    public (int Width, int Height)? WindowSize { get; set; }

    /// <summary>The link with which the program was started, if any.</summary>
    public string? LaunchLink { get; set; }

    /// <summary>
    /// Returns the settings of type T, which tell how a service of the device behaves. A test or a script may change them. A headless host
    /// keeps them from run to run, so they may be set before the start.
    /// </summary>
    public T Mode<T>() where T : class, new() => (T)modes.GetOrAdd(typeof(T), static _ => new T());

    /// <summary>Shows a notification to a player who is not looking at the window.</summary>
    public abstract void Notify(string title, string text);

    /// <summary>Opens an address in the player's browser or mail program; false when that could not be done.</summary>
    /// <param name="appScheme">The scheme of another program, whose addresses are opened as well.</param>
    public abstract bool OpenLink(string address, string? appScheme = null);

    /// <summary>Lets the player pick a picture from their files; null when they pick none.</summary>
    public abstract Task<string?> PickPicture();

    /// <summary>Opens a folder in the desktop's file manager.</summary>
    public abstract void OpenFolder(string folder);
}
