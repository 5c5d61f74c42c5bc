using Lexiglade.Accounts;
using Lexiglade.Look;
using TimeUtility;

namespace Q7RPlatform.Covey.UI;

/// <summary>The team screen. Shows a notice, the three tabs or the player's team, depending on the controller's state.</summary>
/// <remarks>Each view is built when it is first needed, so that it does not delay the start of the game.</remarks>
public sealed class TeamTab : Component, ITeamTopNodeListener
{
    private const double AsksAgainAfter = 5;

    private SceneObject noConnection = null!, unLockUI = null!, soloGO = null!;
    private SceneObject? lockUI, groupGO;
    private TeamTopNodeHandler? topNodeHandler;
    private TeamUIBase? joinUI, searchUI, createUI;
    private Task connecting = Task.CompletedTask;
    private bool isInitialized, canShowMine;

    public enum TabIndex { Join, Search, Create }

    public TabIndex CurrentTabIndex { get; set; }

    /// <summary>Checks the login first, because IsTeamDBValid logs a line without one, and this is called in every frame.</summary>
    public static bool IsValid => OrrinHelper.CurrentState == LoginState.Connected && Controller.IsTeamDBValid;

    private static TeamDBController Controller => TeamDBController.Instance;

    /// <summary>False if the player's team could not be read, because they must not be offered to found another one.</summary>
    private static bool CanShowMine => Controller.HasTeam || (IsValid && !Controller.IsMyTeamOutOfReach);

    /// <summary>Adds the screen, which shows the notice of a lost connection until <see cref="Init"/>.</summary>
    public static TeamTab AddTo(SceneObject parent)
    {
        var tab = parent.Layer("Teams").Add<TeamTab>();
        tab.noConnection = tab.Owner
            .EmptyPage("NoConnection", "sad", "DISCONNECTED", "Please check your network\nconnection and try again.", "wifi_off").Owner;
        tab.unLockUI = tab.Owner.Layer("Open").Hidden();
        tab.soloGO = tab.unLockUI.Layer("Solo").Hidden();
        return tab;
    }

    public void Init(Covey covey)
    {
        TimerManager.Instance.Initialize(new TimerDatasource());
        Controller.Initialize(covey);
        isInitialized = true;
        if (IsRunning)
            OnEnabled();
        else
            Connect().Forget();
    }

    public void Refresh() => Controller.UpdateMyInfoAsync().Forget();
    public void UpdateScore(int level, int crown) => Controller.UpdateMyScoreAsync(level, crown).Forget();

    /// <summary>Connects the chat, unless it is connected or connecting.</summary>
    public Task Connect()
    {
        if (connecting.IsCompleted && Controller is { IsOpen: true, Initialized: true, IsSocketConnected: false })
            connecting = Controller.ManuallyConnectSocketAsync();
        return connecting;
    }

    public void ActiveOneOfLockUIAndUnlockUI(bool isLock)
    {
        if (isLock)
            lockUI ??= Build("Locked", Owner, CoveyLockedUI.Layout);

        // Without a login there is nothing to show, as without a network.
        canShowMine = CanShowMine;
        lockUI?.Active = isLock;
        (unLockUI.Active, noConnection.Active) = (!isLock && canShowMine, !isLock && !canShowMine);
        if (!isLock)
            Connect().Forget();
    }

    public void ActiveOneOfSoloUIAndGroupUI(bool hasTeam)
    {
        if (hasTeam)
            groupGO ??= Build("Group", unLockUI, MyTeamUI.Layout);
        else
            (topNodeHandler ??= TeamTopNodeHandler.AddTo(soloGO)).Init();

        groupGO?.Active = hasTeam;
        soloGO.Active = !hasTeam;
    }

    public void OnClickTab(int tabIndex)
    {
        var current = GetTeamUI((int)CurrentTabIndex);
        if (tabIndex == (int)CurrentTabIndex)
        {
            current?.Redraw();
            return;
        }

        current?.Deactivate();
        CurrentTabIndex = (TabIndex)tabIndex;
        GetTeamUI(tabIndex)?.Activate();
    }

