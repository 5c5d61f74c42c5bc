/*
 * Runs the deletion wizard on its own canvas and passes the player's answer to one callback. Show
 * stores that callback and opens the consent step; agreeing there opens the confirm step on top,
 * and agreeing again answers true. The fail and complete notices are opened separately and take
 * their own callbacks. This popup and its steps share the stack in AccountDeletionHelper, and
 * OnUpdate here sends the back key to its top.
 */
using Lexiglade.Shell;
using Lexiglade.UiToolkit;

namespace Q7RModule.CXConsent;

/// <summary>The canvas of the deletion wizard. It opens the steps, each on top of the last.</summary>
public sealed class AccountDeletionRootPopup : AccountDeletionPopupBase
{
    internal const string Resource = "AccountDeletion/AccountDeletionConsentRoot";

    private AccountDeletionConsentPopup? consentPopup;
    private AccountDeletionConfirmPopup? confirmPopup;
    private Action<bool>? isAgreeCallback;

    private sealed class State
    {
        public CheatPadHandler? CheatPadHandler;
    }

    /// <summary>Adds a tab to the testers' pad while the wizard is open. This game has none.</summary>
    public static CheatPadHandler? CheatPadHandler
    {
        get => Run.State<State>().CheatPadHandler;
        set => Run.State<State>().CheatPadHandler = value;
    }

    /// <summary>Updates before the game's own back key, which consumes Escape while the screen is locked.</summary>
    protected override int UpdateOrder => -900;

    public static AccountDeletionRootPopup? Instantiate() =>
        AccountWindow.Make<AccountDeletionRootPopup>(Resource, null, "AccountDeletionRootPopup.Instantiate");

    public static ScreenOrientation GetOrientation() => AccountWindow.Orientation;

    public static string ConvertOrientationToNoDirectionName(ScreenOrientation orientation)
    {
        if (orientation.IsLandscape())
            return "landscape";

        // An unexpected orientation is reported but still gets "portrait", so the name built from
        // it has a template.
        Debugger.Assert(orientation is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown,
            $"AccountDeletionBehaviour.ConvertOrientationToNoDirectionName invalid orientation: {orientation}");
        return "portrait";
    }

    public static void HidePopup(AccountDeletionPopupBase? popup) => popup?.Owner.Destroy();

    public void Show(Action<bool> isAgreeCallback)
    {
        this.isAgreeCallback = isAgreeCallback;
        ShowConsentPopup();
    }

    /// <summary>
    /// Answers false. It is reached when the consent step closes, or by the back key when this
    /// popup itself is on top of the stack.
    /// </summary>
    public override void Cancel() => isAgreeCallback?.Invoke(false);

    public void ShowConsentPopup()
    {
        // Portrait gives "AccountDeletion/AccountDeletionConsent.portrait", one of the two consent
        // names that DefineTemplates registers. The other steps have one name for both
        // orientations.
        string resource = $"{AccountDeletionConsentPopup.Resource}.{ConvertOrientationToNoDirectionName(GetOrientation())}";
        consentPopup = Step<AccountDeletionConsentPopup>(resource, nameof(ShowConsentPopup));
        consentPopup?.Initialize(ShowConfirmPopup, () =>
        {
            // The step goes first, because the callback behind Cancel may destroy this whole
            // canvas.
            HidePopup(consentPopup);
            Cancel();
        });
        consentPopup?.Show();
    }

    public void ShowConfirmPopup()
    {
        confirmPopup = Step<AccountDeletionConfirmPopup>(AccountDeletionConfirmPopup.Resource, nameof(ShowConfirmPopup));
        // Closing destroys just this step, so the consent step beneath is back with its switches
        // as they were. Another try makes a new confirm step with fresh handlers.
        confirmPopup?.Initialize(() => isAgreeCallback?.Invoke(true), () => HidePopup(confirmPopup));
        confirmPopup?.Show();
    }

    public void ShowFailPopup(Action onOk)
    {
        var popup = Step<AccountDeletionFailPopup>(AccountDeletionFailPopup.Resource, nameof(ShowFailPopup));
        popup?.Initialize(() =>
        {
            HidePopup(popup);
            onOk();
        });
        popup?.Show();
    }

    public void ShowCompletePopup(Action onOk)
    {
        var popup = Step<AccountDeletionCompletePopup>(AccountDeletionCompletePopup.Resource, nameof(ShowCompletePopup));
        // Passed on without HidePopup, so the notice stays on the screen after the press.
        popup?.Initialize(onOk);
        popup?.Show();
    }

    public void UpdateUIWithOrientation(ScreenOrientation orientation) =>
        this.SetReferenceResolution(AccountWindow.ReferenceResolution(orientation));

    internal static void Layout(SceneObject root)
    {
        root.Stretched().Add(new Canvas { Overlay = true, Order = Stacking.Overlay.AccountDeletion });
        root.Add<CanvasScaler>();
        root.Add<AccountDeletionRootPopup>();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateUIWithOrientation(GetOrientation());
        CheatPadHandler?.AddCheatPadView();
    }

    // Empties the whole stack, because the steps inside this popup are disabled in any order.
    protected override void OnDisabled()
    {
        // Steps disabled after this find an empty stack, on which RemoveCancelablePopup does
        // nothing.
        AccountDeletionHelper.Dispose();
        CheatPadHandler?.RemoveCheatPadView();
    }

    protected override void OnUpdate()
    {
        // One press cancels one popup: with the confirm step open, the first closes it, and the
        // second closes the consent step and answers false.
        if (Input.UseBack())
            AccountDeletionHelper.ClosePopup();

        Button.ClickByEnter(Owner);
    }

    private T? Step<T>(string resource, string operation) where T : AccountDeletionPopupBase =>
        AccountWindow.Make<T>(resource, Owner, $"AccountDeletionRootPopup.{operation}");
}
