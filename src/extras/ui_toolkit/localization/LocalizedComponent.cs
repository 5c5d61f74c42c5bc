namespace Q7RModule.Localization;

/// <summary>The base of what follows the language: it is brought up to date when enabled, and listens for as long as it is.</summary>
public abstract class LocalizedComponent : Component, ILocalizationListener
{
    public void OnChangeLanguage(DeviceLanguage oldLanguage, DeviceLanguage newLanguage) => Reload();

    protected abstract void Reload();

    protected override void OnEnabled()
    {
        Reload();
        LocalizationHelper.AddListener(this);
    }

    protected override void OnDisabled() => LocalizationHelper.RemoveListener(this);
}
