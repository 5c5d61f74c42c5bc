namespace Q7RModule.Localization;

/// <summary>Holds the chosen language and the texts for it.</summary>
public interface ILocalizationManager
{
    void ChangeLanguage(DeviceLanguage language);
    DeviceLanguage GetLanguage();
    void AddListener(ILocalizationListener listener);
    void RemoveListener(ILocalizationListener listener);
    void Initialize();

    /// <summary>In the chosen language, else in English, else the key itself with an error line.</summary>
    string GetString(string key);

    /// <summary>In the chosen language only. Without a text it gives the key.</summary>
    bool TryGetString(string key, out string text);
}
