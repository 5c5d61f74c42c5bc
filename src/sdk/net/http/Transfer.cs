using System.Text;

namespace Lexiglade.Net;

/// <summary>One HTTP request, with its reply in memory. Sending never throws. <see cref="Dispose"/> aborts the request.</summary>
internal sealed class Transfer : IDisposable
{
    private const int LongestReply = 4 << 20, LongestFile = 64 << 20;
    private const int Chunk = 16 << 10;

    private readonly HttpRequestMessage request;
    private readonly CancellationTokenSource abort = CancellationTokenSource.CreateLinkedTokenSource(Run.Ending);

    /// <exception cref="FormatException">A header cannot be sent.</exception>
    public Transfer(HttpMethod method, string? url, byte[]? body = null, IReadOnlyDictionary<string, string>? headers = null)
    {
        bool sound = Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https";
        request = new HttpRequestMessage(method, sound ? address : null);
        if (body != null || method == HttpMethod.Post)
            request.Content = new ByteArrayContent(body ?? []);

        foreach (var (name, value) in headers ?? new Dictionary<string, string>())
            SetHeader(name, value);
    }

    /// <summary>The reply is a file to keep, and may be longer than any other.</summary>
    public bool IsFile { get; init; }

    public bool IsDone { get; private set; }
    public WebRequestError Error { get; private set; }

    /// <summary>The HTTP status of the reply, or 0 before there is one.</summary>
    public int Status { get; private set; }

    public byte[] Bytes { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>From 0 to 1. A reply of unknown length only comes nearer to 1 with every piece.</summary>
    public float Progress { get; private set; }

    /// <summary>Makes a transfer that is already done, for a caller that needs no request.</summary>
    public static Transfer NotNeeded() => new(HttpMethod.Get, null) { IsDone = true };

    public async Task Send()
    {
        if (IsDone)
            return;

        try
        {
            await Exchange();
        }
        catch (InvalidDataException error)
        {
            Error = WebRequestError.Unusable(error.Message);
        }
        catch (Exception error)
        {
            Error = WebRequestError.Network(string.IsNullOrWhiteSpace(error.Message) ? error.GetType().Name : error.Message);
        }

        IsDone = true;
    }

    /// <summary>Sends the request, waits at most this long for the whole reply, and returns how it ended.</summary>
    public async Task<WebRequestError> SendWithin(double seconds) =>
        await Send().Within(seconds) ? Error : WebRequestError.Network("Request timeout");

    public void Abort() => abort.Cancel();

    public void Dispose()
    {
        abort.Cancel();
        abort.Dispose();
        request.Dispose();
    }

    private async Task Exchange()
    {
        if (request.RequestUri == null)
            throw new HttpRequestException("Malformed URL");

        var cancellation = abort.Token;
        using var client = new HttpMessageInvoker(Run.Outside.Http, disposeHandler: false);
        using var response = await client.SendAsync(request, cancellation);
        Status = (int)response.StatusCode;
        foreach (var (name, values) in response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated))
            Headers[name] = values.ToString();

        await ReadBody(response.Content, cancellation);

        // A redirect only arrives here when it could not be followed: it leads in a circle, nowhere, or from https to http.
        if (!response.IsSuccessStatusCode)
            Error = WebRequestError.Http(Status, $"HTTP/{response.Version} {Status} {response.ReasonPhrase}");
    }

    private async Task ReadBody(HttpContent content, CancellationToken cancellation)
    {
        var (announced, longest) = (content.Headers.ContentLength, IsFile ? LongestFile : LongestReply);
        await using var stream = await content.ReadAsStreamAsync(cancellation);
        using var body = new MemoryStream();
        byte[] piece = new byte[announced is > 0 and < Chunk ? announced.Value : Chunk];
        while (await stream.ReadAsync(piece, cancellation) is > 0 and var count)
        {
            if (body.Length + count > longest)
                throw new HttpRequestException("The reply is too long.");

            body.Write(piece, 0, count);
            Progress = Math.Min(1, (float)body.Length / (announced > 0 ? announced.Value : body.Length + Chunk));
        }

        Bytes = body.ToArray();
    }

    // Values are not checked by the library, because a session key may contain any text. A line break is refused: it could add a header.
    private void SetHeader(string name, string value)
    {
        bool taken = !value.AsSpan().ContainsAny('\r', '\n')
            && (request.Headers.TryAddWithoutValidation(name, value)
                || (request.Content?.Headers.TryAddWithoutValidation(name, value) ?? false));
        if (!taken)
            throw new FormatException($"The header '{name}' cannot be sent.");
    }
}
