using Q7RModule.CXPool;

namespace Lexiglade.Store;

/// <summary>Keeps a drawer from the pool for each reward of a list.</summary>
public sealed class RewardDrawerHolder : Component
{
    private List<RewardDrawer>? rewardDrawers;

    public List<RewardDrawer> GetDrawers() => rewardDrawers ??= [];

    /// <summary>Shows one drawer for each reward. The drawers that are left over return to the pool.</summary>
    public void SetDrawers(IReadOnlyList<ItemReward> rewards, float scaleRatio, float fontSize)
    {
        var drawers = GetDrawers();
        while (drawers.Count < rewards.Count)
            drawers.Add(Pool.GetItem<RewardDrawer>(RewardDrawer.Template, Owner));

        while (drawers.Count > rewards.Count)
        {
            Pool.AbandonImmediate(drawers[^1].Owner);
            drawers.RemoveAt(drawers.Count - 1);
        }

        foreach (var (drawer, reward) in drawers.Zip(rewards))
        {
            drawer.Owner.Scaled(scaleRatio).Active = true;
            drawer.DrawReward(reward);
            drawer.SetFontSize(fontSize);
        }
    }

    protected override void OnCreated() => rewardDrawers ??= [.. Owner.GetAllBelow<RewardDrawer>()];
}
