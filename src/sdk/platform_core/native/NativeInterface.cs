using Lexiglade.Device;

namespace Q7RPlatform.Core;

/// <summary>The game's access to the device's functions. This file has the device's facts.</summary>
public static partial class NativeInterface
{
    private const float TabletInches = 6;

    private static readonly ArgumentCheck Check = new(nameof(NativeInterface));

    private sealed class State
    {
        public readonly NativeInterfaceBase Impl = new AndroidExt();
        public string LocaleId = "";
        public DisplayMetrics? Display;
        public float ScreenDpi;
        public int AlertsAsked;
    }

    public static float ScreenDPI => Own.ScreenDpi != 0 ? Own.ScreenDpi : Own.ScreenDpi = GetScreenDPI();

    private static State Own => Run.State<State>();
    private static NativeInterfaceBase Impl => Own.Impl;
    private static DisplayMetrics Display => Own.Display ??= Phone.Display;

    /// <summary>The device's country, or its language if the country is unknown. Read once per run.</summary>
    public static string GetCurrentLocaleID() => Own.LocaleId.Length > 0 ? Own.LocaleId : Own.LocaleId = Impl.GetCurrentLocaleID();

    public static bool IsMusicPlaying() => Impl.IsMusicPlaying();
    public static string GetBundleVersion() => Impl.GetBundleVersion();
    public static int GetBundleVersionCode() => Impl.GetBundleVersionCode();
    public static int GetAndroidAPILevel() => Impl.GetAndroidAPILevel();
    public static string GetBundleIdentifier() => Impl.GetBundleIdentifier();
    public static string VendorIdentifier() => Impl.VendorIdentifier();
    public static Vector2 GetContentSize() => Impl.GetContentSize();
    public static Vector2 GetDeviceSize() => Impl.GetDeviceSize();
    public static bool IsCloudAvailable() => Impl.IsCloudAvailable();
    public static bool HasCamera() => Impl.HasCamera();
    public static float GetUsedMemoryByMegabytes() => Impl.GetUsedMemoryByMegabytes();
    public static string GetWebViewVersion() => Impl.GetWebViewVersion();
    public static void SetPreferredMinViewSize(float width, float height) => Impl.SetPreferredMinViewSize(width, height);
    public static float GetScreenDPI() => ApplicationUtil.IsRuntimeAndroid ? Display.Ydpi : Run.Outside.Facts.DotsPerInch;

    public static bool IsTablet() => ApplicationUtil.IsRuntimeAndroid
        && new Vector2(Display.WidthPixels / Display.Xdpi, Display.HeightPixels / Display.Ydpi).Length() >= TabletInches;

    /// <summary>The device's advertising id, or the player's own id when the device gives none.</summary>
    internal static string AdvertiserIdentifier() => Impl.AdvertiserIdentifier() is not NativeInterfaceBase.NoId and var id ? id : Profile.UUID;

    /// <summary>The stored id of this device. The first call makes one when none is stored.</summary>
    internal static string StaticAdvertiserIdentifier() => SavedPreference.GetOrMake(
        AndroidExt.DeviceIdKey,
        () => Impl.AdvertiserIdentifier() is not NativeInterfaceBase.NoId and var id ? id : $"{Run.Random.NewGuid()}_GUID");

    public static bool CanOpenURL(string url)
    {
        Check.NotEmpty(url);
        return Impl.CanOpenURL(url);
    }

    /// <summary>Returns one of the states of <see cref="Permissions"/>.</summary>
    public static int HasPermission(string permission)
    {
        Check.NotEmpty(permission);
        return Impl.HasPermission(permission);
    }
}
