/*
 * Builds the popup's scene once and fills the fields that OnWillEnter uses each time the popup
 * opens. The text starts empty because its wording depends on whether the store has a newer build.
 */
using Lexiglade.Look;

namespace Lexiglade.Rewards;

public partial class AllClearPopup
{
    private Particles confetti = null!;
    private Text text = null!;
    private SceneObject updateButton = null!, okButton = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<AllClearPopup>();
        var panel = popup.Dialog(480, 910, "All clear!", fox: "happy").Owner;
        panel.Leaves().Put(360, 470).Owner.SendToBack();
        popup.confetti = panel.Confetti().Put(360, 520);
        popup.confetti.Owner.SendToBack();

        panel.Icon("Trophy", "trophy", 110).Put(360, 610).Swaying(4, 3);
        popup.text = panel.Lines("Text", "", 28).Put(360, 716);
        // Both buttons have the same place, which works because OnWillEnter activates exactly one
        // of them.
        popup.updateButton = panel.TextButton("Update", "UPDATE", Tone.Marigold).Put(360, 826).OnClick(OnUpdateButton).Owner;
        popup.okButton = panel.TextButton("Ok", "OK", Tone.Leaf).Put(360, 826).OnClick(popup.OnClose).PressedByEnter().Owner;
    }
}
