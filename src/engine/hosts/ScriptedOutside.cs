using System.Net;
using System.Net.Sockets;

namespace Lexiglade.Engine;

/// <summary>An <see cref="Outside"/> that a test or a script controls. Nothing leaves the process.</summary>
public sealed class ScriptedOutside : Outside
{
    public ScriptedOutside() => (Http, Sockets) = (new Handler(this), new NoNames());

    public bool Online { get; set; } = true;
    public Facts Device { get; set; } = new();

    /// <summary>Handles every HTTP request. If null, no host is found.</summary>
    public Func<HttpRequestMessage, CancellationToken, Task<HttpResponseMessage>>? Peer { get; set; }

    public List<string> OpenedLinks { get; } = [];

    /// <summary>The file that the player picks; null when they close the dialog.</summary>
    public string? PickedPicture { get; set; }

    /// <summary>The link that the next run, and only that, is launched with.</summary>
    public string? NextLaunchLink { get; set; }

    public List<(string Title, string Text)> Notifications { get; } = [];

    public override bool IsReachable => Online;
    public override HttpMessageHandler Http { get; }
    public override string Clipboard { get; set; } = "";
    public override Facts Facts => Device;

    public override void Notify(string title, string text) => Notifications.Add((title, text));

    public override bool OpenLink(string address, string? appScheme = null)
    {
        if (DesktopOutside.SafeLink(address, appScheme) == null)
            return false;

        OpenedLinks.Add(address);
        return true;
    }

    public override Task<string?> PickPicture() => Task.FromResult(PickedPicture);

    public override void OpenFolder(string folder) => OpenedLinks.Add(new Uri(folder).AbsoluteUri);

    private sealed class NoNames : Sockets
    {
        public override Task<IPAddress[]> Resolve(string host) =>
            Task.FromException<IPAddress[]>(new SocketException((int)SocketError.HostNotFound));
    }

    private sealed class Handler(ScriptedOutside outside) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation) =>
            outside is { Online: true, Peer: { } peer }
                ? peer(request, cancellation)
                : Task.FromException<HttpResponseMessage>(NoHost());

        private static HttpRequestException NoHost() => new(HttpRequestError.NameResolutionError, "Cannot resolve the host.");
    }
}
