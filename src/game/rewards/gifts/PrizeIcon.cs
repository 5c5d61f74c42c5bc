using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Rewards;

/// <summary>A prize with its count, which rises out of a gift box.</summary>
public sealed class PrizeIcon(Image itemSprite, Text itemCountText) : Component
{
    /// <param name="countY">The y of the count, from the icon's middle.</param>
    public static PrizeIcon Make(SceneObject parent, float countY, float countSize)
    {
        var prize = parent.Child("Prize");
        return prize.Add(new PrizeIcon(prize.Icon("Icon", "coin", 128), prize.Text("Count", "", countSize).At(0, countY)));
    }

    public void Init()
    {
        Owner.Scaled(0).Hidden().KillTweens();
        itemCountText.Faded(0).Owner.KillTweens();
    }

    public void Rise(Prize prize, Vector2 from, Vector2 to)
    {
        itemSprite.Sprite = SpriteManager.Instance.GetSprite(prize.Sprite);
        itemCountText.Value = Good.PrizeCount(prize.Count, prize.IsCoins);
        Owner.At(from.X, from.Y).Active = true;
        Owner.TweenPosition(to, .2).Ease(Ease.OutBack);
        Owner.TweenScale(1, .2).Ease(Ease.OutBack);
        itemCountText.TweenOpacity(1, .2).Delay(.2);
    }
}
