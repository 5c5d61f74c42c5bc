using Lexiglade;
using Lexiglade.Accounts;
using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>Asks for the name that other players see. The parameter is a first text, or true if the player must enter a name.</summary>
/// <remarks>Stores the name and closes with it, or closes with null.</remarks>
public sealed class InputNamePopup : BasePopupHandler
{
    public const int ShortestName = 3, LongestName = 20;
    public const string RuleForNames = "A name needs letters, digits or signs, in one line.";

    private TextButton okButton = null!;
    private PaperField inputField = null!;
    private Text errorMessage = null!;
    private PaperButton quitButton = null!;
    private bool isForce;

    public enum ValidateResult { OK, BadWord, Occupied, TooShort, Unreadable }

    // Trimmed, because three spaces would otherwise count as a name.
    private string Typed => inputField.Value.Trim();

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<InputNamePopup>();
        var window = popup.Window(330, 874, "Your name");
        var panel = window.Owner;
        popup.quitButton = window.Close!;
        panel.Face("Face", OrrinHelper.UserId ?? "", 128).Put(192, 500);
        panel.Lines("Text", "Other players\nsee you like this.", 26, Palette.Soft, TextAlign.Left).Put(280, 500);
        popup.inputField = panel.Field("Name", 496, 76, "Name").Put(360, 634);
        popup.inputField.Limit = LongestName;
        popup.errorMessage = panel.Note("Error", "", 20, Tone.Coral.Shade, TextAlign.Left).Fit(490).Put(116, 701);
        popup.errorMessage.InlineSprites = ["", "", "", "", "", "icon_warning"];
        popup.okButton = panel.TextButton("OK", "OK", Tone.Leaf).Put(360, 786);
    }

    public static ValidateResult ValidateName(string value)
    {
        if (!BadWordFilter.IsContainBadWord(value))
        {
            return value.Length < ShortestName ? ValidateResult.TooShort
                : NameRule.Allows(value) ? ValidateResult.OK
                : ValidateResult.Unreadable;
        }

        Log.Error($"is contain bad name : {value}");
        return ValidateResult.BadWord;
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        isForce = param as bool? ?? isForce;
        inputField.SetSilently(param as string);
        quitButton.Owner.Active = !isForce;
        OnInputFieldChanged();
    }

    public override void OnDidEnter(object? param) => inputField.Select();

    public override void OnEscape()
    {
        if (!isForce)
            base.OnEscape();
    }

    public void OnInputFieldChanged()
    {
        var verdict = ValidateName(Typed);
        okButton.Interactable = verdict == ValidateResult.OK;
        errorMessage.Owner.Active = verdict != ValidateResult.OK;

        // While the field is empty, the message is only a hint and not an error.
        inputField.Fault = errorMessage.Owner.Active && Typed != "";
        errorMessage.Color = inputField.Fault ? Tone.Coral.Shade : Palette.Soft;
        errorMessage.Value = "<sprite=5> " + verdict switch
        {
            ValidateResult.TooShort => "At least three characters needed!",
            ValidateResult.Unreadable => RuleForNames,
            _ => "Invalid name. Please type another one.",
        };
    }

    public void OnClickOK()
    {
        TeamSounds.Click();
        TeamDBController.Instance.ChangeNameAsync(Typed).Forget();
        PopupUtility.Close(Typed);
    }

    /// <summary>Does nothing, because every event has the same look.</summary>
    public void SetCrownLeagueTheme() { }

    protected override void OnCreated()
    {
        okButton.OnClick(OnClickOK);
        inputField.Changed += _ => OnInputFieldChanged();
        inputField.Submitted += _ => okButton.Click();

        // The field has the focus from the start, and would use up the first Escape.
        inputField.Ended += _ =>
        {
            if (Input.BackIsDown)
                OnEscape();
        };
    }
}
