using Lexiglade;
using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>Asks for the name that other players see. The parameter is a first text, or true if the player must enter a name.</summary>
/// <remarks>Stores the name and closes with it, or closes with null.</remarks>
public sealed class InputNamePopup : BasePopupHandler
{
    public const int ShortestName = 3, LongestName = 20;
    public const string RuleForNames = "A name needs letters, digits or signs, in one line.";

    private NameForm form = null!;
    private PaperButton quitButton = null!;
    private bool isForce;

    public enum ValidateResult { OK, BadWord, Occupied, TooShort, Unreadable }

    // Trimmed, because three spaces would otherwise count as a name.
    private string Typed => form.Field.Value.Trim();

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<InputNamePopup>();
        var window = popup.Window(NameForm.Top, NameForm.Bottom, NameForm.Title);
        popup.quitButton = window.Close!;
        popup.form = NameForm.AddTo(window.Owner, popup.OnEscape);
        popup.form.Error.InlineSprites = ["", "", "", "", "", "icon_warning"];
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
        form.Field.SetSilently(param as string);
        quitButton.Owner.Active = !isForce;
        OnInputFieldChanged();
    }

    public override void OnDidEnter(object? param) => form.Field.Select();

    public override void OnEscape()
    {
        if (!isForce)
            base.OnEscape();
    }

    public void OnInputFieldChanged()
    {
        var verdict = ValidateName(Typed);
        form.Ok.Interactable = verdict == ValidateResult.OK;
        form.Error.Owner.Active = verdict != ValidateResult.OK;

        // While the field is empty, the message is only a hint and not an error.
        form.Field.Fault = form.Error.Owner.Active && Typed != "";
        form.Error.Color = form.Field.Fault ? Tone.Coral.Shade : Palette.Soft;
        form.Error.Value = "<sprite=5> " + verdict switch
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
        form.Ok.OnClick(OnClickOK);
        form.Field.Changed += _ => OnInputFieldChanged();
    }
}
