/*
 * Decides whether to offer an update, from the running version, the store's version and the
 * server's suggestions. InitializeAsync needs both the store getter and the suggestion getter to
 * be set. Check then waits for the network, asks all three sources together, stores the best
 * suggestion in Chosen, ends the progress, calls the listeners and reports to analytics. One State
 * held by Run carries all of this, and the query methods answer from it.
 */
using Lexiglade.Analytics;
using Q7RModule.ConfigurationSystem;
using Q7RModule.Utility;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>Checks whether the store has a newer version that the server recommends.</summary>
/// <remarks>Does nothing until <see cref="InitializeAsync"/> is called, which the game does not do.</remarks>
public static class StoreUpdateChecker
{
    public const float DefaultTimeoutSeconds = 3;
    public const string TimeoutConfigKey = "StoreupdateTimeoutSeconds";

    /// <summary>The version that was running when an update became mandatory.</summary>
    private const string LastVersionKey = "storeupdate_lastversion";

    private const string After = "StoreUpdateChecker.Initialize After:";

    private sealed class State
    {
        public readonly Multicast<Action<VersionSuggestion?>> CheckCompleted = new();
        /// <summary>
        /// Progress starts as true so that a callback added before the first check is queued, and
        /// not called at once with null.
        /// </summary>
        public bool IsProgressing = true, Disabled;
        public IStoreVersionGetter? Store;
        public IVersionSuggestionsGetter? Suggestions;
        public ISystemUpdatePopupHandler? Popup;
        public LocalVersionGetter Local = new();
        public VersionSuggestion? Chosen;
    }

    public static event Action<VersionSuggestion?> OnCheckCompleted
    {
        add => Own.CheckCompleted.Add(value);
        remove => Own.CheckCompleted.Remove(value);
    }

    [ReceiveInterface(ReceiveInterfaceLoadType.AfterFirstScene)]
    public static IStoreVersionGetter? StoreVersionGetter { get => Own.Store; set => Own.Store = value; }

    [ReceiveInterface(ReceiveInterfaceLoadType.AfterFirstScene)]
    public static IVersionSuggestionsGetter? VersionSuggestionsGetter { get => Own.Suggestions; set => Own.Suggestions = value; }

    [ReceiveInterface(ReceiveInterfaceLoadType.AfterFirstScene)]
    public static ISystemUpdatePopupHandler? SystemUpdatePopupHandler { get => Own.Popup; set => Own.Popup = value; }

    public static LocalVersionGetter LocalVersionGetter { get => Own.Local; set => Own.Local = value; }

    /// <summary>True until a check has finished, and so also before the first one.</summary>
    public static bool IsProgressing => Own.IsProgressing;

    public static bool Disabled => Own.Disabled;
    public static VersionSuggestion? VersionSuggestion => Own.Chosen;

    /// <summary>
    /// The fallback of -1 fails the test just as zero does, so a missing, zero or negative setting
    /// gives 3 seconds.
    /// </summary>
    internal static float TimeoutSeconds => Configuration.Get(TimeoutConfigKey, -1f) is > 0 and var set ? set : DefaultTimeoutSeconds;

    private static State Own => Run.State<State>();
    private static string AppVersion => Run.Outside.Facts.Version;

    public static async Task InitializeAsync()
    {
        Own.IsProgressing = true;
        if (Own.Store == null)
            Debugger.Warning("StoreVersionGetter is null! Please check!");

        if (Own.Suggestions == null)
            Debugger.Warning("VersionSuggestionsGetter is null! Please check!");

        // No check can run without both sources. Progress ends here so that AddCallback answers at
        // once with Chosen as it stands, and IsNeedUpdateAsync has nothing to wait for.
        if (Own is not { Store: { } store, Suggestions: { } suggestions })
        {
            Own.IsProgressing = false;
            return;
        }

        try
        {
            await Check(store, suggestions);
        }
        catch (OperationCanceledException cancelled)
        {
            Debugger.Verbose($"StoreUpdateChecker Exception: {cancelled.Message}");
        }
        catch (Exception error)
        {
            Debugger.Error($"StoreUpdateChecker Exception: {error}");
        }
    }

    public static bool IsNeedUpdate() => Own is { IsProgressing: false, Chosen: not null, Disabled: false };

    /// <summary>Returns whether an update is needed. All later calls in this run return false.</summary>
    public static bool IsNeedUpdateOnce()
    {
        bool isNeeded = IsNeedUpdate();
        DisableStoreUpdate();
        return isNeeded;
    }

    /// <summary>
    /// No member clears this flag, so IsNeedUpdate and IsNeedUpdateAsync return false from here on.
    /// Chosen stays set, and GetVersionSuggestion still returns it.
    /// </summary>
    public static void DisableStoreUpdate() => Own.Disabled = true;

