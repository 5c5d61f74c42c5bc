/*
 * Keeps typed values by key in the run's state, filled from a device file when State is created.
 * Each Put replaces an entry and rewrites the whole file, while the getters only look in memory.
 * Find and the private Put use the dictionary itself as their lock.
 */
namespace Lexiglade.Device;

/// <summary>The device's preferences, in which a consent form stores its record for the ad networks. Thread-safe.</summary>
/// <remarks>As on a phone, reading an entry as another type throws an <see cref="InvalidCastException"/>.</remarks>
public static class SharedPreferences
{
    private const string Service = "shared-preferences";

    /// <summary>
    /// Each public Put sets just one of the three, and the getters tell an entry's type by which
    /// one is not null.
    /// </summary>
    private sealed record Entry(int? Int = null, float? Float = null, string? Text = null);

    private sealed class State
    {
        public readonly Dictionary<string, Entry> Entries =
            DeviceFile.Read<Dictionary<string, Entry>>(Service, read => read.Values.All(entry => entry != null));
    }

    private static Dictionary<string, Entry> Entries => Run.State<State>().Entries;

    public static bool Contains(string key) => Find(key) != null;

    /// <summary>
    /// After Put("a", 1), GetInt("a", 7) gives 1 and GetString("a", "") throws. If "a" is missing,
    /// GetInt gives 7.
    /// </summary>
    public static int GetInt(string key, int otherwise) => Find(key) is { } entry ? entry.Int ?? throw OtherType(key) : otherwise;
    public static float GetFloat(string key, float otherwise) => Find(key) is { } entry ? entry.Float ?? throw OtherType(key) : otherwise;
    public static string GetString(string key, string otherwise) => Find(key) is { } entry ? entry.Text ?? throw OtherType(key) : otherwise;

    public static void Put(string key, int value) => Put(key, new Entry(Int: value));
    public static void Put(string key, float value) => Put(key, new Entry(Float: value));
    public static void Put(string key, string value) => Put(key, new Entry(Text: value));

    private static Entry? Find(string key)
    {
        lock (Entries)
            return Entries.GetValueOrDefault(key);
    }

    private static void Put(string key, Entry entry)
    {
        lock (Entries)
        {
            Entries[key] = entry;
            // Written inside the lock, so that no other Put can change the dictionary while it is
            // being saved.
            DeviceFile.Write(Service, Entries);
        }
    }

    private static InvalidCastException OtherType(string key) => new($"The shared preference '{key}' is of another type.");
}
