/*
 * Routes requests by address: those under the own server's address go to its Inside handler or
 * over the network without following redirects, and the rest go to the web.
 */
using System.Net;

namespace Lexiglade.Engine;

/// <summary>Sends each request to the program's own server or to the web. Each has a handler, which is made at its first use.</summary>
internal sealed class DesktopHttp(OwnServer? server, Outside outside) : HttpMessageHandler
{
    private readonly Lazy<HttpMessageInvoker> web = new(() => Connect(redirects: true, proxy: true));

    private readonly Lazy<HttpMessageInvoker> own = new(() => Connect(redirects: false, proxy: true));
    private readonly Lazy<HttpMessageInvoker> direct = new(() => Connect(redirects: false, proxy: false));

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        // The slash ends the host name or port; without it, an address with port 80 would also
        // match port 8080.
        if (server == null || !request.RequestUri!.AbsoluteUri.StartsWith($"{server.Address}/", StringComparison.Ordinal))
            return web.Value.SendAsync(request, cancellation);

        // Plain HTTP to the own server bypasses the proxy; HTTPS does so only if IsOwnServerDirect
        // is set.
        var way = request.RequestUri.Scheme == Uri.UriSchemeHttps && !outside.IsOwnServerDirect ? own : direct;
        // If Inside is null or returns null, the request goes over the network.
        return server.Inside?.Invoke(request, cancellation) ?? way.Value.SendAsync(request, cancellation);
    }

    private static HttpMessageInvoker Connect(bool redirects, bool proxy) => new(new SocketsHttpHandler
    {
        AllowAutoRedirect = redirects,
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        UseCookies = false,
        UseProxy = proxy,
    });
}
