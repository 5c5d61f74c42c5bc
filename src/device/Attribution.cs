using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Device;

/// <summary>Stands in for the service that knows which campaign led a player here. Its calls only go to <see cref="Calls"/>.</summary>
public static class Attribution
{
    public const string Service = "attribution";

    /// <summary>Receives reports about the install and about links to the game. Each is a JSON object or an error message.</summary>
    public interface IListener
    {
        void OnConversionDataSuccess(string data);
        void OnConversionDataFail(string error);
        void OnAppOpenAttribution(string data);
        void OnAppOpenAttributionFailure(string error);
    }

    public sealed class Modes
    {
        /// <summary>The data of the install that every start reports. If null, only the first start reports, without a campaign.</summary>
        public Dictionary<string, string>? Install { get; set; }
    }

    private sealed class State
    {
        public string? Id;
        public IListener? Listener;
        public bool IsNewInstall, IsStopped;
    }

    /// <summary>Created once on this device.</summary>
    public static string Id => Own.Id ??= ReadId();

    private static State Own => Run.State<State>();

    /// <summary>Sets the listener. The key is a secret, and is not recorded.</summary>
    public static void Init(string? developerKey, string? appId, IListener? listener)
    {
        Own.Listener = listener;
        Note($"init {appId}");
    }

    public static void Start()
    {
        Note($"start {Id}");
        var install = Run.Outside.Mode<Modes>().Install ?? (Own.IsNewInstall ? new() { ["af_status"] = "Organic" } : null);
        if (install != null && !Own.IsStopped)
            Answer.Later(() => Own.Listener?.OnConversionDataSuccess(JsonConvert.SerializeObject(install)));
    }

    /// <summary>Stops the service for the rest of the run.</summary>
    public static void Stop()
    {
        Note("stop");
        Own.IsStopped = true;
    }

    public static void CollectConsentString() => Note("collects the consent string");
    public static void SetUninstallToken(string token) => Note("uninstall token");
    public static void SendEvent(string name, IReadOnlyDictionary<string, string> values) => Note($"event {name}{Listed(values)}");
    public static void StartAdRevenue(params string[] kinds) => Note($"ad revenue starts {string.Join(' ', kinds)}");

    public static void LogAdRevenue(
        string network, string mediation, double revenue, string currency, IReadOnlyDictionary<string, string> values) =>
        Note($"ad revenue {network} {mediation} {revenue.ToString("0.######", CultureInfo.InvariantCulture)} {currency}{Listed(values)}");

    public static void LogCallback(string callback, string text) => Note($"{callback} {text}");

    /// <summary>Returns the members of a text that a listener gets. Returns an empty map if the text cannot be read.</summary>
    public static Dictionary<string, string?> ToDictionary(string text)
    {
        try
        {
            return HostedRequest.Read(Encoding.UTF8.GetBytes(text)).Properties()
                .ToDictionary(member => member.Name, member => member.Value.Type == JTokenType.Null ? null : member.Value.ToString());
        }
        catch (HostedException)
        {
            Log.Warning("What the attribution service told cannot be read.");
            return [];
        }
    }

    private static string Listed(IReadOnlyDictionary<string, string> values) =>
        string.Concat(values.Select(pair => $" {pair.Key}={pair.Value}"));

    private static void Note(string call)
    {
        if (!Own.IsStopped)
            Calls.Note(Service, call);
    }

    private static string ReadId()
    {
        var remembered = DeviceFile.Read<Dictionary<string, string>>(Service, read => Guid.TryParse(read.GetValueOrDefault("id"), out _));
        if (remembered.TryGetValue("id", out string? known))
            return known;

        Own.IsNewInstall = !DeviceFile.IsUnread(Service);
        remembered["id"] = Chance.NewUnseededGuid().ToString();
        DeviceFile.Write(Service, remembered);
        return remembered["id"];
    }
}
