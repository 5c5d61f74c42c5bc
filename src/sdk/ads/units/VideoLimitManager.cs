/*
 * Counts the rewarded videos of a day in the preferences and compares the count with the ad
 * manager's limit. IsAdExposureLimitReached is the one place that starts a new day, so it has to
 * run before the count is read or raised on that day. Listeners of OnVideoShowSuccess belong to
 * one instance, although the count is shared.
 */
using System.Globalization;
using Lexiglade;
using Lexiglade.Net;
using Q7RModule.Core;
using Q7RPlatform.Core;

namespace Corvella.Promotion;

/// <summary>The daily cap of rewarded videos, by the server's date. Each video has one, and all share one stored count.</summary>
public sealed class VideoLimitManager
{
    public const string TodayVideoExposureCountKey = "AdLimitManager_TodayVideoExposureCount";
    public const string LastVideoWatchedDateKey = "AdLimitManager_LastVideoWatchedDate";

    private const string description = "Unable to watch more reward ads today due to daily limit restrictions. \n"
        + "You have watched {2} out of {3} ads today.\nPlease wait for {0} hours and {1} minutes until tomorrow.";

    /// <summary>Raised with today's count and the limit.</summary>
    public event Action<string, string>? OnVideoShowSuccess;

    public int DailyAdViewLimit => AdManager.Instance.RewardDailyLimit;
    /// <summary>
    /// Never above the limit: with 7 stored and a limit of 5 this gives 5.
    /// </summary>
    public int TodayVideoExposureCount => Math.Min(Preferences.Get(TodayVideoExposureCountKey, 0), DailyAdViewLimit);

    private static DateTime Now => ServerTime.Instance.GetServerTime();

    /// <summary>Returns whether today's limit is reached. The first call of a new day resets the count.</summary>
    public bool IsAdExposureLimitReached()
    {
        Debugger.Verbose($"AdLimitManager :: Get LastVideoWatchedDate : {Preferences.Get(LastVideoWatchedDateKey, "2024-07-03")}");
        var day = Now.Date;
        if (Preferences.GetPastDate(LastVideoWatchedDateKey, day) < day)
        {
            string today = day.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
            Debugger.Verbose($"AdLimitManager :: Set LastVideoWatchedDate to {today}");
            // The count goes first. If the run ended between the two writes, the old date would
            // cause another reset, whereas the reverse order would keep yesterday's count under
            // today's date.
            Preferences.Set(TodayVideoExposureCountKey, 0);
            SavedPreference.Set(LastVideoWatchedDateKey, today);
        }

        return TodayVideoExposureCount >= DailyAdViewLimit;
    }

    /// <summary>
    /// Adds to the capped count, so at a limit of 5 the stored number does not climb past 6.
    /// </summary>
    public void IncrementVideoExposureCount() => SavedPreference.Set(TodayVideoExposureCountKey, TodayVideoExposureCount + 1);

    /// <summary>
    /// Does not count by itself. Listeners see a video only if it was counted before this call.
    /// </summary>
    public void RaiseOnVideoShowSuccess() => OnVideoShowSuccess?.Invoke(
        TodayVideoExposureCount.ToString(CultureInfo.InvariantCulture), DailyAdViewLimit.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// At 22:15 this gives 1 hour 45 minutes.
    /// </summary>
    public TimeSpan GetTimeRemainingUntilMidnight() => TimeSpan.FromDays(1) - Now.TimeOfDay;

    public void ShowDefaultAdLimitReachedDialog(Video.AdShowStatusResult result)
    {
        using var held = ScreenLock.Hold();
        var left = result.timeToNextAdReset;
        // Placeholders 0 and 1 are the hours and minutes left, 2 and 3 the count and the limit.
        // Seconds are dropped.
        string text = string.Format(
            CultureInfo.InvariantCulture, description, left.Hours, left.Minutes, result.todayAdExposureCount, result.maxAdExposureCount);
        Platform.SystemAlert("Reward Ad Limit Reached Today", text, "OK", null, _ => { });
    }
}
