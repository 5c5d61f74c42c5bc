namespace Q7RModule.Localization;

/// <summary>Something that shows texts, and must change them when the language changes.</summary>
public interface ILocalizationListener
{
    void OnChangeLanguage(DeviceLanguage oldLanguage, DeviceLanguage newLanguage);
}
