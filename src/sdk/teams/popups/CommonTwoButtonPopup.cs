using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>A question with two answers. Closes with false for the green button, true for the red one, and null for Escape.</summary>
public sealed class CommonTwoButtonPopup : BasePopupHandler
{
    private const float Left = 232, Right = 488, ButtonY = 754;

    private TextButton greenBtn = null!, redBtn = null!;
    private Text message = null!;
    private Ribbon title = null!;

    /// <param name="message">May contain tags. Use <see cref="Text.Verbatim"/> for text that other players wrote.</param>
    public sealed record Param(string title, string message, string greenButtonText, string redButtonText)
    {
        /// <summary>Whether the green button means yes. Yes is on the right, as in the whole game.</summary>
        public bool IsGreenYes { get; init; }
    }

    public Param? popupParam { get; private set; }

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<CommonTwoButtonPopup>();
        var window = popup.Window(440, 840, "", close: false);
        var panel = window.Owner;
        popup.title = window.Title;
        popup.message = panel.Lines("Message", "", 30).Wrapped(496, 170).Put(360, 608);
        popup.greenBtn = panel.TextButton("Green", "", Tone.Leaf, 240, 92).Put(Left, ButtonY).OnClick(popup.OnClickGreen);
        popup.redBtn = panel.TextButton("Red", "", Tone.Coral, 240, 92).Put(Right, ButtonY).OnClick(popup.OnClickRed);
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        if ((popupParam = param as Param) is not { } asked)
            return;

        (title.Value, message.Value) = (asked.title, asked.message);
        greenBtn.Put(asked.IsGreenYes ? Right : Left, ButtonY).Label.Value = asked.greenButtonText;
        redBtn.Put(asked.IsGreenYes ? Left : Right, ButtonY).Label.Value = asked.redButtonText;
        redBtn.Tone = asked.IsGreenYes ? Tone.Cream : Tone.Coral;
    }

    public void OnClickGreen() => PopupUtility.Close(false);
    public void OnClickRed() => PopupUtility.Close(true);
}
