using System.Globalization;

namespace Q7RPlatform.Core;

// Play time, sessions and frame rate. Times are in seconds of game time, which stops in the background. Days are UTC days.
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

    /// <summary>Seconds of play since the start-up, or since the last return from the background.</summary>
    public static float ElapseTime => (float)(Run.Clock.Time - Own.SessionStart);

    /// <summary>Seconds of play today. Each read adds the time since the last read, and saves the total.</summary>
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

    /// <summary>The first read on a new day resets this to 0. The caller must count the sessions.</summary>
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

    /// <summary>Seconds of play: the stored total of earlier sessions plus this session.</summary>
    public static float AccumSessionTime
    {
        get => Preferences.Get(AccumTimeKey, 0f) + ElapseTime;
        set => SavedPreference.Set(AccumTimeKey, value);
    }

    public static int AccumSessionCount { get => Preferences.Get(AccumCountKey, 0); set => SavedPreference.Set(AccumCountKey, value); }

    /// <summary>Whether a report of statistics is due. Also true if its stored time is missing or unreadable.</summary>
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

    /// <summary>Frames per second, averaged over the latest samples. 0 if there is no sample yet.</summary>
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
