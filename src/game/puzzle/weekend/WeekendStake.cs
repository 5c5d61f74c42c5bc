using Lexiglade.Accounts;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RPlatform.Core;
using Q7RPlatform.Giftwell;

namespace Lexiglade.Puzzle;

/// <summary>The coins and boosters that the player has spent on the weekend game's running time.</summary>
/// <remarks>The items are lost when the time runs out or the player leaves. If the game ends before, its next start returns them.</remarks>
public static class WeekendStake
{
    private const string Key = "WEEKEND_STAKE";

    /// <summary>Whether any items are noted. Then the wallet is not uploaded: another device could take it without these items.</summary>
    public static bool IsOpen => Preferences.Has(Key);

    private static ItemInfo[] Spent => StoredRecord.Read<ItemInfo?[]>(Key)?.OfType<ItemInfo>().ToArray() ?? [];

    /// <summary>Takes an item out of the wallet and notes it, in one save.</summary>
    public static bool Use(string item, int count, string? where = null)
    {
        using var together = Preferences.SaveTogether();
        PlayerPrefsUtil.SetObject(Key, Spent.Append(ItemInfo.Of(Wallet.Get(item)!, count)));
        return Wallet.Use(item, count, where);
    }

    /// <summary>Forgets the noted items, because the time has run out or the player has left the game.</summary>
    public static void Settle()
    {
        if (!IsOpen)
            return;

        Preferences.Delete(Key);
        Preferences.Save();
        Director.Instance.dataSync.UploadCoinData();
    }

    /// <summary>Puts the items back into the wallet and forgets them, in one save.</summary>
    public static void GiveBack()
    {
        using var together = Preferences.SaveTogether();
        foreach (var item in Spent)
            item.Gain("weekend_return");

        Settle();
    }
}
