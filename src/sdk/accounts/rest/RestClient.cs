using Lexiglade.Net;
using Q7RModule.Core;
using Q7RModule.SimpleJsonBase;

namespace Lexiglade.Accounts;

/// <summary>Posts the requests of every client of the back end, detects an expired session, and reads the replies.</summary>
/// <remarks>
/// Each service has a class <c>Backend</c>, which lists its endpoints and keeps one client per run. Its address and time-out stay those of
/// the first use. The clients differ mostly in what they log, which the callbacks do; see <see cref="RestClients"/>.
/// </remarks>
/// <param name="service">The service's name, which its log lines begin with.</param>
/// <param name="gzip">Bodies are compressed form texts instead of JSON.</param>
public sealed class RestClient(string service, float timeOutSec, bool gzip = false)
{
    public const string KeyHeader = "apiKey";

    private readonly Dictionary<string, string> headers = gzip
        ? new() { [WebRequestHelper.CONTENT_TYPE] = "application/x-www-form-urlencoded", ["Content-Encoding"] = "gzip" }
        : new() { [WebRequestHelper.CONTENT_TYPE] = "application/json" };

    /// <summary>The address that each endpoint's path follows.</summary>
    public string? Root { get; init; }

    /// <summary>False for a service that knows no account: its replies cannot end the session.</summary>
    public bool KnowsAccounts { get; init; } = true;

    /// <summary>Returns the error message for a header whose name or value is missing. An empty message is not reported.</summary>
    public Func<string, string>? MissingHeader { get; init; }

    /// <summary>Gives up a request once the player has been locked out for too long. Only for requests that can be repeated.</summary>
    public bool EndsWithLock { get; init; }

    public Action<RestExchange>? BeforeSending { get; init; }
    public Action<RestExchange>? AfterReply { get; init; }
    public Action<RestExchange>? BeforeReading { get; init; }

    /// <summary>Called when the transfer fails or the reply is empty. Without this callback, a verbose log line says which.</summary>
    public Action<RestExchange>? Failed { get; init; }

    /// <summary>Called when the reply cannot be read as the wanted type, with the reader's error message.</summary>
    public Action<RestExchange, string>? Unreadable { get; init; }

    /// <summary>Reads replies on a worker, because reading a long one would delay a frame.</summary>
    public bool ReadsOnWorker { get; init; }

    /// <summary>Sends the header with every later request of this client.</summary>
    public void SetHeader(string name, string? value)
    {
        Expect(name, nameof(name));
        Expect(value, nameof(value));
        headers[name] = value ?? "";
    }

    /// <summary>Posts to an endpoint that needs a session key. Returns null if there is no usable reply.</summary>
    public Task<T?> Post<T>(string path, string? sessionKey, string body) where T : class
    {
        SetHeader(KeyHeader, sessionKey);
        return Post<T>(path, body);
    }

    /// <summary>Posts to an endpoint that needs no session key. Returns null if there is no usable reply.</summary>
    public Task<T?> Post<T>(string path, string body) where T : class => CallRestApi<T>(Root + path, body).OrNoReply();

    /// <summary>Sends a request once. Throws only if it was cancelled or could not be made.</summary>
    /// <returns>The reply, whatever its result says. Null for an expired session, a failed transfer, an empty or unreadable
    /// reply.</returns>
    public async Task<T?> CallRestApi<T>(string apiUrl, string body)
    {
        var call = new RestExchange(apiUrl, body);
        BeforeSending?.Invoke(call);
        var (error, reply) = await ReplyInTime(gzip
            ? WebRequestHelper.PostForGzip(apiUrl, body, timeOutSec, headers)
            : WebRequestHelper.Post(apiUrl, body, timeOutSec, headers));
        (call.Error, call.Reply, call.IsOutage) = (error.text, reply, error.IsOutage);
        AfterReply?.Invoke(call);

        // Check this before the error, because the server sends the phrase in the body of an error reply.
        if (KnowsAccounts && reply?.Contains(ResponseMessages.SessionExpired, StringComparison.Ordinal) == true)
        {
            Debugger.Log("Session Expired !!");
            OrrinHelper.SetSessionExpire();
            return default;
        }

        if (!string.IsNullOrWhiteSpace(error.text) || string.IsNullOrWhiteSpace(reply))
        {
            (Failed ?? LogFailure)(call);
            return default;
        }

        BeforeReading?.Invoke(call);
        try
        {
            return ReadsOnWorker
                ? await Workers.Run(() => SimpleJsonConverter.Deserialize<T>(reply))
                : SimpleJsonConverter.Deserialize<T>(reply);
        }
        catch (Exception complaint)
        {
            Unreadable?.Invoke(call, complaint.Message);
            return default;
        }
    }

    /// <summary>Waits for the reply, but no longer than the player may be locked out if <see cref="EndsWithLock"/> is set.</summary>
    private async Task<(WebRequestError Error, string? Reply)> ReplyInTime(Task<(WebRequestError, string?)> request)
    {
        if (!EndsWithLock)
            return await request;

        await LockOut.Until(() => request.IsCompleted);
        if (request.IsCompleted)
            return await request;

        request.Forget();
        return (WebRequestError.Network(WebRequestHelper.TIME_OUT), null);
    }

    private void Expect(string? text, string part)
    {
        if (!string.IsNullOrEmpty(text))
            return;

        string complaint = MissingHeader?.Invoke(part) ?? $"{service} :: Backend :: SetHeader : {part} is null or empty";
        Debugger.Assert(complaint == "", complaint);
    }

    private void LogFailure(RestExchange call) => Debugger.Log(string.IsNullOrWhiteSpace(call.Error)
        ? $"{service} :: Backend :: resultStr is null or white space"
        : $"{service} :: Backend :: error.text : {call.Error}");
}
