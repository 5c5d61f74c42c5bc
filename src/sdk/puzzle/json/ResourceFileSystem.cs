namespace Lexiglade.Puzzle;

/// <summary>Stores progress records in the preferences, and reads text content from the data folder.</summary>
public sealed class ResourceFileSystem : IJsonFileSystem
{
    /// <summary>The folder of the data set in use.</summary>
    public static string subPath
    {
        get => Run.State<State>().SubPath;
        set => Run.State<State>().SubPath = value;
    }

    public string Read(string path) => File.ReadAllText(Path.Combine(Run.DataFolder, "Data", "text", subPath, path + ".txt"));

    public void Write(string path, string content) => Log.Error("ResourceFileSystem.Write is not implemented while writing " + path);

    public string LoadContext(string key) => Preferences.Get(key, "");

    // Does not save to disk, so that a caller can change several records and save them together.
    public void SaveContext(string key, string content) => Preferences.Set(key, content);

    private sealed class State
    {
        public string SubPath = "";
    }
}
