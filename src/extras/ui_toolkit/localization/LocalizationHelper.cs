using Q7RModule.ResourceCacheSystem;
using Q7RModule.SdfTextCacheSystem;

namespace Q7RModule.Localization;

/// <summary>Texts by key in the player's language, and the sprites, fonts and materials that such texts name.</summary>
/// <remarks>There are no texts before <see cref="Initialize"/> was called.</remarks>
public static class LocalizationHelper
{
    private sealed class State
    {
        public ILocalizationManager? Manager;
    }

    public static ILocalizationManager Manager => Run.State<State>().Manager ??= new LoadAllLocalizationManager();

    /// <exception cref="LocalizationHelperInitializedException">A manager was set before, or this class was already used.</exception>
    public static void SetManager(ILocalizationManager manager)
    {
        if (Run.State<State>().Manager != null)
            throw new LocalizationHelperInitializedException("ILocalizationManager already initialized");
        Run.State<State>().Manager = manager;
    }

    public static void ChangeLanguage(DeviceLanguage language) => Manager.ChangeLanguage(language);
    public static DeviceLanguage GetLanguage() => Manager.GetLanguage();
    public static void AddListener(ILocalizationListener listener) => Manager.AddListener(listener);
    public static void RemoveListener(ILocalizationListener listener) => Manager.RemoveListener(listener);
    public static void Initialize() => Manager.Initialize();
    public static string GetString(string key) => Manager.GetString(key);
    public static bool TryGetString(string key, out string text) => Manager.TryGetString(key, out text);

    public static Sprite? GetSprite(string key) => Asset(key, SpriteCacheHelper.Get);
    public static FontAsset? GetFont(string key) => Asset(key, FontAssetCacheHelper.Get);
    public static Material? GetMaterial(string key) => Asset(key, MaterialCacheHelper.Get);

    private static T? Asset<T>(string key, Func<string, T?> find) where T : class =>
        GetString(key) is var name && string.IsNullOrWhiteSpace(name) ? null : find(name);
}
