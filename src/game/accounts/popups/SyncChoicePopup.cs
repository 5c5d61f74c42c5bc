using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>Asks twice whether to keep the cloud's copy or the device's. Closes with a <see cref="DataSync.DATA_TYPE"/>.</summary>
public sealed partial class SyncChoicePopup : TZLPopupHandler
{
    private const string Server = "Server", Local = "Local";
    private const double SwapSeconds = .2, DoubleClickSeconds = .5;

    private string selectName = "";

    /// <param name="param">Two <see cref="UserGameData"/>: the cloud's, then the device's.</param>
    public override void OnWillEnter(object? param)
    {
        if (param is not UserGameData[] { Length: 2 } copies)
            throw new InvalidCastException("The choice needs the summaries of two copies.");

        // A player who has signed out here has left their progress on the device. Its level says nothing about the next player's copy.
        bool isShared = OrrinHelper.CurrentState == LoginState.DuplicateLogin && WalletLedger.HasNote(OrrinHelper.UserId);
        question.Value = isShared ? "Which one is yours?" : "Which one do you want to keep?";
        int lead = isShared ? 0 : copies[0].LevelsCleared() - copies[1].LevelsCleared();
        server.Show(copies[0], isAhead: lead > 0);
        local.Show(copies[1], isAhead: lead < 0);
        (choice.Active, confirmation.Owner.Active) = (true, false);
        Tweens.Kill(confirmation);
        SetHeight(ChoiceHeight);
    }

    public void OnClickSelect(SceneObject button)
    {
        TZLSound.Play("btn");
        selectName = button.Name;
        ShowConfirmation(selectName == Server ? server : local, replaced: selectName == Server ? "on {this device}" : "in {the cloud}");

        (choice.Active, confirmation.Owner.Active, confirmation.Opacity) = (false, true, 0);
        confirmation.TweenOpacity(1, SwapSeconds);
        Tweens.Float(confirmation, ChoiceHeight, ConfirmationHeight, SwapSeconds, SetHeight);

        // "Confirm" appears under the pointer. A double click on "Select" would press it too, and overwrite the other copy.
        confirmation.TakesPointer = false;
        Tweens.Float(confirmation, 0, 1, DoubleClickSeconds, passed => confirmation.TakesPointer = passed >= 1);
    }

    public void OnClickConfirm()
    {
        TZLSound.Play("btn");
        if (selectName == Server)
            OnClickDBToLocal();
        else
            OnClickLocalToDB();
    }

    public void OnClickDBToLocal() => Answer(DataSync.DATA_TYPE.DB);
    public void OnClickLocalToDB() => Answer(DataSync.DATA_TYPE.LOCAL);
    public void OnClickClose() => Answer(DataSync.DATA_TYPE.NONE);

    protected override void OnClose() => OnClickClose();
}
