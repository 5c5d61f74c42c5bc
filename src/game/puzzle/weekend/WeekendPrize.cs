using Lexiglade.Look;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Puzzle;

/// <summary>The gift of the practice game. It moves to the middle of the screen, opens, and waits for a click on "Claim".</summary>
public sealed class WeekendPrize : Component
{
    private const float SmallBox = 70 / 250f;

    private OpenedGift gift = null!;
    private CoinBar coinBar = null!;
    private SceneObject title = null!, claimButton = null!;

    /// <summary>Builds the gift, which is hidden until <see cref="Open"/>.</summary>
    public static WeekendPrize Build(SceneObject page, int coins, Action claim)
    {
        var layer = page.Layer("WeekendPrize").Hidden();
        var prize = layer.Add<WeekendPrize>();
        prize.gift = layer.OpenedGift("Gift", [Good.Prize("coin", coins)]);
        prize.title = layer.Ribbon("Title", "Nailed it!", Tone.Leaf, height: 100).Put(360, 190).Hidden().Owner;
        prize.claimButton = layer.TextButton("Claim", "CLAIM", Tone.Marigold).Put(360, 1040).Hidden().OnClick(() =>
        {
            prize.claimButton.Hidden();
            TZLSound.Play("btn");
            claim();
        }).PressedByEnter().Owner;
        prize.coinBar = CoinBar.AddTo(layer);
        layer.PrepareArt(includeInactive: true);
        return prize;
    }

    public IEnumerator<Wait> Open(SceneObject from)
    {
        (Owner.Active, from.Active) = (true, false);
        coinBar.Set();
        var box = gift.Box.Owner;
        var middle = box.LocalPosition;
        box.Scaled(SmallBox).Position = from.Position;
        box.TweenPosition(middle, .5);
        box.TweenScale(1, .5);
        yield return Wait.Seconds(.7);

        TZLSound.Play("box_open");
        gift.Open();
        yield return Wait.Seconds(.8);
        title.Active = claimButton.Active = true;
        title.PopIn(.2);
        claimButton.PopIn(.2);
    }

    /// <summary>Shows the coins, which are in the wallet already, on their way to the bar.</summary>
    public IEnumerator<Wait> Collect()
    {
        yield return Wait.For(coinBar.Collect(gift.Goods));
        coinBar.Set();
    }
}
