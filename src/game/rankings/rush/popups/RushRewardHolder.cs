using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RModule.CXSound;
using Q7RPlatform.GildmoreRush.Template;

namespace Lexiglade.Rankings;

/// <summary>Shows the prize of a place. The object is hidden, except for places 1 to 3.</summary>
public sealed class RushRewardHolder : Component
{
    private int shownRank;

    public Image? rewardImage { get; init; }

    /// <summary>The parent of the texts and icons that list the prize, or null if only its picture is shown.</summary>
    public SceneObject? Contents { get; init; }

    public bool HasReward => Owner.Active;

    /// <summary>The bubble for all rows of the list. A bubble in a row would be cut off at the list's edge.</summary>
    private RushRewardPreviewer? rewardPreviewer => Owner.GetAbove<GildmoreRushRoot>()?.Previewer;

    public static string? GetRewardSprite(int rank) => rank switch
    {
        >= 1 and <= 3 => SpriteNames.ArtOf("item_coin"),
        >= 4 and <= RushSeason.LastPrizeRank => SpriteNames.ArtOf("item_hammer"),
        _ => null,
    };

    public static Good[] GoodsOf(int rank) =>
    [
        .. (GildmoreRushManager.Instance.GetRewardOrNull(rank) ?? [])
            .Select(item => Good.Prize(SpriteNames.ArtOf(item.name)!["icon_".Length..], item.amount)),
    ];

    public void Setup(int rank)
    {
        Owner.Active = GildmoreRushManager.Instance.RewardInfos.ContainsKey(rank);
        if (!HasReward || rank == shownRank)
            return;

        shownRank = rank;
        rewardImage?.Sprite = GetRewardSprite(rank);
        if (Contents == null)
            return;

        var goods = GoodsOf(rank);
        Contents.Children.ToList().ForEach(old => old.Destroy());
        float width = Contents.Text("Count", goods[0].Count, 30, align: TextAlign.Left).At(0, -1).PreferredWidth;
        Contents.Goods("Goods", goods[1..], 50, align: TextAlign.Left).At(width + 14, 0);
    }

    public void OnClick()
    {
        CXSoundHelper.Play("covey_button_click");
        rewardPreviewer?.ShowAt(Owner, GoodsOf(shownRank));
    }
}
