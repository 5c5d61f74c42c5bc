using Q7RModule.Localization;

namespace Q7RModule.Core;

/// <summary>The locales of the older tables. <see cref="MAX_LOCALE"/> is none of them.</summary>
public enum LocaleType { EN, SE, DK, NO, DE, MAX_LOCALE }

/// <summary>The older lookup of texts, for five locales. The device's language decides once a run, and nothing changes it.</summary>
public static class Locale
{
    private sealed class State
    {
        public readonly LocaleType Current = DeviceLanguages.Current switch
        {
            DeviceLanguage.Danish => LocaleType.DK,
            DeviceLanguage.Norwegian => LocaleType.NO,
            DeviceLanguage.German => LocaleType.DE,
            DeviceLanguage.Swedish => LocaleType.SE,
            _ => LocaleType.EN,
        };

        public readonly Dictionary<string, string> StringTable = [];

        public State()
        {
            Load(this, "platformCommonText");
            Load(this, "StringTable");
        }
    }

    public static LocaleType current => Own.Current;
    public static string name => current.ToString();

    private static State Own => Run.State<State>();

    /// <summary>Returns the key itself if the tables have no text for it.</summary>
    public static string GetString(string key) => key == null ? key! : Own.StringTable.GetValueOrDefault(key, key);

    /// <summary>Adds the texts of a CSV resource: a row of keys, then a row for each locale. A key that has a text keeps it.</summary>
    public static bool LoadStringTable(string resName) => Load(Own, resName);

    /// <summary>Does nothing: locale and texts stay as they are for the run.</summary>
    public static void ReloadLocale() { }

    private static bool Load(State own, string resName)
    {
        if (Resources.Bytes($"{resName}.csv") is not { } bytes)
        {
            Log.Warning($"stringTable [{resName}] not found");
            return false;
        }

        using var reader = new CsvFileReader(new MemoryStream(bytes));
        var row = new CsvRow();
        reader.ReadRow(row);
        string[] keys = [.. row];

        // If there is no row for the locale, the last row is used.
        bool found = false;
        while (!found && reader.ReadRow(row))
            found = row[0] == own.Current.ToString();

        foreach (var (key, text) in keys.Zip(row).Skip(1))
            own.StringTable.TryAdd(key, text);
        if (row.Count != keys.Length)
            Log.Error($"Miss match Locale String Table : {keys.ElementAtOrDefault(row.Count)}");
        return true;
    }
}
