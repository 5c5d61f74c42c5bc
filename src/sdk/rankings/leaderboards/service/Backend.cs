/*
 * Sends the leaderboards' requests for players, friends and teams, and returns typed replies. Each
 * endpoint method hands its path and request to Post, which turns the request into JSON and passes
 * it to the RestClient in the run's state. The client's hooks check and log the calls. SetHeader
 * works on that same client, so a header is not tied to one endpoint.
 */
using System.Runtime.CompilerServices;
using Lexiglade.Accounts;
using Q7VXConfig;

namespace Q7RPlatform.Tallyboard;

/// <summary>The endpoints of the leaderboards.</summary>
public static class Backend
{
    private const string Prefix = "Tallyboard :: Backend ::";

    private sealed class State
    {
        /// <summary>
        /// The address is taken from the config when this object is created. Post later reads it
        /// back from Rest.Root, not from the config.
        /// </summary>
        public readonly RestClient Rest = new("Tallyboard", TallyboardConfig.TimeOutSec)
        {
            Root = TallyboardConfig.Url,
            ReadsOnWorker = true,
            BeforeSending = call =>
            {
                Expect(call.Url, "CallRestApi : apiUrl");
                Expect(call.Body, "CallRestApi : paramJsonStr");
            },
            AfterReply = call =>
            {
                Debugger.Log($"{Prefix} error text : {call.Error}");
                Debugger.Log($"{Prefix} resultStr : {call.Reply}");
            },
            Failed = _ => Debugger.Log($"{Prefix} error.text or resultStr problem"),
            Unreadable = (call, why) => Debugger.Assert(false, $"{call.Url}::fail deserialize : {why}"),
        };
    }

    private static RestClient Rest => Run.State<State>().Rest;

    public static Task<PlayersListResponse?> PlayersList(string? apiKey, PlayersListRequest request) =>
        Post<PlayersListResponse>("/players/list", apiKey, request);

    public static Task<PlayersUpdateResponse?> PlayersUpdate(string? apiKey, PlayersUpdateRequest request) =>
        Post<PlayersUpdateResponse>("/players/update", apiKey, request);

    public static Task<PlayersUpdateMetaDataResponse?> PlayersUpdateMetaData(string? apiKey, PlayersUpdateMetaDataRequest request) =>
        Post<PlayersUpdateMetaDataResponse>("/players/updateMetaData", apiKey, request);

    public static Task<PlayersFriendsResponse?> PlayersFriends(string? apiKey, PlayersFriendsRequest request) =>
        Post<PlayersFriendsResponse>("/players/friends", apiKey, request);

    public static Task<TeamsListResponse?> TeamsList(string? apiKey, TeamsListRequest request) =>
        Post<TeamsListResponse>("/teams/list", apiKey, request);

    public static Task<TeamsUpdateResponse?> TeamsUpdate(string? apiKey, TeamsUpdateRequest request) =>
        Post<TeamsUpdateResponse>("/teams/update", apiKey, request);

    public static void SetHeader(string name, string? value) => Rest.SetHeader(name, value);

    /// <summary>Runs the JSON code of the two requests that every start sends once on a worker, because its first use is slow.</summary>
    public static void Rehearse() => JsonConverter.Serialize(new object[] { new PlayersListRequest(""), new TeamsListRequest("") });

    private static void Expect(string? text, string what) =>
        Debugger.Assert(!string.IsNullOrEmpty(text), $"{Prefix} {what} is null or empty");

    /// <summary>
    /// The compiler fills operation with the calling method's name, such as "TeamsList", for the
    /// logs. Endpoint methods must therefore call Post directly and leave that argument out; a
    /// helper in between would log its own name.
    /// </summary>
    private static Task<T?> Post<T>(string path, string? apiKey, object request, [CallerMemberName] string operation = "") where T : class
    {
        // Without an address nothing is sent, and the caller gets a finished task that holds null
        // rather than an exception.
        if (string.IsNullOrEmpty(Rest.Root))
        {
            Debugger.Warning($"{Prefix} {operation} : there is no address");
            return Task.FromResult<T?>(null);
        }

        // The request is serialized before Post returns, so later changes to its arrays or
        // dictionaries do not reach the body.
        string body = JsonConverter.Serialize(request);
        Debugger.Log($"{Prefix} {operation} / request : {body} / url : {Rest.Root}{path}");
        return Rest.Post<T>(path, apiKey, body);
    }
}
