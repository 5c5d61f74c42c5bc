using Q7RModule.CommonLog;
using Q7RPlatform.Base;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Counts the minutes played, in steps of ten. The time is stored when the game goes to the background or is closed.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class PlayTimeEvent() : LifetimeEvent(Constants.AEO_Events.PLAY_TIME, TenStepsOf(Step)), IApplicationEventListener
{
    private const int Step = 10;
    private const string AccumulatedKey = $"{Constants.AEO_Events.PLAY_TIME}_Accumultated";

    private readonly ChanceClock stopwatch = new();

    public static float AccumulatedPlayTime
    {
        get => Preferences.Get(AccumulatedKey, 0f);
        private set => SavedPreference.Set(AccumulatedKey, value);
    }

    public override void Start()
    {
        ApplicationEventHelper.AddListener(this);
        stopwatch.WorkOn();
        TaskManager.StartCoroutine(Loop());
    }

    public void UpdateValue() => SetValue((int)((AccumulatedPlayTime + stopwatch.GetSeconds()) / (Step * 60)) * Step);

    public void OnAppPause(bool paused)
    {
        if (!paused)
        {
            stopwatch.WorkOn();
            return;
        }

        AccumulatedPlayTime += (float)stopwatch.GetSeconds();
        stopwatch.ResetAll();
    }

    /// <summary>Stores the time here too, because closing the window sends no pause first.</summary>
    public void OnAppQuit() => OnAppPause(true);

    private IEnumerator<Wait> Loop()
    {
        while (true)
        {
            UpdateValue();
            yield return Wait.Seconds(1);
        }
    }
}
