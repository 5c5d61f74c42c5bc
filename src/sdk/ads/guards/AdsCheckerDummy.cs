/*
 * Writes each request to the verbose log and keeps nothing; the callback given to SetAlertCallback
 * is neither stored nor called, so no caller may wait for its answer.
 */
namespace Q7RPlatform.Promotion;

/// <summary>The checker where there is no plug-in: it only logs.</summary>
public static class AdsCheckerDummy
{
    private const string Tag = "Q7RPlatform.Promotion.AdsCheckerDummy::";

    public static void Ready() => Debugger.Verbose($"{Tag}Ready");
    public static void SetAlertCallback(Action<bool> callback) => Debugger.Verbose($"{Tag}SetAlertCallback");
    public static void SetDurationLimit(long duration) => Debugger.Verbose($"{Tag}SetDurationLimit : {duration}");
    public static void SetDescription(string desc) => Debugger.Verbose($"{Tag}SetDescription: {desc}");
}
