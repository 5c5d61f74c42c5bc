using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.Extensions.Hosting;
using HttpProtocols = Microsoft.AspNetCore.Server.Kestrel.Core.HttpProtocols;

namespace Lexiglade.Server;

/// <summary>Runs the server on its own. Passes every request from Kestrel to the back end, and calls its Tick on a timer.</summary>
public sealed class WebHost : IAsyncDisposable
{
    /// <summary>An environment variable, because everyone on a machine can read a command line.</summary>
    private const string CertificatePassword = "LEXIGLADE_CERTIFICATE_PASSWORD";

    private readonly Backend backend;
    private readonly Senders senders;
    private readonly WebApplication app;
    private readonly ITimer ticks;

    private WebHost(Backend backend, Senders senders, WebApplication app)
    {
        (this.backend, this.senders, this.app) = (backend, senders, app);
        app.Run(Serve);
        ticks = TimeProvider.System.CreateTimer(_ => Tick(), null, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(1));
    }

    /// <summary>The address with its real port, also if port 0 let the system choose one.</summary>
    public string Address => app.Urls.First();

    /// <param name="certificate">A PEM file with the key and the certificate chain, or a PKCS #12 file.</param>
    /// <exception cref="OperatorError">The address or the certificate cannot be used.</exception>
    public static async Task<WebHost> Start(Backend backend, string listen, string? certificate = null)
    {
        if (!Uri.TryCreate(listen, UriKind.Absolute, out var address) || address is not { Scheme: "http" or "https", PathAndQuery: "/" })
            throw new OperatorError($"'{listen}' is no address like http://127.0.0.1:7420");

        if (address.Scheme == "https" != (certificate != null))
            throw new OperatorError("An https address and --certificate go together.");

        // Kestrel would listen on all addresses of this machine for any other name.
        string bound = BindingAddress.Parse(listen).Host;
        if (!bound.Equals("localhost", StringComparison.OrdinalIgnoreCase) && !IPAddress.TryParse(bound, out _))
            throw new OperatorError($"'{bound}' is a name. Write the IP address to listen on, or 0.0.0.0 for all of this machine.");

        var secure = certificate == null ? null : Load(certificate);
        var senders = new Senders(backend);
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().UseKestrelHttpsConfiguration().UseUrls(listen).ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBufferSize = Limits.SmallBody;
            kestrel.ConfigureEndpointDefaults(endpoint =>
            {
                // HTTP/2 would allow a hundred requests in one connection. The game does not use it.
                endpoint.Protocols = HttpProtocols.Http1;
                endpoint.Use(next => connection => senders.Admit(connection, next));
            });
            kestrel.ConfigureHttpsDefaults(https => secure?.Invoke(https));
        });

        var host = new WebHost(backend, senders, builder.Build());
        try
        {
            await host.app.StartAsync();
            return host;
        }
        catch (Exception error) when (error is IOException or SocketException or InvalidOperationException)
        {
            await host.DisposeAsync();
            throw new OperatorError($"The server cannot listen on {listen}: {error.Message}");
        }
    }

    /// <summary>Waits for Ctrl+C or a signal to stop.</summary>
    /// <exception cref="OperatorError">The server has stopped because its file is damaged.</exception>
    public async Task UntilStopped()
    {
        await app.WaitForShutdownAsync();
        if (backend.Damage != null)
            throw backend.Damage;
    }

    public async ValueTask DisposeAsync()
    {
        await ticks.DisposeAsync();
        await app.StopAsync();
        await app.DisposeAsync();
        senders.Dispose();
    }

    private static Action<HttpsConnectionAdapterOptions> Load(string file)
    {
        try
        {
            X509Certificate2Collection chain = [];
            byte[] bundle = File.ReadAllBytes(file);
            string? password = Environment.GetEnvironmentVariable(CertificatePassword);
            if (bundle.AsSpan().IndexOf("-----BEGIN"u8) >= 0)
            {
                // Convert it to PKCS #12, because Windows cannot use a key from a PEM file for a server.
                chain.ImportFromPemFile(file);
                using var keyed = X509Certificate2.CreateFromPemFile(file);
                (bundle, password) = (keyed.Export(X509ContentType.Pkcs12), null);
            }

            chain.AddRange(X509CertificateLoader.LoadPkcs12Collection(bundle, password));
            var own = chain.FirstOrDefault(each => each.HasPrivateKey) ?? throw new CryptographicException("It holds no private key.");
            return https => (https.ServerCertificate, https.ServerCertificateChain) = (own, chain);
        }
        catch (Exception error) when (error is CryptographicException or IOException or ArgumentException)
        {
            throw new OperatorError($"The certificate {file} cannot be used: {error.Message}");
        }
    }

    private void Tick()
    {
        backend.Tick();
        if (backend.Damage != null)
            app.Lifetime.StopApplication();
    }

    private async Task Serve(HttpContext context)
    {
        // End held requests when the server stops, because it would otherwise wait for them.
        using var gone = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted, app.Lifetime.ApplicationStopping);
        Reply reply;
        bool isRefused = false;
        try
        {
            var call = await Read(context, gone.Token);
            reply = await await senders.Answer(call, gone.Token);

            // A client may take hours to fetch a large reply, and the server has to keep it in memory for that time.
            if (reply.Body.Length > Limits.SmallBody)
                Take(context, call.From!, "reply bytes", reply.Body.Length, Limits.ReplyBytesAtOnce);
        }
        catch (Refusal refusal)
        {
            (reply, isRefused) = (refusal.Reply, true);
        }
        catch (BadHttpRequestException error)
        {
            reply = (error.StatusCode == StatusCodes.Status413PayloadTooLarge ? Refusal.TooLarge() : Refusal.Malformed()).Reply;
        }
        catch (Exception error) when (error is OperationCanceledException or IOException)
        {
            context.Abort();
            return;
        }

        (context.Response.StatusCode, context.Response.ContentType) = (reply.Status, reply.Type);
        context.Response.ContentLength = reply.Body.Length;
        context.Response.Headers.CacheControl = "no-store";
        await context.Response.Body.WriteAsync(reply.Body);
        if (isRefused)
            await ReadRest(context, gone.Token);
    }

    /// <summary>
    /// Reads the rest of a refused body, because a sender who is cut off in the middle may never see the reply.
    /// Does so for one body of each address at a time: thirty large ones on a fast network would take every processor.
    /// </summary>
    private async Task ReadRest(HttpContext context, CancellationToken cancellation)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        patience.CancelAfter(TimeSpan.FromSeconds(5));
        using var place = senders.TryTake("refused bodies", NameOf(context), 1, 1);
        try
        {
            var body = context.Request.BodyReader;
            while (place != null || context.Request.ContentLength <= Limits.SmallBody)
            {
                var piece = await body.ReadAsync(patience.Token);
                body.AdvanceTo(piece.Buffer.End);
                if (piece.IsCompleted)
                    return;
            }
        }
        catch (BadHttpRequestException)
        {
            // The body is too long for this request. Kestrel closes the connection after the reply.
            return;
        }
        catch (Exception error) when (error is OperationCanceledException or IOException)
        {
            // The sender is too slow, or gone.
        }

        context.Abort();
    }

    private async Task<Call> Read(HttpContext context, CancellationToken cancellation)
    {
        // Use the target as it was sent. The request's own path is already unescaped, and would be unescaped twice.
        var request = context.Request;
        string target = context.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget;
        if (!Uri.TryCreate(target.StartsWith('/') ? $"http://server{target}" : target, UriKind.Absolute, out var address))
            throw new BadHttpRequestException("The address cannot be read.");

        string from = NameOf(context);
        Take(context, from, "requests", 1, backend.Settings.Connections);
        var headers = request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString());
        var head = new Call(request.Method, address, headers, []) { From = from };

        int longest = backend.LongestBody(request.Method, address.AbsolutePath);
        context.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = longest;
        if (longest > Limits.Body)
            Take(context, from, "long bodies", 1, 1);

        using var body = new MemoryStream();
        for (bool isWelcome = false; ;)
        {
            if (!isWelcome && (request.ContentLength ?? body.Length) > Limits.SmallBody)
            {
                isWelcome = backend.RefusalOf(head) is { } refused ? throw new Refusal(refused) : true;
                if (longest <= Limits.Body)
                    Take(context, from, "bytes", (int)Math.Min(request.ContentLength ?? longest, longest), Limits.BytesAtOnce);
            }

            var piece = await request.BodyReader.ReadAsync(cancellation);
            foreach (var part in piece.Buffer)
                body.Write(part.Span);

            request.BodyReader.AdvanceTo(piece.Buffer.End);
            if (piece.IsCompleted)
                return head with { Body = body.ToArray() };
        }
    }

    private string NameOf(HttpContext context) =>
        senders.NameOf(context.Connection.RemoteIpAddress!, context.Request.Headers["X-Forwarded-For"].ToString());

    /// <summary>Counts the amount for the sender until the reply is sent.</summary>
    /// <exception cref="Refusal">The sender would then have more than it may.</exception>
    private void Take(HttpContext context, string from, string what, int amount, int most) =>
        context.Response.RegisterForDispose(senders.TryTake(what, from, amount, most) ?? throw Refusal.TooMany());
}
