namespace Lexiglade.Store;

/// <summary>The newest transactions whose goods are in the wallet. One that the store delivers again is not paid out twice.</summary>
internal static class GrantedTransactions
{
    private const string Key = "CorvellaPlatform.TillMaster.Granted";

    /// <summary>An id is needed only until the store has heard its confirmation, which is at the next start at the latest.</summary>
    private const int Kept = 50;

    private static string[] All => Preferences.Get(Key, "").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public static bool Has(string transaction) => All.Contains(transaction);

    /// <summary>The caller saves it, together with the goods.</summary>
    public static void Add(string transaction) => Preferences.Set(Key, string.Join(' ', All.Append(transaction).TakeLast(Kept)));
}
