/*
 * Checks texts, fonts and pictures that follow the language, the reader of comma-separated lines,
 * and the older lookup by locale. Start puts the locale and small tables in place before the host
 * starts, and the static helpers then answer for that game. Where JSON tables are used,
 * LocalizationHelper.Initialize comes before the first lookup. The gallery test changes the
 * language by taps on a screen instead, and the reader's test needs no game.
 */
using System.Text;
using Lexiglade.Gallery;
using Lexiglade.Look;
using Q7RModule.Core;
using Q7RModule.Localization;
using static Q7RModule.Localization.DeviceLanguage;

namespace Lexiglade.Tests.UiToolkit;

/// <summary>Texts in the player's language: the tables, what follows them on a screen, and the older lookup by locale.</summary>
public class LocalizationTests
{
    /// <summary>
    /// The "Language" row heads the columns by name or by number, and 23 is the number saved for
    /// Korean. The lower-case "korean" is not taken for it: ko-KR reads "제목" from the second
    /// column, while "Lost" answers for tlh. "short" has an English cell only, and "blank" holds a
    /// lone space.
    /// </summary>
    private const string Table = """
        [{ "key": "Language", "values": ["English", "23", "korean"] },
         { "key": "title", "values": ["Title", "제목", "Lost"] },
         { "key": "short", "values": ["Short"] },
         { "key": "blank", "values": [" "] }]
        """;

    [Theory]
    [InlineData("ko-KR", "title", "제목", true)]
    [InlineData("ko-KR", "short", "Short", false)]
    [InlineData("fr_FR.UTF-8", "title", "Title", false)]
    [InlineData("tlh", "title", "Lost", true)]
    public void A_text_comes_in_the_language_of_the_device_or_else_in_English(string locale, string key, string text, bool own)
    {
        using var game = Start(locale, ("Localization/a.json", Table));
        LocalizationHelper.Initialize();
        Assert.Equal(text, LocalizationHelper.GetString(key));
        // GetString falls back to English but TryGetString does not: for "short" in Korean it
        // returns false and hands back the key "short" instead of "Short".
        Assert.Equal((own, own ? text : key), (LocalizationHelper.TryGetString(key, out string tried), tried));
        Assert.Null(LocalizationHelper.GetSprite("blank"));
    }

    [Fact]
    public void Faulty_tables_are_reported_and_spoil_no_other_text()
    {
        // Each entry tries one rule: "early" stands before the row that heads the columns, null is
        // no entry, "title" repeats a key of the first table, and "wide" has two values for one
        // column.
        const string Second = """
            [{ "key": "early", "values": ["x"] }, null, { "key": "Language", "values": ["English"] },
             { "key": "title", "values": ["Second"] }, { "key": "wide", "values": ["Wide", "Too wide"] }]
            """;
        using var game = Start("en", ("Localization/a.json", Table), ("Localization/b.json", "[1"), ("Localization/c.json", Second));
        LocalizationHelper.Initialize();
        Assert.Equal(["Title", "Wide", "early"], new[] { "title", "wide", "early" }.Select(LocalizationHelper.GetString));
        // Count and order are exact: the cut-off "[1", three faults of the last table, then the
        // failed lookup of "early", which came back as its own key. The null entry adds no line.
        Assert.Collection(game.TakeErrors(), Has("damaged"), Has("'early'"), Has("exception: stringKey: '[English, title]'"), Has("'wide'"),
            Has("LocalizationString Not Found: early"));

        static Action<string> Has(string part) => line => Assert.Contains(part, line);
    }

    [Fact]
    public void A_change_is_told_to_each_listener_and_survives_a_kill()
    {
        using var game = Start("en");
        var listener = new Listener();
        LocalizationHelper.AddListener(listener);
        // The same listener is kept twice, so the one real change is told to it twice.
        LocalizationHelper.AddListener(listener);
        LocalizationHelper.ChangeLanguage(English);
        // English is already in use, so nothing is saved and the listener hears nothing.
        Assert.False(Preferences.Has("Q7RMODULE_LOCALIZATION_LANGUAGE"));

        LocalizationHelper.ChangeLanguage(Korean);
        Assert.Equal([(English, Korean), (English, Korean)], listener);
        // A manager cannot be replaced once the helper is in use; after the kill the same call
        // succeeds.
        Assert.Throws<LocalizationHelperInitializedException>(() => LocalizationHelper.SetManager(new LoadOnlyLocalizationManager()));

        game.Kill();
        Assert.Equal(23, Preferences.Get("Q7RMODULE_LOCALIZATION_LANGUAGE", 0));
        LocalizationHelper.SetManager(new LoadOnlyLocalizationManager());
        Assert.Equal(Korean, LocalizationHelper.GetLanguage());
        LocalizationHelper.AddListener(listener);
        LocalizationHelper.ChangeLanguage(French);
        // This manager takes on French but tells no listener: the count is still the two entries
        // from before the kill.
        Assert.Equal((French, 2), (LocalizationHelper.GetLanguage(), listener.Count));
    }

