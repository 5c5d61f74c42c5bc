/*
 * Answers store and platform questions from two independent sources: storeType, which comes from
 * PlatformContext, and Phone.Platform, which is read again on each call. The IsRuntime...Store
 * properties need both to agree, while the last five properties are constants that follow neither
 * source.
 */
using Lexiglade.Device;
using static Q7RPlatform.Core.PlatformContext;

namespace Q7RPlatform.Core;

/// <summary>Which store this build is for, and which platform it runs on. The desktop game reports an Android phone.</summary>
public static class ApplicationUtil
{
    public static bool IsAppleStore => storeType == StoreType.AppleStore;
    public static bool IsGoogleStore => storeType == StoreType.GoogleStore;
    public static bool IsAmazonStore => storeType == StoreType.AmazonStore;
    public static bool IsMacAppStore => storeType == StoreType.MacAppStore;
    public static bool IsWindowsStore => storeType == StoreType.WindowsStore;
    public static bool IsWindowsStandAlone => storeType == StoreType.WindowsStandAlone;
    public static bool IsLinuxStandAlone => storeType == StoreType.LinuxStandAlone;
    /// <summary>
    /// True for StoreType.None only; the two stand-alone types count as stores here, so they give
    /// false.
    /// </summary>
    public static bool HasNotStore => storeType == StoreType.None;

    public static bool IsRuntimeAndroid => Phone.Platform == RuntimePlatform.Android;
    public static bool IsRuntimeIOS => Phone.Platform == RuntimePlatform.IOS;
    public static bool IsRuntimeOSX => Phone.Platform == RuntimePlatform.OSX;
    public static bool IsRuntimeLinux => Phone.Platform == RuntimePlatform.Linux;
    public static bool IsRuntimeWindows => Phone.Platform == RuntimePlatform.Windows;

    /// <summary>
    /// Both halves must hold: with storeType GoogleStore on a phone that reports IOS, IsGoogleStore
    /// is true but this is false. The stand-alone types have no such pair, so they must be tested
    /// through their own property.
    /// </summary>
    public static bool IsRuntimeGoogleStore => IsRuntimeAndroid && IsGoogleStore;
    public static bool IsRuntimeAmazonStore => IsRuntimeAndroid && IsAmazonStore;
    public static bool IsRuntimeAppleStore => IsRuntimeIOS && IsAppleStore;
    public static bool IsRuntimeMacAppStore => IsRuntimeOSX && IsMacAppStore;
    public static bool IsRuntimeWindowsStore => IsRuntimeWindows && IsWindowsStore;

    // The platform that this build is for. The IsRuntime properties tell the platform that it runs on.
    public static bool IsAndroid => true;
    public static bool IsIOS => false;
    public static bool IsOSX => false;
    public static bool IsWindows => false;
    public static bool IsLinux => false;
}
