using System.Net;
using System.Text;
using Newtonsoft.Json;

namespace Lexiglade.Server;

/// <summary>The operator's settings, as settings.json contains them.</summary>
public sealed class Settings
{
    /// <param name="priority">From 0 to 5. At 5, the player must update before they can go on.</param>
    public sealed record Suggestion(string? version, int versionCode, int priority, string? message = "");

    /// <summary>The values of the remote configuration.</summary>
    public Dictionary<string, string> RemoteConfig { get; set; } = [];

    /// <summary>The remote values of the hosted services.</summary>
    public Dictionary<string, string> HostedValues { get; set; } = [];

    /// <summary>The recommended versions, by the last word of an app's identifier.</summary>
    public Dictionary<string, List<Suggestion>?> StoreVersions { get; set; } = [];

    /// <summary>The highest believable revenue of a thousand ads, by "android/video/de", "android/video" or "android".</summary>
    public Dictionary<string, double> EcpmCaps { get; set; } = [];

    /// <summary>The country that every player is told to be in, as two capital letters. If empty, it is unknown.</summary>
    public string Country
    {
        get;
        set => field = value is "" or [>= 'A' and <= 'Z', >= 'A' and <= 'Z']
            ? value
            : throw new JsonException("A country has two capital letters, like DE.");
    } = "";

    /// <summary>How many seconds the clocks of the developers' devices are ahead.</summary>
    public int TimeJumpSeconds { get; set; }

    /// <summary>The key of <see cref="Channel"/>, which must be the game's. It is no secret: every player can read it there.</summary>
    public string ChannelKey
    {
        get;
        set => field = value.Length == 16 && Ascii.IsValid(value) ? value : throw new JsonException("A channel key is 16 ASCII letters.");
    } = "LexigladeChannel";

    /// <summary>The id in the address of the testers' sheets. Anyone who knows it can read and write them. If empty, nobody can.</summary>
    public string SheetId { get; set; } = "";

    /// <summary>The hosted users who may write the data that all others read.</summary>
    public List<string> Publishers { get; set; } = [];

    /// <summary>How many days a season of the rush lasts. A change counts from the next season on.</summary>
    public int SeasonDays
    {
        get;
        set => field = value is >= 1 and <= 365 ? value : throw new JsonException("A season lasts 1 to 365 days.");
    } = 7;

    /// <summary>The highest level of each tier of the rush, except for the last tier. If empty, there is only one tier.</summary>
    public List<int> Tiers { get; set => field = value ?? []; } = [];

    /// <summary>The highest level that counts. A player who reports a higher one gets this one. The game has 308 levels.</summary>
    public int HighestLevel
    {
        get;
        set => field = value >= 1 ? value : throw new JsonException("The highest level is 1 or more.");
    } = 309;

    /// <summary>The highest score that counts in the rush. A player who reports a higher one gets this one.</summary>
    public int HighestRushScore
    {
        get;
        set => field = value >= 1 ? value : throw new JsonException("The highest score of the rush is 1 or more.");
    } = 3000;

    /// <summary>How much one address may use on one route in a minute. See <see cref="Route.Cost"/>.</summary>
    public int Rate { get; set; } = 1200;

    /// <summary>The IP address of the proxy that may report where a request came from. Files of earlier versions have an empty one.</summary>
    public string Proxy
    {
        get;
        set => field = value == "" ? field : IPAddress.TryParse(value, out _) ? value : throw new JsonException("A proxy is an IP address.");
    } = "127.0.0.1";

    /// <summary>How many connections one address may have open. A game needs about five.</summary>
    public int Connections
    {
        get;
        set => field = value >= 1 ? value : throw new JsonException("An address may open 1 connection or more.");
    } = 200;

    /// <summary>The megabytes of bodies above <see cref="Limits.SmallBody"/> that one address may send in a day.</summary>
    public int MegabytesADay { get; set; } = 200;

    /// <summary>How many accounts and hosted users one address may create in a day. A new game creates one of each.</summary>
    public int AccountsADay { get; set; } = 2000;

    /// <summary>The size of the data, in megabytes, above which no new accounts are created.</summary>
    public int MostMegabytes { get; set; } = 10_000;
}
