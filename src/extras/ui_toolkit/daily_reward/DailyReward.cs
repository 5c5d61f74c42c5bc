using System.Globalization;
using Lexiglade;

namespace Corvella;

/// <summary>The older counter for a cycle of numbered daily rewards. The game's own daily gift does not use it.</summary>
public static class DailyReward
{
    /// <summary>A reward is due a full day after the last, or as soon as the date has changed.</summary>
    public enum TIME_TYPE { HOUR_24, DAY_1 }

    private const string TimeKey = "CorvellaDailyRewardDateTime", TimeFormat = "yyyy/MM/dd HH:mm:ss";
    private const int UsedUp = -1;

    private sealed class State
    {
        public bool Repeats, IsProgressive;
        public TIME_TYPE TimeType;
        public int Limit = 7;
    }

    /// <summary>The cycle begins again after its last day.</summary>
    public static bool isRepeatDailyReward { get => Own.Repeats; set => Own.Repeats = value; }

    /// <summary>Each collection is the next day, however many have passed.</summary>
    public static bool isProgressive { get => Own.IsProgressive; set => Own.IsProgressive = value; }

    public static TIME_TYPE timeType { get => Own.TimeType; set => Own.TimeType = value; }
    public static int limit { get => Own.Limit; set => Own.Limit = value; }

    private static State Own => Run.State<State>();
    private static IEnumerable<int> Days => Enumerable.Range(1, Math.Max(0, limit));

    private static DateTime? LastCollected =>
        DateTime.TryParseExact(Preferences.Get(TimeKey, ""), TimeFormat, CultureInfo.InvariantCulture, default, out _)
            ? Preferences.GetPastDate(TimeKey, Run.Clock.Now)
            : null;

    public static bool IsRewardDay() => LastCollected is not { } last
        || (timeType == TIME_TYPE.HOUR_24 ? Run.Clock.Now - last > TimeSpan.FromDays(1) : last.Date != Run.Clock.Now.Date);

    /// <summary>The day to pay now, from 1; -1 when the cycle is used up and does not repeat.</summary>
    public static int GetRewardDay()
    {
        Debugger.Assert(IsRewardDay(), "DailyReward.GetRewardDay : IsRewardDay false");
        int day = isProgressive ? Days.FirstOrDefault(each => !HasRecivedReward(each), UsedUp) : DayByTime();
        if (day != UsedUp || !isRepeatDailyReward)
            return day;

        ResetRewardDays();
        return 1;
    }

    public static void MarkTodayReward()
    {
        Preferences.Set(DayKey(GetRewardDay()), 1);
        Preferences.Set(TimeKey, Run.Clock.Now.ToString(TimeFormat, CultureInfo.InvariantCulture));
        Preferences.Save();
    }

    public static bool HasRecivedReward(int rewardDay) => Preferences.Get(DayKey(rewardDay), 0) > 0;

    public static void ResetRewardDays()
    {
        foreach (int day in Days)
            Preferences.Set(DayKey(day), 0);

        Preferences.Save();
    }

    private static int DayByTime()
    {
        int collected = Days.LastOrDefault(HasRecivedReward);
        if (LastCollected is not { } last || collected == 0)
            return 1;

        // A clock that was set back must not lead to a day before the first.
        int day = collected + Math.Max(0, (Run.Clock.Now - last).Days);
        return day <= limit ? day : UsedUp;
    }

    private static string DayKey(int day) => FormattableString.Invariant($"CorvellaDailyReward{day}");
}
