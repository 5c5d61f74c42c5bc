namespace Q7RModule.Localization;

/// <summary>Something that shows texts, and is told when their language changes.</summary>
public interface ILocalizationListener
{
    void OnChangeLanguage(DeviceLanguage oldLanguage, DeviceLanguage newLanguage);
}