    [Fact]
    public void Words_fonts_materials_and_pictures_follow_the_language_while_they_are_shown()
    {
        using var game = Game.Start(app: new GalleryApp("language"));
        game.Step();
        var (greeting, rule, fox) = (Part<Text>("GalleryGreeting"), Part<Text>("GalleryRule"), Part<Image>("language/Fox"));
        var authored = greeting.Style;
        var fixedWords = rule.Owner.Note("Fixed", "As it is");
        // The text key "__NONE__" leaves the words alone, while the font key still applies.
        fixedWords.Owner.Add(new LocalizationText { textKey = "__NONE__", fontKey = "GalleryFont" });
        Assert.Equal(2, rule.LineCount);

        // A hidden picture keeps its old sprite through the change and catches up when it becomes
        // active.
        fox.Owner.Active = false;
        game.Play("tap 240 480");
        Assert.Equal(("¡Hola!", Color.Hex("#C4600C"), "hero_fox_happy"), (greeting.Value, greeting.Style.Outline, fox.Sprite));
        fox.Owner.Active = true;
        Assert.Equal("hero_fox_gift", fox.Sprite);

        game.Play("tap 80 480");
        Assert.Equal(("Willkommen!", authored, Font.RobotoBold), (greeting.Value, greeting.Style, rule.Font));
        Assert.Equal(("As it is", Font.RobotoBold), (fixedWords.Value, fixedWords.Font));

        static T Part<T>(string path) where T : class => SceneObject.FindAnywhere(path)!.Get<T>()!;
    }

    /// <summary>
    /// A quote opens a cell only at the cell's start, so e"f keeps its own; a doubled quote stands
    /// for one, text after the closing quote (cd) is dropped, and an unclosed cell runs to the end.
    /// An empty cell stays in the middle but not after the last comma. A byte order mark is
    /// skipped, and a backslash with n becomes a line break.
    /// </summary>
    [Theory]
    [InlineData("a,,b", "a||b")]
    [InlineData("a,b,\r\nc", "a|b")]
    [InlineData(",", "")]
    [InlineData("\"x,y\",z", "x,y|z")]
    [InlineData("\"a\"\"b\"cd,e\"f", "a\"b|e\"f")]
    [InlineData("\"open,\"\"", "open,\"")]
    [InlineData("\uFEFFa\\nb,\"c\\nd\"", "a\nb|c\nd")]
    [InlineData("\na,b", null)]
    public void A_line_of_comma_separated_text_is_cut_into_cells(string text, string? cells)
    {
        using var reader = new CsvFileReader(new MemoryStream(Encoding.UTF8.GetBytes(text)));
        // The row starts filled: a read must replace all four cells, while an empty line gives
        // false and leaves them as they were.
        CsvRow row = ["1", "2", "3", "4"];
        Assert.Equal((cells != null, cells ?? "1|2|3|4"), (reader.ReadRow(row), string.Join('|', row)));
    }

    /// <summary>
    /// Norwegian answers "word" in Danish, yet has its own restore_message, which comes from
    /// another table. French has a row in neither and falls back to English. An unknown key comes
    /// back as itself.
    /// </summary>
    [Theory]
    [InlineData("sv-SE", "Vill du återställa dina tidigare köp?", "se")]
    [InlineData("fr-FR", "Restore your earlier purchases?", "en")]
    [InlineData("nb-NO", "Vil du gjenopprette tidligere kjøp?", "dk")] // its row lies behind an empty line
    public void The_older_tables_answer_in_the_locale_of_the_device(string locale, string restore, string word)
    {
        using var game = Start(locale, ("StringTable.csv", ",word\nEN,en\nSE,se\nDK,dk\n\nNO,no"));
        Assert.Equal([restore, word, "other"], new[] { "restore_message", "word", "other" }.Select(Locale.GetString));

        var text = new LocaleString();
        text.SetAll("any");
        text.Set("SE", "own");
        Assert.Equal(word == "se" ? "own" : "any", (string)text);
    }

    [Fact]
    public void An_older_table_that_is_missing_or_short_says_so()
    {
        // The EN row has one cell for three headings, so "a" is found and "b" comes back as its
        // key.
        using var game = Start("en", ("platformCommonText.csv", null), ("StringTable.csv", ",a,b,c\nEN,A"));
        Assert.Equal(("A", "b"), (Locale.GetString("a"), Locale.GetString("b")));
        Assert.Equal(
            ["stringTable [platformCommonText] not found", "Miss match Locale String Table : b"], game.TakeLog().Select(line => line.Text));
    }

    /// <summary>
    /// The device and the resources are set between Prepare and Host.Start, so the start already
    /// sees them. A null text stays null in the overrides, which makes the resource missing. The
    /// caller disposes of the game.
    /// </summary>
    private static Game Start(string locale, params (string Path, string? Text)[] resources)
    {
        var game = Game.Prepare(app: new App());
        game.Outside.Device = new Facts { Locale = locale };
        foreach (var (path, text) in resources)
            game.Host.ResourceOverrides[path] = text == null ? null : Encoding.UTF8.GetBytes(text);
        game.Host.Start();
        return game;
    }

    private sealed class Listener : List<(DeviceLanguage, DeviceLanguage)>, ILocalizationListener
    {
        public void OnChangeLanguage(DeviceLanguage oldLanguage, DeviceLanguage newLanguage) => Add((oldLanguage, newLanguage));
    }
}
