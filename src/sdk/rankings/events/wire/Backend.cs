/*
 * Posts each request of the ranking events to a path named after the operation, through one
 * RestClient that the endpoints share. A public method hands its own name, the session key and a
 * parameter record to Call, which logs the operation, serializes the record and returns the reply
 * as the wanted type. The client's hooks log the address, body, error text and reply around a
 * request. UpdateDeviceId does not go through Call, since it uses another serializer.
 */
using Lexiglade.Accounts;
using Q7RModule.SimpleJsonBase;
using Q7VXConfig;

namespace Q7RPlatform.Gildmore;

/// <summary>The endpoints of the ranking events.</summary>
public static class Backend
{
    private const string Prefix = "Gildmore :: Backend :: ";

    private sealed class State
    {
        public readonly RestClient Rest = new("Gildmore", GildmoreConfig.TimeOutSec)
        {
            BeforeSending = call =>
            {
                Debugger.Assert(!string.IsNullOrEmpty(call.Url), Prefix + "CallRestApi : apiUrl is null or empty");
                Debugger.Log($"{Prefix}apiUrl : {call.Url}");
                Debugger.Log($"{Prefix}paramStr : {call.Body}");
            },
            AfterReply = call =>
            {
                Debugger.Log($"{Prefix}error text : {call.Error}");
                Debugger.Log($"{Prefix}resultStr : {call.Reply}");
            },
            Unreadable = (call, why) => Debugger.Assert(false, $"{call.Url}::fail deserialize : {why}"),

            // A score is submitted for every point of a game, and the reply has the full group.
            ReadsOnWorker = true,
            Root = GildmoreConfig.Url,
        };

        public State() => Debugger.Log($"timeOutSec : {GildmoreConfig.TimeOutSec}");
    }

    private static RestClient Rest => Run.State<State>().Rest;

    /// <summary>
    /// Sets the header on the shared client, not on a single request.
    /// </summary>
    public static void SetHeader(string name, string? value) => Rest.SetHeader(name, value);

    public static Task<RegisterResult?> Register(string? sessionKey, RegisterParam param) =>
        Call<RegisterResult>(nameof(Register), sessionKey, param);

    public static Task<GetMyGroupResult?> GetMyGroup(string? sessionKey, GetMyGroupParam param) =>
        Call<GetMyGroupResult>(nameof(GetMyGroup), sessionKey, param);

    /// <summary>
    /// The null parameter makes Call post an empty body.
    /// </summary>
    public static Task<GetRankingsResult?> GetRankings(string? sessionKey) =>
        Call<GetRankingsResult>(nameof(GetRankings), sessionKey, null);

    public static Task<SubmitResult?> Submit(string? sessionKey, SubmitParam param) =>
        Call<SubmitResult>(nameof(Submit), sessionKey, param);

    public static Task<ReceiveRewardResponse?> ReceiveReward(string? sessionKey, ReceiveRewardRequest param) =>
        Call<ReceiveRewardResponse>(nameof(ReceiveReward), sessionKey, param);

    public static Task<GetRankingDocumentsResult?> GetRankingDocuments(string? sessionKey, GetRankingDocumentsParam param) =>
        Call<GetRankingDocumentsResult>(nameof(GetRankingDocuments), sessionKey, param);

    public static Task<GetRewardResult?> GetReward(string? sessionKey, GetRewardParam param) =>
        Call<GetRewardResult>(nameof(GetReward), sessionKey, param);

    public static Task<ConfirmResponse?> Confirm(string? sessionKey, ConfirmRequest param) =>
        Call<ConfirmResponse>(nameof(Confirm), sessionKey, param);

    public static Task<UpdateDeviceIdResponse?> UpdateDeviceId(string? sessionKey, UpdateDeviceIdRequest param)
    {
        // This body comes from SimpleJsonConverter, so a change to JsonConverter does not affect
        // this request.
        string body = SimpleJsonConverter.Serialize(param);
        Debugger.Log($"{Prefix}UpdateDevicId param : {body}");
        return Rest.Post<UpdateDeviceIdResponse>("/UpdateDeviceId", sessionKey, body);
    }

    /// <summary>
    /// The operation is both the log text and the path: GetMyGroup posts to "/GetMyGroup". The
    /// callers pass nameof, so renaming one of those public methods also changes the address it
    /// calls.
    /// </summary>
    private static Task<T?> Call<T>(string operation, string? sessionKey, object? param) where T : class
    {
        Debugger.Log($"{Prefix}{operation}");
        // Without the check, a null parameter would be serialized to the text "null" instead of an
        // empty body.
        return Rest.Post<T>($"/{operation}", sessionKey, param == null ? "" : JsonConverter.Serialize(param));
    }
}
