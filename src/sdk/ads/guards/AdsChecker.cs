/*
 * Passes the calls on to one of two classes with the same methods: the one that talks to the
 * plug-in on Android, or one that logs. The platform is asked on each call, and nothing is stored
 * here.
 */
using Q7RPlatform.Core;

namespace Q7RPlatform.Promotion;

/// <summary>Lets the phone's plug-in ask the player about an ad that lasts too long.</summary>
public static class AdsChecker
{
    private static bool HasPlugIn => ApplicationUtil.IsRuntimeAndroid;

    public static void Ready()
    {
        if (HasPlugIn)
            AdsCheckerAndroid.Ready();
        else
            AdsCheckerDummy.Ready();
    }

    /// <summary>
    /// The callback runs at most once for each time it is set, and not at all where there is no
    /// plug-in.
    /// </summary>
    public static void SetAlertCallback(Action<bool> callback)
    {
        if (HasPlugIn)
            AdsCheckerAndroid.SetAlertCallback(callback);
        else
            AdsCheckerDummy.SetAlertCallback(callback);
    }

    /// <param name="duration">In milliseconds.</param>
    public static void SetDurationLimit(long duration)
    {
        if (HasPlugIn)
            AdsCheckerAndroid.SetDurationLimit(duration);
        else
            AdsCheckerDummy.SetDurationLimit(duration);
    }

    public static void SetDescription(string desc)
    {
        if (HasPlugIn)
            AdsCheckerAndroid.SetDescription(desc);
        else
            AdsCheckerDummy.SetDescription(desc);
    }
}
