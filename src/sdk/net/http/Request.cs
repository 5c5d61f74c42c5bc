/*
 * Starts requests in two steps: ConfigureRequest builds a Transfer from the address, the body and
 * the waiting headers, then CallBack or WaitForRequestPostAsyncInternal sends it, takes the reply
 * and disposes it. SetHeader only fills a shared store, and the next request built here takes all
 * of it, whichever method builds it, so set headers directly before the call they belong to. They
 * are taken before the first await, so the store is empty again when GET, PUT, POST or PostAsync
 * returns.
 */
using System.Net;
using System.Text;

namespace Lexiglade.Net;

/// <summary>The older methods for GET, PUT and POST, with a fixed time-out and with headers that are set for one request.</summary>
/// <remarks>A callback also gets the reply to an error status. If no reply comes, that is logged and the callback is not called.</remarks>
public static class Request
{
    /// <summary>
    /// Covers the whole exchange, reply body included, and also limits CorvellaRequest.
    /// </summary>
    internal const double TimeOutSeconds = 3;

    private const string FormType = "application/x-www-form-urlencoded";

    private static readonly ArgumentCheck Check = new(nameof(Request));

    private sealed class State
    {
        /// <summary>
        /// Names are compared with case here, but ConfigureRequest ignores case: X-Id and x-id can
        /// both wait, and one replaces the other there.
        /// </summary>
        public readonly Dictionary<string, string> Headers = [];
    }

    /// <summary>Sets a header for the next request only.</summary>
    /// <exception cref="ArgumentException">The name is set already.</exception>
    public static void SetHeader(string name, string value)
    {
        Check.NotEmpty(name);
        Check.NotEmpty(value);
        Run.State<State>().Headers.Add(name, value);
    }

    public static void GET(string url, Action<string>? callback = null)
    {
        Debugger.Log($"Request.Get url : {url}");
        WaitForRequestGet(url, callback).Forget();
    }

    public static void PUT(string url, byte[] body, Action<string>? callback = null)
    {
        Debugger.Log($"Request.Put url : {url}");
        Debugger.Log($"Request.Put data : {body}");
        WaitForRequestPut(url, "PUT", body, callback).Forget();
    }

    public static void PUT(string url, string method, byte[] body, Action<string>? callback = null)
    {
        Debugger.Log($"Request.Put({method}) url : {url}");
        Debugger.Log($"Request.Put({method}) data : {body}");
        WaitForRequestPut(url, method, body, callback).Forget();
    }

    public static void POST(string url, IReadOnlyDictionary<string, string> form, Action<string>? callback = null)
    {
        Debugger.Log($"Request.Post url : {url}");
        Debugger.Log($"Request.Post form: {form}");
        WaitForRequestPost(url, form, callback).Forget();
    }

    /// <summary>Returns the reply, or an empty text if the request failed.</summary>
    public static Task<string> PostAsync(string url, IReadOnlyDictionary<string, string> form)
    {
        Debugger.Log($"Request.PostAsync url : {url}");
        return WaitForRequestPostAsync(url, form);
    }

    /// <inheritdoc cref="PostAsync(string, IReadOnlyDictionary{string, string})"/>
    public static Task<string> PostAsync(string url, string json)
    {
        Debugger.Log($"Request.PostAsync url : {url}");
        return WaitForRequestPostAsync(url, json);
    }

    public static async Task WaitForRequestGet(string url, Action<string>? callback) =>
        await CallBack(ConfigureRequest(HttpMethod.Get, url), "Request::GET success!", callback);

    public static async Task WaitForRequestPut(string url, string method, byte[] body, Action<string>? callback)
    {
        var transfer = ConfigureRequest(new HttpMethod(method), url, body, WebRequestHelper.APP_OCTET_STREAM);
        await CallBack(transfer, "Request::PUT success!", callback);
    }

    public static async Task WaitForRequestPost(string url, IReadOnlyDictionary<string, string> form, Action<string>? callback) =>
        await CallBack(FormRequest(url, form), "Form upload complete!", callback);

    public static async Task<string> WaitForRequestPostAsync(string url, IReadOnlyDictionary<string, string> form) =>
        await WaitForRequestPostAsyncInternal(FormRequest(url, form));

    public static async Task<string> WaitForRequestPostAsync(string url, string json) =>
        await WaitForRequestPostAsyncInternal(ConfigureRequest(HttpMethod.Post, url, Encoding.UTF8.GetBytes(json), "application/json"));

    /// <summary>
    /// Owns the transfer: leaving the using block disposes it, which aborts a request that is still
    /// running after a time-out.
    /// </summary>
    private static async Task<string> WaitForRequestPostAsyncInternal(Transfer transfer)
    {
        using (transfer)
        {
            Log.Info("<color=red>send</color>");
            var error = await transfer.SendWithin(TimeOutSeconds);
            Log.Info("<color=red>sended</color>");
            if (error.text == null)
                return transfer.Text;

            // An error status ends here too: a 500 with a body logs its status line and returns an
            // empty text, unlike in CallBack.
            Debugger.Log(error.Level, error.text);
            return "";
        }
    }

    private static async Task CallBack(Transfer transfer, string done, Action<string>? callback)
    {
        using (transfer)
        {
            // The pattern holds for a failure that is no HTTP status, such as a time-out. A 404
            // has a text, but isHttpError is true, so it goes on to the callback with the server's
            // body.
            if (await transfer.SendWithin(TimeOutSeconds) is { text: not null, isHttpError: false } error)
            {
                Debugger.Log(error.Level, error.text);
                return;
            }

            Debugger.Log(done);
            callback?.Invoke(transfer.Text);
        }
    }

    private static Transfer FormRequest(string url, IReadOnlyDictionary<string, string> form)
    {
        // Names and values are escaped one by one before they are joined, so that an & or = inside
        // a value cannot split a field: the value x&y of field a becomes a=x%26y.
        string fields = string.Join('&', form.Select(field => $"{WebUtility.UrlEncode(field.Key)}={WebUtility.UrlEncode(field.Value)}"));
        return ConfigureRequest(HttpMethod.Post, url, Encoding.UTF8.GetBytes(fields), FormType);
    }

    /// <summary>Makes a request with the headers that were set for it, and clears them.</summary>
    private static Transfer ConfigureRequest(HttpMethod method, string url, byte[]? body = null, string? bodyType = null)
    {
        var waiting = Run.State<State>().Headers;
        // Ignoring case lets a waiting content-type replace the default Content-Type that is
        // written first.
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        if (bodyType != null)
            headers[WebRequestHelper.CONTENT_TYPE] = bodyType;

        foreach (var (name, value) in waiting)
            headers[name] = value;

        // Clearing comes after the copy and before the constructor, which throws on a header that
        // cannot be sent: a bad header then fails one request and does not stay for the next.
        waiting.Clear();
        return new Transfer(method, url, body, headers);
    }
}
