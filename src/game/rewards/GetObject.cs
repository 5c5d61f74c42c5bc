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

    /// <summary>How much larger the coin is in the middle of its flight, as a share of its size.</summary>
    private const float Swell = .3f;

    /// <summary>The share of the flight in which the coin grows. A coin of full size would hide the letter from which it starts.</summary>
    private const float GrowsOver = .25f;

    private Vector2 start, bend, end;

    public static void Layout(SceneObject root)
    {
        var coin = Canvas.Create("Flight", root, Stacking.Order.Flight).Owner.FlyingCoin();
        root.Add(new GetObject(coin, coin.Find("Icon")!.Get<Image>()!));
    }

    /// <summary>Shows a coin. Other items do not change the icon.</summary>
    public void Set(string item)
    {
        if (item == ItemId.Coin)
            icon.ShowIcon(item);
    }

    /// <summary>Flies to a point in world coordinates, and then returns to the pool.</summary>
    public void Animation(Vector3 target, float duration)
    {
        (start, end) = (Owner.Position.XY(), target.XY());

        // The arc bends away from the middle of the stage, or towards it if the coin would otherwise leave the stage.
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
