/*
 * Builds the sheet for signing in or creating an account and keeps it in step with a SignInSheet.
 * Layout makes the controls and hands them to the component's fields, which OnCreated needs filled
 * before it wires the events. Input goes to the sheet through Go and ClearFault; the sheet's state
 * comes back through its Changed event to Show, which recomputes the marks, texts and button.
 */
using Lexiglade.Device;
using Lexiglade.Look;

namespace Lexiglade.Accounts;

/// <summary>The look of the device's sign-in sheet. Both tabs share their fields, so typed text stays when the player switches.</summary>
public sealed class SignInScreen(SignInSheet sheet) : Component
{
    /// <summary>
    /// Position of "Create account" among the tabs that Layout passes to PlainTabs, counted from 0.
    /// Reordering them there means changing this too.
    /// </summary>
    private const int CreateTab = 1;

    private Choices tabs = null!;
    private PlainField name = null!, password = null!;
    private Text hint = null!, fault = null!;
    private SceneObject warning = null!;
    private PlainButton go = null!;

    private bool Creates => tabs.Chosen == CreateTab;

    public static void Layout(SceneObject page, SignInSheet sheet)
    {
        var screen = page.Add(new SignInScreen(sheet));
        float y = page.PlainSheet(556, "emblem_glade", "Your account", $"Kept {SignInSheet.WhereKept}").ContentTop;
        screen.tabs = page.PlainTabs(y + 12, ("SignIn", "Sign in"), ("Create", "Create account"));
        screen.name = page.PlainField("Name", "Name", limit: SignInSheet.LongestName).Put(360, y + 146);
        screen.password = page.PlainField("Password", "Password", limit: SignInSheet.LongestPassword, secret: true).Put(360, y + 282);

        screen.hint = page.PlainNote("Hint", "", 21).Fit(604).Put(60, y + 359);
        screen.warning = page.Icon("Warning", "warning", 32).Put(76, y + 358).Owner;
        screen.fault = page.Note("Fault", "", 21, Tone.Coral.Shade, TextAlign.Left).Fit(562).Put(102, y + 359);

        (var cancel, screen.go) = page.PlainAnswers("Cancel", "Sign in", yesName: "Go");
        cancel.OnClick(sheet.Cancel);
        screen.go.OnClick(screen.Go);
    }

    protected override void OnCreated()
    {
        if (!SignIn.HasEverSignedIn)
            tabs.JumpTo(CreateTab);

        // Filled in before Changed has a handler, so the preset name does not count as typing.
        name.Value = SignIn.Current?.Name ?? "";
        name.Changed += _ => sheet.ClearFault();
        name.Submitted += _ => SelectFirstEmpty();
        password.Changed += _ => sheet.ClearFault();
        // Submitting the password obeys the same condition as the button, so a busy sheet or
        // unsendable input moves the focus instead of sending.
        password.Submitted += _ =>
        {
            if (go.Interactable)
                Go();
            else
                SelectFirstEmpty();
        };

        tabs.Picked += _ => sheet.ClearFault();
        foreach (var tab in tabs.Buttons)
            tab.OnClick(SelectFirstEmpty);

        sheet.Changed += Show;
        Show();
    }

    protected override void OnFirstFrame() => SelectFirstEmpty();

    private static string Words(SignInFault fault) => fault switch
    {
        SignInFault.None => "",
        SignInFault.NoMatch => "Name and password do not match.",
        SignInFault.NameTaken => "That name is taken.",
        SignInFault.BadName => "That name cannot be used.",
        SignInFault.BadPassword => $"A password has {SignInSheet.ShortestPassword} to {SignInSheet.LongestPassword} characters.",
        SignInFault.TooManyTries => "Too many tries. Please wait a minute.",
        SignInFault.SessionEnded => "Your session has ended. Please restart the game.",
        _ => "The server does not answer. Please try again.",
    };

    /// <summary>
    /// A name of spaces counts as empty. With both fields filled, the password gets the focus.
    /// </summary>
    private void SelectFirstEmpty() => (string.IsNullOrWhiteSpace(name.Value) ? name : password).WriteOn();

    private void Go() => sheet.Go(name.Value, password.Value, Creates);

    private void Show()
    {
        // The remaining faults, such as TooManyTries, mark neither field and show only the warning
        // and its text.
        name.Fault = sheet.Fault is SignInFault.NameTaken or SignInFault.BadName;
        password.Fault = sheet.Fault is SignInFault.NoMatch or SignInFault.BadPassword;
        warning.Active = sheet.Fault != SignInFault.None;
        fault.Value = Words(sheet.Fault);
        // Hint and fault text share one place on the sheet, so the hint is blank while a fault
        // shows.
        hint.Value = warning.Active ? ""
            : sheet.IsBusy ? "One moment..."
            : Creates ? $"At least {SignInSheet.ShortestPassword} characters. It cannot be reset."
            : "";

        go.Label.Value = Creates ? "Create" : "Sign in";
        go.Interactable = !sheet.IsBusy && SignInSheet.CanSend(name.Value, password.Value, Creates);
        // Without a fault the focus stays where it is, so a refresh does not interrupt typing.
        if (name.Fault)
            name.Select();
        else if (password.Fault)
            password.SelectAll(); // The dots hide the mistake, so the player types the whole password again.
        else if (warning.Active)
            password.WriteOn();
    }
}
