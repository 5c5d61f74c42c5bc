namespace Q7RModule.Localization;

/// <summary>A manager that changes and stores the language, but does not call its listeners.</summary>
public class LoadOnlyLocalizationManager : BaseLocalizationManager
{
    protected override void OnChangeLanguage(DeviceLanguage oldLanguage, DeviceLanguage newLanguage) { }
}
