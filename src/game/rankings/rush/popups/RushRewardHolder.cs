using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RModule.CXSound;
using Q7RPlatform.GildmoreRush.Template;

namespace Lexiglade.Rankings;

/// <summary>The prize of one of the first three places. Its object is shown only for those.</summary>
public sealed class RushRewardHolder : Component
{
    private int shownRank;

    public Image? rewardImage { get; init; }

    /// <summary>Where the prize is written out, behind the picture of its first item.</summary>
    public SceneObject? Contents { get; init; }

    public bool HasReward => Owner.Active;

    /// <summary>All rows of a list share one: their own would be cut off at the list's edge.</summary>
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
