/*
 * Loads the milestone counters' configuration from hosted values and reports it through
 * OnFetchComplete, on which ActionEventManager hands each entry to its counter. Init starts Fetch
 * without waiting for it. The outcome then decides: success parses the new text and stores it,
 * failure parses the stored copy. Both set the list before raising the event; a pending outcome
 * does neither.
 */
using Lexiglade.Device;
using Newtonsoft.Json;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Fetches the thresholds of the conversions once a run. If that fails, uses the last valid text.</summary>
[SendInterface(typeof(ActionEventConfigHelper))]
public sealed class FirebaseActionEventConfigHelper : ActionEventConfigHelper
{
    /// <summary>The name of the hosted value, and of its copy in the preferences.</summary>
    public const string CONFIG_DATASET_KEY = "ActionEventConfigDataSet";

    /// <summary>
    /// Stays empty until a fetch has ended, so readers should wait for OnFetchComplete.
    /// </summary>
    private ActionEventConfig[] configs = [];

    public override event Action<ActionEventConfigHelper>? OnFetchComplete;

    public override ActionEventConfig[] Configs => configs;

    public override void Init()
    {
        Debugger.Log("FirebaseActionEventConfigHelper Init!");
        FirebaseInitializer.InvokeWithInitSafety(() => Fetch().Forget());
    }

    /// <summary>Returns null if the text is no list of configurations.</summary>
    internal static ActionEventConfig[]? SafeDeserialize(string text)
    {
        try
        {
            // The text "null" parses to no list; throwing here sends it to the catch below, like
            // malformed text.
            var read = SimpleJsonConverter.Deserialize<ActionEventConfig?[]>(text) ?? throw new JsonException("There is no list.");
            // Drops null entries, so a list of one null and one configuration gives one element.
            return [.. read.OfType<ActionEventConfig>()];
        }
        catch (JsonException error)
        {
            Log.Error($"fail deserialize config : {error.Message}");
            return null;
        }
    }

    private async Task Fetch()
    {
        HostedValues.SetDefaults(new Dictionary<string, string> { [CONFIG_DATASET_KEY] = "[]" });
        Debugger.Verbose("Fetching data...");
        // Both exceptions end here, because LastOutcome, not the exception, picks the branch
        // below.
        try
        {
            await HostedValues.Fetch();
            Debugger.Verbose("Fetch completed successfully!");
        }
        catch (HostedException)
        {
            Debugger.Verbose("Fetch encountered an error.");
        }
        catch (OperationCanceledException)
        {
            Debugger.Verbose("Fetch canceled.");
        }

        if (HostedValues.LastOutcome == HostedFetch.Success)
            TakeFetched();
        else if (HostedValues.LastOutcome == HostedFetch.Failure)
            TakeCached();
        else
            Debugger.Verbose("Latest Fetch call still pending.");
    }

    private void TakeFetched()
    {
        // Makes the fetched values current before Get reads one.
        HostedValues.Activate();
        string text = HostedValues.Get(CONFIG_DATASET_KEY) ?? "[]";
        Debugger.Verbose($"Remote data loaded : {text}");
        var read = SafeDeserialize(text);
        // A text that cannot be read leaves the stored copy alone, for a later run whose fetch
        // fails. This run then goes on with an empty list.
        if (read != null)
            SavedPreference.Set(CONFIG_DATASET_KEY, text);

        configs = read ?? [];
        OnFetchComplete?.Invoke(this);
    }

    private void TakeCached()
    {
        if (Preferences.Find(CONFIG_DATASET_KEY) is string text)
        {
            Debugger.Verbose($"playerPrefs data loaded : {text}");
            configs = SafeDeserialize(text) ?? [];
        }

        // Raised even without a stored copy; the list is then empty and no counter gets a
        // configuration.
        OnFetchComplete?.Invoke(this);
        Debugger.Verbose(HostedValues.ThrottleEnd is { } end
            ? FormattableString.Invariant($"Fetch throttled until {end}")
            : "Fetch failed for unknown reason");
    }
}
