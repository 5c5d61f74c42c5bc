namespace Lexiglade.Device;

/// <summary>An id that stays the same in every run on this device, even if the preference store is wiped.</summary>
public static class AdvertisingId
{
    public const string FileName = "advertising-id";

    /// <summary>Returns the id. Creates one if there is none, or if it cannot be read. Throws if the new id cannot be stored.</summary>
    public static string Read()
    {
        string file = Path.Combine(Run.DataFolder, FileName);
        if (File.Exists(file) && Guid.TryParse(File.ReadAllText(file), out var known))
            return known.ToString();

        // Write a second file and then rename it, so that a kill leaves either a whole id or none.
        string id = Run.Random.NewGuid().ToString();
        string draft = file + ".new";
        File.WriteAllText(draft, id);
        File.Move(draft, file, overwrite: true);
        return id;
    }
}
