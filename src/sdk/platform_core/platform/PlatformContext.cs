/*
 * Turns the stored dates into isFirstRun, lastPlayed and installed, and stores a new last-played
 * time when the app pauses or quits. Initialize is the entry: it publishes the instance, loads the
 * dates and migrates them if needed, then starts the frame-rate sampling and registers for
 * application events, which arrive at OnAppPause and OnAppQuit. The instance and the configuration
 * table sit in the state of the current run, while Platform holds the recover point.
 */
using System.Globalization;
using Q7RPlatform.Base;

namespace Q7RPlatform.Core;

/// <summary>Knows when the game was installed and last played, and handles the return from the background.</summary>
[SendInterface(typeof(IModuleContext))]
public sealed partial class PlatformContext : IModuleContext, IApplicationEventListener, IOnGUIListener
{
    private const string LastPlayedKey = "lastPlayed";
    private const string InstalledKey = "installed";
    private const string MigratedKey = "PC_DATETIME_COMPLETED_MIGRATION";
    private const double SecondsPerFrameRateSample = 2;

    private sealed class State
    {
        public PlatformContext? Instance;
        public ConfigurationTable? Table;
    }

    /// <summary>Null until the start-up has initialised this module.</summary>
    public static PlatformContext? Instance => Run.State<State>().Instance;

    /// <summary>The game has never gone to the background nor been closed.</summary>
    public bool isFirstRun { get; private set; }

    /// <summary>When an earlier run last went to the background or was closed, in UTC.</summary>
    public DateTime lastPlayed { get; private set; }

    /// <summary>When the game first ran, in UTC.</summary>
    public DateTime installed { get; private set; }

    /// <summary>The name that <see cref="Platform.SetRecoverPoint"/> was last called with, or null.</summary>
    public string? recoverPoint { get => Platform.RecoverPoint; set => Platform.RecoverPoint = value; }

    public string revision { get; init; } = "";
    public string sharedRevision { get; init; } = "";

    public bool IsCompletedMigration
    {
        get => PlayerPrefsUtil.GetBool(MigratedKey);
        set => SavedPreference.Set(MigratedKey, value ? 1 : 0);
    }

    public bool IsNeedMigration => !isFirstRun && !IsCompletedMigration;

    public void Initialize()
    {
        Debugger.Verbose("q7rplatform.core :: PlatformContext Init Start");
        Run.State<State>().Instance = this;
        LoadDates();

        Debugger.Info("Initialize Debugger");
        Debugger.Info($"Debugger.EnableLocalLog:{Debugger.EnableLocalLog}");
        Debugger.Info(Banner());
        if (Profile.IsEchoInput)
        {
            Debugger.Verbose("IsEchoInput");
            EchoTouches().Forget();
        }

        TaskManager.StartCoroutine(RecordFrameRate());
        // Listening starts after LoadDates has run, because OnAppPause stores a last-played date,
        // and LoadDates takes such a date as the sign that this is not the first run.
        ApplicationEventHelper.AddListener(this);
        ApplicationEventHelper.AddGuiListener(this);
        Debugger.Verbose("q7rplatform.core :: PlatformContext Init End");
    }

    public void OnAppPause(bool paused)
    {
        Debugger.Verbose($"PlatformContext.OnAppPause: {paused} recoverPoint: {recoverPoint}");
        if (paused)
        {
            // Only the stored date moves on. The lastPlayed property keeps the value from
            // LoadDates, so it still tells of the earlier run after several pauses.
            SaveDate(LastPlayedKey, Run.Clock.UtcNow);
            return;
        }

        if (string.IsNullOrEmpty(recoverPoint))
            Platform.InvokeOnEnterFromApplicationPause();

        // One recover point silences one return. The next return raises the event again unless a
        // point has been set anew.
        recoverPoint = null;
        Profile.UpdateSessionStartTime();
    }

