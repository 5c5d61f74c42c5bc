namespace Q7RModule.Recorder;

/// <summary>
/// A document in the preference store. The prefix names only its key list and its version; values lie under their bare keys.
/// </summary>
public class PlayerPrefsDocument(string prefix) : PlayerPrefsRecorder, IDocument
{
    private readonly string keysKey = prefix + "PlayerPrefsDocument_Keys";
    private readonly string versionKey = prefix + "PlayerPrefsDocument_Version";

    public int Version => Get(versionKey, 0);

    private List<string> Keys => field ??= [.. (Get<string?[]?>(keysKey, null) ?? []).OfType<string>().Distinct()];

    public IEnumerable<string> GetKeys() => Keys;

    public override bool Set<T>(string key, T value)
    {
        if (!Keys.Contains(key))
            Keys.Add(key);

        return base.Set(key, value);
    }

    public override void SaveAll()
    {
        Set(versionKey, Version + 1);
        Set(keysKey, Keys);
        base.SaveAll();
    }

    /// <summary>Deletes the document's own entries only.</summary>
    public override void DeleteAll()
    {
        foreach (string key in Keys.Append(versionKey).Append(keysKey))
            DeleteKey(key);

        Keys.Clear();
        base.SaveAll();
    }
}
