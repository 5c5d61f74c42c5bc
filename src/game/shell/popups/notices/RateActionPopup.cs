using Lexiglade.Look;

namespace Lexiglade.Shell;

/// <summary>Asks for a review when opened with "rate", and for a word to the makers with "feedback". Closes with true for yes.</summary>
public sealed class RateActionPopup : NoticePopup
{
    public static void Layout(SceneObject root)
    {
        var popup = root.Add<RateActionPopup>();
        popup.Build("Yes", () => popup.Answer(true));
        popup.OnWillEnter("rate");
    }

    public override void OnWillEnter(object? param)
    {
        switch (param)
        {
            case "rate":
                Tell("RATE US!", "star", "Would you like to\nsupport Lexiglade\nby leaving a review?");
                (Button.Label.Value, Button.Tone) = ("SURE", Tone.Marigold);
                break;
            case "feedback":
                Tell("SEND US YOUR\nFEEDBACK", "mail", "We’d love to hear from you. Please send us your ideas, thoughts & feedback.");
                (Button.Label.Value, Button.Tone) = ("SEND", Tone.Leaf);
                break;
        }
    }

    protected override void OnClose() => Answer(false);
}
