/*
 * Asks the player about joining another season and hands the answer back as the value the popup
 * closes with. Offer opens the popup and waits: Continue closes it with true, help with the
 * HowToPlay string, and the close button without a value. Help alone makes Offer show the tutorial
 * and ask again. Layout builds the scene, and OnWillEnter sets the remaining time on each opening.
 */
using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Rankings;

/// <summary>Offers the next season once the last is finished. Closes with true to join it.</summary>
public sealed class RushJoinPopup : BasePopupHandler
{
    private const string HowToPlay = "HowToPlay";

    private SceneObject timeToJoin = null!;
    private TimerHolder timerHolder = null!;

    private static GildmoreRushManager Manager => GildmoreRushManager.Instance;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<RushJoinPopup>();
        var panel = popup.Dialog(420, 1010, "New rush", fox: "happy").Owner;
        PlacePrizes.Podium(panel).Put(360, 716);

        popup.timeToJoin = panel.Layer("TimeToJoin");
        popup.timeToJoin.Note("Label", "Time to join", 26, align: TextAlign.Right).Put(330, 786);
        popup.timerHolder = root.Add(new TimerHolder(popup.timeToJoin.Countdown("Time", "", 28, TextAlign.Left).Put(356, 786).Label));
        panel.TextButton("Continue", "Continue", Tone.Leaf, 400).Put(408, 906).OnClick(popup.OnClickContinueButton);
        panel.RoundButton("Help", "help", 84).Put(154, 906).OnClick(popup.OnClickHowToPlayButton);
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        // Clears the manager's flag and hides the time row together, so the row stays hidden when
        // TimerToLastJoin gives null.
        Manager.ShowPopupThisSeasonEnd = timeToJoin.Active = false;
        if (Manager.TimerToLastJoin() is { } timer)
        {
            timerHolder.SetTimer(timer);
            timeToJoin.Active = true;
        }

        // Not awaited, so the popup enters without waiting for the reply.
        Manager.GetTargetRankingAsync().Forget();
    }

    public override void OnEscape() => HandleEscapeKey();

    public void OnClickContinueButton()
    {
        SimpleSound.Play("btn_click");
        PopupUtility.CloseByName(GetName(), true);
    }

    public override void OnClickClose()
    {
        SimpleSound.Play("btn_click");
        PopupUtility.CloseByName(GetName());
        Manager.SendRedraw();
    }

    public void OnClickHowToPlayButton()
    {
        SimpleSound.Play("btn_click");
        Debugger.Log("on click how to play button");
        PopupUtility.CloseByName(GetName(), HowToPlay);
    }

    /// <summary>Opens this popup, and returns whether the player joins. Opens it again after the help, which cannot lie above it.</summary>
    public static async Task<bool> Offer()
    {
        object? answer;
        // The tutorial is opened through MainPage, so that page must exist here. The popup is
        // shown again once OpenAndCollect has completed.
        while ((answer = await PopupUtility.ShowAsync(nameof(RushJoinPopup))) is HowToPlay)
            await TZLPageManager.Find<MainPage>()!.OpenAndCollect(nameof(WeekendTutorialPopup), null);

        // Closing without a value gives false, as does any answer but true.
        return answer is true;
    }

    protected override void OnCreated() => Debugger.Log("rush tutorial button set how to play Button");
}
