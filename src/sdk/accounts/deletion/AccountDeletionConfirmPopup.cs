/*
 * Asks for a typed word before the deletion may go ahead. Layout builds the dialog and wires its
 * controls: each change runs OnTyped, which cleans the text and sets the Delete button, and a
 * press runs OnClickAgree, which invokes the agree callbacks. The close button and the back key
 * both run Cancel. Initialize must supply the callbacks before a press can have an effect.
 */
using Lexiglade.Look;

namespace Q7RModule.CXConsent;

/// <summary>The second step of a deletion: the player types a word, so that no stray click can do it.</summary>
public sealed class AccountDeletionConfirmPopup : AccountDeletionPopupBase
{
    internal const string Resource = "AccountDeletion/AccountDeletionConfirm";

    private TextInput inputField = null!;
    private Text confirmAnswer = null!;
    private Button agreeBtn = null!;
    private Action? OnDidClickAgree, OnDidClickClose;

    private bool IsAnswered => inputField.Value == confirmAnswer.Value;

    public void Initialize(Action onAgree, Action onClose)
    {
        OnDidClickAgree += onAgree;
        OnDidClickClose += onClose;
    }

    public void Show()
    {
        Owner.Open();
        Input.Selected = inputField;
    }

    public void Hide() => Owner.Active = false;
    public override void Cancel() => OnDidClickClose?.Invoke();

    internal static void Layout(SceneObject root)
    {
        var popup = root.Add<AccountDeletionConfirmPopup>();
        var dialog = root.VeiledForm().Popup(440, 1010, "Are you sure?", Tone.Coral);
        dialog.Close!.OnPress(popup.Cancel);

        var panel = dialog.Owner;
        panel.Lines("Text", "This cannot be undone.\nType this word in capitals:", 27).Put(360, 574);
        popup.confirmAnswer = panel.Well("Word", 496, 92).Put(360, 680).Owner.Text("Answer", "DELETE", 48, Tone.Coral.Shade);
        popup.confirmAnswer.Style = popup.confirmAnswer.Style with { Tracking = TextLength.Units(10) };

        popup.inputField = panel.Field("Field", 496, 76).Put(360, 788);
        popup.inputField.Filter = char.IsLetterOrDigit;
        popup.inputField.Changed += popup.OnTyped;
        popup.inputField.Submitted += _ =>
        {
            if (!popup.IsAnswered)
                popup.inputField.WriteOn();
        };

        popup.agreeBtn = panel.TextButton("Delete", "Delete", Tone.Coral).Put(360, 918);
        popup.agreeBtn.OnPress(popup.OnClickAgree);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Keeps the button off until OnTyped has compared an answer. Layout must have assigned
        // agreeBtn by then.
        agreeBtn.Interactable = false;
    }

    private void OnTyped(string text)
    {
        // Digits pass the field's filter but are dropped here, so "DEL3ETE" becomes "DELETE" and
        // matches. Case counts: "delete" does not match. The cleaning comes first because
        // IsAnswered reads the field, not the argument.
        inputField.Value = string.Concat(text.Where(char.IsAsciiLetter));
        agreeBtn.Interactable = IsAnswered;
    }

    private void OnClickAgree()
    {
        if (IsAnswered)
            OnDidClickAgree?.Invoke();
    }
}
