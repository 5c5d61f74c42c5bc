/*
 * Fetches the configuration texts for a platform and writes the outcome into the caller's
 * ConfigInfo. GetFetchAsync first asks MaySend, which can refuse because of a pending request, the
 * cache time or the throttle. Fetch then goes through CallRestApi and turns the reply into a
 * dictionary, or null on failure, and UpdateConfigInfo records it. The ConfigInfo carries the
 * state between calls: its status must leave Pending after a request, since MaySend and
 * ActivateAsync both look at it.
 */
using Lexiglade.Accounts;
using Q7VXConfig;
using JsonConverter = Q7VXConfig.JsonConverter;

namespace Lexiglade.Net;

/// <summary>The remote configuration's one request, and the rules for when it may be sent. It needs no session and never retries.</summary>
internal static class InternalServer
{
    private const string ResponseSuccess = "success";

    /// <summary>Read once per run, so a later change of the environment has no effect.</summary>
    private sealed class State
    {
        public readonly float TimeoutSec = RemoteConfigSettings.FetchTimeoutInMilliseconds / 1000f;
        public readonly float MinimumFetchIntervalSec = RemoteConfigSettings.MinimumFetchIntervalInMilliseconds / 1000f;
        public readonly string ServerUrl = RemoteConfigSettings.Url;
    }

    public static string FetchURL => Own.ServerUrl + "/getConfig";

    private static State Own => Run.State<State>();

    /// <summary>
    /// False can also mean that no request was sent; the status in info tells a refusal by cache
    /// time from a failure.
    /// </summary>
    public static async Task<bool> GetFetchAsync(ConfigInfo info, TimeSpan cacheExpiration, string platform)
    {
        if (!MaySend(info, cacheExpiration))
            return false;

        // Set before the await, so that a second call during the request is refused by MaySend.
        info.LastFetchStatus = LastFetchStatus.Pending;
        var data = await Fetch(platform);
        // Fetch catches its exceptions and returns null, so this line is reached and ends Pending.
        UpdateConfigInfo(info, data, data == null ? FetchFailureReason.Error : FetchFailureReason.Invalid);
        return data != null;
    }

    public static void UpdateConfigInfo(ConfigInfo info, IReadOnlyDictionary<string, string?>? data, FetchFailureReason reason)
    {
        (info.Data, info.FetchTime, info.LastFetchFailureReason) = (data, Run.Clock.UtcNow, reason);
        info.LastFetchStatus = data == null ? LastFetchStatus.Failure : LastFetchStatus.Success;
        // Only a success moves the throttle; a failure leaves the earlier end time as it was.
        if (data != null)
            info.ThrottledEndTime = info.FetchTime.AddSeconds(Own.MinimumFetchIntervalSec);
    }

    /// <summary>
    /// Sends a request and logs every failure. Returns null after an outage, and an empty record after any other failure.
    /// </summary>
    public static async Task<T?> CallRestApi<T>(string apiKey, string apiUrl, object request) where T : class, new()
    {
        string about = $"CallRestApi :: apiUrl:{apiUrl}, ";
        // Set by the Failed callback during the call and read after it.
        bool isOutage = false;
        var rest = new RestClient(nameof(InternalServer), Own.TimeoutSec)
        {
            KnowsAccounts = false,
            MissingHeader = _ => "",
            BeforeSending = call => InternalLog.Verbose($"{about}request:{call.Body}"),
            AfterReply = call => InternalLog.Verbose($"{about}response:{call.Reply}"),
            Failed = call =>
            {
                isOutage = call.IsOutage;
                string why = string.IsNullOrWhiteSpace(call.Error) ? "resultString is empty" : $"error:{call.Error}";
                InternalLog.Error(about + why, isOutage ? LogLevel.Warning : LogLevel.Error);
            },
            Unreadable = (_, why) => InternalLog.Error($"{about}deserialize fail:{why}"),
        };
        rest.SetHeader("apikey", apiKey);

        var reply = await rest.CallRestApi<T>(apiUrl, JsonConverter.Serialize(request));
        if (reply != null)
            InternalLog.Verbose($"{about}deserialize success");

        // The empty record has no result, so Fetch logs it as an error, while null after an outage
        // gives only a warning.
        return reply ?? (isOutage ? null : new T());
    }

    private static bool MaySend(ConfigInfo info, TimeSpan cacheExpiration)
    {
        const string Failed = "GetFetchAsync::Fetch Failed with ";
        if (info.LastFetchStatus == LastFetchStatus.Pending)
        {
            InternalLog.Verbose($"{Failed}pending, already requested");
            return false;
        }

        var now = Run.Clock.UtcNow;
        // Duration drops the sign. If the clock is set back by a day, the distance is 24 hours and
        // a 12-hour cache has expired; with the sign, 36 hours would remain.
        if ((cacheExpiration - (now - info.FetchTime).Duration()).TotalSeconds is > 0 and var cached)
        {
            InternalLog.Verbose($"{Failed}cacheTime, cache time not expired, remaining:{(long)cached}s");
            return false;
        }

        // Unlike the refusals above, this one is recorded as a failed attempt: Data becomes null
        // and FetchTime becomes now, which restarts the cache time.
        if ((info.ThrottledEndTime - now).TotalSeconds is > 0 and var throttled)
        {
            InternalLog.Verbose($"{Failed}throttledTime, throttled time not expired, remaining:{(long)throttled}s");
            UpdateConfigInfo(info, null, FetchFailureReason.Throttled);
            return false;
        }

        return true;
    }

    private static async Task<Dictionary<string, string?>?> Fetch(string platform)
    {
        try
        {
            var reply = await CallRestApi<FetchResponse>("", FetchURL, new FetchRequest(platform));
            if (reply?.result != ResponseSuccess)
            {
                var level = reply == null ? LogLevel.Warning : LogLevel.Error;
                InternalLog.Error($"GetFetchAsync::Fetch Failed with server response:{reply?.reason}", level);
                return null;
            }

            // A missing list, an entry without a name, and a repeated name all throw. The fetch has then failed.
            var values = reply.data!.ToDictionary(entry => entry.name!, entry => entry.value);
            InternalLog.Verbose("GetFetchAsync::Fetch Success");
            return values;
        }
        catch (Exception error)
        {
            InternalLog.Error($"GetFetchAsync::Fetch Failed with Exception:{error.Message}");
            return null;
        }
    }

    internal sealed record FetchRequest(string platform);

    internal sealed class FetchResponse
    {
        public string? result { get; set; }
        public string? reason { get; set; }
        public FetchData[]? data { get; set; }
    }

    internal sealed class FetchData
    {
        public string? name { get; set; }
        public string? value { get; set; }
    }
}
