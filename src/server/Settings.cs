using System.Net;
using System.Text;
using Newtonsoft.Json;

namespace Lexiglade.Server;

/// <summary>What the operator decides, as it stands in settings.json.</summary>
public sealed class Settings
{
    /// <param name="priority">From 0 to 5, at which the player cannot play on without it.</param>
    public sealed record Suggestion(string? version, int versionCode, int priority, string? message = "");

    /// <summary>The values of the remote configuration.</summary>
    public Dictionary<string, string> RemoteConfig { get; set; } = [];

    /// <summary>The remote values of the hosted services.</summary>
    public Dictionary<string, string> HostedValues { get; set; } = [];

    /// <summary>The versions that are recommended, by the last word of an app's identifier.</summary>
    public Dictionary<string, List<Suggestion>?> StoreVersions { get; set; } = [];

    /// <summary>The most that a thousand ads are believed to earn, by "android/video/de", else "android/video", else "android".</summary>
    public Dictionary<string, double> EcpmCaps { get; set; } = [];

    /// <summary>The country that every player is told to be in, as two capital letters. Without it, the players' country is unknown.</summary>
    public string Country
    {
        get;
        set => field = value is "" or [>= 'A' and <= 'Z', >= 'A' and <= 'Z']
            ? value
            : throw new JsonException("A country has two capital letters, like DE.");
    } = "";

    /// <summary>How far the clocks of developers' devices run ahead.</summary>
    public int TimeJumpSeconds { get; set; }

    /// <summary>It must be the game's, where every player can read it: it hides nothing from them.</summary>
    public string ChannelKey
    {
        get;
        set => field = value.Length == 16 && Ascii.IsValid(value) ? value : throw new JsonException("A channel key is 16 ASCII letters.");
    } = "LexigladeChannel";

    /// <summary>The word in the address of the testers' sheets. Whoever knows it reads and writes them; without one no one does.</summary>
    public string SheetId { get; set; } = "";

    /// <summary>The hosted users who may write what all others read.</summary>
    public List<string> Publishers { get; set; } = [];

    /// <summary>How long a season of the rush lasts, from the next one on.</summary>
    public int SeasonDays
    {
        get;
        set => field = value is >= 1 and <= 365 ? value : throw new JsonException("A season lasts 1 to 365 days.");
    } = 7;

    /// <summary>The highest level of each tier of the rush but the last. Without any, all players meet.</summary>
    public List<int> Tiers { get; set => field = value ?? []; } = [];

    /// <summary>Players who say that they are at a higher level count as being at this one. The game has 308 levels.</summary>
    public int HighestLevel
    {
        get;
        set => field = value >= 1 ? value : throw new JsonException("The highest level is 1 or more.");
    } = 309;

    /// <summary>Players who say that they have more points in the rush count as having this many.</summary>
    public int HighestRushScore
    {
        get;
        set => field = value >= 1 ? value : throw new JsonException("The highest score of the rush is 1 or more.");
    } = 3000;

    /// <summary>What one address may spend on one route in a minute: see <see cref="Route.Cost"/>.</summary>
    public int Rate { get; set; } = 1200;

    /// <summary>The IP address of the proxy whose word counts for where a request came from. Without one, the header is ignored.</summary>
    public string Proxy
    {
        get;
        set => field = value == "" || IPAddress.TryParse(value, out _) ? value : throw new JsonException("A proxy is an IP address.");
    } = "";

    /// <summary>How many connections one address may have open. A game needs about five.</summary>
    public int Connections { get; set; } = 200;

    /// <summary>The megabytes of bodies that one address may send in a day.</summary>
    public int MegabytesADay { get; set; } = 200;

    /// <summary>How many accounts and hosted users one address may make in a day. A new game makes one of each.</summary>
    public int AccountsADay { get; set; } = 2000;

    /// <summary>From this size of the data on, no new accounts are made.</summary>
    public int MostMegabytes { get; set; } = 10_000;
}
