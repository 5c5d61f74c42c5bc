using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>A stored counter that only rises, and sends an event at each of its thresholds.</summary>
public abstract class ActionEventBase
{
    private const int DaysForD7 = 7, DaysForD10 = 10, DaysByDefault = 1;

    /// <summary>Raised with the key and the value.</summary>
    public event Action<string, int>? OnChangeValue, OnResetValue, OnSendEvent;

    public abstract ActionEventType Type { get; }
    public abstract CallResponsibility Responsibility { get; }
    public virtual string Description => "";
    public abstract string Key { get; }

    /// <summary>Null until the remote configuration has an entry for this key.</summary>
    public virtual ActionEventConfig? Config { get; set; }

    public virtual int FirstPostfixValue => AllowedPostfixes is [var first, ..] ? first : 0;
    public virtual bool IsSendable => !IsTimeout && !(Type == ActionEventType.INST && !UsePostfix && Value > 1);

    /// <summary>Whether every change of the value sends an event too.</summary>
    public abstract bool UseSendWithOnChangeValue { get; }

    public virtual TimeSpan TimeLimit => TimeSpan.FromDays(DaysByDefault);

    /// <summary>Whether a jump of the value sends an event for every threshold that it crosses.</summary>
    public abstract bool UseInterpolation { get; }

    /// <summary>Whether a jump sends only the highest threshold reached. Without this and interpolation, only exact hits count.</summary>
    public abstract bool UseFitToAllowedPostfix { get; }

    /// <summary>Whether the event's name ends in the threshold.</summary>
    public abstract bool UsePostfix { get; }

    /// <summary>The thresholds, in rising order.</summary>
    public abstract IReadOnlyList<int> AllowedPostfixes { get; }

    public virtual ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.JAVELIN | ANALYTICS_TYPE.FIREBASE | ANALYTICS_TYPE.APPSFLYER;
    public virtual ANALYTICS_TYPE AnalyticsTypeWithOnChange => ANALYTICS_TYPE.JAVELIN | ANALYTICS_TYPE.FIREBASE;

    public int Value
    {
        get => Preferences.Get(ValueKey, 0);
        set
        {
            SavedPreference.Set(ValueKey, value);
            OnChangeValue?.Invoke(Key, value);
            if (!UseSendWithOnChangeValue)
                return;

            AnalyticsHelper.LogEvent(Key, AnalyticsTypeWithOnChange, value);
            Debugger.Verbose($"OnChange SendEvent : {Key}, value: {value}");
        }
    }

    public int SentIndex { get => Preferences.Get($"{Key}_SentIndex", -1); private set => SavedPreference.Set($"{Key}_SentIndex", value); }
    public int SendValue { get => Preferences.Get($"{Key}_SendValue", 0); private set => SavedPreference.Set($"{Key}_SendValue", value); }
    public string CurrentEventName => UsePostfix ? $"{Key}_{SendValue}" : Key;

    public bool IsTimeout => Type switch
    {
        ActionEventType.INST => SinceInstallTime >= TimeLimit,
        ActionEventType.D7 => SinceInstallDate >= TimeSpan.FromDays(DaysForD7),
        ActionEventType.D10 => SinceInstallDate >= TimeSpan.FromDays(DaysForD10),
        _ => false,
    };

    public static TimeSpan SinceInstallDate => Run.Clock.Now - Run.Clock.ToLocal(Profile.InstallTime).Date;
    public static TimeSpan SinceInstallTime => Run.Clock.UtcNow - Profile.InstallTime;

    // Cached, because the play time is compared with its value every second.
    private string ValueKey => field ??= $"{Key}_Value";

    public virtual void Start() { }

    /// <summary>Sets the value to 0. Thresholds that were sent before are not sent again.</summary>
    public virtual void Reset()
    {
        Preferences.Set(ValueKey, 0);
        OnResetValue?.Invoke(Key, 0);
    }

    /// <summary>Raises the value, and sends the events that are due. Does nothing if the new value is not higher.</summary>
    public void SetValue(int value)
    {
        if (value <= Value)
            return;

        using var together = Preferences.SaveTogether();
        Value = value;
        CheckAndSend();
    }

    public void CheckAndSend()
    {
        if (!IsSendable)
            return;

        if (!UsePostfix)
        {
            Send("not use postfix and Send");
            return;
        }

        var reached = Enumerable.Range(0, AllowedPostfixes.Count).Where(i => i > SentIndex && Value >= AllowedPostfixes[i]);
        var due = UseInterpolation ? reached
            : UseFitToAllowedPostfix ? reached.TakeLast(1)
            : Enumerable.Range(0, AllowedPostfixes.Count).Where(i => Value == AllowedPostfixes[i]);
        foreach (int index in due)
            SendWithAllowedPostfix(index);
    }

    public void SendWithAllowedPostfix(int index)
    {
        (SendValue, SentIndex) = (AllowedPostfixes[index], index);
        Send("SendWithAllowedPostfix");
    }

    private void Send(string how)
    {
        string name = CurrentEventName;
        AnalyticsHelper.LogEvent(name, AnalyticsType, 1);
        Debugger.Verbose($"{how} :: {name}");
        OnSendEvent?.Invoke(Key, Value);
    }
}
