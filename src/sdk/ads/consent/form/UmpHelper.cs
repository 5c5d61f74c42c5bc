/*
 * Stands between the program and whichever consent form is installed. SetUmpConsent stores the
 * form, and both Show methods hand its running task to Tell, which awaits it, calls the listeners
 * and returns the result.
 */
namespace Q7RPlatform.Ump;

/// <summary>Shows the installed consent form, and passes every result to the listeners.</summary>
public static class UmpHelper
{
    private sealed class State
    {
        public IUmpConsent? UmpConsent;
        public Action<UmpResult>? OnChangeConsent;
    }

    public static Action<UmpResult>? OnChangeConsent { get => Own.OnChangeConsent; set => Own.OnChangeConsent = value; }
    public static bool UmpImplemented => Own.UmpConsent != null;

    private static State Own => Run.State<State>();

    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterCodeLoad)]
    public static void SetUmpConsent(IUmpConsent? consent)
    {
        Debugger.Assert(consent != null, "UmpHelper.SetUmpConsent consent is null");
        // A null argument leaves the form installed before in place.
        Own.UmpConsent = consent ?? Own.UmpConsent;
    }

    public static Task<UmpResult> ShowConsent() => Tell(Own.UmpConsent?.Show(), nameof(IUmpConsent.Show));
    public static Task<UmpResult> ShowConsentAgain() => Tell(Own.UmpConsent?.ShowAgain(), nameof(IUmpConsent.ShowAgain));

    private static async Task<UmpResult> Tell(Task<UmpResult?>? showing, string call)
    {
        // The task is null when no form is installed. The caller gets NoInstance at once, and the
        // listeners are not called.
        if (showing == null)
            return new UmpResult(UmpStatusType.NoInstance, "IUmpConsent impl does not exist");

        // A null result becomes ShowError, so listeners and callers need no null check.
        var result = await showing ?? new UmpResult(UmpStatusType.ShowError, $"umpConsent.{call}() result is null");
        OnChangeConsent?.Invoke(result);
        return result;
    }
}
