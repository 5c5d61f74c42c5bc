using Lexiglade.Look;

namespace Lexiglade.Store;

public partial class CoinBar
{
    private Particles sparkles = null!;

    /// <summary>Makes the bar at the upper right of a stage canvas, named "CoinBar".</summary>
    /// <param name="shop">Whether the bar has a plus and can be clicked. The caller must then open the shop.</param>
    public static CoinBar AddTo(SceneObject canvas, bool shop = false)
    {
        var pill = canvas.CoinBar("0", shop);
        var sparkles = pill.Coin.Owner.Child("CoinGet").Add(new Particles { Effect = Sparkles() });
        return pill.Owner.Add(new CoinBar { pill = pill, sparkles = sparkles });
    }

    private static ParticleEffect Sparkles() => new()
    {
        Arts = [Arts.Leaf(new Vector2(14), Tone.Marigold.Top), Arts.Glow(new Vector2(22), Color.White)],
        Burst = 7,
        Life = (.35f, .6f),
        Speed = (190, 330),
        Scale = (.8f, 1.4f),
        Spin = (-300, 300),
        Drag = 4,
        EndScale = .4f,
    };
}
