using System.Globalization;

namespace Q7RPlatform.Core;

// How much and how smoothly the player plays. Times are seconds of game time, so the background does not count; days are UTC days.
public partial class Profile
{
    private const string DailyTimeKey = "DailySessionTime";
    private const string DailyTimeDateKey = "DailySessionDate";
    private const string DailyCountKey = "DailySessionCount";
    private const string DailyCountDateKey = "DailySessionCountDate";
    private const string AccumTimeKey = "AccumSessionTime";
    private const string AccumCountKey = "AccumSessionCount";
    private const string ReportTimeKey = "UserStaticsReportTime";
    private const int FrameRateSamples = 120;

    /// <summary>Since the start-up, or since the last return from the background.</summary>
    public static float ElapseTime => (float)(Run.Clock.Time - Own.SessionStart);

    /// <summary>Today's play time. Reading it credits, and saves, what was played since the last reading.</summary>
    public static float DailySessionTime
    {
        get
        {
            float total = Preferences.Get(DailyTimeDateKey, "") == Today && Preferences.Has(DailyTimeKey)
                ? Preferences.Get(DailyTimeKey, 0f) + (float)(Run.Clock.Time - Own.CreditedUntil)
                : ElapseTime;
            Preferences.Set(DailyTimeDateKey, Today);
            SavedPreference.Set(DailyTimeKey, total);
            UpdateExtraDailySessionTime();
            return total;
        }
    }

    /// <summary>The first reading of a day sets it back to 0; counting up is the caller's job.</summary>
    public static int DailySessionCount
    {
        get
        {
            if (Preferences.Get(DailyCountDateKey, "") != Today)
            {
                Preferences.Set(DailyCountDateKey, Today);
                SavedPreference.Set(DailyCountKey, 0);
            }

            return Preferences.Get(DailyCountKey, 0);
        }
        set => SavedPreference.Set(DailyCountKey, value);
    }

    /// <summary>What was stored for earlier sessions, and this session so far.</summary>
    public static float AccumSessionTime
    {
        get => Preferences.Get(AccumTimeKey, 0f) + ElapseTime;
        set => SavedPreference.Set(AccumTimeKey, value);
    }

    public static int AccumSessionCount { get => Preferences.Get(AccumCountKey, 0); set => SavedPreference.Set(AccumCountKey, value); }

    /// <summary>Whether a report of statistics is due; it is when no readable time says otherwise.</summary>
    public static bool IsServerReportDate
    {
        get
        {
            string text = Preferences.Get(ReportTimeKey, "");
            try
            {
                return !Preferences.Has(ReportTimeKey) || Run.Clock.Now > DateTime.Parse(text, CultureInfo.CurrentCulture);
            }
            catch (FormatException error)
            {
                Debugger.Error($"Profile.IsServerReportDate DateTime Parse error{text}, error message : {error.Message}");
                return true;
            }
        }
    }

    /// <summary>In megabytes.</summary>
    public static float UsedMemory => NativeInterface.GetUsedMemoryByMegabytes();

    /// <summary>The mean of the latest samples; 0 before the first.</summary>
    public static float FPS => Own.FrameRates.DefaultIfEmpty().Average();

    private static string Today => SafeConvertUtil.DateTimeToString(Run.Clock.UtcNow, "yyyy-MM-dd");

    public static void UpdateSessionStartTime() => Own.SessionStart = Run.Clock.Time;
    public static void UpdateExtraDailySessionTime() => Own.CreditedUntil = Run.Clock.Time;

    public static void UpdateFPSHistory(float fps)
    {
        Own.FrameRates.Enqueue(fps);
        if (Own.FrameRates.Count > FrameRateSamples)
            Own.FrameRates.Dequeue();
    }
}
