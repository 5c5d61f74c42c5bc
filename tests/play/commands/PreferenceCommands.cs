using System.Globalization;

namespace Lexiglade.Play;

/// <summary>Lists, prints and sets preference entries. Before the first run it works on the store alone.</summary>
internal static class PreferenceCommands
{
    public static void Prefs(Script script, Words words) => script.Host.WithStore(() =>
    {
        if (!words.Any)
        {
            script.Print(Preferences.Keys.Select(each => $"{each} = {Written(each)}"));
            return;
        }

        string key = words.Word();
        if (!words.Any)
            script.Print(Written(key));
        else if (words.Take("="))
            Set(key, words.IsQuoted, words.Any ? words.Rest() : "");
    });

    private static string Written(string key) => Preferences.Find(key) switch
    {
        null => "(none)",
        float number => number.ToString("0.0########", CultureInfo.InvariantCulture),
        var value => Convert.ToString(value, CultureInfo.InvariantCulture)!.ReplaceLineEndings(@"\n"),
    };

    // The game reads an entry only as the kind that it wrote, so one that is there keeps its kind where the value allows.
    private static void Set(string key, bool quoted, string value)
    {
        object? old = Preferences.Find(key);
        bool asText = quoted || old is string;
        if (!asText && old is not float && int.TryParse(value, CultureInfo.InvariantCulture, out int whole))
            Preferences.Set(key, whole);
        else if (!asText && (old is float || value.Contains('.')) && Words.IsNumber(value, out float real))
            Preferences.Set(key, real);
        else
            Preferences.Set(key, value);

        Preferences.Save();
    }
}
