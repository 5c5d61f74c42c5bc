/*
 * Turns the two popup events of the rush's button into what the player sees. One event opens the
 * standings. The other runs the whole joining: an introduction, a name if one is needed, the
 * request to the server, and then the standings or a notice. JoinOnce guards this sequence, and
 * the button's IsWaiting tells Join whether the reply came too late for a popup.
 */
using Lexiglade.Events;
using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RModule.Quokka;
using Q7RPlatform.Covey;
using Q7RPlatform.Gildmore;
using Q7RPlatform.GildmoreRush.Template;
using Tessel;

namespace Lexiglade.Rankings;

/// <summary>Handles clicks on the rush's button: lets the player join a season, or shows the standings.</summary>
public sealed class RushButtonDelegate(RushButton rushButton) : Component
{
    /// <summary>
    /// True from the click until the whole sequence has ended, popups included. IsWaiting cannot
    /// replace it, because the button is blocked only while a late reply is awaited.
    /// </summary>
    private bool isJoining;

    private sealed class State
    {
        public RushButtonDelegate? Instance;
    }

    public static RushButtonDelegate? Instance => Run.State<State>().Instance;

    public static bool NeedShowInputNamePopup =>
        !Manager.HaveEverSeenInputNamePopup && !Manager.IsEnd && !TeamDBController.Instance.IsMyUserExist;

    private static GildmoreRushManager Manager => GildmoreRushManager.Instance;

    public void ShowRushPopup() => ShowStandings().Forget();
    public void ShowRushJoinPopup() => JoinOnce().Forget();

    protected override void OnAttached()
    {
        Run.State<State>().Instance = this;
        rushButton.ShowRushPopup += ShowRushPopup;
        rushButton.ShowRushJoinPopup += ShowRushJoinPopup;
    }

    protected override void OnDestroyed()
    {
        rushButton.ShowRushPopup -= ShowRushPopup;
        rushButton.ShowRushJoinPopup -= ShowRushJoinPopup;
    }

    private static async Task ShowStandings()
    {
        await Wait.Until(static () => !PopupManager.IsChanging);
        if (!PopupManager.IsInUse(nameof(RushPopup)))
            await PopupUtility.ShowAsync(nameof(RushPopup));
    }

    private static async Task<bool> Introduce()
    {
        var answer = new TaskCompletionSource<object?>();
        // The popup ends the wait below by passing its answer to SetResult. Any answer but true,
        // null included, counts as a refusal.
        TZLPopupManager.Show(nameof(WeekendIntroducePopup), TZLPageManager.CurrentPage, answer.SetResult);
        if (await answer.Task is not true)
            return false;

        return Manager.HaveEverSeenTutorial = true;
    }

    private static async Task AskForName()
    {
        int level = Shell.CommonFunctions.GetFurthestLevel();
        Q7RPlatform.Tallyboard.Template.LeaderboardDataHelper.UploadPlayerData(level, level).Forget();
        await Q7RPlatform.Covey.UI.PopupUtility.ShowAsync(nameof(Q7RPlatform.Covey.UI.InputNamePopup));
        Manager.HaveEverSeenInputNamePopup = true;
        if (GildmoreRushHelper.GetMyData() != null)
            Debugger.Log("on change name async!");
    }

    private static async Task<bool> Register()
    {
        var result = await GildmoreRushHelper.Join();
        // A player who had already joined also counts as being in, but is not logged as a new
        // entry.
        if (result == JoinResultType.Success)
            await Manager.LogEventIn();

        return result is JoinResultType.Success or JoinResultType.AlreadyJoined;
    }

    private async Task JoinOnce()
    {
        if (isJoining)
            return;

        isJoining = true;
        try
        {
            await Join();
        }
        finally
        {
            // Runs after a refusal or an exception too, so the button can be used again. If it was
            // waiting, this also redraws it with the result.
            isJoining = rushButton.IsWaiting = false;
        }
    }

    private async Task Join()
    {
        if (Manager.CurrRank < 1 && !await Introduce())
            return;

        if (NeedShowInputNamePopup)
            await AskForName();

        // The task is kept because it is awaited twice: first with the screen locked, and then for
        // its result. The request is sent once.
        var registration = Register();
        // False from During means that the reply is late. The button then shows "..." and takes no
        // clicks until the second wait is over.
        rushButton.IsWaiting = !await ScreenLock.During(registration);
        bool isIn = await registration;

        // After a late reply the player may be on any screen, so no popup opens. Only the button shows the result.
        if (rushButton.IsWaiting)
            return;

        // After a reply in time IsWaiting has stayed false, so the reset in JoinOnce redraws
        // nothing. This call does it instead.
        rushButton.RefreshBackground();
        if (isIn)
            ShowRushPopup();
        else
            Q7RPlatform.Covey.UI.MessageBoxAnim.Show(Q7RPlatform.Covey.UI.TeamNotices.Unstable);
    }
}
