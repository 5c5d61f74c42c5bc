namespace Q7RPlatform.CommonDB;

/// <summary>Saved values that have not reached the server. They are stored, because the account may be offline for a whole run.</summary>
internal static class UnsentValues
{
    /// <summary>Null if the server has all values.</summary>
    public static UpdateRequest? Request => Preferences.Has(Key) && CommonDBData.Stored(Key) is var unsent
        ? new UpdateRequest(unsent.intData, unsent.floatData, unsent.stringData)
        : null;

    private static string Key => $"{CommonDBPrefs.SaveKey}_Unsent";

    public static void Add(UpdateRequest saved) => Change(saved, isSent: false);

    /// <summary>Removes the values that were sent, except those that were saved again while the request was under way.</summary>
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
