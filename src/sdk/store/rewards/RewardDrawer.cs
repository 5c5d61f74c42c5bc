/*
 * Draws a reward as an icon with a count under it, on an object from the pool's Template or on one
 * given to AddTo. DrawReward hides the infinity icon and then calls DrawSprite and DrawCountText,
 * which are virtual so that a subclass can change either half. The sprite comes from a table keyed
 * by item id, and a name outside that table leaves the icon without a sprite.
 */
using Lexiglade.Look;
using Q7RModule.CXPool;
using Q7RModule.ResourceCacheSystem;

namespace Lexiglade.Store;

/// <summary>Shows one reward: its icon, and its count below.</summary>
public class RewardDrawer : Component
{
    public const string PoolName = "RewardDrawer";
    public const float OriginFontSize = 38.4f;

    private static readonly IReadOnlyDictionary<string, string> SPRITE_NAMES =
        new Dictionary<string, string> { [ItemId.Coin] = "coin", [ItemId.Bulb] = "answer", [ItemId.Magnifier] = "board", [ItemId.Wand] = "magic" };

    public required Image rewardImage { get; init; }
    public required Text rewardCount { get; init; }
    public SceneObject? infinityIcon { get; init; }
    public bool useCustomFontSize { get; init; } = true;

    /// <summary>The template for the drawers in the pool.</summary>
    public static Template Template => new(PoolName, root => AddTo(root, 118).Owner.Add<Recycler>());

    /// <summary>Adds a drawer with an icon of this size to an object.</summary>
    public static RewardDrawer AddTo(SceneObject item, float size)
    {
        // The 50 extra units of height leave room for the count, and the icon sits 25 above the
        // centre to match. Size 118 gives a box of 118 by 168.
        item.Sized(size, size + 50).Glow(size * .8f, Color.Hex("#FFF8D8"), .5f).At(0, 25);
        return item.Add(new RewardDrawer
        {
            rewardImage = item.Icon("Icon", "coin", size).At(0, 25),
            rewardCount = item.Headline("Count", "", OriginFontSize).At(0, -size / 2),
        });
    }

    public void DrawReward(ItemReward reward)
    {
        infinityIcon?.Active = false;
        DrawSprite(reward);
        DrawCountText(reward);
    }

    public virtual void DrawSprite(ItemReward reward) => rewardImage.Sprite = GetSprite(reward)?.Name;

    /// <summary>
    /// The literal must stay equal to ItemId.Coin, because the coin format depends on this
    /// comparison.
    /// </summary>
    public virtual void DrawCountText(ItemReward reward) => rewardCount.Value = Good.PrizeCount(reward.amount, isCoins: reward.name == "coin");

    /// <summary>Returns the sprite for a reward. A subclass can choose another one.</summary>
    public virtual Sprite? GetSprite(ItemReward reward) =>
        SPRITE_NAMES.TryGetValue(reward.name ?? "", out string? sprite) ? SpriteCacheHelper.Get(sprite) : null;

    public void SetFontSize(float size) => rewardCount.FontSize = size;

    /// <summary>
    /// With the default of true, a size set through SetFontSize survives when the drawer is enabled
    /// again.
    /// </summary>
    protected override void OnEnabled()
    {
        if (!useCustomFontSize)
            SetFontSize(OriginFontSize);
    }
}
