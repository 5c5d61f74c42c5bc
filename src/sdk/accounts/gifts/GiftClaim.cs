using Lexiglade.Store;
using Q7RPlatform.Core;
using Q7RPlatform.Giftwell;

namespace Lexiglade.Accounts;

/// <summary>The claim of gifts that the player has accepted. It is stored first, and repeated until the server answers.</summary>
/// <remarks>
/// The server lets the same device claim again, so neither a kill nor a lost reply loses a gift. The claim is sent only once it is
/// on the disk: a gift that is offered on a full disk still waits on the server after a kill.
/// </remarks>
public static class GiftClaim
{
    public const string Key = "GIFTWELL_CLAIM";

    private const double FirstPause = 2, LongestPause = 300;

    private sealed class State
    {
        public readonly Multicast<Action<ItemInfo[]>> Granted = new();
        public bool IsRepeating;
    }

    /// <summary>Raised when the gifts are granted. Values that a listener stores are saved together with them.</summary>
    public static event Action<ItemInfo[]> OnGranted
    {
        add => Run.State<State>().Granted.Add(value);
        remove => Run.State<State>().Granted.Remove(value);
    }

    internal static bool IsOpen => Preferences.Has(Key);

    /// <summary>Returns true if the gifts are in the wallet.</summary>
    internal static Task<bool> Make(ItemInfo[] gifts)
    {
        PlayerPrefsUtil.SetObject(Key, gifts);
        return Settle();
    }

    /// <summary>Sends the stored claim. Without an answer, the claim is repeated in the background.</summary>
    internal static async Task<bool> Settle()
    {
        bool granted = await Send();
        if (IsOpen && !Run.State<State>().IsRepeating)
            Repeat().Forget();

        return granted;
    }

    private static async Task Repeat()
    {
        var own = Run.State<State>();
        own.IsRepeating = true;
        for (double pause = FirstPause; IsOpen && await OrrinHelper.WaitReady(); pause = Math.Min(2 * pause, LongestPause))
        {
            await Wait.UnscaledSeconds(pause);
            await Send();
        }

        own.IsRepeating = false;
    }

    private static async Task<bool> Send()
    {
        if (!await Preferences.TrySaveToDisk())
            return false;

        string written = Preferences.Get(Key, "");
        var gifts = StoredRecord.Read<ItemInfo?[]>(Key)?.OfType<ItemInfo>().ToArray() ?? [];
        bool? accepted = gifts is [] ? false : await GiftwellHelper.Claim([.. gifts.Select(gift => gift._id)]);

        // Another try may have settled the claim in the meantime.
        if (accepted == null || Preferences.Get(Key, "") != written)
            return false;

        // Save the gifts together with the end of their claim, because a kill between them would grant the gifts twice.
        using var oneSave = Preferences.SaveTogether();
        Preferences.Delete(Key);
        Preferences.Save();
        if (accepted == false)
            return false;

        // After a power cut, the cloud copy may have brought gifts whose claim is still open on this device.
        gifts = [.. gifts.Where(gift => !WalletLedger.Has(gift._id ?? ""))];
        foreach (var gift in gifts)
            Log.Guard(gift.Gain);

        WalletLedger.Add(gifts);
        Wallet.Save();
        Run.State<State>().Granted.Handlers?.Invoke(gifts);
        return true;
    }
}
