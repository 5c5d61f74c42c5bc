using Lexiglade;
using Q7RModule.Core;

namespace Q7RModule.CommonLog;

/// <summary>A stored count that restarts at 0 on each new day of the device.</summary>
internal readonly struct DailyCounter(string countKey, string dateKey)
{
    private readonly IntPlayerPrefs count = new(countKey);

    public int Count => count.Get();

    public void Raise()
    {
        var (date, today) = (new DateTimePlayerPrefs(dateKey), Run.Clock.Now.Date);
        bool isNewDay = Preferences.GetPastDate(dateKey, today) < today;
        if (isNewDay)
            date.Set(today);

        count.Set(isNewDay ? 1 : Count + 1);
        Preferences.Save();
    }
}
