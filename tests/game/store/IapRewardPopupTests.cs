/*
 * Checks the popup that shows bought rewards: what it draws, how long it runs and which screen
 * lock it gives back. Show returns a task that completes when the popup is gone, and IsAnimating
 * ends before that, so the tests watch both. Cases run on a game that already stands at home.
 */
using Lexiglade.Gallery;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RModule.Core;
using Q7RModule.Quokka;

namespace Lexiglade.Tests.Store;

public sealed class IapRewardPopupTests : IDisposable
{
    private readonly Game game = Shopping.AtHome();

    private static SceneObject Popup => ((IapRewardPopup)PopupUtility.CurrentPopup!).Owner;

    /// <summary>
    /// Runs after each case, so an error line without "|on " fails the case that logged it.
    /// </summary>
    public void Dispose()
    {
        // The popup logs its steps as errors.
        Assert.All(game.TakeErrors(), line => Assert.Contains("|on ", line));
        game.Dispose();
    }

    /// <summary>
    /// Counts follow the position in the list, so "answer coin" means one answer and two coins; the
    /// coin is drawn first with a plus, the rest keep their order. Coins alone make no grid, six
    /// other items take 3 columns and seven take 4.
    /// </summary>
    [Theory]
    [InlineData("answer coin", "icon_coin +2, icon_bulb x1", 1)]
    [InlineData("coin", "icon_coin +1", null)]
    [InlineData("magic board answer other", "icon_wand x1, icon_magnifier x2, icon_bulb x3,  x4", 4)]
    [InlineData("a b c d e f", " x1,  x2,  x3,  x4,  x5,  x6", 3)]
    [InlineData("a b c d e f g", " x1,  x2,  x3,  x4,  x5,  x6,  x7", 4)]
    public void Coins_stand_apart_from_a_grid_of_the_rest_and_the_callers_list_stays(string items, string drawn, int? columns)
    {
        // The drawers of an earlier showing come back from the pool.
        var earlier = IapRewardPopup.Show([new("coin", 9), new("board", 9), new("board", 9)]);
        game.Until(() => earlier.IsCompletedSuccessfully && !PopupUtility.IsLocked);

        List<ItemReward> rewards = [.. items.Split().Select((item, i) => new ItemReward(item, i + 1))];
        var shown = IapRewardPopup.Show(rewards);
        // Escape is pressed while the animation runs and must not cut it short: the task is still
        // open when the animation ends.
        game.Play("wait .7", "key escape");
        var drawers = Popup.GetAllBelow<RewardDrawer>().ToList();
        Assert.Equal(drawn, string.Join(", ", drawers.Select(drawer => $"{drawer.rewardImage.Sprite} {drawer.rewardCount.Value}")));
        Assert.Equal(columns, Popup.GetBelow<GridLayout>()?.Columns);
        // Drawers reused from the pool must each get a new place; two at one position would lower
        // this count.
        Assert.Equal(drawers.Count, drawers.DistinctBy(drawer => drawer.Owner.Position).Count());
        Assert.True(IapRewardPopup.IsAnimating);

        game.Until(() => !IapRewardPopup.IsAnimating, 1.2);
        Assert.False(shown.IsCompleted);
        game.Until(() => shown.IsCompletedSuccessfully, 1);
        Assert.Equal(items.Split(), rewards.Select(reward => reward.name));
    }

    /// <summary>
    /// With no rewards no lock is taken, yet the task still completes. The cut-short row closes the
    /// popup in mid-animation, where the lock must be given back all the same.
    /// </summary>
    [Theory]
    [InlineData(true, false, 1, false)]
    [InlineData(true, false, 0, false)]
    [InlineData(true, false, 1, true)]
    [InlineData(true, true, 1, false)]
    [InlineData(false, true, 1, false)]
    public void It_releases_its_own_lock_and_no_other(bool overPopup, bool otherLock, int rewards, bool cutShort)
    {
        PopupTemplates.Define(SamplePopup.Templates);
        if (overPopup)
            PopupUtility.Show(SamplePopup.Names[0]);

        if (otherLock)
            ScreenMultiLock.Lock();

        game.Wait(.5);
        var shown = IapRewardPopup.Show([.. Enumerable.Repeat(new ItemReward("coin", 5), rewards)]);
        game.Wait(.3);
        Assert.Equal(rewards > 0, ScreenMultiLock.IsLock);
        if (cutShort)
            PopupUtility.CloseAll();

        game.Wait(3);
        // A lock taken by someone else has to be still there at the end, so the result equals
        // otherLock and not plain false.
        Assert.Equal((true, otherLock, false), (shown.IsCompletedSuccessfully, ScreenMultiLock.IsLock, IapRewardPopup.IsAnimating));
        Assert.Equal(overPopup && !cutShort ? 1 : 0, PopupUtility.CurrentPopupCount);
    }
}
