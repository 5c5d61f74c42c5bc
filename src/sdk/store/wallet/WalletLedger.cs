using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Lexiglade.Accounts;
using Newtonsoft.Json;
using Q7RPlatform.Giftwell;

namespace Lexiglade.Store;

/// <summary>Lists the purchases and gifts that the wallet has received, each with its number and its goods.</summary>
/// <remarks>
/// The wallet's copy in the cloud has a list too. Whichever copy the player keeps receives the goods that only the other copy lists.
/// No entry is ever dropped. Otherwise a device that was left alone for years would bring the entry's goods a second time.
/// </remarks>
public static class WalletLedger
{
    private const string Key = "wallet_ledger";

    /// <summary>Transactions that an earlier version has granted. The store may still deliver one of them again.</summary>
    private const string OldTransactionsKey = "CorvellaPlatform.TillMaster.Granted";

    /// <summary>Goods that an earlier version has stored, because the player had not chosen between two copies yet.</summary>
    private const string OldGoodsKey = "TRANSFERRA_EARLY_GIFTS";

    /// <summary>
    /// Begins the key of each account's note, which ends with the account's id. The note lists the goods that belonged to the
    /// account when its player signed out here. An earlier version had only one note, with the id before the list.
    /// </summary>
    private const string NoteKey = "TRANSFERRA_SIGNED_OUT_LEDGER";

    /// <summary>How many characters of a number's hash are stored. They hold 60 bits, which tell all numbers of a player apart.</summary>
    private const int NumberLength = 10;

    /// <summary>JSON that leads from goods, such as "1 shop 1000coins", to the numbers of all purchases and gifts of them.</summary>
    public static string Text => Preferences.Get(Key, "{}");

    private static string OwnNoteKey => NoteKeyOf(OrrinHelper.UserId);

    /// <summary>Takes over the goods that an earlier version has stored.</summary>
    public static void Install()
    {
        if (Preferences.Get(NoteKey, "").Split(' ', 2) is [var account, var list])
        {
            using var oneSave = Preferences.SaveTogether();
            Preferences.Set(NoteKeyOf(account), list);
            Preferences.Delete(NoteKey);
            Preferences.Save();
        }

        if (!Preferences.Has(OldGoodsKey))
            return;

        Add([.. StoredRecord.Read<ItemInfo?[]>(OldGoodsKey)?.OfType<ItemInfo>() ?? []]);
        Preferences.Delete(OldGoodsKey);
        Preferences.Save();
    }

    /// <param name="number">The id of a transaction or a gift.</param>
    public static bool Has(string number) => Entries(Text).Select(entry => entry.Number).Contains(Shorten(number))
        || Preferences.Get(OldTransactionsKey, "").Split(' ').Contains(number);

    /// <summary>Adds goods to the list. The caller must save the list together with the goods. Goods without an id get a new one.</summary>
    public static void Add(params ItemInfo[] goods) => Write(Entries(Text).Union(goods.Select(each => (
        FormattableString.Invariant($"{each.itemCount} {each.type} {each.itemId}"),
        Shorten(each._id ?? Run.Random.NewGuid().ToString())))));

    /// <summary>Puts the goods that only another list has into the wallet, and their entries into this list, in one save.</summary>
    /// <returns>False if there were none.</returns>
    public static bool AddFrom(string otherList) => Add(Entries(otherList));

    /// <summary>Takes over the list of a restored wallet, and adds the goods that only this device's list has to both.</summary>
    public static void Replace(string restoredList)
    {
        // Another device may have added goods since the player was asked which copy to keep.
        NoteFromCloud(OrrinHelper.UserId, restoredList);

        var own = OwnEntries();
        Preferences.Set(Key, restoredList);
        Add(own);
    }

    /// <summary>Notes the goods of this account, because the player can sign in to it again.</summary>
    public static void NoteSignOut() => Note(OrrinHelper.UserId, OwnEntries());

    /// <summary>
    /// Notes the goods that only an account's copy in the cloud has. They can reach this device while nobody is signed in, after a
    /// sign-out or a sign-in that was not completed.
    /// </summary>
    public static void NoteFromCloud(string? account, string cloudList) => Note(account, Entries(cloudList).Except(OwnEntries()));

