/*
 * Reads and writes small samples of the teams' messages and drops the results, so that Json.NET
 * has already built and cached its contracts for these types when real messages come. Rehearse
 * starts no thread itself.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Q7RPlatform.Covey.Database.Mosaic3Server;

namespace Q7RPlatform.Covey;

/// <summary>Runs the JSON code of the teams' first replies on a worker, because its first use is slow.</summary>
public static class TeamWarmUp
{
    public static void Rehearse()
    {
        // Holds a whole number, a fraction, a text and a date, so that reading each kind is
        // rehearsed.
        const string Member = """{"commonInt":{"":1},"commonFloat":{"":1.5},"metaData":{"":""},"createdAt":"2026-01-01T00:00:00Z"}""";
        JsonConvert.DeserializeObject<TeamMemberReadInfoResponse>($$"""{"member":{{Member}}}""");
        JsonConvert.DeserializeObject<TeamReadInfoResponse>($$"""{"team":{"members":[""]},"members":[{{Member}}]}""");
        JsonConvert.DeserializeObject<TeamListResponse>("""{"teams":[{}]}""");
        JToken.Parse("""[{"_id":"","senders":[],"createdAt":"2026-01-01T00:00:00Z"}]""").ToObject<List<ChatLogData>>();
        JToken.Parse("""{"cid":""}""").ToObject<RequestInfoResponseData>();
        // Elements of an object array are written by their runtime types, so one call covers them
        // all.
        JsonConvert.SerializeObject(new object[]
        {
            new MyTeamMemberReadRequest(), new TeamReadInfoRequest(""), new SendInfo(""), new EnterTeamChatRequestData("", "", ""),
            new ChatLogRequestData(""),
        });
    }
}
