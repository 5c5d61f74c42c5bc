namespace Lexiglade.Device;

/// <summary>
/// The id that makes this device the same one in every run. It lies beside the preference store, so that it outlives a wipe.
/// </summary>
public static class AdvertisingId
{
    public const string FileName = "advertising-id";

    /// <summary>Makes the id when there is none, or none that can be read. Throws when it cannot be kept.</summary>
    public static string Read()
    {
        string file = Path.Combine(Run.DataFolder, FileName);
        if (File.Exists(file) && Guid.TryParse(File.ReadAllText(file), out var known))
            return known.ToString();

        // Written aside and then moved, so that a kill leaves the whole id or none.
        string id = Run.Random.NewGuid().ToString();
        string draft = file + ".new";
        File.WriteAllText(draft, id);
        File.Move(draft, file, overwrite: true);
        return id;
    }
}