    /// <summary>True if the account's player has signed out here.</summary>
    public static bool HasNote(string? account) => Preferences.Has(NoteKeyOf(account));

    /// <summary>
    /// Gives the account the noted goods that its list lacks. Their upload had failed when the player signed out here. Call this once the
    /// player has signed in again, and one copy is chosen.
    /// </summary>
    /// <returns>False if nothing was missing.</returns>
    public static bool GiveBack()
    {
        if (!Preferences.Has(OwnNoteKey))
            return false;

        using var oneSave = Preferences.SaveTogether();
        bool wasMissing = AddFrom(Preferences.Get(OwnNoteKey, "{}"));
        Preferences.Delete(OwnNoteKey);
        Preferences.Save();
        return wasMissing;
    }

    /// <summary>Deletes preferences, but keeps the notes of all accounts except this one.</summary>
    internal static void KeepNotesOfOthers(string? account, Action delete)
    {
        using var oneSave = Preferences.SaveTogether();
        var notes = NotesOfOthers(account);
        delete();
        foreach (var (key, list) in notes)
            Preferences.Set(key, list);

        Preferences.Save();
    }

    /// <summary>The notes of all accounts but one, by their preference keys.</summary>
    private static Dictionary<string, string> NotesOfOthers(string? account) => Preferences.Keys
        .Where(key => key.StartsWith($"{NoteKey} ", StringComparison.Ordinal) && key != NoteKeyOf(account))
        .ToDictionary(key => key, key => Preferences.Get(key, "{}"));

    private static string NoteKeyOf(string? account) => $"{NoteKey} {account}";

    // Add to a note that is still there, because its goods have not been given back yet.
    private static void Note(string? account, IEnumerable<(string Goods, string Number)> entries) =>
        Preferences.Set(NoteKeyOf(account), Written(Entries(Preferences.Get(NoteKeyOf(account), "{}")).Union(entries)));

    /// <summary>The entries of this device's list, without those that other accounts get back.</summary>
    private static (string Goods, string Number)[] OwnEntries() =>
        [.. Entries(Text).Except(NotesOfOthers(OrrinHelper.UserId).Values.SelectMany(Entries))];

    private static bool Add(IEnumerable<(string Goods, string Number)> entries)
    {
        var own = Entries(Text).ToHashSet();
        var missing = entries.Except(own).Select(entry => (Entry: entry, Goods: GoodsOf(entry.Goods)))
            .Where(each => each.Goods.CanBeGranted()).ToArray();
        if (missing is [])
            return false;

        using var oneSave = Preferences.SaveTogether();
        Write(own.Concat(missing.Select(each => each.Entry)));
        foreach (var (_, goods) in missing)
            Log.Guard(goods.Restore);

        Wallet.Save();
        return true;
    }

    private static IEnumerable<(string Goods, string Number)> Entries(string text)
    {
        Dictionary<string, string?>? lines = null;
        try
        {
            lines = JsonConvert.DeserializeObject<Dictionary<string, string?>>(text);
        }
        catch (JsonException)
        {
            Debugger.Warning("A list of purchases and gifts is damaged, and counts as empty.");
        }

        return from line in lines ?? []
               from number in (line.Value ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries)
               select (line.Key, number);
    }

    private static void Write(IEnumerable<(string Goods, string Number)> entries) => Preferences.Set(Key, Written(entries));

    private static string Written(IEnumerable<(string Goods, string Number)> entries) => JsonConvert.SerializeObject(
        entries.GroupBy(entry => entry.Goods, entry => entry.Number).ToDictionary(line => line.Key, line => string.Join(' ', line)));

    private static ItemInfo GoodsOf(string text) => text.Split(' ', 3) is [var count, var type, var id]
        ? new() { type = type, itemId = id, itemCount = int.TryParse(count, CultureInfo.InvariantCulture, out int number) ? number : 0 }
        : new();

    private static string Shorten(string number) => Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(number)))[..NumberLength];
}
