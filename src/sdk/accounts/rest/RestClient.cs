using Lexiglade.Net;
using Q7RModule.Core;
using Q7RModule.SimpleJsonBase;

namespace Lexiglade.Accounts;

/// <summary>The one REST call of every client of the back end: it posts, notices an expired session, and reads the reply.</summary>
/// <remarks>
/// A service's own class lists its endpoints and holds one client a run, whose address and time-out stay those of its first use.
/// Clients differ in little but what they log, which is what the hooks are for; see <see cref="RestClients"/>.
/// </remarks>
/// <param name="service">The name that its log lines begin with.</param>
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

    /// <summary>The complaint about a header whose name or value is missing; an empty one is not reported.</summary>
    public Func<string, string>? MissingHeader { get; init; }

    /// <summary>
    /// A request has no reply once the player has been locked out for too long. For a service that players wait for, and whose requests
    /// can be repeated.
    /// </summary>
    public bool EndsWithLock { get; init; }

    public Action<RestExchange>? BeforeSending { get; init; }
    public Action<RestExchange>? AfterReply { get; init; }
    public Action<RestExchange>? BeforeReading { get; init; }

    /// <summary>The transfer failed or brought nothing. Without this hook a verbose line says which.</summary>
    public Action<RestExchange>? Failed { get; init; }

    /// <summary>The reply is no record of the wanted type; the text is the reader's complaint.</summary>
    public Action<RestExchange, string>? Unreadable { get; init; }

    /// <summary>For replies so long that reading them would be felt in a frame.</summary>
    public bool ReadsOnWorker { get; init; }

    /// <summary>The header goes with every later request of this client.</summary>
    public void SetHeader(string name, string? value)
    {
        Expect(name, nameof(name));
        Expect(value, nameof(value));
        headers[name] = value ?? "";
    }

    /// <summary>Asks an endpoint in the name of an account. A request that was cancelled, or could not be made, has no reply either.</summary>
    public Task<T?> Post<T>(string path, string? sessionKey, string body) where T : class
    {
        SetHeader(KeyHeader, sessionKey);
        return Post<T>(path, body);
    }

    /// <summary>The same for an endpoint that needs no key.</summary>
    public Task<T?> Post<T>(string path, string body) where T : class => CallRestApi<T>(Root + path, body).OrNoReply();

    /// <summary>Nothing is tried twice. The task faults only for a request that was cancelled or could not be made.</summary>
    /// <returns>The reply whatever its result says; none for an expired session, a failed transfer, an empty or unreadable reply.</returns>
    public async Task<T?> CallRestApi<T>(string apiUrl, string body)
    {
        var call = new RestExchange(apiUrl, body);
        BeforeSending?.Invoke(call);
        var (error, reply) = await ReplyInTime(gzip
            ? WebRequestHelper.PostForGzip(apiUrl, body, timeOutSec, headers)
            : WebRequestHelper.Post(apiUrl, body, timeOutSec, headers));
        (call.Error, call.Reply, call.IsOutage) = (error.text, reply, error.IsOutage);
        AfterReply?.Invoke(call);

        // Before the error: the phrase comes in the body of one.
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
