using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>The game's one entry for purchases. Nothing is sold so far, so its listeners only wait.</summary>
public static class CommonFunc
{
    /// <summary>How many purchases the player has completed.</summary>
    public const string BuyCountKey = "BuyCount";

    private sealed class State
    {
        public readonly Multicast<Action<bool, string>> PurchaseEnded = new();
    }

    /// <summary>After every attempt to buy: whether it succeeded, and the id of the bundle.</summary>
    public static event Action<bool, string> PurchaseCallback
    {
        add => Run.State<State>().PurchaseEnded.Add(value);
        remove => Run.State<State>().PurchaseEnded.Remove(value);
    }

    internal static void OnPurchaseEnded(bool success, string bundleName) =>
        Run.State<State>().PurchaseEnded.Handlers?.Invoke(success, bundleName);
}
