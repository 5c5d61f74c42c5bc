using Corvella.Promotion;
using Lexiglade.Accounts;
using Lexiglade.Events;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RPlatform.Core;
using Q7RPlatform.Transferra;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>The end of every level: it shows what the clear earned, pays a chapter's reward, and leads on to the next level.</summary>
/// <remarks>It has no veil: the answers above it stay in use, for the dictionary.</remarks>
public sealed partial class ClearPopup : TZLPopupHandler
{
    private const string AdZone = "ClearPopup", RecoverPoint = "interstitial";

    private int packIndex, levelIndex;
    private bool isFirst;

    /// <summary>The page forgets its mode when it is left, which may be before this popup has closed.</summary>
    private GAME_MODE mode;

    /// <summary>This clear has completed a chapter for the first time.</summary>
    private bool isReward;

    /// <summary>The player has gone on; no button answers any more.</summary>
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
        // A payer's ads do not run, and asking them would print a warning after every level.
        var ads = AdManager.Instance;
        if (mode == GAME_MODE.EVENT || !ads.Running || !ads.IsPossibleToShowInterstitial(AdZone, isEnter: false))
            return;

        // An ad that fails, or plays in the game's own window, brings no return from the background to use the point up.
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

        // Before any payment: the bar learns of the reward when its coins fly in.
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
