using Lexiglade.Look;

namespace Lexiglade.Rewards;

partial class AllClearPopup
{
    private Particles confetti = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<AllClearPopup>();
        var panel = popup.Dialog(480, 920, "All clear!", fox: "happy").Owner;
        panel.Leaves().Put(360, 470).Owner.SendToBack();
        popup.confetti = panel.Confetti().Put(360, 520);
        popup.confetti.Owner.SendToBack();

        panel.Icon("Trophy", "trophy", 110).Put(360, 610).Swaying(4, 3);
        panel.Lines("Text", "You have cleared every level!\nUpdate the game to find more.", 28).Put(360, 716);
        panel.TextButton("Update", "UPDATE", Tone.Marigold).Put(360, 826).OnClick(OnUpdateButton);
    }
}
