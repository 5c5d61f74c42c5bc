/*
 * Builds a page where a choice among four languages calls ChangeLanguage, and localization
 * components fill in texts and a picture that start empty. Layout loads the tables before it reads
 * the current language or adds those components. The loaded flag is kept in Run.State, so later
 * visits skip the loading.
 */
using Lexiglade.Look;
using Q7RModule.Localization;
using Q7RModule.SdfTextCacheSystem;

namespace Lexiglade.Gallery;

/// <summary>Switches the language, and shows words, a font, a material and a picture that follow it.</summary>
internal static class LanguagePage
{
    /// <summary>The page is built at each visit, but the tables are loaded once a run.</summary>
    private sealed class Tables
    {
        public bool AreLoaded;
    }

    public static void Layout(SceneObject page)
    {
        LoadTables();
        page.Meadow();

        DeviceLanguage[] languages = [DeviceLanguage.English, DeviceLanguage.French, DeviceLanguage.German, DeviceLanguage.Spanish];
        var choices = page.Choices("Languages", [.. languages.Select(language => language.ToString())], 656).Put(360, 160);
        // A language outside the four gives an index of -1, which Max raises to 0, English. The
        // Picked handler is attached afterwards, so this jump cannot change the language.
        choices.JumpTo(Math.Max(0, Array.IndexOf(languages, LocalizationHelper.GetLanguage())));
        choices.Picked += index => LocalizationHelper.ChangeLanguage(languages[index]);

        page.Headline("GalleryGreeting", "", 64).Put(360, 320).Owner.Add(new LocalizationText { fontMaterialKey = "GalleryMaterial" });
        page.Fox("", 320).Put(360, 760).Owner.Add(new LocalizationImage { spriteKey = "GalleryFox" });
        page.Sheet("Sheet", corner: 44, lip: 10).Span(64, 750, 656, 1020);
        page.Lines("GalleryRule", "", 32).Put(360, 850).Owner.Add(new LocalizationText { fontKey = "GalleryFont" });
        page.Note("GalleryFallback", "").Put(360, 950).Owner.Add<LocalizationText>();
    }

    private static void LoadTables()
    {
        var tables = Run.State<Tables>();
        if (tables.AreLoaded)
            return;

        tables.AreLoaded = true;
        FontAssetCacheHelper.InitializeOnLoad();
        LocalizationHelper.Initialize();
    }
}
