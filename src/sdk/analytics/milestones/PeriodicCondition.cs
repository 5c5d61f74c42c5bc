using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Is due once a period, counted from a stored local midnight. Several missed periods count as one.</summary>
public sealed class PeriodicCondition(string key, TimeSpan period)
{
    public event Action? OnTimeCallback;

    public TimeSpan Period => period;
    public string FromKey { get; } = $"{key}_From";
    public bool IsOnTime => Run.Clock.Now - From > Period;

    /// <summary>The stored midnight. If there is none that can be read, the day of the install.</summary>
    public DateTime From
    {
        get => SafeConvertUtil.TryParse(Preferences.Get(FromKey, ""), out _)
            ? Preferences.GetPastDate(FromKey, Run.Clock.Now.Date)
            : Run.Clock.ToLocal(Profile.InstallTime).Date;
        set => SavedPreference.Set(FromKey, SafeConvertUtil.DateTimeToString(value));
    }

    public void Check()
    {
        if (!IsOnTime)
            return;

        OnTimeCallback?.Invoke();
        Reset();
    }

    public void Reset() => From = Run.Clock.Now.Date;
}
