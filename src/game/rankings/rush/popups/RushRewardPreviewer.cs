using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Rankings;

/// <summary>The bubble under a gift of the standings that shows what is in it.</summary>
public sealed class RushRewardPreviewer : RewardPreviewer
{
    private const float Height = 88, Rim = 28, Below = 92, BeakFromRight = 44;

    private SceneObject? card;

    public void ShowAt(SceneObject gift, Good[] goods)
    {
        Owner.Scaled(1).AnchoredPosition = Owner.Parent!.ToLocal(gift.Position.XY());
        Setup(goods);
        OnClick();
    }

    /// <summary>Fills the bubble. The rewards must be of type <see cref="Good"/>.</summary>
    public override void Setup(IReadOnlyList<object>? rewards)
    {
        Owner.Active = false;
        card?.Destroy();
        var bubble = Owner.Bubble("Card");
        card = bubble.Owner;
        float width = card.Goods("Goods", rewards?.OfType<Good>() ?? [], 46).Size.X + 2 * Rim;
        var gift = Owner.CentreOnStage();
        bubble.Sized(width, Height).At(BeakFromRight - width / 2, -Below).PointAt(gift.X, gift.Y);
    }
}
