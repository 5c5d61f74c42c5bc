/*
 * Answers questions about the phone from the device layer, opens links and store pages, and makes
 * the id by which the servers know the player. That id is built in steps: VendorIdentifier hashes
 * the result of StaticAdvertiserIdentifier, which returns the stored id or else takes one from
 * AdvertiserIdentifier or a new GUID and stores it. The first call for an id can therefore write
 * to the preferences. What the store and locale methods do depends on the runtime that
 * ApplicationUtil reports.
 */
using System.Security.Cryptography;
using System.Text;
using Lexiglade.Device;

namespace Q7RPlatform.Core;

/// <summary>The device's functions, served by the simulated phone of the device layer. This file has facts, ids and links.</summary>
public sealed partial class AndroidExt : NativeInterfaceBase
{
    /// <summary>
    /// NativeInterface uses the same key for its own stored id, so both share one entry. With
    /// another key, the ids already stored on devices would no longer be found.
    /// </summary>
    internal const string DeviceIdKey = "DeviceUniqueId";
    private const string ZeroedId = "00000000-0000-0000-0000-000000000000";
    private const string AmazonStorePage = "amzn://apps/android?p=";

    private static readonly ArgumentCheck Check = new(nameof(AndroidExt));

    /// <summary>
    /// Empty until the first call of GetCurrentLocaleID. On Android, a value that is not empty is
    /// kept from then on.
    /// </summary>
    private string locale = "";

    public static int GetMediaVolume() => Phone.MediaVolume;

    public static void SetMediaVolume(int volume)
    {
        Check.AtLeast(0, volume);
        Phone.MediaVolume = volume;
    }

    public static bool HasSystemFeature(string feature)
    {
        Check.NotEmpty(feature);
        bool has = Phone.Features.Contains(feature);
        Log.Info($"AndroidExt.hasSystemFeature for {feature} returned {has}");
        return has;
    }

    /// <summary>
    /// There is one slot for the button, so a second call replaces the first button.
    /// RemovePlusOneButton empties the slot and does no harm when it is empty already.
    /// </summary>
    public static void MakePlusOneButton(string url, int annotation, int size, int x, int y)
    {
        Check.NotEmpty(url);
        if (ApplicationUtil.IsRuntimeAndroid)
            PlusOneButton.Shown = new PlusOneButton(url, annotation, size, x, y);
    }

    public static void RemovePlusOneButton()
    {
        if (ApplicationUtil.IsRuntimeAndroid)
            PlusOneButton.Shown = null;
    }

    /// <summary>The advertising id that the device gives now, or <see cref="NativeInterfaceBase.NoId"/>.</summary>
    public static new string AdvertiserIdentifier()
    {
        if (!ApplicationUtil.IsRuntimeGoogleStore && !ApplicationUtil.IsRuntimeAmazonStore)
            return NoId;

        try
        {
            string id = AdvertisingId.Read();
            // The exception is caught just below, so a zeroed id ends like a failed read: with a
            // warning in the log and NoId as the result.
            return id != ZeroedId ? id : throw new InvalidDataException("AdvertiserIdentifier : advertising_id is default value");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"AndroidExt.AdvertiserIdentifier fail : {error.Message}");
            return NoId;
        }
    }

    public override string GetCurrentLocaleID()
    {
        // Off Android the base default is taken at each call. On Android the country wins over the
        // language: with an empty country and the language "en", the result is "en".
        if (!ApplicationUtil.IsRuntimeAndroid)
            locale = base.GetCurrentLocaleID();
        else if (locale.Length == 0)
            locale = Phone.Country is { Length: > 0 } country ? country : Phone.Language;

        Log.Info($"Current Locale : {locale}");
        return locale;
    }

    public override int GetBundleVersionCode() => Phone.BuildCode;
    public override int GetAndroidAPILevel() => Phone.ApiLevel;
    /// <summary>
    /// The content size comes from the game's view and the device size from the display's pixels,
    /// so the two can differ.
    /// </summary>
    public override Vector2 GetContentSize() => View.ScreenSize;
    public override Vector2 GetDeviceSize() => new(Phone.Display.WidthPixels, Phone.Display.HeightPixels);
    public override float GetUsedMemoryByMegabytes() => Phone.UsedMegabytes;
    public override string GetWebViewVersion() => Phone.WebViewVersion;

    /// <summary>Returns a hash, because the servers know the player by it. The hash protects nothing.</summary>
    public override string VendorIdentifier() =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(StaticAdvertiserIdentifier())));

    public override bool CanOpenURL(string url)
    {
        Check.NotEmpty(url);
        return Links.CanOpen(url);
    }

    public override void OpenURL(string url)
    {
        Check.NotEmpty(url);
        Links.Open(url);
    }

    public override void OpenStore(string appid)
    {
        Check.NotEmpty(appid);
        if (ApplicationUtil.IsRuntimeGoogleStore)
            Links.OpenStore(appid);
        else if (ApplicationUtil.IsRuntimeAmazonStore)
            Links.Open(AmazonStorePage + Uri.EscapeDataString(appid));
    }

    /// <summary>
    /// Leads to the app's store page, by the same choice of store as OpenStore. On a runtime with
    /// neither store, nothing opens.
    /// </summary>
    public override void OpenReviewPage(string appid)
    {
        Check.NotEmpty(appid);
        OpenStore(appid);
    }

    public override void ShowWebPage(string url)
    {
        Check.NotEmpty(url);
        Log.Error("ShowWebPage need Etcetera Module Installed");
    }

    /// <summary>Returns the id that was stored at the first call, even if the device gives another one now.</summary>
    private static string StaticAdvertiserIdentifier()
    {
        string stored = Preferences.Get(DeviceIdKey, "");
        if (IsValidAdvertisingId(stored))
            return stored;

        // The suffix marks an id that was made here, not given by the device. Once stored, it is
        // kept even if the device can give an advertising id later.
        string id = AdvertiserIdentifier() is not NoId and var given ? given : $"{Run.Random.NewGuid()}_GUID";
        SavedPreference.Set(DeviceIdKey, id);
        return id;
    }

    /// <summary>
    /// A stored value that fails this test counts as missing, so StaticAdvertiserIdentifier
    /// replaces it.
    /// </summary>
    private static bool IsValidAdvertisingId(string id) => id is not ("" or NoId or ZeroedId);
}