    public static async Task<bool> IsNeedUpdateAsync(float timeOutSeconds)
    {
        await Wait.Until(static () => !IsProgressing, timeOutSeconds);
        return Own is { Chosen: not null, Disabled: false };
    }

    [Obsolete("Use IsNeedUpdateAsync.")]
    public static async Task<bool> IsStoreUpdated(Action<bool>? result = null)
    {
        bool isNeeded = await IsNeedUpdateAsync(5);
        result?.Invoke(isNeeded);
        return isNeeded;
    }

    public static VersionSuggestion? GetVersionSuggestion() => Own.Chosen;

    /// <summary>Calls back when the check has finished, or at once if it already has.</summary>
    public static void AddCallback(Action<VersionSuggestion?> onCheckCompleted)
    {
        if (IsProgressing)
            OnCheckCompleted += onCheckCompleted;
        else
            onCheckCompleted(Own.Chosen);
    }

    public static bool IsAvailableSystemUpdatePopup() => Own.Popup?.IsAvailable() ?? false;
    public static void ShowSystemUpdatePopup() => Own.Popup?.Show().Forget();

    private static async Task Check(IStoreVersionGetter storeSource, IVersionSuggestionsGetter suggestionSource)
    {
        await Wait.Until(static () => Run.Outside.IsReachable);
        // The time-out is created after the wait for the network, so time spent offline does not
        // use it up.
        using var timeOut = Wait.TimeOut(TimeoutSeconds);
        // All three requests start before the first await, so they run side by side under one
        // time-out. After WhenAll, the awaits below only unwrap finished results.
        var asked = (Own.Local.Get(timeOut.Token), storeSource.Get(timeOut.Token), suggestionSource.Get(timeOut.Token));
        await Task.WhenAll(asked.Item1, asked.Item2, asked.Item3);
        var (local, store, suggestions) = (await asked.Item1, await asked.Item2, await asked.Item3);
        Debugger.Verbose($"{After} localVersion: {local}");
        Debugger.Verbose($"{After} storeVersion: {store}");
        Debugger.Verbose($"{After} request: {string.Join(" | ", suggestions)}");

        bool ignoresStore = Profile.IsEnableCheat;
        if (ignoresStore)
            Debugger.Verbose("StoreUpdateChecker IsCheat!! Store version ignored.");

        // Keeps the suggestions that are newer than the running version but not newer than the
        // store's, and gives null if none is left. Priority decides first, and the version only
        // breaks ties. With build 100 running and 120 in the store, a suggestion of 110 with
        // priority 4 wins over 120 with priority 2, and 130 is left out.
        var chosen = Own.Chosen = suggestions
            .Where(each => each.TargetVersion > local && (ignoresStore || each.TargetVersion <= store))
            .OrderByDescending(each => each.UpdatePriority).ThenByDescending(each => each.TargetVersion)
            .FirstOrDefault();
        Debugger.Verbose($"{After} VersionSuggestion: {chosen}");

        // Progress must end before the listeners run, because IsNeedUpdate would still tell them
        // false. Log.Guard keeps an exception in a listener from stopping the report.
        Own.IsProgressing = false;
        Log.Guard(() => Own.CheckCompleted.Handlers?.Invoke(chosen));
        // The empty suggestion lets Report read its members when nothing was chosen. Its priority
        // of 0 is NearlyNoNeed, so no version is stored below.
        Report(local, store, chosen ?? new VersionSuggestion());
    }

    private static void Report(Q7RVersion local, Q7RVersion store, VersionSuggestion chosen)
    {
        AnalyticsHelper.LogEvent("storeupdate_custom",
            $"isNeeded : {IsNeedUpdate()}", $"isTimeOut : {IsProgressing}", $"localVer : {local}", $"storeVer : {store}",
            $"suggestVer : {chosen.TargetVersion}", $"suggestPriority : {chosen.UpdatePriority}", $"suggestMsg : {chosen.message}");

        // A stored version means that an earlier check chose a mandatory update. The event tells
        // whether the app has changed since: "1.2.0" stored and "1.3.0" running gives true. This
        // must come before the key is written again below, or the running version would be
        // compared with itself.
        if (Preferences.Has(LastVersionKey))
        {
            AnalyticsHelper.LogEvent("storeupdate_didupdated", Preferences.Get(LastVersionKey, "") != AppVersion, AppVersion);
            Preferences.Delete(LastVersionKey);
        }

        if (chosen.UpdatePriority == UpdatePriority.MustImmediately)
            Preferences.Set(LastVersionKey, AppVersion);
    }
}
