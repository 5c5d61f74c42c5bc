using Q7RPlatform.Core;

namespace Lexiglade.Shell;

// What only testers see: the upload of the log, and the database to play against.
public partial class SettingPopup
{
    /// <summary>The branches that the database itself uses. A tester cannot choose one as the root path.</summary>
    private static readonly string[] ReservedPaths =
    [
        "chat_list", "data", "team_list", "team_name_list", "team_search_list", "user_list", "test_dbs", "map_id", "FACEBOOK", "user_root",
    ];

    private sealed class State
    {
        public bool HasSentLog;
    }

    private static bool sendThisSession { get => Run.State<State>().HasSentLog; set => Run.State<State>().HasSentLog = value; }

    public static void OnEditEndTeamDBRootRefPath(string path)
    {
        if (ReservedPaths.Contains(path))
            return;

        if (string.IsNullOrWhiteSpace(path))
            Preferences.Delete(Director.DatabaseNameKey);
        else
            Preferences.Set(Director.DatabaseNameKey, path);

        Preferences.Save();
        MessageSystem.Instance.ShowMessage("You need to restart the game\nto apply the database path.");
    }

    public void OnClickLogUpload()
    {
        sendThisSession = true;
        Arrange();
        Director.Instance.UploadLog(OnLogUploaded);
    }

    private static void OnLogUploaded(string failure)
    {
        // Logs that did not arrive are kept for another try.
        if (failure != "")
        {
            NativeInterface.ShowAlert("Fail", failure, "OK", null);
            return;
        }

        NativeInterface.ShowAlert("Notice", "Log uploaded successfully", "OK", null);
        Director.Instance.DeleteCache();
    }
}
