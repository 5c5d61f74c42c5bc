/*
 * Defines what the game can ask of a device, with a default for each function so that a device
 * class overrides only what it supports. NativeInterface holds its device object as this type and
 * calls it through these virtual methods, and AndroidExt derives from it. The defaults do nothing,
 * return a fixed or neutral value, or use the device layer directly. Of those that take a
 * callback, only ChoosePhotoAlbum answers it, so a caller must not count on a reply from the
 * others.
 */
using Lexiglade.Device;
using SkiaSharp;

namespace Q7RPlatform.Core;

/// <summary>The device's functions. The methods here are the defaults for a device that lacks a function.</summary>
public abstract class NativeInterfaceBase
{
    /// <summary>Returned if the device gives no id.</summary>
    public const string NoId = "empty";

    /// <summary>True from the request of an alert until its answer has been handled.</summary>
    public virtual bool IsAlertOpen => false;

    public virtual bool IsMusicPlaying() => false;
    /// <summary>
    /// AndroidExt also returns this value when it does not run on Android.
    /// </summary>
    public virtual string GetCurrentLocaleID() => "KR";
    public virtual string GetBundleVersion() => Run.Outside.Facts.Version;
    public virtual int GetBundleVersionCode() => 0;
    public virtual int GetAndroidAPILevel() => 0;
    public virtual string GetBundleIdentifier() => Phone.BundleIdentifier;
    public virtual string VendorIdentifier() => NoId;
    public virtual string AdvertiserIdentifier() => NoId;
    public virtual Vector2 GetContentSize() => Vector2.Zero;
    public virtual Vector2 GetDeviceSize() => Vector2.Zero;
    public virtual float GetUsedMemoryByMegabytes() => 0;
    public virtual float GetScreenDPI() => Run.Outside.Facts.DotsPerInch;
    public virtual string GetWebViewVersion() => "Unknown";
    public virtual void SetPreferredMinViewSize(float width, float height) { }

    public virtual bool CanOpenURL(string url) => true;
    public virtual void OpenURL(string url) { }
    public virtual void OpenStore(string appid) { }
    public virtual void OpenReviewPage(string appid) { }
    /// <summary>
    /// Goes straight to Links and not through OpenURL, so a class that overrides only OpenURL does
    /// not change this method.
    /// </summary>
    public virtual void ShowWebPage(string url) => Links.Open(url);

    public virtual bool IsCloudAvailable() => false;
    public virtual bool SaveUserDataToCloud() => false;
    public virtual bool LoadUserDataFromCloud() => false;

    public virtual void ShowAlert(string title, string message, string positiveButton, Action<bool>? callback) { }
    public virtual void ShowAlert(string title, string message, string positiveButton, string negativeButton, Action<bool>? callback) { }

    /// <summary>
    /// IsAlertOpen stays false after this default, and NativeInterface.AskAsync relies on that: it
    /// returns false instead of waiting for an answer that never comes.
    /// </summary>
    public virtual void SystemAlert(string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback) =>
        Log.Info($"SystemAlert {title} Fail : Not Impl.");

    public virtual void ShowAlertWithLinks(
        string title, string message, string positiveButton, string[] linkTexts, string[] urls, Action<bool>? callback) =>
        Log.Info($"SystemAlertWithLinks {title} Fail : Not Impl.");

    public virtual void ShowShare(string title, string message) { }
    public virtual void ShowShare(string title, string message, Action<bool>? callback) { }
    public virtual void ShowShare(string title, string message, SKImage image, Action<bool>? callback) { }

    public virtual bool HasCamera() => true;
    public virtual void TakePhoto(int width, int height, string fileName, Action<string>? callback) { }
    public virtual void SelectAlbum(int width, int height, string fileName, Action<string>? callback) { }

    public virtual void ChoosePhotoAlbum(Action<SKImage?>? callback)
    {
        Log.Info("ChoosePhotoAlbum is not implemented here");
        // Null tells the caller that there is no image, so the caller is not left waiting.
        Platform.SafeCallback(callback, null);
    }

    public virtual void GrantPermission(string permission, Action<int>? callback) { }
    /// <summary>
    /// Denied and not NotAsked, because NotAsked invites a request, and the default GrantPermission
    /// would never answer it.
    /// </summary>
    public virtual int HasPermission(string permission) => Permissions.Denied;
}
