/*
 * Answers requests from the clock and from Settings, and keeps no state of its own. The routes map
 * each path to a short lambda, or to a method where the request must be read first.
 */
using System.Globalization;

namespace Lexiglade.Server;

/// <summary>Answers that are the same for everyone: the time, and values from the operator's settings.</summary>
public sealed class Bulletins(Backend backend) : Service(backend)
{
    private const double UsualCap = 1000;

    private sealed record Fetch(string? platform);

    /// <summary>
    /// Both values of "/getTime" are in milliseconds, so a jump of 5 seconds is sent as 5000. A
    /// store version that is not in the settings gives an empty answer, not a failure.
    /// </summary>
    public override IEnumerable<Route> Routes =>
    [
        Route.Get("/api/time.php", Who.Anyone, _ => new Reply(200, Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture))),
        Route.Get("/getTime", Who.Anyone,
            _ => Reply.Json(new { now = Now.ToUnixTimeMilliseconds(), diff = Settings.TimeJumpSeconds * 1000L })),
        Route.Get("/api/country", Who.Anyone, _ => Reply.Json(new { country = Settings.Country })),
        Route.Post("/config/getConfig", Who.Anyone, RemoteConfig),
        Route.Get("/api/storeupdate/*", Who.Anyone, call => Reply.Json(Settings.StoreVersions.GetValueOrDefault(call.Tail) ?? [])),
        Route.Get("/api/v1/ecpm_cap", Who.Anyone, EcpmCap),
        Route.Get("/hosted/config", Who.HostedUser, _ => Reply.Json(new { values = Settings.HostedValues })),
    ];

    private Reply EcpmCap(Call call)
    {
        var asked = new Channel(Settings.ChannelKey).OpenQuery(call.Query("data"));
        string platform = Limits.Name(asked["platform"].FirstOrDefault()), kind = Limits.Name(asked["adtype"].FirstOrDefault());
        // Ordered from the narrowest key to the widest, because the first one found in the
        // settings wins. For platform "p", type "k" and country "g", it tries "p/k/g", "p/k" and
        // "p", then falls back to 1000.
        string[] keys = [$"{platform}/{kind}/{asked["geo"].FirstOrDefault()}", $"{platform}/{kind}", platform];
        double cap = keys.FirstOrDefault(Settings.EcpmCaps.ContainsKey) is { } key ? Settings.EcpmCaps[key] : UsualCap;
        return new Reply(200, cap.ToString(CultureInfo.InvariantCulture));
    }

    private Reply RemoteConfig(Call call)
    {
        // The result is dropped, so the platform has no influence on the values returned.
        Limits.Name(call.Read<Fetch>().platform);
        return Reply.Success(new { data = Settings.RemoteConfig.Select(entry => new { name = entry.Key, value = entry.Value }) });
    }
}
