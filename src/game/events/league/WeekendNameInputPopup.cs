using Lexiglade.Accounts;
using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RPlatform.Covey.UI;
using Tessel;

namespace Lexiglade.Events;

/// <summary>Asks for the player's name in the league: letters and digits, and no bad word. Closes with whether it stored one.</summary>
public sealed class WeekendNameInputPopup : TZLPopupHandler
{
    private PaperField nameText = null!;
    private TextButton okButton = null!;

    public static void Layout(SceneObject root) => root.Add<WeekendNameInputPopup>().Build();

    public override void OnWillEnter(object? param)
    {
        nameText.SetSilently(FirebaseRanking.GetUserName());
        okButton.Interactable = true;
        nameText.Select();
    }

    protected override void OnClose() => Answer(false);

    private void Build()
    {
        var panel = Dialog(330, 874, "Your name").Owner;
        panel.Face("Face", OrrinHelper.UserId ?? "", 128).Put(192, 500);
        panel.Lines("Text", "Other players\nsee you like this.", 26, Palette.Soft, TextAlign.Left).Put(280, 500);
        nameText = panel.Field("Name", 496, 76, "Name").Put(360, 634);
        panel.Note("Rule", "Letters and digits only", 20, align: TextAlign.Left).Put(116, 701);
        okButton = panel.TextButton("Ok", "OK", Tone.Leaf).Put(360, 786).OnClick(OnOk);

        (nameText.Limit, nameText.Filter) = (InputNamePopup.LongestName, char.IsAsciiLetterOrDigit);
        nameText.Changed += name => okButton.Interactable = name.Length > 0;
        nameText.Submitted += _ => okButton.Click();

        // The field is in use from the start, and would keep the first Escape for itself.
        nameText.Ended += _ =>
        {
            if (Input.BackIsDown)
                OnEscape();
        };
    }

    private void OnOk()
    {
        if (!BadWordFilter.IsContainBadWord(nameText.Value))
        {
            FirebaseRanking.SetUserName(nameText.Value);
            Answer(true);
            return;
        }

        Debugger.Log("badWord Contain!");
        MessageSystem.Instance.ShowMessage(0, null);
        TZLSound.Play("btn");
    }
}
