/*
 * Sends HTTP requests to the current server and turns failures of network, status or format into a
 * HostedException whose kind tells callers whether to try again. Send gets a token from
 * HostedSignIn and passes it to SendWith, which makes one exchange and collects the body through
 * ReadBody. InTime guards each network wait, and cancels the exchange through the shared abort
 * source when the server stays silent. Persist and Read are separate helpers: one repeats an
 * attempt, the other parses the returned bytes.
 */
using System.Net;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Device;

/// <summary>One request to the hosted services. Uses the run's network and clock, on the main thread.</summary>
/// <param name="Path">The escaped part of the address after "/hosted/".</param>
internal sealed record HostedRequest(string Method, string Path, byte[]? Body = null, string Type = "application/json")
{
    public const double UsualPatience = 20;

    /// <summary>
    /// In bytes: 33,554,432 for the whole reply and 65,536 for one read.
    /// </summary>
    private const int LongestReply = 32 << 20, Chunk = 64 << 10;
    private const double LongestPause = 30;

    /// <summary>For how many seconds the server may send nothing.</summary>
    public double Patience { get; init; } = UsualPatience;

    /// <summary>Called with the number of bytes received, and the size of the reply.</summary>
    public Action<long, long>? Progress { get; init; }

    /// <exception cref="HostedException">The path contains "." or "..", which would lead to another route.</exception>
    public static string Escape(string path) => string.Join('/', path.Split('/', StringSplitOptions.RemoveEmptyEntries).Select(name =>
        name is "." or ".." ? throw new HostedException(HostedError.Invalid, $"'{path}' is no path.") : Uri.EscapeDataString(name)));

    /// <summary>Repeats a request, at growing intervals, until it succeeds or is refused for good.</summary>
    public static async Task<T> Persist<T>(Func<Task<T>> attempt, CancellationToken cancellation = default)
    {
        // The pauses are 1, 2, 4, 8 and 16 s, then 30 s each time, because 32 is cut to the limit.
        for (double pause = 1; ; pause = Math.Min(2 * pause, LongestPause))
        {
            try
            {
                // The await must stay inside the try, or a failure of the task would not be caught
                // here.
                return await attempt();
            }
            catch (HostedException error) when (error.Kind is HostedError.NoConnection or HostedError.NotSignedIn or HostedError.NotFound)
            {
                Log.Info($"The hosted services are asked again in {pause} s: {error.Message}");
            }

            // The token only ends this pause. An attempt must watch it by itself.
            await Wait.UnscaledSeconds(pause).AsTask(cancellation);
        }
    }

    /// <exception cref="HostedException">The reply is no JSON object.</exception>
    public static JObject Read(byte[] reply)
    {
        try
        {
            // Without this setting, a text that looks like a date would become a date token, and
            // callers that accept only strings would lose it. Text after the JSON value counts as
            // garbled too.
            var verbatim = new JsonSerializerSettings { DateParseHandling = DateParseHandling.None, CheckAdditionalContent = true };
            return JsonConvert.DeserializeObject<JToken>(Encoding.UTF8.GetString(reply), verbatim) as JObject ?? throw Garbled();
        }
        catch (JsonException)
        {
            throw Garbled();
        }
    }

    /// <summary>
    /// The kind is NoConnection, so Persist tries again after a garbled reply.
    /// </summary>
    public static HostedException Garbled() => new(HostedError.NoConnection, "The reply cannot be read.") { IsGarbled = true };

    /// <summary>Sends the request. Signs in first if necessary, and again if the server does not know the token any more.</summary>
    public async Task<byte[]> Send(CancellationToken cancellation = default)
    {
        // Callers may share one running sign-in, so a cancellation gives up only this wait and not
        // the sign-in.
        string token = await HostedSignIn.Token().WaitAsync(cancellation);
        try
        {
            return await SendWith(token, cancellation);
        }
        catch (HostedException error) when (error.Kind == HostedError.NotSignedIn)
        {
            // Naming the refused token lets HostedSignIn return a newer one that another caller
            // already got, instead of creating one more user. A second refusal goes to the caller.
            return await SendWith(await HostedSignIn.Token(refused: token).WaitAsync(cancellation), cancellation);
        }
    }

