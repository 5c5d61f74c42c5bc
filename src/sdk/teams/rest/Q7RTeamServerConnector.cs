/*
 * Sends the requests to the team server and turns each reply into an error code with converted
 * data. A public method for one operation picks the address, the request and the TeamReasons
 * function that explains refusals, then goes through Ask, or through Tell when only the code
 * matters. Ask calls CallRestApi, which logs the request, sets the key and uses the one client in
 * State. Data is converted only after the code has turned out to be None.
 */
using System.Runtime.CompilerServices;
using Lexiglade.Accounts;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Q7VXConfig;
using static Q7RPlatform.Covey.Database.Mosaic3Server.Q7RTeamDataConverter;

namespace Q7RPlatform.Covey.Database.Mosaic3Server;

/// <summary>The client of the team server. Sends each request once, and returns an error code for any failure.</summary>
public static class Q7RTeamServerConnector
{
    /// <summary>
    /// Must match exactly. Any other result, also the null of an empty reply, counts as a failure.
    /// </summary>
    public const string ResponseSuccess = "success";

    private const string Name = nameof(Q7RTeamServerConnector);
    /// <summary>
    /// Names both the header and the JSON property that is left out of the log, so it must stay
    /// equal to the apikey property of the requests.
    /// </summary>
    private const string Key = "apikey";

    private sealed class State
    {
        /// <summary>
        /// The address and the time limit are read once, when the state is created. A later change
        /// of the configuration does not reach an existing state.
        /// </summary>
        public readonly string? ServerUrl = CoveyConfig.CoveyUrl;
        public readonly float TimeoutSec = CoveyConfig.TimeOutSecond;

        /// <summary>
        /// Built at the first request and then kept. The callbacks only write to the log; Ask works
        /// out the error code from the reply.
        /// </summary>
        public RestClient Client => field ??= new RestClient(Name, TimeoutSec)
        {
            EndsWithLock = true,
            AfterReply = call => Debugger.Log($"{About(call.Url)}, response: {call.Reply}"),
            Failed = LogFailure,
            Unreadable = (call, why) => Debugger.Error($"{About(call.Url)}, deserialize fail : {why}"),
        };
    }

    public static string? ServerUrl => Own.ServerUrl;
    public static float TimeoutSec => Own.TimeoutSec;
    public static string TeamListURL => $"{ServerUrl}/teams/list";
    public static string TeamCreateURL => $"{ServerUrl}/teams/create";
    public static string TeamUpdateURL => $"{ServerUrl}/teams/update";
    public static string TeamReadInfoURL => $"{ServerUrl}/teams/read";
    public static string TeamMemberCreateURL => $"{ServerUrl}/teams/members/create";
    public static string TeamMemberScoreUpdateURL => $"{ServerUrl}/teams/members/updateScore";
    public static string TeamMemberRankUpdateURL => $"{ServerUrl}/teams/members/updateRank";
    public static string TeamMemberMetaDataUpdateURL => $"{ServerUrl}/teams/members/updateMetaData";
    public static string TeamMemberDeleteURL => $"{ServerUrl}/teams/members/delete";
    public static string TeamMemberReadInfoURL => $"{ServerUrl}/teams/members/read";
    public static string TeamMemberRefuseJoinURL => $"{ServerUrl}/teams/members/refuseJoin";

    private static State Own => Run.State<State>();

    /// <summary>Stores nothing, because each request gets its values from the hooks.</summary>
    public static void Init(Covey covey) { }

    /// <summary>
    /// maxCount is not sent to the server. It only limits how many teams of the reply are
    /// converted, and 0 still lets one through.
    /// </summary>
    public static async Task<DBResult<TeamList>> GetTeamListAsync(string apiKey, TeamListRequest request, int maxCount)
    {
        var (error, reply) = await Ask<TeamListResponse>(apiKey, TeamListURL, request, TeamReasons.OfList);
        // After a failure the list is empty, so callers can loop over it without a check for null.
        return new(error, new TeamList(error == DBErrorCode.None ? ConvertTeamListResponseToTeamList(reply, maxCount) : []));
    }

    public static async Task<DBResult<TeamId>> CreateTeamAsync(string apiKey, TeamCreateRequest request)
    {
        var (error, reply) = await Ask<TeamCreateResponse>(apiKey, TeamCreateURL, request, TeamReasons.OfCreate);
        return new(error, error == DBErrorCode.None ? new TeamId(reply.teamId) : default);
    }

    public static async Task<DBResult<Team>> GetTeamInfoAsync(string apiKey, TeamReadInfoRequest request)
    {
        var (error, reply) = await Ask<TeamReadInfoResponse>(apiKey, TeamReadInfoURL, request, TeamReasons.OfRead);
        return new(error, error == DBErrorCode.None ? ConvertTeamInfoResponseToTeam(reply) : default);
    }

    public static async Task<DBResult<TeamMember>> GetMyTeamMemberInfoAsync(string apiKey, MyTeamMemberReadRequest request)
    {
        var (error, reply) = await Ask<TeamMemberReadInfoResponse>(apiKey, TeamMemberReadInfoURL, request, TeamReasons.OfMemberRead);
        // None means that the server reported success. If such a reply has no member, the
        // converter logs that and the result holds a default member beside the code None.
        return new(error, error == DBErrorCode.None ? ConvertTeamMemberDataToTeamMember(reply.member) : default);
    }

