/*
 * Lists what the player loses and asks for two acknowledgements before the wizard goes on. Layout
 * builds the dialog, and both switches report to CheckToggleStatus, which enables the button only
 * while both are on. Initialize stores the callbacks and clears the switches, so it belongs before
 * Show. Continue runs the agree callbacks; the close button and the back key run Cancel, which
 * runs the close callbacks.
 */
using Lexiglade.Look;

namespace Q7RModule.CXConsent;

/// <summary>The first step of a deletion: what will be lost, and two things that the player says they understand.</summary>
public sealed class AccountDeletionConsentPopup : AccountDeletionPopupBase
{
    internal const string Resource = "AccountDeletion/AccountDeletionConsent";

    private static readonly (string Icon, string Name)[] Lost =
        [("map", "Levels"), ("coin", "Coins"), ("bulb", "Boosters"), ("trophy", "Rankings")];

    private Toggle dataNoticeToggle = null!, subscribeNoticeToggle = null!;
    private Button agreeBtn = null!;
    private Action? OnDidClickAgree, OnDidClickClose;

    private bool IsUnderstood => dataNoticeToggle.IsOn && subscribeNoticeToggle.IsOn;

    public void Initialize(Action onAgree, Action onClose)
    {
        OnDidClickAgree += onAgree;
        OnDidClickClose += onClose;
        dataNoticeToggle.IsOn = subscribeNoticeToggle.IsOn = false;
        // Called directly, so the button is off at the start even if clearing the switches raises
        // no change.
        CheckToggleStatus();
    }

    public void Show() => Owner.Open();
    public void Hide() => Owner.Active = false;
    public override void Cancel() => OnDidClickClose?.Invoke();

    internal static void Layout(SceneObject root)
    {
        var popup = root.Add<AccountDeletionConsentPopup>();
        var dialog = root.VeiledForm().Popup(330, 1074, "Delete account", Tone.Coral, margin: 40, fox: "sad");
        dialog.Close!.OnPress(popup.Cancel);

        var panel = dialog.Owner;
        panel.Text("Heading", "All this will be gone", 32).Put(360, 448);
        // Four icons, 132 apart from x = 162, end at 558, so the row is centred on 360 like the
        // heading.
        foreach (var (i, (icon, name)) in Lost.Index())
            panel.Icon(name, icon, 80).Put(162 + i * 132, 538).Owner.Note("Label", name, 21).At(0, -62);

        popup.dataNoticeToggle =
            popup.Notice(panel, "DataNotice", 644, "I understand that my account and\nall my progress are {erased for good}.");
        popup.subscribeNoticeToggle =
            popup.Notice(panel, "SubscribeNotice", 772, "I understand that this {refunds no}\n{purchase} and ends no subscription.");
        popup.agreeBtn = panel.TextButton("Continue", "Continue", Tone.Coral).Put(360, 980);
        popup.agreeBtn.OnPress(popup.OnClickAgree);
    }

    private Toggle Notice(SceneObject panel, string name, float top, string text)
    {
        // The well is 116 high, and its text and switch sit at half of that: a top of 644 gives a
        // bottom of 760 and a centre of 702.
        var well = panel.Well(name).Span(68, top, 652, top + 116).Owner;
        well.Note("Text", Lettering.Accented(text, Tone.Coral.Shade), 23, Palette.Ink, TextAlign.Left).Put(212, top + 58);
        var toggle = well.Toggle("Switch").Put(140, top + 58).FlippedBy(well);
        toggle.Changed += _ => CheckToggleStatus();
        return toggle;
    }

    private void CheckToggleStatus() => agreeBtn.Interactable = IsUnderstood;

    private void OnClickAgree()
    {
        if (IsUnderstood)
            OnDidClickAgree?.Invoke();
    }
}
