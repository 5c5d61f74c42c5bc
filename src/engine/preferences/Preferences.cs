namespace Lexiglade.Engine;

/// <summary>Small values that are kept between runs: whole numbers, real numbers and texts by key. Any thread may use them.</summary>
/// <remarks>A key has one kind of value. Reading it as another kind returns the default. Reads come from memory.</remarks>
public static class Preferences
{
    private const double SecondsBetweenTries = .1, SecondsBetweenFlushes = 5, SecondsForFlush = 3;

    /// <summary>All keys, in name order.</summary>
    public static IReadOnlyList<string> Keys => Store.Keys();

    public static StoreCondition Condition => Store.Condition;

    /// <summary>Whether every change so far is in the file. False after a save that has failed or was delayed.</summary>
    public static bool IsSaved => Store.IsSaved;

    /// <summary>True once saves have failed for five seconds, until one succeeds. All changes wait in memory meanwhile.</summary>
    public static bool IsFailing => Store.IsFailing;

    private static PreferenceStore Store => Run.Current.Store;

    public static int Get(string key, int fallback) => Store.Get(key) is int value ? value : fallback;
    public static float Get(string key, float fallback) => Store.Get(key) is float value ? value : fallback;
    public static string Get(string key, string fallback) => Store.Get(key) as string ?? fallback;

    /// <summary>The entry, of whatever kind it is.</summary>
    public static object? Find(string key) => Store.Get(key);

    public static bool Has(string key) => Store.Get(key) != null;

    public static void Set(string key, int value) => Store.Set(key, value);
    public static void Set(string key, float value) => Store.Set(key, value);
    public static void Set(string key, string? value) => Store.Set(key, value ?? "");
    public static void Delete(string key) => Store.Set(key, null);
    public static void DeleteAll() => Store.DeleteAll();

    /// <summary>Writes all changes so far in one go. Once it returns they survive a kill, but not yet a power cut.</summary>
    public static void Save() => Store.Save();

    /// <summary>Saves, and tries again until every change so far is in the file. False when saves have failed for five seconds.</summary>
    public static async Task<bool> TrySave()
    {
        for (double pause = 0; ; pause = SecondsBetweenTries)
        {
            Save();
            if (IsSaved)
                return true;

            if (IsFailing || !Store.IsWritable)
                return false;

            await Wait.UnscaledSeconds(pause);
        }
    }

    /// <summary>
    /// Like <see cref="TrySave"/>, but the changes then also survive a power cut. False if that fails, or takes the disk too long.
    /// </summary>
    public static async Task<bool> TrySaveToDisk()
    {
        if (!await TrySave())
            return false;

        var flush = Store.TryFlush();
        await Task.WhenAny(flush, Wait.UnscaledSeconds(SecondsForFlush).AsTask());
        return flush is { IsCompletedSuccessfully: true, Result: true };
    }

    /// <summary>
    /// Completes once every change so far is on the disk, however long that takes. Await it before you tell a server or a store that
    /// something was paid or received: after a kill or a power cut, only they still know of a change that was lost.
    /// </summary>
    public static async Task WaitSaved()
    {
        while (!await TrySave())
            await Wait.Until(static () => Store is { IsFailing: false, IsWritable: true });

        while (!await Store.TryFlush())
            await Wait.UnscaledSeconds(SecondsBetweenFlushes);
    }

    /// <summary>
    /// Delays all saves until the result is disposed, and then writes everything at once. Use it when a payout and the note that it was
    /// made are set by code that saves for itself. Otherwise a kill in between would lose one of them.
    /// </summary>
    public static IDisposable SaveTogether() => Store.HoldSaves();
}
