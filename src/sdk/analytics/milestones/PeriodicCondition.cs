using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Falls due once a period, counted from a local midnight that is stored. Missed periods count as one.</summary>
public sealed class PeriodicCondition(string key, TimeSpan period)
{
    public event Action? OnTimeCallback;

    public TimeSpan Period => period;
    public string FromKey { get; } = $"{key}_From";
    public bool IsOnTime => Run.Clock.Now - From > Period;

    /// <summary>The day of the install, until a readable one is stored.</summary>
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
