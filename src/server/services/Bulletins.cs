using System.Globalization;

namespace Lexiglade.Server;

/// <summary>What is the same for all who ask: the time, and the values in the operator's settings.</summary>
public sealed class Bulletins(Backend backend) : Service(backend)
{
    private sealed record Fetch(string? platform);

    public override IEnumerable<Route> Routes =>
    [
        Route.Get("/api/time.php", Who.Anyone, _ => new Reply(200, Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture))),
        Route.Get("/getTime", Who.Anyone,
            _ => Reply.Json(new { now = Now.ToUnixTimeMilliseconds(), diff = Settings.TimeJumpSeconds * 1000L })),
        Route.Post("/config/getConfig", Who.Anyone, RemoteConfig),
        Route.Get("/api/storeupdate/*", Who.Anyone, call => Reply.Json(Settings.StoreVersions.GetValueOrDefault(call.Tail) ?? [])),
        Route.Get("/hosted/config", Who.HostedUser, _ => Reply.Json(new { values = Settings.HostedValues })),
    ];

    private Reply RemoteConfig(Call call)
    {
        Limits.Name(call.Read<Fetch>().platform);
        return Reply.Success(new { data = Settings.RemoteConfig.Select(entry => new { name = entry.Key, value = entry.Value }) });
    }
}
