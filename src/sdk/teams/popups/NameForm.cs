using Lexiglade.Accounts;
using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>The sheet on which players write the name that others see of them.</summary>
/// <param name="Error">The line below the field, empty at first.</param>
public sealed record NameForm(PaperField Field, Text Error, TextButton Ok)
{
    public const float Top = 330, Bottom = 874;
    public const string Title = "Your name";

    /// <param name="onEscape">Called when the player presses Escape while writing, because the field keeps that key for itself.</param>
    public static NameForm AddTo(SceneObject panel, Action onEscape)
    {
        panel.Face("Face", OrrinHelper.UserId ?? "", 128).Put(192, 500);
        panel.Lines("Text", "Other players\nsee you like this.", 26, Palette.Soft, TextAlign.Left).Put(280, 500);
        var form = new NameForm(
            panel.Field("Name", 496, 76, "Name").Put(360, 634),
            panel.Note("Error", "", 20, align: TextAlign.Left).Fit(490).Put(116, 701),
            panel.TextButton("OK", "OK", Tone.Leaf).Put(360, 786));

        form.Field.Limit = InputNamePopup.LongestName;
        form.Field.Submitted += _ =>
        {
            if (form.Ok.IsInteractable)
                form.Ok.Click();
            else
                form.Field.WriteOn();
        };

        form.Field.Ended += _ =>
        {
            if (Input.BackIsDown)
                onEscape();
        };

        return form;
    }
}
