using Lexiglade.Accounts;
using Lexiglade.Net;
using Lexiglade.UiFramework;
using Q7RPlatform.Covey;
using Q7RPlatform.Tallyboard.Template;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The home page's tab of the leaderboards. A visit tells it and the team the player's level, at most every ten minutes.</summary>
public sealed class TallyboardPage : TZLPageHandler
{
    private const double RefreshDelay = 1, RefreshEverySeconds = 10 * 60;

    private LeaderboardRoot root = null!;
    private bool isTallyboardInitialized;

    /// <summary>A run's first visit uploads too, or a new player would be on no list. So does the first with another account.</summary>
    private double refreshedAt = double.NegativeInfinity;

    private string? refreshedAs;

    private Retry Retry => field ??= new Retry(UploadAgain);

    /// <summary>Once a run. It takes no time, and the list is drawn only when the tab comes into sight.</summary>
    public void Initialize()
    {
        if (isTallyboardInitialized)
            return;

        bool locks = root.IsRunning;
        if (locks)
            Scene.Lock("Loading the ranking...");

        root.Init();
        // A first visit sends the player's entry before it draws: a new player would read that nobody is there.
        root.Abandon();
        isTallyboardInitialized = true;
        if (locks)
            Scene.Unlock();
    }

    public override void OnWillEnter(object? param)
    {
        // For a player who is here before the home page has started it, or without a connection.
        Initialize();
        if (!Run.Outside.IsReachable)
        {
            root.Refresh();
            Retry.Begin();
            return;
        }

        Retry.Hurry();
        bool lacksLogin = OrrinHelper.CurrentState == LoginState.Disconnected;
        if (refreshedAs is { } account && account != OrrinHelper.UserId)
            refreshedAt = double.NegativeInfinity;

        if (lacksLogin || Run.Clock.RealTime - refreshedAt >= RefreshEverySeconds)
            UploadAndRefresh().Forget();
    }

    /// <summary>The way back for a look with a cross; ours has the tab bar.</summary>
    public void OnClickClose() => TZLPageManager.Change(nameof(MainPage));

    protected override void OnCreated() => root = LeaderboardRoot.AddTo(PageCanvas.Owner);

    // The lock ends before the upload does, so a silent server holds nobody on this tab.
    private async Task UploadAndRefresh()
    {
        bool isFirst = double.IsNegativeInfinity(refreshedAt);
        refreshedAt = Run.Clock.RealTime;
        Scene.Lock("Loading the ranking...");
        await Wait.Seconds(RefreshDelay);
        Scene.Unlock();
        if (isFirst && root.Exists())
            root.ShowLoading();

        // The notice says to try again, and a visit is the player's try.
        await OrrinHelper.RetryInitAsync();
        if (!await Upload())
            Retry.Begin();

        if (root.Exists())
            root.Refresh();
    }

    /// <summary>Returns whether the player's entry has arrived.</summary>
    private async Task<bool> Upload()
    {
        (refreshedAt, refreshedAs) = (Run.Clock.RealTime, OrrinHelper.UserId);
        int level = CommonFunctions.GetFurthestLevel();
        var (team, entry) = (TeamDBController.Instance.UpdateMyScoreAsync(level, level), LeaderboardDataHelper.UploadPlayerData(level, level));
        await team;
        return await entry;
    }

    private async Task UploadAgain()
    {
        await Wait.Until(static () => OrrinHelper.CurrentState == LoginState.Connected);
        if (!root.Exists())
            return;

        // Out of sight this can wait for the next visit.
        if (!root.IsRunning)
            refreshedAt = double.NegativeInfinity;
        else if (await Upload())
            root.Refresh();
        else
            Retry.Begin();
    }
}
