using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Events;

/// <summary>Starts a game of the weekly league. Its views are for the practice game, the week's first game and later games.</summary>
/// <remarks>Opened with the number of a view. Closes with true to play.</remarks>
public sealed partial class WeekendPopup : TZLPopupHandler
{
    public const int Practice = 0, Introduction = 1, Ranking = 2;

    private const string NameKey = "ENTER_NAME";

    private int type;

    /// <summary>Whether a video is running. The buttons do nothing meanwhile.</summary>
    private bool isReward;

    private static Data.GameData.Record Progress => Root.Data.gameData.record;

    public override void OnWillEnter(object? param)
    {
        BgManager.Instance.InitEffect();
        coinBar.Refresh();
        (isReward, type) = (false, param as int? ?? type);
        foreach (var (i, view) in views.Index())
            view.Active = i == type;

        StartRoutine(CountDown());
        if (type == Ranking)
            StartRoutine(CollectAfter(standings.Show()));
    }

    public override void OnWillLeave()
    {
        StopRoutines();
        if (Progress.currPackIndex % BgManager.Places < BgManager.Places / 2)
            BgManager.Instance.SetEffect(Progress.currPackIndex);
    }

    public override void OnDidLeave() => standings.Release();

    public void OnButton(SceneObject button)
    {
        if (isReward || standings.IsGliding || IsClosing)
            return;

        chanceLogger.OnButton(button.Name);
        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    private void ButtonAction(string name)
    {
        switch (name)
        {
            case "Play":
                Play();
                break;
            case "Reward":
                WatchVideo();
                break;
            case "Help":
                TZLPopupManager.Show(nameof(WeekendTutorialPopup), TZLPageManager.CurrentPage);
                break;
            case "Close":
                Hide(false);
                break;
            case "CoinBar":
                coinBar.OpenShop();
                break;
        }
    }

    private void Play()
    {
        RoreZururo.gameMode = GAME_MODE.WEEKEND;
        if (type != Introduction || Preferences.Has(NameKey))
        {
            Enter(Progress.isClearWeekend);
            return;
        }

        TZLPopupManager.Show(nameof(WeekendNameInputPopup), TZLPageManager.CurrentPage, isNamed =>
        {
            if (isNamed is not true)
                return;

            Preferences.Set(NameKey, 1);
            Enter(isLeague: true);
        });
    }

    /// <summary>Starts a game after a video. Such a game does not ask for a name.</summary>
    private void WatchVideo()
    {
        string zone = type == Practice ? "PictoSprint_tutorial" : "PictoSprint_league";
        if (Director.Instance.CheckAdManager(zone))
            return;

        isReward = true;
        WordCustomLogger.Instance.SendEvent("reward");
        AdManager.Instance.ShowVideo(zone, result =>
        {
            isReward = result == Video.Result.COMPLETE_SHOW;
            chanceLogger.SetAdsInfo(isReward);
            if (isReward)
                Enter(isLeague: type != Practice);
            else if (result == Video.Result.LOAD_TIMEOUT)
                Director.ShowVideoTimeOutMessage();
        });
    }

    private void Enter(bool isLeague)
    {
        // Only players who have joined the week get its prizes.
        if (isLeague)
            RoreZururo.Join();

        WordCustomLogger.Instance.SendLog("PictoSprint_join", isLeague ? "league" : "tutorial", CommonFunctions.GetMyLevel());
        Hide(true);
    }

    private IEnumerator<Wait> CountDown()
    {
        while (true)
        {
            string left = RoreZururo.GetLeftWeekendTime();
            foreach (var clock in clocks)
                clock.Value = left;

            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Shows what the last game has brought for the day's mission, as soon as the rows stand still.</summary>
    private static IEnumerator<Wait> CollectAfter(IEnumerator<Wait> glide)
    {
        yield return Wait.For(glide);
        if (!Director.Instance.isCollectItem)
            yield break;

        yield return Wait.Seconds(.5);
        if (!DailyMissionPlay.HasItemsToShow)
            yield break;

        TZLPopupManager.Show(nameof(CollectItemPopup), TZLPageManager.CurrentPage);
        Director.Instance.isCollectItem = false;
    }
}
