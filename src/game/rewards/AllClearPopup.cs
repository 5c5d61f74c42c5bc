using Lexiglade.Device;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>Congratulates a player who has cleared every chapter, and points to the store for more, if there is one.</summary>
public sealed partial class AllClearPopup : TZLPopupHandler
{
    public override void OnWillEnter(object? param)
    {
        (updateButton.Active, okButton.Active) = (Links.HasStore, !Links.HasStore);
        text.Value = "You have cleared every level!\n" + (Links.HasStore ? "Update the game to find more." : "More chapters are growing.");
        TZLSound.Play("clear_confetti");
        confetti.Clear();
        confetti.Play();
    }

    protected override void OnClose() => Answer(false);

    private static void OnUpdateButton()
    {
        TillMaster.OpenStore(reviewPage: true);
        TZLSound.Play("btn");
    }
}
