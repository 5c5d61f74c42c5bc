using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>The pooled icon that flies from a reward to the coin bar, above every popup.</summary>
public sealed class GetObject(SceneObject coin, Image icon) : Component
{
    /// <summary>How far the arc leaves the straight line, as a share of its length.</summary>
    private const float Bow = .22f;

    /// <summary>So much larger it is in the middle of its flight, as if tossed towards the player.</summary>
    private const float Swell = .3f;

    /// <summary>The coin grows over this share of its way, or it would hide a letter that has just landed where it starts.</summary>
    private const float GrowsOver = .25f;

    private Vector2 start, bend, end;

    public static void Layout(SceneObject root)
    {
        var coin = Canvas.Create("Flight", root, Stacking.Order.Flight).Owner.FlyingCoin();
        root.Add(new GetObject(coin, coin.Find("Icon")!.Get<Image>()!));
    }

    /// <summary>Only coins have an icon of their own; any other item leaves it as it is.</summary>
    public void Set(string item)
    {
        if (item == ItemId.Coin)
            icon.ShowIcon(item);
    }

    /// <summary>Flies to a point of the world, and goes back to the pool there.</summary>
    public void Animation(Vector3 target, float duration)
    {
        (start, end) = (Owner.Position.XY(), target.XY());

        // The arc bows towards the middle of the stage, so that no coin leaves it on the way to a corner.
        Vector2 middle = (start + end) / 2, aside = new Vector2(start.Y - end.Y, end.X - start.X) * Bow * 2;
        var outward = middle + (aside.X * middle.X > 0 ? aside : -aside);
        bend = Math.Abs(outward.X) <= 340 ? outward : 2 * middle - outward;
        Fly(0);
        Tweens.Float(this, 0, 1, duration, Fly).Ease(Ease.InOutSine).OnComplete(Arrive);
    }

    private void Fly(float share)
    {
        Owner.Position = Vector2.Lerp(Vector2.Lerp(start, bend, share), Vector2.Lerp(bend, end, share), share).WithZ(Owner.WorldDepth);
        Owner.Scaled(1 + Swell * float.SinPi(share));
        coin.Scaled(Math.Min(1, share / GrowsOver));
    }

    private void Arrive()
    {
        TZLSound.Play("coin_earn");
        ObjectPoolManager.Instance.Release(Owner);
    }
}
