/*
 * Keeps events that must not be sent while the app quits on iOS, and replays them at the next
 * start. BindEvents has to subscribe first, because WantsToQuit sets the flag behind
 * CanOccurCrash. From then on AnalyticsManager calls BackupLogEvent, which adds to a list and
 * writes the whole list to the preferences. AfterSceneLoad reads it back and sends the entries
 * through AnalyticsHelper.
 */
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>
/// Stores the last events of a game that quits on Apple's platform, where sending them can crash. The next start does so.
/// </summary>
public static class BackupHandler
{
    public const string OLD_BACKUP_LOGS_ARRAY_KEY = "Q7RPlatform_BackupLogs_Array";
    public const string OLD_BACKUP_LOGS_DICT_KEY = "Q7RPlatform_BackupLogs_Dict";
    public const string BACKUP_LOGS_OBJECT_KEY = "Q7RPlatform_BackupLogs_Objects";

    public sealed record LogEventBackup(string eventName, ANALYTICS_TYPE analyticsType, EventParameters.Data? eventParamData)
    {
        public void Send()
        {
            if (eventParamData != null)
                AnalyticsHelper.LogEvent(eventName, analyticsType, new EventParameters(eventParamData));
        }
    }

    private sealed class State
    {
        public readonly List<LogEventBackup> BackupLogs = [];
        public bool IsApplicationQuitting;
    }

    public static bool CanOccurCrash => Own.IsApplicationQuitting && ApplicationUtil.IsRuntimeIOS;

    private static State Own => Run.State<State>();

    public static void BindEvents() => Run.MayQuit += WantsToQuit;

    public static void AfterSceneLoad()
    {
        var loadedBackupLogs = LoadBackupLogs();
        // Deleted before sending, so that a replay that fails is not repeated at every start, and
        // a backup written during the replay is not wiped.
        DeleteKeys();
        foreach (var backup in loadedBackupLogs ?? [])
            backup?.Send();
    }

    public static bool WantsToQuit()
    {
        Debugger.Log("-------- AnalyticsManager :: WantsToQuit");
        // The assignment yields true, which is also the answer to Run.MayQuit.
        return Own.IsApplicationQuitting = true;
    }

    public static void BackupLogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters eventParameters)
    {
        // Events may come from several threads, and the serializer walks the list during the save.
        lock (Own)
        {
            // A clone, so that later changes by the caller do not reach the stored event.
            Own.BackupLogs.Add(new LogEventBackup(eventName, analyticsType, eventParameters.Clone().data));
            BackupAllLogEvent();
        }
    }

    public static void BackupAllLogEvent()
    {
        try
        {
            Preferences.Set(BACKUP_LOGS_OBJECT_KEY, SimpleJsonConverter.Serialize(Own.BackupLogs));
        }
        catch (Exception error)
        {
            Debugger.Assert(false, $"BackupAllLogEventArray Failed {error}");
        }
    }

    public static LogEventBackup?[]? LoadBackupLogs()
    {
        if (!Preferences.Has(BACKUP_LOGS_OBJECT_KEY))
        {
            Debugger.Log("BackupLogs not found");
            return null;
        }

        try
        {
            return SimpleJsonConverter.Deserialize<LogEventBackup?[]>(Preferences.Get(BACKUP_LOGS_OBJECT_KEY, ""));
        }
        catch (Exception error)
        {
            Debugger.Assert(false, $"LoadBackupLogs Failed {error}");
            return null;
        }
    }

    public static void Clear()
    {
        DeleteKeys();
        // Without this, the next backup would write the old entries back.
        Own.BackupLogs.Clear();
    }

    private static void DeleteKeys()
    {
        // The two old keys are only deleted; LoadBackupLogs does not read them.
        Preferences.Delete(OLD_BACKUP_LOGS_ARRAY_KEY);
        Preferences.Delete(OLD_BACKUP_LOGS_DICT_KEY);
        Preferences.Delete(BACKUP_LOGS_OBJECT_KEY);
    }
}
