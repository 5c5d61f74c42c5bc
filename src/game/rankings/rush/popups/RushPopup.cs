using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RModule.Quokka;
using Q7RPlatform.GildmoreRush.Template;
using Tessel;

namespace Lexiglade.Rankings;

/// <summary>Shows the standings of the rush, and opens its game. Once the season has ended, each way out pays the prize first.</summary>
public sealed partial class RushPopup : BasePopupHandler
{
    private RushPopupCore core = null!;
    private Button howToPlayButton = null!;

    private sealed class State
    {
        public RushPopup? Instance;
    }

    public static RushPopup? Instance => Run.State<State>().Instance;

    private static GildmoreRushManager Manager => GildmoreRushManager.Instance;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        core.InitExternal();
        core.Init();
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        core.root.Abandon();
    }

    public override void OnDidLeave()
    {
        base.OnDidLeave();
        core.root.ReleaseRows();
    }

    public override void OnEscape()
    {
        if (!CanEscape)
            return;

        if (core.ForceClaim)
            core.ForceClickClaim();
        else
            core.OnClickClose();
    }

    public override void OnClickClose()
    {
        bool isRunning = core.GetPlayButton().Owner.Active;
        if (!Leave())
            return;

        if (isRunning)
            Manager.SendRedraw();
        else
            FinishSeason().Forget();
    }

    public void OnClickPlayButton()
    {
        TZLSound.Play("btn");
        PopupManager.CloseImmediate();
        RoreZururo.gameMode = GAME_MODE.WEEKEND;
        PlayPage.ChangeTo(0, Root.Data.gameData.record.isClearWeekend ? 1 : 0, GAME_MODE.WEEKEND);
    }

    public void OnClickClaimButton()
    {
        TZLSound.Play("btn");
        PopupManager.CloseImmediate();
        FinishSeason().Forget();
    }

    /// <param name="reopen">Whether this popup opens again afterwards.</param>
    public void OnClickClaimReward(int rank, bool reopen)
    {
        if (Leave())
            ShowOnHomePage(nameof(WeekendResultPopup), rank, reopen).Forget();
    }

    public void OnClickHowToPlay()
    {
        if (Leave())
            ShowOnHomePage(nameof(WeekendTutorialPopup), null, reopen: true).Forget();
    }

    protected override void OnCreated()
    {
        Run.State<State>().Instance = this;
        core.OnClickPlayButton += OnClickPlayButton;
        core.OnClickClaimButton += OnClickClaimButton;
        core.OnClickCloseButton += OnClickClose;
        howToPlayButton.OnClick(OnClickHowToPlay);
    }

    protected override void OnCross() => core.OnClickClose();

    /// <summary>Opens a popup of the home page. It would lie behind this popup, so this one must close first.</summary>
    private static async Task ShowOnHomePage(string popup, object? param, bool reopen)
    {
        await PopupUtility.WaitForPopupsToCloseAsync();
        await TZLPageManager.Find<MainPage>()!.OpenAndCollect(popup, param);
        if (reopen)
            RushButton.Instance?.OnClickButtonExternal();
    }

    private static async Task FinishSeason()
    {
        GildmoreRushHelper.ReserveUpdateAll();
        var prizeRank = RushSeason.ReadPrizeRank();

        // A popup opens only if the reply comes while the screen is locked. Later the player may be on any screen.
        bool isInTime = await ScreenLock.During(prizeRank);
        if (await prizeRank is { } rank)
        {
            // The prize is paid when the player opens the standings again.
            if (!isInTime)
                return;

            await ShowOnHomePage(nameof(WeekendResultPopup), rank, reopen: false);
        }

        var hasNext = FinishAndLookForNext();
        isInTime = isInTime && await ScreenLock.During(hasNext);
        if (await hasNext && isInTime)
        {
            Manager.HaveEverSeenThisSeasonOpenPopup = true;
            if (await RushJoinPopup.Offer())
                RushButtonDelegate.Instance?.ShowRushJoinPopup();
        }

        Manager.SendRedraw();
    }

    private static async Task<bool> FinishAndLookForNext() => await Manager.SetFinishRush() && await Manager.NeedShowOpenPopup();

    /// <summary>Closes this popup. Returns false if it is still opening or already closing.</summary>
    private bool Leave()
    {
        if (PopupManager.IsChanging)
            return false;

        TZLSound.Play("btn");
        PopupUtility.CloseByName(GetName());
        return true;
    }
}
