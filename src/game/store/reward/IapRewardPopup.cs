/*
 * Plays the rewards of a purchase and then closes the popup. Show raises IsAnimating and opens it,
 * OnWillEnter copies the rewards and may take the screen lock, and OnDidEnter starts Present,
 * which runs the show and closes. The popup can also leave or be destroyed midway, so End may be
 * reached from three places. It sets hasLeft, which the async steps check after waiting.
 */
using Lexiglade.Shell;
using Q7RModule.Core;

namespace Lexiglade.Store;

/// <summary>Shows the goods of a purchase, and closes by itself. The goods must be in the wallet already.</summary>
public sealed partial class IapRewardPopup : BasePopupHandler
{
    private const float DrawerFontSize = 48, CurtainOpacity = .8f;

    private List<ItemReward> rewards = [];
    private List<RewardDrawer>? drawers;
    /// <summary>
    /// An amount of 0 means that there is no coin reward to draw.
    /// </summary>
    private ItemReward coinRewardInfo = new(ItemId.Coin, 0);
    private bool holdsLock, hasLeft;

    public sealed record Param(IReadOnlyList<ItemReward>? RewardInfos);

    private sealed class State
    {
        public bool IsAnimating;
    }

    /// <summary>From <see cref="Show(IReadOnlyList{ItemReward})"/> until the rewards have been shown.</summary>
    public static bool IsAnimating { get => Run.State<State>().IsAnimating; private set => Run.State<State>().IsAnimating = value; }

    public override bool UseBlocker => false;
    public override bool CanEscape => false;

    /// <summary>Opens the popup. The task ends when the popup has closed.</summary>
    public static Task Show(IReadOnlyList<ItemReward>? rewardInfos)
    {
        IsAnimating = true;
        return PopupUtility.ShowAsync(nameof(IapRewardPopup), new Param(rewardInfos));
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        // Copies the list, because InitializeDrawers removes the coins from it and the caller's
        // list must stay whole. A null list counts as empty.
        if (param is Param asked)
            rewards = [.. asked.RewardInfos ?? []];

        (curtain.Opacity, show.Opacity) = (0, 0);
        // Remembers whether this popup took the lock, so that End releases it only in that case.
        holdsLock = PopupUtility.CurrentPopupCount > 1;
        if (holdsLock)
            ScreenMultiLock.Lock();
    }

    public override void OnDidEnter(object? param)
    {
        base.OnDidEnter(param);
        Present().Forget();
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        // Comes first, so that a Present still waiting sees hasLeft and doesn't close the popup
        // again.
        End();
        Tweens.Kill(curtain);
        rewardDrawerHolder.SetDrawers([], 1, RewardDrawer.OriginFontSize);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        End();
    }

    private async Task Present()
    {
        // Nobody awaits this task, so an error in the show is caught and reported here, and the
        // popup can still go on to close. With no rewards, the show is skipped.
        try
        {
            if (rewards.Count > 0)
                await ShowRewards();
        }
        catch (Exception error)
        {
            Debugger.Assert(false,
                $"[IapRewardPopup.GainRewardsWithAnimation] {error.GetType().Name}: {error.Message} / StackTrace: {error.StackTrace}");
        }

        // The popup manager refuses to close a popup while one is opening or closing.
        await Wait.Until(() => hasLeft || !Q7RModule.Quokka.PopupManager.IsChanging);
        if (hasLeft)
            return;

        End();
        PopupUtility.CloseByName(nameof(IapRewardPopup));
    }

    private async Task ShowRewards()
    {
        InitializeDrawers();
        Open(.5);
        await curtain.TweenOpacity(CurtainOpacity, .5);
        if (!hasLeft && drawers?.Count == rewards.Count)
            await GainRewardsWithAnimation();

        Debugger.LogError("on check coin status bar");
    }

    private void InitializeDrawers()
    {
        // FindIndex gives -1 without coins. The amount then stays 0, so RemoveAt below is reached
        // only with a valid index.
        int coin = rewards.FindIndex(reward => reward.name == ItemId.Coin);
        if (coin >= 0)
            coinRewardInfo = rewards[coin];

        Debugger.LogError("on currency overlay show");
        coinDrawer.Owner.Active = coinRewardInfo.amount != 0;
        if (coinRewardInfo.amount != 0)
        {
            rewards.RemoveAt(coin);
            coinDrawer.DrawReward(coinRewardInfo);
            coinDrawer.SetFontSize(DrawerFontSize);
        }

        // With coins alone, the empty grid and the padding under it would only push the coin
        // drawer up.
        if (rewards.Count == 0)
            (rewardDrawerHolder.Owner.Active, column.Padding) = (false, default);

        rewardDrawerHolder.SetDrawers(rewards, 1, RewardDrawer.OriginFontSize);
        drawers = rewardDrawerHolder.GetDrawers();
        // Up to 4 rewards share one row. Beyond that, multiples of 3 get 3 columns and the rest 4:
        // 6 gives two rows of 3, and 7 gives 4 and 3.
        layoutGroup.Columns = rewards.Count < 5 ? rewards.Count : rewards.Count % 3 == 0 ? 3 : 4;
        foreach (var drawer in drawers)
        {
            drawer.Owner.LocalPosition = Vector3.Zero;
            drawer.SetFontSize(DrawerFontSize);
        }
    }

    private async Task GainRewardsWithAnimation()
    {
        if (coinRewardInfo.amount != 0)
            Debugger.LogError("on gain animation run!(may coin?)");

        foreach (var reward in rewards)
        {
            Debugger.LogError($"on run aimate gain : {reward}");
            await Wait.Seconds(.05);
        }

        await Wait.Seconds(.1);
        // The curtain's fade is not awaited. The waits of .8 and .6 below add up to 1.4 seconds,
        // just the length of the slower fade, so both fades are over when this method returns.
        var (seconds, ease) = ScreenMultiLock.IsLock ? (1.4, Ease.InOutQuint) : (1, Ease.OutCubic);
        _ = curtain.TweenOpacity(0, seconds).Ease(ease);
        await Wait.Seconds(.8);
        // After an early leave, End has cleared the flag already, and a newer Show may have raised
        // it again.
        if (!hasLeft)
            IsAnimating = false;

        _ = show.TweenOpacity(0, .6);
        await Wait.Seconds(.6);
        Debugger.LogError("on currency overlay hide");
    }

    /// <summary>Releases the lock. Only the first call does so, because a later one could release another popup's lock.</summary>
    private void End()
    {
        if (hasLeft)
            return;

        (hasLeft, IsAnimating) = (true, false);
        if (holdsLock)
            ScreenMultiLock.Unlock();
    }
}
