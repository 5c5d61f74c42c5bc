/*
 * Keeps one plug-in object and one waiting callback per run. The object is created on first use,
 * and the plug-in's two answers, a click with a label or a cancel, both end in Answer, which turns
 * them into one bool for the callback.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Q7RPlatform.Promotion;

/// <summary>Calls the plug-in for the checker, and receives the player's answer.</summary>
public static class AdsCheckerAndroid
{
    public const string NATIVE_CLASS_NAME = "com.q7rplatform.promotion.AdsChecker";

    private sealed class State
    {
        public Action<bool>? alertCallback;
        public AdPlugIn? _nativeInstance;
    }

    private static State Own => Run.State<State>();
    /// <summary>
    /// If creation gives null, the call is dropped, and the next use tries to create the object
    /// again.
    /// </summary>
    private static AdPlugIn? Native => Own._nativeInstance ??= CreateNative(NATIVE_CLASS_NAME);

    public static void Ready() => Native?.Call("ready");
    public static void SetDurationLimit(long duration) => Native?.Call("setDurationLimit", duration);
    public static void SetDescription(string desc) => Native?.Call("setDescription", desc);

    /// <param name="callback">Is called on the plug-in's thread.</param>
    public static void SetAlertCallback(Action<bool> callback)
    {
        // Store the callback before the listener is registered, because an answer can arrive on
        // another thread at once.
        Own.alertCallback = callback;
        Native?.Call("setListener", new NativeInterfaceManager { onAlertButtonClicked = OnClicked, onAlertButtonCanceled = OnCanceled });
    }

    internal static AdPlugIn? CreateNative(string className)
    {
        var made = AdPlugIn.Create(className);
        Debugger.Verbose(made == null ? "native instance is null" : "Native instance is initialized");
        return made;
    }

    private static void OnClicked(string label)
    {
        Debugger.Verbose($"alertButtonClickedEvent: {label}");
        // The comparison is exact: "Ok" gives true, while "OK" or "Cancel" gives false.
        Answer(label == "Ok");
    }

    private static void OnCanceled()
    {
        Debugger.Verbose("alertCanceledEvent");
        Answer(false);
    }

    /// <summary>
    /// The exchange takes the callback and clears it in one step, so a cancel that follows a click
    /// finds null and does nothing.
    /// </summary>
    private static void Answer(bool isOk) => Interlocked.Exchange(ref Own.alertCallback, null)?.Invoke(isOk);
}
