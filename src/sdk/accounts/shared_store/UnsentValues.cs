namespace Q7RPlatform.CommonDB;

/// <summary>What was saved on the device and has not reached the server. It is stored: the account may be away all run.</summary>
internal static class UnsentValues
{
    /// <summary>None when the server has it all.</summary>
    public static UpdateRequest? Request => Preferences.Has(Key) && CommonDBData.Stored(Key) is var unsent
        ? new UpdateRequest(unsent.intData, unsent.floatData, unsent.stringData)
        : null;

    private static string Key => $"{CommonDBPrefs.SaveKey}_Unsent";

    public static void Add(UpdateRequest saved) => Change(saved, isSent: false);

    /// <summary>A value that was saved anew while the request was under way stays.</summary>
    public static void Remove(UpdateRequest sent) => Change(sent, isSent: true);

    public static void Clear() => Preferences.Delete(Key);

    private static void Change(UpdateRequest values, bool isSent)
    {
        var unsent = CommonDBData.Stored(Key);
        int left = Change(unsent.intData, values.intDataMap, isSent)
            + Change(unsent.floatData, values.floatDataMap, isSent)
            + Change(unsent.stringData, values.stringDataMap, isSent);
        if (left == 0)
            Clear();
        else
            unsent.Store(Key);
    }

    private static int Change<T>(Dictionary<string, T> unsent, Dictionary<string, T> values, bool isSent)
    {
        foreach (var (key, value) in values)
        {
            if (!isSent)
                unsent[key] = value;
            else if (Equals(unsent.GetValueOrDefault(key), value))
                unsent.Remove(key);
        }

        return unsent.Count;
    }
}
