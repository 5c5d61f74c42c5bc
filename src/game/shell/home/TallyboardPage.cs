using Lexiglade.Accounts;
using Lexiglade.Net;
using Lexiglade.UiFramework;
using Q7RPlatform.Covey;
using Q7RPlatform.Tallyboard.Template;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The home page's tab for leaderboards. A visit uploads the player's level, at most every ten minutes.</summary>
public sealed class TallyboardPage : TZLPageHandler
{
    private const double RefreshDelay = 1, RefreshEverySeconds = 10 * 60;

    private LeaderboardRoot root = null!;
    private bool isTallyboardInitialized;

    /// <summary>When the level was last uploaded. The first visit in a run or with another account always uploads it.</summary>
    private double refreshedAt = double.NegativeInfinity;

    private string? refreshedAs;

    private Retry Retry => field ??= new Retry(UploadAgain);

    /// <summary>Sets up the leaderboards, once in each run. They load their list only when the player opens the tab.</summary>
    public void Initialize()
    {
        if (isTallyboardInitialized)
            return;

        bool locks = root.IsRunning;
        if (locks)
            Scene.Lock("Loading the ranking...");

        root.Init();
        // Stop loading the list. The first visit uploads the player's entry before, because a new player would otherwise see an empty list.
        root.Abandon();
        isTallyboardInitialized = true;
        if (locks)
            Scene.Unlock();
    }

    public override void OnWillEnter(object? param)
    {
        // The home page has not called this yet if the player is quick or has no connection.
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

    /// <summary>Goes back to the home page. For a layout with a cross, because the present one has the tab bar instead.</summary>
    public void OnClickClose() => TZLPageManager.Change(nameof(MainPage));

    protected override void OnCreated() => root = LeaderboardRoot.AddTo(PageCanvas.Owner);

    // The lock ends before the upload does, so that a server without a reply does not keep the player on this tab.
    private async Task UploadAndRefresh()
    {
        bool isFirst = double.IsNegativeInfinity(refreshedAt);
        refreshedAt = Run.Clock.RealTime;
        if (isFirst)
            root.ShowLoading();

        // Without a curtain, because the list has a loading sign of its own.
        Scene.Lock(enableCurtain: false);
        await Wait.Seconds(RefreshDelay);
        Scene.Unlock();

        // Each visit tries to sign in again, because the notice on this tab asks the player to try again.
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
