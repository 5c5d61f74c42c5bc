namespace Q7RModule.Localization;

/// <summary>Holds the chosen language and the texts for it.</summary>
public interface ILocalizationManager
{
    void ChangeLanguage(DeviceLanguage language);
    DeviceLanguage GetLanguage();
    void AddListener(ILocalizationListener listener);
    void RemoveListener(ILocalizationListener listener);
    void Initialize();

    /// <summary>
    /// Returns the text in the chosen language, or else in English. If there is neither, logs an error and returns the key.
    /// </summary>
    string GetString(string key);

    /// <summary>Finds the text in the chosen language only. If there is none, <paramref name="text"/> is the key.</summary>
    bool TryGetString(string key, out string text);
}