    /// <summary>
    /// Makes a single try. A null token leaves out the header; the sign-in itself needs this, as
    /// Send would ask for the user that is still being created.
    /// </summary>
    public async Task<byte[]> SendWith(string? token, CancellationToken cancellation = default)
    {
        using var abort = CancellationTokenSource.CreateLinkedTokenSource(Run.Ending, cancellation);
        using var request = new HttpRequestMessage(new HttpMethod(Method), $"{ServerAddress.Current}/hosted/{Path}");
        if (token != null)
            request.Headers.TryAddWithoutValidation("apiKey", token);

        if (Body != null)
            (request.Content = new ByteArrayContent(Body)).Headers.TryAddWithoutValidation("Content-Type", Type);

        try
        {
            // The handler belongs to the run and must outlive this request. The invoker does not
            // buffer the body, so ReadBody can limit it and report progress.
            using var client = new HttpMessageInvoker(Run.Outside.Http, disposeHandler: false);
            using var response = await InTime(client.SendAsync(request, abort.Token), abort);
            return response.IsSuccessStatusCode
                ? await ReadBody(response.Content, abort)
                : throw new HostedException(KindOf(response.StatusCode), $"{Method} {Path}: status {(int)response.StatusCode}")
                {
                    IsThrottled = response.StatusCode == HttpStatusCode.TooManyRequests,
                };
        }
        catch (Exception error) when (error is HttpRequestException or IOException or InvalidDataException)
        {
            // A cancelled transfer can also surface as a network error. The caller must then see a
            // cancellation, not a failure worth repeating.
            cancellation.ThrowIfCancellationRequested();
            throw new HostedException(HostedError.NoConnection, error.Message);
        }
    }

    /// <summary>
    /// Unlisted statuses, such as 429 or 500, become NoConnection, so Persist repeats them.
    /// </summary>
    private static HostedError KindOf(HttpStatusCode status) => status switch
    {
        HttpStatusCode.BadRequest => HostedError.Invalid,
        HttpStatusCode.Unauthorized => HostedError.NotSignedIn,
        HttpStatusCode.Forbidden => HostedError.NotAllowed,
        HttpStatusCode.NotFound => HostedError.NotFound,
        HttpStatusCode.PreconditionFailed => HostedError.Conflict,
        HttpStatusCode.RequestEntityTooLarge => HostedError.QuotaExceeded,
        _ => HostedError.NoConnection,
    };

    private async Task<byte[]> ReadBody(HttpContent content, CancellationTokenSource abort)
    {
        await using var stream = await content.ReadAsStreamAsync(abort.Token);
        using var body = new MemoryStream();
        // A reply of 100 bytes gets an array of 100, and one of unknown size gets a full chunk.
        // The minimum of 1 matters because a read into an empty array returns 0, which looks like
        // the end.
        byte[] piece = new byte[Math.Clamp(content.Headers.ContentLength ?? Chunk, 1, Chunk)];
        // Patience starts anew for each piece, so a long download may go on while data keeps
        // coming.
        while (await InTime(stream.ReadAsync(piece, abort.Token).AsTask(), abort) is > 0 and var count)
        {
            // Checked before the piece is stored. SendWith turns this exception into NoConnection.
            if (body.Length + count > LongestReply)
                throw new InvalidDataException("The reply is too long.");

            body.Write(piece, 0, count);
            // If the server gives no size, both numbers are the bytes received so far.
            Progress?.Invoke(body.Length, content.Headers.ContentLength ?? body.Length);
        }

        return body.ToArray();
    }

    private async Task<T> InTime<T>(Task<T> step, CancellationTokenSource abort)
    {
        // Awaiting the finished step returns its result or throws its own error.
        if (step.IsCompleted || await step.Within(Patience))
            return await step;

        abort.Cancel();
        throw new HostedException(HostedError.NoConnection, "The server is silent.") { TimedOut = true };
    }
}
