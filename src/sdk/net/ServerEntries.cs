using Lexiglade.Device;

namespace Lexiglade.Net;

/// <summary>
/// Keeps the preference entries of each server apart. So no password is sent to another server, and the player can go back to a server.
/// </summary>
public static class ServerEntries
{
    /// <summary>
    /// The preference key for the server whose entries have their usual names now. Missing for the server inside the game.
    /// </summary>
    private const string OpenKey = "SERVER_DRAWER";

    private sealed class State
    {
        public string[] Entries = [];
    }

    /// <summary>
    /// Puts the last server's entries aside, and restores those of this server, in one save. Call this before any code reads them.
    /// </summary>
    /// <param name="leave">Called only if the server has changed, before the last server's entries are put aside.</param>
    /// <param name="enter">Called only if the server has changed, after this server's entries were restored.</param>
    /// <param name="entries">The keys that belong to a server. A star at the end stands for any rest of a key.</param>
    public static void Open(Action leave, Action enter, params string[] entries)
    {
        Run.State<State>().Entries = entries;
        string last = Preferences.Get(OpenKey, ServerAddress.Home), next = ServerAddress.Current;
        if (last == next)
            return;

        using var together = Preferences.SaveTogether();
        leave();
        foreach (string key in OwnKeys())
            Move(key, PrefixOf(last) + key);

        foreach (string key in Preferences.Keys.Where(key => key.StartsWith(PrefixOf(next), StringComparison.Ordinal)))
            Move(key, key[PrefixOf(next).Length..]);

        enter();
        Preferences.Set(OpenKey, next);
        Preferences.Save();
    }

    /// <summary>Deletes this server's entries, because it no longer knows the player.</summary>
    public static void Empty()
    {
        OwnKeys().ForEach(Preferences.Delete);
        Preferences.Save();
    }

    /// <summary>Deletes these entries of all other servers.</summary>
    public static void DeleteElsewhere(params string[] entries)
    {
        foreach (string key in Preferences.Keys.Where(key => key.StartsWith($"{OpenKey} ", StringComparison.Ordinal)))
        {
            if (entries.Contains(key.Split(' ', 3)[^1]))
                Preferences.Delete(key);
        }
    }

    /// <summary>Deletes the whole preference store, except for the name of the server that the next entries belong to.</summary>
    public static void WipeStore()
    {
        Preferences.DeleteAll();
        if (!ServerAddress.IsHome)
            Preferences.Set(OpenKey, ServerAddress.Current);
    }

    // An address contains no space, so the prefix of one server never begins with that of another.
    private static string PrefixOf(string address) => $"{OpenKey} {address} ";

    private static List<string> OwnKeys() => [.. Preferences.Keys.Where(key => Run.State<State>().Entries.Any(entry =>
        entry is [.. var start, '*'] ? key.StartsWith(start, StringComparison.Ordinal) : key == entry))];

    private static void Move(string from, string to)
    {
        switch (Preferences.Find(from))
        {
            case int whole:
                Preferences.Set(to, whole);
                break;
            case float real:
                Preferences.Set(to, real);
                break;
            case string text:
                Preferences.Set(to, text);
                break;
        }

        Preferences.Delete(from);
    }
}
