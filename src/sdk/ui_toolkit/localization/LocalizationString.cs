using Q7RModule.SimpleJsonBase;

namespace Q7RModule.Localization;

/// <summary>Identifies one text in one language.</summary>
public readonly record struct LocalizationStringKey(DeviceLanguage language, string? key)
{
    public override int GetHashCode() => (key?.GetHashCode() ?? 1) ^ ((int)language * 397);

    public override string ToString() => $"[{language}, {key}]";
}

/// <summary>One row of a string table: a text for each column.</summary>
public sealed record LocalizationStringInfo(string? key, List<string?>? values);

/// <summary>The texts of any number of string tables. The first text that is loaded for a language and a key stays.</summary>
public sealed class LocalizationString
{
    private const string LanguageRow = "Language";

    private readonly Dictionary<LocalizationStringKey, string> strings = [];

    /// <inheritdoc cref="ILocalizationManager.GetString"/>
    public string GetString(DeviceLanguage language, string key)
    {
        if (!TryGetString(language, key, out string text) && !TryGetString(DeviceLanguage.English, key, out text))
            Debugger.Error($"LocalizationString Not Found: {key}");
        return text;
    }

    /// <summary>If there is no text in this language, <paramref name="text"/> is the key.</summary>
    public bool TryGetString(DeviceLanguage language, string key, out string text)
    {
        bool held = strings.TryGetValue(new LocalizationStringKey(language, key), out string? found);
        text = found ?? key;
        return held;
    }

    /// <summary>Adds the rows of a JSON array. Logs an error and adds nothing if the JSON is damaged.</summary>
    public void LoadStringInfosFromJson(string jsonText)
    {
        try
        {
            LoadStringInfos(SimpleJsonConverter.Deserialize<List<LocalizationStringInfo?>>(jsonText) ?? []);
        }
        catch (Newtonsoft.Json.JsonException error)
        {
            Debugger.Error($"A string table is damaged: {error.Message}");
        }
    }

    /// <summary>
    /// The row "Language" names the columns. Values beyond the columns named so far are left out, and logged as an error.
    /// </summary>
    public void LoadStringInfos(IEnumerable<LocalizationStringInfo?> rows)
    {
        List<DeviceLanguage> columns = [];
        foreach (var row in rows)
        {
            if (row?.values is not { } values)
                continue;

            if (row.key == LanguageRow)
            {
                columns.AddRange(values.Select(DeviceLanguages.Named));
                continue;
            }

            if (values.Count > columns.Count)
                Debugger.Error($"The row '{row.key}' of a string table has more values than the table has languages.");
            foreach (var (language, text) in columns.Zip(values))
                Add(new LocalizationStringKey(language, row.key), text ?? "");
        }
    }

    public void ClearStringInfos() => strings.Clear();

    private void Add(LocalizationStringKey key, string text)
    {
        if (!strings.TryAdd(key, text))
            Debugger.Error($"exception: stringKey: '{key}', An item with the same key has already been added., ");
    }
}