    public void OnAppQuit()
    {
        Debugger.Verbose($"PlatformContext.OnAppQuit: {recoverPoint}");
        SaveDate(LastPlayedKey, Run.Clock.UtcNow);
    }

    public void OnGuiPass(Overlay overlay) { }

    private void LoadDates()
    {
        // This must come before the migration, since IsNeedMigration reads it and MigrateDate may
        // delete the key.
        isFirstRun = !Preferences.Has(LastPlayedKey);
        if (IsNeedMigration)
        {
            MigrateDate(LastPlayedKey);
            MigrateDate(InstalledKey);
            // Set last, so a start that is cut off before this migrates again. Dates already
            // converted are then left as they are.
            IsCompletedMigration = true;
        }

        if (ReadDate(InstalledKey) == null)
            SaveDate(InstalledKey, Run.Clock.UtcNow);

        // On a first run this gives the current time without storing it, so the key stays absent
        // until the first pause or quit.
        lastPlayed = ReadDate(LastPlayedKey) ?? Run.Clock.UtcNow;
        installed = ReadDate(InstalledKey) ?? Run.Clock.UtcNow;
    }

    /// <summary>Older versions stored their dates in the form of the player's culture.</summary>
    private static void MigrateDate(string key)
    {
        Debugger.Verbose($"MigrationDateTime::{key}");
        if (!Preferences.Has(key))
        {
            Debugger.Verbose($"MigrationDateTime::{key} not found");
            return;
        }

        // The second run after any installation gets here with a date in the new form. Some cultures would misread it by centuries.
        if (ReadDate(key) != null)
            return;

        if (DateTime.TryParse(Preferences.Get(key, ""), CultureInfo.CurrentCulture, out var date))
        {
            SaveDate(key, date);
            return;
        }

        Debugger.Verbose($"MigrationDateTime::{key} migration parse fail");
        // With the key gone, LoadDates falls back to the current time, and stores it if this is
        // the install date.
        Preferences.Delete(key);
    }

    /// <summary>
    /// Null means that the text could not be parsed. SpecifyKind only labels the result as UTC and
    /// shifts nothing: a stored 10:00 stays 10:00 in any time zone.
    /// </summary>
    private static DateTime? ReadDate(string key) =>
        SafeConvertUtil.TryParse(Preferences.Get(key, ""), out var date) ? DateTime.SpecifyKind(date, DateTimeKind.Utc) : null;

    private static void SaveDate(string key, DateTime date) => SavedPreference.Set(key, SafeConvertUtil.DateTimeToString(date));

    private string Banner()
    {
        string rule = new('=', 60);
        string build = $"{appID} ({NativeInterface.GetBundleIdentifier()}) Version: {NativeInterface.GetBundleVersion()}";
        string player = Debugger.EnableLocalLog ? $"\n\tVID: {Profile.VID}" : "";
        string screen = $"Screen - Width: {View.ScreenSize.X}, Height: {View.ScreenSize.Y}";
        return $"{rule}\n    {build}[r{revision}/{sharedRevision}]{player}\n\t{screen}\n{rule}";
    }

    private static IEnumerator<Wait> RecordFrameRate()
    {
        var clock = Run.Clock;
        while (true)
        {
            var (frame, time) = (Frames(), clock.RealTime);
            yield return Wait.Seconds(SecondsPerFrameRateSample);
            // Divides by the measured time, as the wait may overrun: 150 frames in 2.5 seconds
            // give 60, where dividing by 2 would give 75.
            Profile.UpdateFPSHistory((float)Math.Round((Frames() - frame) / (clock.RealTime - time)));
        }

        double Frames() => clock.Frame + clock.SkippedFrames;
    }

    private static async Task EchoTouches()
    {
        while (true)
        {
            if (Input.Touch is { } touch)
                Debugger.Verbose($"EI] {touch.Phase} ({touch.Position.X},{touch.Position.Y})");

            // Gives the thread back until the next frame. The loop has no end, so Initialize
            // starts it without awaiting it.
            await Wait.NextFrame;
        }
    }
}
