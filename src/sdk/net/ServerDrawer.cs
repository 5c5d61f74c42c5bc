using Lexiglade.Device;

namespace Lexiglade.Net;

/// <summary>Keeps each server's preference entries apart: no password reaches another server, and going back finds all as it was.</summary>
public static class ServerDrawer
{
    /// <summary>The server whose entries stand under their own names; missing for the one inside the game.</summary>
    private const string OpenKey = "SERVER_DRAWER";

    private sealed class State
    {
        public string[] Entries = [];
    }

    /// <summary>Puts the last server's entries away and brings this one's back, in one save. It comes before anything reads them.</summary>
    /// <param name="entries">The keys that belong to a server; one that ends in a star stands for all that begin so.</param>
    public static void Open(params string[] entries)
    {
        Run.State<State>().Entries = entries;
        string last = Preferences.Get(OpenKey, ServerAddress.Home), next = ServerAddress.Current;
        if (last == next)
            return;

        using var together = Preferences.SaveTogether();
        foreach (string key in OwnKeys())
            Move(key, Drawer(last) + key);

        foreach (string key in Preferences.Keys.Where(key => key.StartsWith(Drawer(next), StringComparison.Ordinal)))
            Move(key, key[Drawer(next).Length..]);

        Preferences.Set(OpenKey, next);
        Preferences.Save();
    }

    /// <summary>Forgets this server's entries, for when it no longer knows the player.</summary>
    public static void Empty()
    {
        OwnKeys().ForEach(Preferences.Delete);
        Preferences.Save();
    }

    /// <summary>Wipes the whole store, but not the note of whose entries are written from now on.</summary>
    public static void WipeStore()
    {
        Preferences.DeleteAll();
        if (!ServerAddress.IsHome)
            Preferences.Set(OpenKey, ServerAddress.Current);
    }

    // An address holds no blank, so no drawer's name begins with another's.
    private static string Drawer(string address) => $"{OpenKey} {address} ";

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
