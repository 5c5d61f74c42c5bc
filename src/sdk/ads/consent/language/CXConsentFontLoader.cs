/*
 * Picks the regular, bold and outlined font for one language and holds them until Dispose. The
 * constructor builds asset names and looks them up in a table that is read from JSON and shared
 * through Run.State. A name without a font leaves its property null, so users need a fallback, as
 * FindAndLocalizeAllText has.
 */
using Q7RModule.Localization;
using Q7RModule.SimpleJsonBase;

namespace Q7RModule.CXConsent;

/// <summary>The fonts of one language. <c>CXConsentFonts.json</c> lists the game's own font for each name.</summary>
public sealed class CXConsentFontLoader : IDisposable
{
    public CXConsentFontLoader(DeviceLanguage language)
    {
        string? own = language switch
        {
            DeviceLanguage.Chinese => "FontAssets/NotoSansSC-Regular SDF",
            DeviceLanguage.Japanese => "FontAssets/NotoSansJP-Regular SDF",
            DeviceLanguage.Korean => "FontAssets/CXConsent_NotoSansKR-Regular SDF",
            _ => null,
        };
        // A language with its own font uses it for regular and bold alike. Japanese thus gets
        // "FontAssets/NotoSansJP-Regular SDF Outline" for outlines, and English gets
        // "FontAssets/NotoSans-Bold SDF Outline".
        string bold = own ?? "FontAssets/NotoSans-Bold SDF";
        DefaultAsset = Require(own ?? "FontAssets/NotoSans-Regular SDF", nameof(DefaultAsset));
        BoldAsset = Require(bold, nameof(BoldAsset));
        OutlineMaterial = Require($"{bold} Outline", nameof(OutlineMaterial));
    }

    public Font? DefaultAsset { get; private set; }
    public Font? BoldAsset { get; private set; }

    /// <summary>The font of an outlined text. Its outline has the colour of the paper behind the text.</summary>
    public Font? OutlineMaterial { get; private set; }

    /// <summary>
    /// Drops this loader's references. The shared table keeps its fonts for the next loader.
    /// </summary>
    public void Dispose() => DefaultAsset = BoldAsset = OutlineMaterial = null;

    /// <summary>
    /// Gives null both when the table could not be read and when it lacks the name.
    /// </summary>
    internal static Font? Load(string name) => Run.State<LoadedFonts>().Fonts?.TryGetValue(name, out var font) == true ? font : null;

    private static Font? Require(string name, string use)
    {
        var font = Load(name);
        Debugger.Assert(font != null, $"CXConsentFontLoader.CXConsentFontLoader {use} is null");
        return font;
    }

    private sealed class LoadedFonts
    {
        public readonly Dictionary<string, Font>? Fonts =
            Resources.Data("CXConsentFonts.json", SimpleJsonConverter.Deserialize<Dictionary<string, Font>>);
    }
}
