using System.Text;

namespace Lexiglade.Net;

/// <summary>Sends the game's HTTP requests, from the main thread. Does not retry, authenticate, parse or log.</summary>
/// <remarks>A time-out counts seconds in which nothing more was downloaded. An error status keeps the server's reply.</remarks>
public static partial class WebRequestHelper
{
    public const string CANCELED = "canceled";
    public const string TIME_OUT = "timeout";
    public const string CONTENT_TYPE = "Content-Type";
    public const string TEXT_PLAIN = "text/plain";
    public const string APP_OCTET_STREAM = "application/octet-stream";

    /// <summary>How long a reply may take in all, in seconds. Only the download of a file may take longer.</summary>
    private const double LongestReply = 30;

    /// <summary>
    /// In seconds. A frame that took this long does not count as waiting, because the game was stuck or in the background.
    /// </summary>
    private const double Stall = .5;

    private sealed class State
    {
        public readonly HashSet<int> RunningReqs = [];
        public readonly HashSet<int> StopReqs = [];
        public int NextReqId = 1;
    }

    private static State Own => Run.State<State>();

    public static Task<(WebRequestError error, Dictionary<string, string>? resp)> Head(string? url, float timeout) =>
        Await(new Transfer(HttpMethod.Head, url), timeout, done => done.Headers);

    public static Task<(WebRequestError error, string? resp)> Get(string? url, float timeout) =>
        Await(new Transfer(HttpMethod.Get, url), timeout, done => done.Text);

    public static Task<(WebRequestError error, string? resp)> Post(
        string? url, string? data, float timeout, IReadOnlyDictionary<string, string>? headers) => Post(url, Utf8(data), timeout, headers);

    /// <summary>Compresses the body. The caller's headers must name the encoding.</summary>
    public static Task<(WebRequestError error, string? resp)> PostForGzip(
        string? url, string? uriFormData, float timeout, IReadOnlyDictionary<string, string>? headers) =>
        Post(url, string.IsNullOrEmpty(uriFormData) ? null : GZipCompressor.Compress(uriFormData), timeout, headers);

    /// <summary>Without <paramref name="headers"/>, the body is sent as plain text.</summary>
    public static Task<(WebRequestError error, string? resp)> Post(
        string? url, byte[]? rawData, float timeout, IReadOnlyDictionary<string, string>? headers) =>
        Await(CreatePostRequest(url, rawData, headers ?? OfType(TEXT_PLAIN)), timeout, done => done.Text);

    public static Task<(WebRequestError error, byte[]? resp)> Post(string? url, byte[]? data, float timeout) =>
        Await(CreatePostRequest(url, data, OfType(APP_OCTET_STREAM)), timeout, done => done.Bytes);

    /// <summary>An id that is not running is ignored.</summary>
    public static void StopRequest(int reqId)
    {
        if (Own.RunningReqs.Contains(reqId))
            Own.StopReqs.Add(reqId);
    }

    public static void CancelAllRequest() => Own.StopReqs.UnionWith(Own.RunningReqs);

    private static byte[]? Utf8(string? text) => string.IsNullOrEmpty(text) ? null : Encoding.UTF8.GetBytes(text);
    private static Dictionary<string, string> OfType(string contentType) => new() { [CONTENT_TYPE] = contentType };

    private static Transfer CreatePostRequest(string? url, byte[]? data, IReadOnlyDictionary<string, string> headers) =>
        new(HttpMethod.Post, url, data, headers);

    private static async Task<(WebRequestError, T?)> Await<T>(Transfer transfer, float timeout, Func<Transfer, T> payload) where T : class
    {
        using (transfer)
        {
            return await WaitForRequest(transfer, timeout, ++Own.NextReqId, null) switch
            {
                CustomError.TimeOut => (WebRequestError.Network(TIME_OUT), null),
                CustomError.Cancel => throw new OperationCanceledException("Canceled"),
                _ => (transfer.Error, payload(transfer)),
            };
        }
    }

    private static async Task<CustomError> WaitForRequest(Transfer transfer, float timeout, int reqId, ProgressCallback? progress)
    {
        var (own, clock) = (Own, Run.Clock);
        double idle = 0, total = 0, lastPass = clock.RealTime;
        int firstFrame = clock.Frame;
        float seen = 0;
        bool timedOut = false;

        bool Pass()
        {
            double passed = clock.Frame == firstFrame ? 0 : clock.RealTime - lastPass;
            lastPass = clock.RealTime;
            passed = passed < Stall ? passed : 0;
            (idle, total) = (idle + passed, total + passed);
            if (transfer.IsDone || own.StopReqs.Contains(reqId))
                return true;

            if (transfer.Progress != seen)
            {
                (seen, idle) = (transfer.Progress, 0);
                Log.Guard(share => progress?.Invoke(share), seen);
            }

            return timedOut = idle > timeout || (total > Math.Max(LongestReply, timeout) && !transfer.IsFile);
        }

        own.RunningReqs.Add(reqId);
        transfer.Send().Forget();

        // Wait for the next frame even if the request fails at once. The caller must get the request's id before the callback runs.
        await Wait.NextFrame;
        await Wait.Until(Pass);
        own.RunningReqs.Remove(reqId);
        bool stopped = own.StopReqs.Remove(reqId);
        return timedOut ? CustomError.TimeOut : stopped ? CustomError.Cancel : CustomError.None;
    }
}
