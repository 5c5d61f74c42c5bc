using Lexiglade;
using Q7RModule.Core;

namespace Q7RModule.CommonLog;

/// <summary>A stored count that begins anew on each of the device's days.</summary>
internal readonly struct DailyCounter(string countKey, string dateKey)
{
    public int Count => Preferences.Get(countKey, 0);

    public void Raise()
    {
        var (date, today) = (new DateTimePlayerPrefs(dateKey), Run.Clock.Now.Date);
        bool isNewDay = Preferences.GetPastDate(dateKey, today) < today;
        if (isNewDay)
            date.Set(today);

        Preferences.Set(countKey, isNewDay ? 1 : Count + 1);
        Preferences.Save();
    }
}
