using Lexiglade.Accounts;
using Lexiglade.Store;
using Lexiglade.Teams;
using Lexiglade.UiFramework;
using Q7RModule.Core;
using Q7RPlatform.Covey;
using Q7RPlatform.Covey.UI;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The home page's tab for teams. Starts the teams, uploads the player's level, and shows a welcome at the first visit.</summary>
public sealed class CoveyPage : TZLPageHandler
{
    public const string TutorialKey = "COVEY_TUTORIAL";

    private const double StartDelay = 1, ScoreEverySeconds = 10 * 60;

    private TeamTab teamTab = null!;
    private SceneObject? tutorialUI;
    private Task? start;
    private CoveyCustom? coveyCustom;
    private bool isCoveyInitialized, holdsLock;
    private double scoreSentAt;

    public CoinBar coinBar { private get; set; } = null!;

    /// <summary>Whether the home page should point at this tab: once, and only for a player who is surely in no team.</summary>
    public bool IsTutorialDue => !IsTutorialDone && !Controller.IsMyTeamOutOfReach;

    private static bool IsTutorialDone => Preferences.Get(TutorialKey, 0) == 1;

    private static TeamDBController Controller => TeamDBController.Instance;

    /// <summary>Starts the teams, once in each run. The screen is locked meanwhile only if the player opens this tab.</summary>
    public Task Initialize() => start ??= Start();

    /// <param name="param">"Enter" or "Tutorial".</param>
    public override void OnWillEnter(object? param)
    {
        SetLock(start is { IsCompleted: false });

        // Each visit tries to sign in again, because the notice on this tab asks the player to try again.
        if (isCoveyInitialized && Run.Outside.IsReachable)
            OrrinHelper.RetryInitAsync().Forget();

        StopRoutines();
        StartRoutine(Enter(param));
    }

    public override void OnDidEnter(object? param) => teamTab.Refresh();

    public void ActiveTutorial()
    {
        tutorialUI ??= SceneObject.Build("Welcome", PageCanvas.Owner, root => TeamWelcome.Layout(root, OnClickCloseTutorial));
        (tutorialUI.Active, teamTab.Owner.Active) = (true, false);
    }

    public void OnClickCloseTutorial()
    {
        TZLSound.Play("btn");
        tutorialUI?.Active = false;
        teamTab.Owner.Active = true;
        EndTutorial();
    }

    public void EndTutorial() => Preferences.Set(TutorialKey, 1);

    /// <summary>Goes back to the home page. For a layout with a cross, because the present one has the tab bar instead.</summary>
    public void OnClickClose()
    {
        Controller.ManuallyDisconnectSocketAsync().Forget();
        TZLPageManager.Change(nameof(MainPage));
    }

    protected override void OnCreated() => teamTab = TeamTab.AddTo(PageCanvas.Owner);
    protected override void OnDisabled() => SetLock(false);

    // Stored, so that a team member does not see the hint later, while the team cannot be read.
    private void OnTeamRead(User user, Team team)
    {
        if (Controller.HasTeam && !IsTutorialDone)
            EndTutorial();
    }

    private async Task ReadMyTeam()
    {
        await Wait.Until(() => TeamTab.IsValid);
        teamTab.Connect().Forget();
        await Controller.UpdateMyInfoAsync();
        await Wait.NextFrame;
        teamTab.Prepare();
    }

    private async Task Start()
    {
        try
        {
            await Wait.Seconds(StartDelay);
            coveyCustom = new CoveyCustom { OnRefresh = coinBar.Set };
            coveyCustom.Init();
            teamTab.Init(coveyCustom);
            (isCoveyInitialized, scoreSentAt) = (true, Run.Clock.RealTime);
            TeamDBController.OnMyDataValueChanged.AddListener(OnTeamRead);
            Controller.ManuallyDisconnectSocketAsync().Forget();

            // Do not wait without a login or a network. The team is then read as soon as both are there.
            var read = ReadMyTeam();
            await LockOut.Until(() => read.IsCompleted || !Run.Outside.IsReachable || OrrinHelper.CurrentState != LoginState.Connected);
            read.Forget();
        }
        finally
        {
            SetLock(false);
        }
    }

    private IEnumerator<Wait> Enter(object? param)
    {
        yield return Wait.Until(() => isCoveyInitialized);
        if (param is not ("Enter" or "Tutorial"))
        {
            Debugger.Assert(false, $"Enter Covey Page ::: Param is {(param is string { Length: > 0 } ? "Nots Valid" : "Null or Empty")}");
            yield break;
        }

        yield return teamTab.Connect();
        if (Run.Clock.RealTime - scoreSentAt <= ScoreEverySeconds)
            yield break;

        int level = CommonFunctions.GetFurthestLevel();
        yield return Controller.UpdateMyScoreAsync(level, level);
        scoreSentAt = Run.Clock.RealTime;
        coveyCustom!.RememberedLevel = level;
    }

    private void SetLock(bool locks)
    {
        if (locks == holdsLock)
            return;

        holdsLock = locks;
        if (locks)
            Scene.Lock("Loading the team...");
        else
            Scene.Unlock();
    }
}
