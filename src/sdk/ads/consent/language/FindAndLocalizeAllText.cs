/*
 * Gives the texts of a consent window their translation and a font that fits it. Enabling the
 * component registers it with its own CustomLocalizationManager and leads to ReloadAll, directly
 * or through OnChangeLanguage. ReloadAll makes one font loader for the language and one for
 * English, then Localize picks the string and ApplyLocalizedText sets it with its font. The
 * loaders live until the next reload or until the component is destroyed.
 */
using Q7RModule.Localization;

namespace Q7RModule.CXConsent;

/// <summary>Translates every text below this object, by the name of the text's object. Uses English if there is no translation.</summary>
public sealed class FindAndLocalizeAllText : Component, ILocalizationListener, IDisposable
{
    private CXConsentFontLoader? fontLoader, englishFontLoader;
    private Font? dummy;
    private CustomLocalizationManager customLocalizationManager = null!;

    /// <summary>The font of a text if the font of its language is missing.</summary>
    public Font? Dummy => dummy ??= CXConsentFontLoader.Load("FontAssets/Dummy");

    public void OnChangeLanguage(DeviceLanguage oldLanguage, DeviceLanguage newLanguage)
    {
        if (oldLanguage != newLanguage)
            ReloadAll(newLanguage);
    }

    /// <summary>
    /// Can be called repeatedly, as the loaders of the previous language are disposed of first.
    /// </summary>
    public void ReloadAll(DeviceLanguage language)
    {
        Dispose();
        (fontLoader, englishFontLoader) = (new CXConsentFontLoader(language), new CXConsentFontLoader(DeviceLanguage.English));
        var texts = Owner.GetAllBelow<Text>(includeInactive: true).ToList();
        Debugger.Assert(texts.Count > 0, "FindAndLocalizeAllText.ReloadAll resource.Any() is false");
        try
        {
            // Blank texts are skipped, so an object that starts without text stays untranslated.
            // An exception ends the loop and is logged, and the texts after it keep their old
            // value.
            foreach (var text in texts.Where(text => !string.IsNullOrWhiteSpace(text.Value)))
                Localize(text, fontLoader, englishFontLoader);
        }
        catch (Exception error)
        {
            Debugger.Error($"FindAndLocalizeAllText.ReloadAll Exception {error}");
        }
    }

    public void ApplyLocalizedText(Text text, CXConsentFontLoader fontLoader, string message)
    {
        // The outline is checked first, so an outlined ExtraBold text gets the outlined font, or
        // the bold one if that is missing.
        var font = text.Style switch
        {
            { Outline: not null } => fontLoader.OutlineMaterial ?? fontLoader.BoldAsset,
            { Font: Font.ExtraBold } => fontLoader.BoldAsset,
            _ => fontLoader.DefaultAsset,
        };
        text.Font = font ?? Dummy ?? text.Font;
        // The table may spell a line break as a backslash and an n, which become a real one here.
        text.Value = message.Replace(@"\n", "\n", StringComparison.Ordinal);
    }

    public void Dispose()
    {
        fontLoader?.Dispose();
        englishFontLoader?.Dispose();
        fontLoader = englishFontLoader = null;
    }

    protected override void OnCreated() => customLocalizationManager = new CustomLocalizationManager();

    // Reload only once: ChangeLanguage calls this listener if the language differs.
    protected override void OnEnabled()
    {
        // Has to come before ChangeLanguage, or this listener would miss the change that makes it
        // reload.
        customLocalizationManager.AddListener(this);
        if (customLocalizationManager.GetLanguage() == DeviceLanguages.Current)
            ReloadAll(DeviceLanguages.Current);

        customLocalizationManager.ChangeLanguage(DeviceLanguages.Current);
    }

    protected override void OnDisabled() => customLocalizationManager.RemoveListener(this);
    protected override void OnDestroyed() => Dispose();

    /// <summary>
    /// An empty translation counts as missing. If English has none either, the text keeps the value
    /// and font it was built with.
    /// </summary>
    private void Localize(Text text, CXConsentFontLoader own, CXConsentFontLoader english)
    {
        if (customLocalizationManager.TryGetString(text.Owner.Name, out string found) && found != "")
            ApplyLocalizedText(text, own, found);
        else if (customLocalizationManager.TryGetEnglishString(text.Owner.Name, out found) && found != "")
            ApplyLocalizedText(text, english, found);

        // Comes after the translation, which can bring in a new {0}. Without a Setting the
        // placeholder stays.
        if (text.Value.Contains("{0}", StringComparison.Ordinal))
            CXConsentBehaviour.Instance.Setting?.NameCompanyIn(text);
    }
}
