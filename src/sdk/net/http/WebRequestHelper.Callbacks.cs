/*
 * Starts requests for callers that keep an id and do not await. The public overloads choose the
 * method, the body's type and the part of the reply to hand over; Begin numbers the request and
 * runs the wait in the background, and DownloadBundle puts the store on disk in front of it. An id
 * counts as running before it is returned, so StopRequest works at once. The callback comes a
 * frame later at the earliest, also after a stop or a time-out, and then with a null reply.
 */
namespace Lexiglade.Net;

// Methods that return the request's id at once, for StopRequest, and call back later.
public partial class WebRequestHelper
{
    public static int Head(string? url, float timeout, HeadCallback? callback) =>
        Begin(new Transfer(HttpMethod.Head, url), timeout, null, (error, done) => callback?.Invoke(error, done?.Headers));

    public static int Get(string? url, float timeout, GetCallback? callback, ProgressCallback? progressCallback = null) =>
        Begin(new Transfer(HttpMethod.Get, url), timeout, progressCallback, (error, done) => callback?.Invoke(error, done?.Text));

    /// <summary>
    /// The receiver must not be null, unlike a callback, because its methods are bound before the
    /// request starts.
    /// </summary>
    public static int Get(string? url, float timeout, IWebRequestReceiver receiver) =>
        Get(url, timeout, receiver.ReceiveWebResponse, receiver.ProgressDownload);

    /// <summary>
    /// Null or empty data becomes a null array, and the POST goes out with an empty body.
    /// </summary>
    public static int Post(string? url, string? data, float timeout, PostStringCallback? callback, ProgressCallback? progressCallback) =>
        Begin(CreatePostRequest(url, Utf8(data), OfType(TEXT_PLAIN)), timeout, progressCallback,
            (error, done) => callback?.Invoke(error, done?.Text));

    public static int Post(string? url, string? data, float timeout, IWebRequestReceiver receiver) =>
        Post(url, data, timeout, receiver.ReceiveWebResponse, receiver.ProgressDownload);

    public static int Post(string? url, byte[]? data, float timeout, PostBinaryCallback? callback, ProgressCallback? progressCallback) =>
        Begin(CreatePostRequest(url, data, OfType(APP_OCTET_STREAM)), timeout, progressCallback,
            (error, done) => callback?.Invoke(error, done?.Bytes));

    public static int DownloadAssetBundle(
        string? url, float timeout, AssetBundleCallback? callback, ProgressCallback? progressCallback = null) =>
        DownloadBundle(url, null, timeout, callback, progressCallback);

    /// <summary>Downloads a bundle, and stores it under its hash. A bundle that is stored already is not downloaded again.</summary>
    public static int DownloadAssetBundle(
        string? url, UInt128 hash, float timeout, AssetBundleCallback? callback, ProgressCallback? progressCallback = null) =>
        DownloadBundle(url, Path.Combine(Run.DataFolder, "bundles", $"{hash:x32}"), timeout, callback, progressCallback);

    public static int DownloadAssetBundle(string? url, float timeout, IAssetBundleDownloadReceiver receiver) =>
        DownloadAssetBundle(url, timeout, receiver.ReceiveDownload, receiver.ProgressDownload);

    public static int DownloadAssetBundle(string? url, UInt128 hash, float timeout, IAssetBundleDownloadReceiver receiver) =>
        DownloadAssetBundle(url, hash, timeout, receiver.ReceiveDownload, receiver.ProgressDownload);

    /// <param name="deliver">Gets null instead of the transfer if the request was stopped or timed out.</param>
    private static int Begin(Transfer transfer, float timeout, ProgressCallback? progress, Action<WebRequestError, Transfer?> deliver)
    {
        // Shares the counter with the awaited methods, so that ids of both kinds do not clash. It
        // is raised before use: from 1, the first id is 2.
        int reqId = ++Own.NextReqId;
        Deliver().Forget();
        return reqId;

        async Task Deliver()
        {
            using (transfer)
            {
                var verdict = await WaitForRequest(transfer, timeout, reqId, progress);
                // None means that the wait ended by itself, not that it went well: a refused
                // connection or a 404 also comes here, and transfer.Error tells.
                if (verdict == CustomError.None)
                    deliver(transfer.Error, transfer);
                else
                    deliver(WebRequestError.Network(verdict == CustomError.Cancel ? CANCELED : TIME_OUT), null);
            }
        }
    }

    private static int DownloadBundle(
        string? url, string? cacheFile, float timeout, AssetBundleCallback? callback, ProgressCallback? progress)
    {
        var cached = ReadCached(cacheFile);
        // IsFile raises the size limit from 4 to 64 MB and lifts the limit on total time, but not
        // the one on idle time. A stored bundle uses a finished transfer, so that its caller also
        // gets the id first and the callback later.
        var transfer = cached == null ? new Transfer(HttpMethod.Get, url) { IsFile = true } : Transfer.NotNeeded();
        return Begin(transfer, timeout, progress, (error, done) =>
        {
            // A stored bundle passes this test, as its transfer has no error, and is then
            // preferred to done.Bytes, which is empty in that case.
            if (done == null || error.text != null)
                callback?.Invoke(error, null);
            else if ((cached ?? Unpack(done.Bytes, cacheFile)) is { } bundle)
                callback?.Invoke(error, bundle);
            else
                callback?.Invoke(WebRequestError.Unusable("The reply is no content bundle."), null);
        });
    }

    private static ContentBundle? ReadCached(string? file)
    {
        try
        {
            return File.Exists(file) ? new ContentBundle(File.ReadAllBytes(file)) : null;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // Ignore a damaged copy. The download replaces it.
            return null;
        }
    }

    private static ContentBundle? Unpack(byte[] bytes, string? cacheFile)
    {
        ContentBundle? bundle = null;
        try
        {
            // Parsing comes first, so that bytes that are no archive throw before they can be
            // written to the store.
            bundle = new ContentBundle(bytes);
            if (cacheFile == null)
                return bundle;

            Directory.CreateDirectory(Path.GetDirectoryName(cacheFile)!);
            File.WriteAllBytes(cacheFile, bytes);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // The bundle can be used now, even if it could not be stored.
        }

        return bundle;
    }
}