    public TeamUIBase? GetTeamUI(int tabIndex) => (TabIndex)tabIndex switch
    {
        TabIndex.Join => joinUI ??= Build("JoinView", soloGO, TeamListUI.Layout).Get<TeamUIBase>(),
        TabIndex.Search => searchUI ??= Build("SearchView", soloGO, TeamSearchUI.Layout).Get<TeamUIBase>(),
        TabIndex.Create => createUI ??= Build("CreateView", soloGO, TeamCreateUI.Layout).Get<TeamUIBase>(),
        _ => null,
    };

    /// <summary>Builds and draws the view that the player would see now, so that the first slide to this screen is smooth.</summary>
    public void Prepare()
    {
        if (IsRunning || !Controller.IsOpen)
            return;

        ShowState();
        Owner.PrepareArt(includeInactive: true);
    }

    /// <summary>Selects a tab, as a click on it does.</summary>
    internal void TurnTo(TabIndex tab) => topNodeHandler?.OnClickTab((int)tab);

    protected override void OnEnabled()
    {
        if (!isInitialized)
            return;

        TeamDBController.OnConnectionChanged.AddListener(OnChangeDBConnection);
        TeamDBController.OnMyDataValueChanged.AddListener(OnChangeMyData);

        // While the chat was disconnected, the player may have been kicked or accepted.
        TeamDBController.OnSocketConnectedAction += Refresh;

        // The state may have changed while this screen was hidden.
        ShowState();
        AskAgainIfUnknown();
    }

    protected override void OnDisabled()
    {
        if (!isInitialized)
            return;

        TeamDBController.OnConnectionChanged.RemoveListener(OnChangeDBConnection);
        TeamDBController.OnMyDataValueChanged.RemoveListener(OnChangeMyData);
        TeamDBController.OnSocketConnectedAction -= Refresh;
    }

    // The controller raises no event when a late login succeeds, or when a login ends.
    protected override void OnUpdate()
    {
        if (isInitialized && canShowMine != CanShowMine)
            OnChangeDBConnection(Controller.IsConnected);
    }

    protected override void OnQuit()
    {
        if (isInitialized)
            Controller.Clear();
    }

    private static SceneObject Build(string name, SceneObject parent, Action<SceneObject> layout) =>
        SceneObject.Build(name, parent, root => layout(root.Sized(Placing.StageWidth, Placing.StageHeight).Hidden()));

    private void OnChangeDBConnection(bool connected)
    {
        const string Prefix = "team db debug TeamSceneHandler::OnChangeDBConnection";
        Debugger.Log($"{Prefix} {connected}");
        Debugger.Log($"{Prefix} {Environment.CurrentManagedThreadId}, {Thread.CurrentThread.Name}");
        canShowMine = CanShowMine;
        if (!Controller.IsOpen)
            return;

        ShowState();
        Refresh();
    }

    private void OnChangeMyData(User user, Team team)
    {
        ShowState();
        if (soloGO.IsShown)
            GetTeamUI((int)CurrentTabIndex)?.ShowMyRequests();

        AskAgainIfUnknown();
    }

    private void AskAgainIfUnknown()
    {
        StopRoutines();
        if (Controller.IsMyTeamOutOfReach)
            StartRoutine(RefreshLater());
    }

    private IEnumerator<Wait> RefreshLater()
    {
        yield return Wait.Seconds(AsksAgainAfter);
        Refresh();
    }

    private void ShowState()
    {
        bool isOpen = Controller.IsOpen, hasTeam = Controller.HasTeam;
        if (isOpen)
            ActiveOneOfSoloUIAndGroupUI(hasTeam);
        ActiveOneOfLockUIAndUnlockUI(!isOpen);
        if (!isOpen || hasTeam)
            return;

        GetTeamUI((int)CurrentTabIndex)?.Activate();
        topNodeHandler!.SetCurrentTab((int)CurrentTabIndex);
    }
}
