namespace Q7RModule.Localization;

/// <summary>A manager that changes and stores the language, but tells no one.</summary>
public class LoadOnlyLocalizationManager : BaseLocalizationManager
{
    protected override void OnChangeLanguage(DeviceLanguage oldLanguage, DeviceLanguage newLanguage) { }
}
