/*
 * Asks one question with two buttons. Yes answers true directly, while "Not really" goes through
 * OnClose, which answers false, so whatever else leads to OnClose counts as a no as well.
 */
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>Asks whether the player likes the game. Closes with true for yes.</summary>
public sealed class RatePopup : TZLPopupHandler
{
    public static void Layout(SceneObject root)
    {
        var popup = root.Add<RatePopup>();
        var panel = popup.Dialog(480, 920, "Having fun?", fox: "happy").Owner;
        panel.Lines("Content", "Are you enjoying\n{Lexiglade}?", 30).Put(360, 618);
        panel.TextButton("Yes", "Yes!", Tone.Leaf).Put(360, 738).OnClick(() => popup.Answer(true));
        panel.TextButton("No", "Not really", Tone.Cream, 448, 76).Put(360, 846).OnClick(popup.OnClose);
    }

    protected override void OnClose() => Answer(false);
}
