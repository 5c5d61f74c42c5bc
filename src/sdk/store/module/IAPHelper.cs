using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>The helper of purchases. So far it only keeps the mark of a player who pays.</summary>
public static class IAPHelper
{
    private sealed class State
    {
        public bool IsRich;
    }

    /// <summary>Has paid once, owns something that only money buys, or is known as a big spender.</summary>
    public static bool IsRich
    {
        get
        {
            if (!Own.IsRich && Wallet.IsLoaded && Wallet.hasNonConsumable)
                Mark(true);

            return Own.IsRich || Profile.IsIapWhale;
        }
        set
        {
            Mark(value);
            Preferences.Save();
        }
    }

    private static State Own => Run.State<State>();

    public static void InitIsRich() => Own.IsRich = Preferences.Get(Constants.IS_RICH_KEY, "") == Constants.YES;

    private static void Mark(bool isRich)
    {
        Own.IsRich = isRich;
        Preferences.Set(Constants.IS_RICH_KEY, isRich ? Constants.YES : Constants.NO);
    }
}
