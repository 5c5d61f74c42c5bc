using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>Congratulates a player who has cleared every chapter, and points to the store for more.</summary>
public sealed partial class AllClearPopup : TZLPopupHandler
{
    public override void OnWillEnter(object? param)
    {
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
