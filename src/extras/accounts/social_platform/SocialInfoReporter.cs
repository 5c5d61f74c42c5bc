/*
 * Sends a score or a progress value if the player is signed in, and otherwise keeps it in the
 * preferences. Both kinds go through Report, which stores on failure and deletes on success. The
 * two sync methods go through the known leaderboards and achievements and send what is stored
 * through the same path, so a sync that fails leaves its value for the next one.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Social;

/// <summary>Reports scores and progress to the game service, and stores what has not arrived for a later sync.</summary>
public static class SocialInfoReporter
{
    /// <summary>
    /// The prefixes keep a board and an achievement with the same id apart. Reporting and syncing
    /// must build the same key, or a stored value is not found again.
    /// </summary>
    private const string ScorePrefix = "sync_lb_", ProgressPrefix = "sync_ac_";

    public static void ReportScore(long score, string key, Action<bool>? callback = null)
    {
        Debugger.Assert(!string.IsNullOrEmpty(key), "SocialInfoReporter.ReportScore key not set");
        Report(ScorePrefix + key, score, done => GameService.ReportScore(key ?? "", score, done), callback);
    }

    public static void ReportProgress(float progress, string id, Action<bool>? callback = null)
    {
        Debugger.Assert(!string.IsNullOrEmpty(id), "SocialInfoReporter.ReportProgress id not set");
        Report(ProgressPrefix + id, progress, done => GameService.ReportProgress(id ?? "", progress, done), callback);
    }

    public static void SyncLeaderBoard()
    {
        Debugger.Assert(GameService.IsSignedIn, "SocialInfoReporter.SyncLeaderBoard fail : not authenticated");
        // Without a platform context there are no boards to go through, and nothing is sent.
        foreach (var board in SocialPlatformContext.Instance?.leaderboards ?? [])
            Sync(ScorePrefix + board.id, "LeaderBoard Report", (score, done) => ReportScore(score, board.id, done));
    }

    public static void SyncAchievements()
    {
        Debugger.Assert(GameService.IsSignedIn, "SocialInfoReporter.SyncAchievements fail : not authenticated");
        foreach (var achievement in SocialPlatformContext.Instance?.achievements ?? [])
            Sync(ProgressPrefix + achievement.id, "Achievement Progress", (value, done) => ReportProgress(value, achievement.id, done));
    }

    private static void Report(string localKey, float value, Action<Action<bool>> send, Action<bool>? callback)
    {
        if (!GameService.IsSignedIn)
        {
            Store();
            // Put off to the next frame, so the callback does not run before the report call has
            // returned.
            TaskManager.DoNextFrame(() => callback?.Invoke(false));
            return;
        }

        send(success =>
        {
            // A success also removes a value that an earlier failed report left under this key.
            if (success)
                Preferences.Delete(localKey);
            else
                Store();

            callback?.Invoke(success);
        });

        // There is one value per key, so a later one replaces it.
        void Store()
        {
            Preferences.Set(localKey, value);
            Preferences.Save();
        }
    }

    private static void Sync(string localKey, string subject, Action<long, Action<bool>> report)
    {
        // Has is asked first because a stored 0 could not be told from the default of Get.
        if (Preferences.Has(localKey))
            report((long)Preferences.Get(localKey, 0f), success => Debugger.Log($"{subject} {localKey} {(success ? "Success" : "Fail")}."));
    }
}
