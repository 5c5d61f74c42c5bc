using Newtonsoft.Json.Linq;

namespace Lexiglade.Device;

/// <summary>The result of the last fetch of the hosted values.</summary>
public enum HostedFetch { NotYet, Pending, Success, Failure }

/// <summary>Named texts that the server's operator can change. Fetched values are only used after <see cref="Activate"/>.</summary>
public static class HostedValues
{
    /// <summary>The server limits the number of requests in this time.</summary>
    private static readonly TimeSpan ThrottleTime = TimeSpan.FromMinutes(1);

    private sealed class State
    {
        public Dictionary<string, string> Defaults = [];
        public Dictionary<string, string> Active = [];
        public Dictionary<string, string>? Fetched;
        public HostedFetch Outcome;
        public DateTime? ThrottleEnd;
    }

    public static HostedFetch LastOutcome => Own.Outcome;

    /// <summary>When the server accepts the next fetch, in UTC. Null unless it refused the last one for too many requests.</summary>
    public static DateTime? ThrottleEnd => Own.ThrottleEnd;

    private static State Own => Run.State<State>();

    public static void SetDefaults(IReadOnlyDictionary<string, string> defaults) => Own.Defaults = new(defaults);

    /// <summary>Returns the active value, or else the default, or else null.</summary>
    public static string? Get(string key) => Own.Active.GetValueOrDefault(key) ?? Own.Defaults.GetValueOrDefault(key);

    /// <exception cref="HostedException">The fetch has failed. The values stay as they were.</exception>
    public static async Task Fetch()
    {
        (Own.Outcome, Own.ThrottleEnd) = (HostedFetch.Pending, null);
        try
        {
            var reply = HostedRequest.Read(await new HostedRequest("GET", "config").Send());
            Own.Fetched = TextsOf(reply["values"] as JObject ?? throw HostedRequest.Garbled());
            Own.Outcome = HostedFetch.Success;
        }
        catch (HostedException error)
        {
            (Own.Outcome, Own.ThrottleEnd) = (HostedFetch.Failure, error.IsThrottled ? Run.Clock.UtcNow + ThrottleTime : null);
            throw;
        }
    }

    /// <summary>Starts to use the fetched values. Returns false if there are no new ones.</summary>
    public static bool Activate()
    {
        if (Own.Fetched is not { } fetched)
            return false;

        (Own.Active, Own.Fetched) = (fetched, null);
        return true;
    }

    internal static Dictionary<string, string> TextsOf(JObject? members) => (members?.Properties() ?? [])
        .Where(member => member.Value.Type == JTokenType.String).ToDictionary(member => member.Name, member => (string)member.Value!);
}
