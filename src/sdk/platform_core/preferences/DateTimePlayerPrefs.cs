using System.Globalization;

namespace Q7RModule.Core;

/// <summary>A date under one key, written as "MM/dd/yyyy HH:mm:ss" and read in any invariant form.</summary>
public class DateTimePlayerPrefs(string key, DateTime defaultValue = default)
{
    protected string Key => key;
    protected virtual string? Text { get => Preferences.Get(key, ""); set => Preferences.Set(key, value); }

    public DateTime Get() => DateTime.TryParse(Text, CultureInfo.InvariantCulture, out var stored) ? stored : defaultValue;
    public void Set(DateTime value) => Text = value.ToString(CultureInfo.InvariantCulture);
    public void SetNow() => Set(Run.Clock.Now);
}
