using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>Asks whether the player really wants to leave the game. Closes with true for yes.</summary>
public sealed class QuitPopup : TZLPopupHandler
{
    public static void Layout(SceneObject root)
    {
        var popup = root.Add<QuitPopup>();
        var panel = popup.Dialog(510, 856, "Quit?", fox: "sad").Owner;
        panel.TextButton("PlayOn", "Play on", Tone.Leaf).Put(360, 672).OnClick(popup.OnClose);
        panel.TextButton("Quit", "Quit", Tone.Cream, 448, 76).Put(360, 782).OnClick(() => popup.Answer(true));
    }

    protected override void OnClose() => Answer(false);
}