    public static Task<DBResult> UpdateTeamAsync(string apiKey, TeamUpdateRequest request) =>
        Tell(apiKey, TeamUpdateURL, request, TeamReasons.OfUpdate);

    public static Task<DBResult> CreateTeamMemberAsync(string apiKey, TeamMemberCreateRequest request) =>
        Tell(apiKey, TeamMemberCreateURL, request, TeamReasons.OfJoin);

    public static Task<DBResult> UpdateTeamMemberScoreAsync(string apiKey, TeamMemberScoreUpdateRequest request) =>
        Tell(apiKey, TeamMemberScoreUpdateURL, request, TeamReasons.OfScore);

    public static Task<DBResult> UpdateTeamMemberRankAsync(string apiKey, TeamMemberRankUpdateRequest request) =>
        Tell(apiKey, TeamMemberRankUpdateURL, request, TeamReasons.OfRank);

    public static Task<DBResult> UpdateTeamMemberMetaDataAsync(string apiKey, TeamMemberMetaDataUpdateRequest request) =>
        Tell(apiKey, TeamMemberMetaDataUpdateURL, request, TeamReasons.OfMetaData);

    public static Task<DBResult> DeleteTeamMemberAsync(string apiKey, TeamMemberDeleteRequest request) =>
        Tell(apiKey, TeamMemberDeleteURL, request, TeamReasons.OfDelete);

    public static Task<DBResult> RefuseJoinAsync(string apiKey, RefuseJoinRequest request) =>
        Tell(apiKey, TeamMemberRefuseJoinURL, request, TeamReasons.OfRefusal);

    /// <returns>An empty reply if the account is not ready, or if the request failed.</returns>
    public static async Task<T> CallRestApi<T>(string apiKey, string apiUrl, object requestObject) where T : class, new()
    {
        // Nothing is sent in this case. The empty reply has no result, so Ask passes a null reason
        // on to get the error code.
        if (!OrrinHelper.IsReady)
            return new T();

        Debugger.Assert(!string.IsNullOrEmpty(apiKey), $"{Name} :: CallRestApi :: apiKey is null or empty");
        // Made before the possible wait below, so the body keeps the values from the moment of the
        // call even if a dictionary in the request changes meanwhile.
        string body = JsonConvert.SerializeObject(requestObject);
        // A caller on another thread waits for a frame before the client is used. One on the main
        // thread goes on without delay.
        if (!Run.OnMainThread)
            await Wait.NextFrame;

        Debugger.Log($"{About(apiUrl)}, request: {WithoutKey(requestObject)}");
        // All requests share the client, so the key is set anew for each. Keep this next to the
        // call: an await between them would let another request put its own key there.
        Own.Client.SetHeader(Key, apiKey);
        // Null means that the client got no usable reply. An empty one takes its place, so callers
        // need no check for null.
        if (await Own.Client.CallRestApi<T>(apiUrl, body) is not { } reply)
            return new T();

        Debugger.Log($"{About(apiUrl)}, deserialize success : {reply}");
        return reply;
    }

    /// <summary>
    /// The compiler fills in operation with the name of the public method that called Tell. It is
    /// handed on explicitly, because otherwise Ask would log "Tell" for each of these operations.
    /// </summary>
    private static async Task<DBResult> Tell(
        string apiKey, string url, object request, Func<string?, DBErrorCode> meaning, [CallerMemberName] string operation = "") =>
        new((await Ask<Response>(apiKey, url, request, meaning, operation)).error);

    private static async Task<DBResult<T>> Ask<T>(
        string apiKey, string url, object request, Func<string?, DBErrorCode> meaning, [CallerMemberName] string operation = "")
        where T : Response, new()
    {
        // Created before the try, so that a call which throws leaves a reply without a result. It
        // is then judged like any other failure.
        var reply = new T();
        try
        {
            reply = await CallRestApi<T>(apiKey, url, request);
        }
        catch (Exception error)
        {
            Debugger.Error($"{Name} :: {operation} :: error:{error.Message}");
        }

        // The result "success" gives None whatever the reason says. Otherwise the operation's own
        // function translates the reason, which is null when no reply came.
        var result = new DBResult<T>(reply.result == ResponseSuccess ? DBErrorCode.None : meaning(reply.reason), reply);
        Debugger.Log($"{Name} :: {operation} :: result:{result}");
        return result;
    }

    // A lost connection is no fault of the game, so it is only a warning.
    private static void LogFailure(RestExchange call)
    {
        foreach (string line in new[] { $"error.text : {call.Error}", $"resultString : {call.Reply}" })
        {
            if (call.IsOutage)
                Debugger.Warning($"{About(call.Url)}, {line}");
            else
                Debugger.Error($"{About(call.Url)}, {line}");
        }
    }

    private static string About(string url) => $"{Name} :: CallRestApi :: apiUrl:{url}";

    /// <summary>
    /// Works on a JSON copy, so the request itself keeps its key. Removing a key that is not there
    /// does nothing, which lets requests without one pass through here too.
    /// </summary>
    private static string WithoutKey(object request)
    {
        var copy = JObject.FromObject(request);
        copy.Remove(Key);
        return copy.ToString(Formatting.None);
    }
}
