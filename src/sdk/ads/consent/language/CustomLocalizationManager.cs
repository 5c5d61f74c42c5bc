/*
 * Fills the inherited string table from the consent windows' own JSON as soon as it is
 * constructed, and adds a lookup in English to the base's lookup.
 */
using Q7RModule.Localization;

namespace Q7RModule.CXConsent;

/// <summary>The string table of the consent windows, which is separate from the game's.</summary>
public sealed class CustomLocalizationManager : BaseLocalizationManager
{
    public CustomLocalizationManager() => Initialize();

    public override void Initialize()
    {
        LoadResources();
        base.Initialize();
    }

    public void LoadResources()
    {
        string? table = Resources.Text("CXConsentLocalization.json");
        Debugger.Assert(table != null, "CustomLocalizationManager.LoadResources textAsset is null");
        if (table != null)
            localizationString.LoadStringInfosFromJson(table);
    }

    /// <summary>
    /// Looks in English whatever language is set, for texts that the player's language lacks.
    /// </summary>
    public bool TryGetEnglishString(string key, out string message) =>
        localizationString.TryGetString(DeviceLanguage.English, key, out message);
}
