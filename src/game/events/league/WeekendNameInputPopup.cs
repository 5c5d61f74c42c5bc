/*
 * Wires a NameForm to the rules for a league name. The filter admits single characters, the OK
 * button needs at least one of them, and OnOk checks the whole name for bad words before it stores
 * it. WeekendPopup starts the first league game only if the answer is true.
 */
using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RPlatform.Covey.UI;
using Tessel;

namespace Lexiglade.Events;

/// <summary>Asks for the player's name in the league: letters and digits, and no bad word. Closes with whether it stored one.</summary>
public sealed class WeekendNameInputPopup : TZLPopupHandler
{
    private NameForm form = null!;

    public static void Layout(SceneObject root) => root.Add<WeekendNameInputPopup>().Build();

    public override void OnWillEnter(object? param)
    {
        form.Field.SetSilently(FirebaseRanking.GetUserName());
        // Set here because the silent fill above is not meant to raise Changed, which otherwise
        // sets the button.
        form.Ok.Interactable = true;
        form.Field.Select();
    }

    protected override void OnClose() => Answer(false);

    private void Build()
    {
        form = NameForm.AddTo(Dialog(NameForm.Top, NameForm.Bottom, NameForm.Title).Owner, OnEscape);
        form.Error.Value = "Letters and digits only";
        form.Field.Filter = char.IsAsciiLetterOrDigit;
        form.Field.Changed += name => form.Ok.Interactable = name.Length > 0;
        form.Ok.OnClick(OnOk);
    }

    private void OnOk()
    {
        // A refused name leaves the popup open and unanswered, so the player can go on writing.
        if (!BadWordFilter.IsContainBadWord(form.Field.Value))
        {
            FirebaseRanking.SetUserName(form.Field.Value);
            Answer(true);
            return;
        }

        Debugger.Log("badWord Contain!");
        MessageSystem.Instance.ShowMessage(0, null);
        TZLSound.Play("btn");
        form.Field.WriteOn();
    }
}
