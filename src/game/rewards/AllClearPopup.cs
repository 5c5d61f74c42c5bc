using Lexiglade.Device;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>Congratulates a player who has cleared every chapter, and points to the store when that has a newer version.</summary>
public sealed partial class AllClearPopup : TZLPopupHandler
{
    public override void OnWillEnter(object? param)
    {
        bool hasMore = PracticeStore.HasNewerBuild;
        (updateButton.Active, okButton.Active) = (hasMore, !hasMore);
        text.Value = "You have cleared every level!\n" + (hasMore ? "Update the game to find more." : "A new puzzle waits every day.");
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
