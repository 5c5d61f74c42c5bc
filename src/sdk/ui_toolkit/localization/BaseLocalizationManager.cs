namespace Q7RModule.Localization;

/// <summary>The chosen language, its listeners and a table of texts, which a subclass fills. All managers share one preference.</summary>
public abstract class BaseLocalizationManager : ILocalizationManager
{
    private const string currentLanguageKey = "Q7RMODULE_LOCALIZATION_LANGUAGE";

    protected DeviceLanguage currentLanguage = (DeviceLanguage)Preferences.Get(currentLanguageKey, (int)DeviceLanguages.Current);
    private readonly List<ILocalizationListener> listeners = [];
    protected readonly LocalizationString localizationString = new();

    public virtual void AddListener(ILocalizationListener listener) => listeners.Add(listener);

    public virtual void RemoveListener(ILocalizationListener listener) => listeners.Remove(listener);

    /// <summary>Announces the chosen language. A subclass loads its texts first.</summary>
    public virtual void Initialize() => OnChangeLanguage(DeviceLanguage.Unknown, currentLanguage);

    public virtual string GetString(string key) => localizationString.GetString(GetLanguage(), key);

    public bool TryGetString(string key, out string text) => localizationString.TryGetString(GetLanguage(), key, out text);

    public virtual void ChangeLanguage(DeviceLanguage language)
    {
        if (language == currentLanguage)
            return;

        (var old, currentLanguage) = (currentLanguage, language);
        Preferences.Set(currentLanguageKey, (int)language);
        Preferences.Save();
        OnChangeLanguage(old, language);
        LogChangeLanguage();
    }

    public virtual DeviceLanguage GetLanguage() => currentLanguage;

    protected virtual void OnChangeLanguage(DeviceLanguage oldLanguage, DeviceLanguage newLanguage)
    {
        if (oldLanguage == newLanguage)
            return;

        // A copy, because a listener may add or remove others.
        foreach (var listener in listeners.ToArray())
            listener.OnChangeLanguage(oldLanguage, newLanguage);
    }

    /// <summary>For a tool's manager that reports each change. The game's managers write nothing.</summary>
    protected virtual void LogChangeLanguage() { }
}
