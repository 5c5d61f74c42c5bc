using Corvella.Promotion;
using Lexiglade.Accounts;
using Lexiglade.Events;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RPlatform.Core;
using Q7RPlatform.Transferra;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>Opens after each cleared level. Shows what the player has earned, pays a chapter's reward, and opens the next level.</summary>
/// <remarks>The popup has no veil, so the player can click the answers above it to look them up in the dictionary.</remarks>
public sealed partial class ClearPopup : TZLPopupHandler
{
    private const string AdZone = "ClearPopup", RecoverPoint = "interstitial";

    private int packIndex, levelIndex;
    private bool isFirst;

    /// <summary>The mode of the level. The puzzle page may reset its own mode before this popup has closed.</summary>
    private GAME_MODE mode;

    /// <summary>True if the player has just completed a chapter for the first time.</summary>
    private bool isReward;

    /// <summary>True once the player goes on to the next level. The buttons then do nothing.</summary>
    private bool isLock;

    private Data.Pack Chapter => Root.Data.packs[packIndex];

    /// <param name="param">{ pack index, level index, first clear } of the level just cleared.</param>
    public override void OnWillEnter(object? param)
    {
        if (AdManager.Instance is { Running: true } ads)
            Director.HoldInterstitials(ads);

        if (param is object[] and [int pack, int level, bool first])
            (packIndex, levelIndex, isFirst) = (pack, level, first);

        mode = RoreZururo.gameMode;
        Init();
        switch (mode)
        {
            case GAME_MODE.NORMAL or GAME_MODE.WEEKEND:
                EnterLevel();
                break;
            case GAME_MODE.DAILY:
                EnterDaily();
                break;
            case GAME_MODE.EVENT:
                EnterEvent();
                break;
        }

        chanceLogger.SetOn(isReward);
    }

    public override void OnWillLeave()
    {
        // Checks Running first. For a player without ads, the next call would log a warning after each level.
        var ads = AdManager.Instance;
        if (mode == GAME_MODE.EVENT || !ads.Running || !ads.IsPossibleToShowInterstitial(AdZone, isEnter: false))
            return;

        // An ad that fails, or plays in the game's window, does not send the game to the background. So no return clears the recover point.
        Platform.SetRecoverPoint(RecoverPoint);
        ads.ShowInterstitial(AdZone, isEnter: false, _ => Platform.ClearRecoverPoint(RecoverPoint));
    }

    public void OnButton(SceneObject button)
    {
        if (isLock)
            return;

        chanceLogger.OnButton(button.Name);
        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    public void ButtonAction(string name)
    {
        if (isLock || isVideoPending)
            return;

        if (name == "Next")
            GoOn();
        else if (name == "Reward")
            WatchVideo();
    }

    private void Init()
    {
        isReward = isLock = isVideoPending = false;
        levelBlock.Active = dailyBlock.Active = eventBlock.Active = false;
        everything.Opacity = 1;
        confetti.Clear();

        // Called before the reward is paid, so that the bar shows the reward only when the coins fly in.
        coinBar.Set();
    }

    private void EnterLevel()
    {
        isReward = mode == GAME_MODE.NORMAL && isFirst && levelIndex + 1 == Chapter.levels.Length;
        if (isReward)
            PayChapterReward();

        ResetLevelBlock();
        ShowBlock(levelBlock, levelNext);
        StartRoutine(Opening());
    }

    private void EnterDaily()
    {
        var day = Root.Data.daily[packIndex].levels[levelIndex];
        dailyClueText.Value = day.PlainPassage();
        dailyAuthorText.Value = day.dailyName ?? "";
        TransferraHelper.UploadClientData(new UploadClientDataParam(DataSync.DailyQuestKey));
        ShowBlock(dailyBlock, dailyNext);
        StartRoutine(DailyOpening());
    }

    private void EnterEvent()
    {
        eventItem.Owner.Scaled(0);
        eventItem.Sprite = SpriteManager.Instance.GetSprite(EventManager.eventInfo?.itemSprite);
        ShowBlock(eventBlock, eventNext);
        StartRoutine(EventOpening());
    }
}
