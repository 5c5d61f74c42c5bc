/*
 * Runs the device's consent form in three steps: update the status, load the form, present it.
 * Load takes the first two ahead of time and leaves form, message and status in the shared State,
 * where Show waits for them. ShowAgain takes all three in one go and neither reads nor writes that
 * State. Each step turns a callback of ConsentForm into a task, and its failure into a UmpResult
 * that callers can pass on.
 */
using Lexiglade.Device;
using Q7RPlatform.Cmp;

namespace Q7RPlatform.Ump;

/// <summary>The device's consent form. Loaded when the program starts, and again if the player wants to change their choice.</summary>
[SendInterface(typeof(IUmpConsent))]
public sealed class AdMobUmpConsent : IUmpConsent
{
    /// <summary>The time limit for an update and for a load. The player may look at the form for as long as they like.</summary>
    private const double MostSeconds = 10;

    private const string TimedOut = "The consent service did not answer in time.";

    private sealed class State
    {
        public ConsentForm? ConsentForm;
        public UmpStatusType Status = UmpStatusType.BeforeLoad;
        public string Message = "";
    }

    public static UmpStatusType Status { get => Own.Status; set => Own.Status = value; }
    public static string Message { get => Own.Message; set => Own.Message = value; }

    private static State Own => Run.State<State>();

    public static void Load() => LoadInternal().Forget();

    public async Task<UmpResult?> Show() => await ShowInternal();

    public async Task<UmpResult?> ShowAgain()
    {
        if (await Update() is { } ended)
            return ended;

        var (form, error) = await LoadForm();
        return form == null ? new UmpResult(UmpStatusType.ShowError, error) : await Present(form);
    }

    private static async Task LoadInternal()
    {
        // Update gives null when a form may still be needed, and a choice already obtained then
        // ends the load too. ShowAgain leaves out this second check, so it also asks a player who
        // has answered.
        if ((await Update() ?? EndIf(ConsentStatus.Obtained, UmpStatusType.Obtained)) is { } ended)
        {
            (Own.ConsentForm, Message, Status) = (null, ended.message, ended.status);
            return;
        }

        var (form, error) = await LoadForm();
        // The form and the message are stored before Status, because ShowInternal stops waiting
        // once Status leaves BeforeLoad and then reads them.
        Own.ConsentForm = form;
        (Message, Status) = form == null ? (error, UmpStatusType.LoadError) : (Message, UmpStatusType.ReadyToShow);
    }

    private static async Task<UmpResult> ShowInternal()
    {
        // Load has to be started for this wait to end. Its two calls may take 10 seconds each, so
        // the player waits about 20 seconds at worst.
        await Wait.Until(static () => Status != UmpStatusType.BeforeLoad);
        return Own is { Status: UmpStatusType.ReadyToShow, ConsentForm: { } form } ? await Present(form) : new UmpResult(Status, Message);
    }

    /// <summary>Updates the consent status. Returns the result if that failed or no form is needed, else null.</summary>
    private static async Task<UmpResult?> Update()
    {
        var answer = new TaskCompletionSource<string?>();
        ConsentForm.Update(answer.SetResult);
        // A null answer means success, so a timeout gets a text of its own to count as an error.
        // An answer that comes after that completes a task which is no longer read.
        if ((await answer.Task.Within(MostSeconds) ? await answer.Task : TimedOut) is { } error)
        {
            Debugger.Log("update error !!");
            return new UmpResult(UmpStatusType.UpdateError, error);
        }

        Debugger.Log("Consent information updated.");
        return EndIf(ConsentStatus.NotRequired, UmpStatusType.NotRequired);
    }

    private static UmpResult? EndIf(ConsentStatus status, UmpStatusType result)
    {
        if (ConsentForm.Status != status)
            return null;

        string message = $"ConsentStatus is {status}";
        Debugger.Log(message);
        return new UmpResult(result, message);
    }

    private static async Task<(ConsentForm? Form, string Error)> LoadForm()
    {
        Debugger.Log("Load the initial consent request form for the user.");
        var answer = new TaskCompletionSource<(ConsentForm?, string)>();
        ConsentForm.Load((form, error) => answer.SetResult((form, error ?? "")));
        // The error is empty, not null, when none is given, so callers tell failure by the missing
        // form.
        var (form, error) = await answer.Task.Within(MostSeconds) ? await answer.Task : (null, TimedOut);
        if (form == null)
            Debugger.Log($"ConsentForm.Load .. error : {error}");

        return (form, error);
    }

    private static async Task<UmpResult> Present(ConsentForm form)
    {
        var dismissed = new TaskCompletionSource<string?>();
        form.Show(dismissed.SetResult);
        if (await dismissed.Task is { } error)
        {
            Debugger.Log($"ConsentForm.Show .. error : {error}");
            return new UmpResult(UmpStatusType.ShowError, error);
        }

        Debugger.Log("Show success");
        // Closing without an error does not tell what the player chose, so the answer is read from
        // the consent record.
        return CMPDataAccess.IsAgreedReadFromPurposeConsent()
            ? new UmpResult(UmpStatusType.Agreed, "Agreed")
            : new UmpResult(UmpStatusType.Rejected, "Reject");
    }
}
