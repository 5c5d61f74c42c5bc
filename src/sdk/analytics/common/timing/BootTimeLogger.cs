using Q7RModule.SceneBase;
using Q7RPlatform.Core;

namespace Q7RModule.CommonLog;

/// <summary>Reports how long it took until the SDK's first scene was entered. This game has no such scene, so it never reports.</summary>
public static class BootTimeLogger
{
    private sealed class State
    {
        public bool hasEnteredFirstScene;
    }

    public static void RegisterEvent()
    {
        if (!Platform.IsTOSAgreed)
            return;

        Debugger.Verbose("BootTimeLogger.RegisterEvent");
        GameSceneEvent.OnDidEnter += OnDidEnter;
    }

    private static void OnDidEnter()
    {
        var own = Run.State<State>();
        if (own.hasEnteredFirstScene)
            return;

        // Real time counts from the program's start, unscaled time only from the first frame.
        var (sinceStart, ofSession) = ((float)Run.Clock.RealTime, (float)Run.Clock.UnscaledTime);
        Debugger.Verbose($"BootTimeLogger.OnDidEnter: {sinceStart}, {ofSession}");
        Lexiglade.Analytics.AnalyticsHelper.LogEvent(Constants.BootTimeEventName, sinceStart, ofSession);
        Preferences.Set("boottime", sinceStart);
        own.hasEnteredFirstScene = true;
    }
}
