namespace Lexiglade.Accounts;

/// <summary>Makes the REST client for each of the account's services.</summary>
public static class RestClients
{
    /// <summary>Logs neither bodies nor replies, because they contain passwords and keys.</summary>
    public static RestClient Account(float timeOutSec) => new("Orrin", timeOutSec)
    {
        EndsWithLock = true,
        BeforeSending = call =>
        {
            Debugger.Log($"Orrin :: Backend :: apiUrl : {call.Url}");
            Expect(call.Url, "Backend.CallRestApi apiURL instance is null or empty");
        },
        MissingHeader = WithoutService,
        Unreadable = (call, why) => Debugger.Assert(false, $"{call.Url} ::fail deserialize : {why}"),
    };

    public static RestClient Gifts(float timeOutSec, string? root = null) => new("Giftwell", timeOutSec)
    {
        Root = root,
        EndsWithLock = true,
        MissingHeader = WithoutService,
        BeforeSending = call => Expect(call.Url, "Backend.CallRestApi apiUrl instance is null or empty"),
        AfterReply = call => LogOutcome("Giftwell", call),
        Unreadable = AssertUnreadable,
    };

    public static RestClient CloudSaveJson(float timeOutSec, string? root = null) => new("Transferra", timeOutSec)
    {
        Root = root,
        EndsWithLock = true,
        MissingHeader = Unreported,
        AfterReply = call =>
        {
            Debugger.Log($"Transferra :: Backend :: apiUrl : {call.Url}");
            Debugger.Log($"Transferra :: Backend :: resultStr : {call.Reply}");
            Debugger.Log($"Transferra :: Backend :: error text : {call.Error}");
        },
    };

    public static RestClient CloudSaveGzip(float timeOutSec, string? root = null) => new("Transferra", timeOutSec, gzip: true)
    {
        Root = root,
        EndsWithLock = true,
        MissingHeader = Unreported,
        AfterReply = call => LogOutcome("Transferra", call),
        Unreadable = AssertUnreadable,
    };

    public static RestClient Payers(float timeOutSec, string? root) =>
        LoggingRequests("Kavo", timeOutSec, root, call => Debugger.Log($"Kavo :: Backend :: resultStr : {call.Reply}"));

    public static RestClient SharedStore(float timeOutSec, string? root) =>
        LoggingRequests("CommonDB", timeOutSec, root, beforeReading: null);

    private static RestClient LoggingRequests(string service, float timeOutSec, string? root, Action<RestExchange>? beforeReading) =>
        new(service, timeOutSec)
        {
            Root = root,
            BeforeSending = call =>
            {
                Expect(call.Url, $"{service} :: Backend :: CallRestApi : apiUrl is null or empty");

                // These two endpoints have nothing to send, so an empty body is no error.
                if (!call.Url.EndsWith("/Read", StringComparison.Ordinal) && !call.Url.EndsWith("/Create", StringComparison.Ordinal))
                    Expect(call.Body, $"{service} :: Backend :: CallRestApi : requestJsonStr is null or empty");
            },
            AfterReply = call =>
            {
                Debugger.Log($"{service} :: Backend :: apiUrl : {call.Url}");
                Debugger.Log($"{service} :: Backend :: requestJsonStr : {call.Body}");
            },
            BeforeReading = beforeReading,
            Unreadable = (call, why) => Debugger.Assert(false, $"{call.Url} ::fail deserialize : {why}"),
        };

    private static string WithoutService(string part) => $"Backend.SetHeader {part} instance is null or empty";

    // The endpoints report a missing key themselves.
    private static string Unreported(string part) => "";

    private static void Expect(string? text, string complaint) => Debugger.Assert(!string.IsNullOrEmpty(text), complaint);

    private static void AssertUnreadable(RestExchange call, string why) => Debugger.Assert(false, $"{call.Url}::fail deserialize : {why}");

    private static void LogOutcome(string service, RestExchange call)
    {
        Debugger.Log($"{service} :: Backend :: apiUrl : {call.Url}");
        Debugger.Log($"{service} :: Backend :: error text : {call.Error}");
        Debugger.Log($"{service} :: Backend :: resultStr : {call.Reply}");
    }
}
