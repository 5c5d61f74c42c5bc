namespace Q7RModule.Localization;

/// <summary>Base class of a component that follows the language. It is updated when it is enabled, and when the language changes.</summary>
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
