namespace Q7RModule.CommonLog;

/// <summary>The stage that common events name, with the id of the attempt under way.</summary>
public static class TillMasterStage
{
    public const string TILL_MASTER_STAGE_NAME_KEY = "TILL_MASTER_STAGE_NAME_KEY";

    private sealed class State
    {
        public string Session = "";
    }

    /// <summary>Empty between levels.</summary>
    public static string Session { get => Run.State<State>().Session; set => Run.State<State>().Session = value; }

    public static string StageName => Preferences.Get(TILL_MASTER_STAGE_NAME_KEY, "") + (Session == "" ? "" : $"&{Session}");

    public static void SetStageName(string stageName)
    {
        Preferences.Set(TILL_MASTER_STAGE_NAME_KEY, stageName);
        Preferences.Save();
    }
}
