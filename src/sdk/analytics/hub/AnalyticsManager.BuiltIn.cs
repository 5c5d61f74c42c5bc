/*
 * Turns platform, profile and session signals into user properties and events, and builds the
 * stage, item and account events that AnalyticsHelper asks for. BindEvents hooks the run's manager
 * to the callbacks. A stage is a pair of calls: StartStageEvent sets loggingStageEvent and stores
 * level, name and time, and EndStageEvent checks against them and clears the flag. Events leave
 * through AnalyticsHelper.LogEvent, some of them for the hosted back end alone.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;
using static Lexiglade.Analytics.Constants;

namespace Lexiglade.Analytics;

// The events and user properties that the hub sends by itself, and events that every game needs.
public partial class AnalyticsManager
{
    private const int TargetFrameRate = 60;
    private const int ReasonParts = 3;

    private double startTime;
    private bool loggingStageEvent;
    private int lastPlayedLevel = AnalyticsHelper.NoLevel;

    private static string VersionAtInstall => Profile.InstallVersion + Profile.InstallPrefix;
    private static string VersionNow => Profile.CurrentVersion + Profile.GetPrefix();

    /// <summary>
    /// Call this once in a run, because a second call adds the handlers again and doubles their
    /// events.
    /// </summary>
    public static void BindEvents()
    {
        var manager = Run.State<AnalyticsManager>();
        BackupHandler.BindEvents();
        Platform.InitBAAS += manager.SetStartProperties;
        Platform.OnChangeConsentAgree += manager.OnChangeConsentAgree;
        Platform.OnCompleteInitialize += OnCompleteInitializeEvent;
        Profile.OnSetPrefix += manager.SetVersionProperties;
    }

    /// <summary>
    /// Returns false if a stage is still running. If B starts while A runs, no start event is sent
    /// for B, but the next EndStageEvent reports B's name and expects B's level.
    /// </summary>
    internal bool StartStageEvent(string? stage, int level)
    {
        double now = Run.Clock.Time;
        Debugger.Log($"AnalyticsManager.StartStageEvent: {stage} T: {now}");
        bool accepted = !loggingStageEvent;
        if (accepted)
        {
            loggingStageEvent = true;
            LogFunnel(ENTER_LEVEL, level);
            LogStage(FirRecommendEvents.LEVEL_START, stage);
        }
        else
        {
            Debugger.Error("AnalyticsManager.StartStageEvent: exception stageEvent can only one at a time! : " +
                $"Profile.LastStageName : {Profile.LastStageName},  stage : {stage}");
        }

        // The new stage counts as running even if its event was refused.
        (lastPlayedLevel, Profile.LastStageName, startTime) = (level, stage ?? "", now);
        Debugger.Log($"AnalyticsManager.StartStageEvent::finally:: Profile.LastStageName : {stage}, Time.time : {now}");
        return accepted;
    }

    internal bool EndStageEvent(bool cleared, int level)
    {
        double now = Run.Clock.Time;
        Debugger.Log($"AnalyticsManager.EndStageEvent:: Profile.LastStageName : {Profile.LastStageName} " +
            $"Time.time:{now}, elapseTime:{now - startTime}");
        if (!loggingStageEvent)
        {
            Debugger.Error("AnalyticsManager.EndStageEvent: exception AnalyticsManager.EndStageEvent::First, call startStageEvent");
            return false;
        }

        // Cleared before the events are sent, so that the next StartStageEvent is accepted
        // whatever the result of this stage.
        loggingStageEvent = false;
        Debugger.Assert(level == lastPlayedLevel, $"level:{level} Should be lastPlayedLevel:{lastPlayedLevel}!!!");
        if (cleared)
            LogFunnel(CLEARED_LEVEL, level);

        LogStage(FirRecommendEvents.LEVEL_END, Profile.LastStageName);
        return true;
    }

    internal static bool LogItem(string eventName, string? currencyEvent, string item, int count, int total, string where, float unitPrice)
    {
        if (currencyEvent != null)
            LogHosted(currencyEvent, new EventParameters().Add("virtual_currency_name", item).Add("value", count));

        // The result covers this event alone. A refused currency event does not show in it.
        return AnalyticsHelper.LogEvent(eventName, item, count, total, Profile.LastStageName, where, unitPrice);
    }

    internal static bool LogAccountDeletion(string outcome, string reason)
    {
        // The two empty texts guarantee three parts, since the split returns at least one. A
        // reason of 150 letters gives parts of 64, 64 and 22, and an empty one gives three empty
        // parts. Letters after the 192nd are dropped. Parts of 64 also stay below the hosted limit
        // of 100.
        string[] parts = [.. AnalyticsHelper.SplitStrByPartLen(reason), "", ""];
        return LogHosted(ACCOUNT_DELETION, EventParameters.CreateDictFromValues([outcome, .. parts[..ReasonParts]]));
    }

    private static void LogFunnel(string eventName, int level)
    {
        // The level is part of the event's name, so the range limits how many names exist. NoLevel
        // is int.MaxValue and falls outside, so a stage without a level sends no funnel event.
        if (level is >= 1 and <= MAX_FUNNEL_LEVEL)
            AnalyticsHelper.LogEvent($"{eventName}{level}", 1);
    }

    private static void LogStage(string eventName, string? stage) =>
        LogHosted(eventName, new EventParameters().Add("level_name", stage ?? ""));

    private static bool LogHosted(string eventName, EventParameters parameters) =>
        AnalyticsHelper.LogEvent(eventName, ANALYTICS_TYPE.FIREBASE, parameters);

    private static void OnEndSession()
    {
        Debugger.Log("AnalyticsManager.OnEndSession");
        using var together = Preferences.SaveTogether();

        // The getter adds the running session to the stored time, and the setter stores this sum.
        Profile.AccumSessionTime = Profile.AccumSessionTime;
        Profile.AccumSessionCount++;
        Profile.DailySessionCount++;
        AnalyticsHelper.LogEvent(
            SESSION_EVENT, Profile.ElapseTime, Profile.DailySessionTime, Profile.UsedMemory, Profile.FPS, TargetFrameRate);
        // Comes after the daily count is raised, so the value includes the session that has just
        // ended.
        ActionEventManager.SetValue(AEO_Events.SESSION, Profile.DailySessionCount);
    }

    private static Task OnCompleteInitializeEvent(IProgress<float>? progress)
    {
        double began = Run.Clock.RealTime;
        if (ApplicationUtil.IsRuntimeAndroid && !Phone.PlugInStarts)
            AnalyticsHelper.LogEvent("TS_AsycTaskNotExist", "", "");

        Debugger.Verbose($"AnalyticsManager.OnCompleteInitializeEvent: END {Run.Clock.RealTime - began}");
        progress?.Report(1);
        return Task.CompletedTask;
    }

    private void SetStartProperties()
    {
        SetUserProperty(VID, Profile.VID);
        SetUserProperty(IV, VersionAtInstall);
        SetUserProperty(IT, Profile.InstallTimeStr);
        SetUserProperty(V, VersionNow);
    }

    /// <summary>
    /// The prefix is part of the current version's text, so a new prefix makes the value sent at
    /// the start outdated. Both versions are sent again.
    /// </summary>
    private void SetVersionProperties()
    {
        SetUserProperty(IV, VersionAtInstall);
        SetUserProperty(V, VersionNow);
    }

    private void OnChangeConsentAgree(Platform.CONSENT kind, bool agreed)
    {
        // Any consent other than TOS_Agreed is stored as the one for ad targeting. The property
        // gets "True" or "False", while the event carries 1 or 0.
        SetUserProperty(kind == Platform.CONSENT.TOS_Agreed ? AGREED_TOS : AGREED_AD_TARGETING, agreed.ToString());
        AnalyticsHelper.LogEvent(kind.ToString(), agreed ? 1 : 0);
    }
}
