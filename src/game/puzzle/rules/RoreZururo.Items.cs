using Lexiglade.Rewards;
using Tessel;

namespace Lexiglade.Puzzle;

// How a payout is shown.
public partial class RoreZururo
{
    /// <summary>Sends one icon flying between two points of the world.</summary>
    public static void GetItem(string item, Vector3 from, Vector3 to, float duration)
    {
        TZLSound.Play("coin_move");
        if (ObjectPoolManager.Instance.GetObject<GetObject>(nameof(GetObject)) is not { } icon)
            return;

        icon.Owner.Scaled(1).Position = from;
        icon.Set(item);
        icon.Animation(to, duration);
    }
}
