using Microsoft.Data.Sqlite;

namespace Lexiglade.Play;

/// <summary>Until it is disposed, neither the preferences nor what the device remembers can be written, as on a full disk.</summary>
public sealed class FullDisk : IDisposable
{
    private readonly SqliteConnection store;
    private readonly List<string> obstacles;

    public FullDisk(HeadlessHost host)
    {
        // A transaction of another connection blocks the game's writes. A folder with the name of a draft blocks the device's.
        store = new SqliteConnection($"Data Source={Path.Combine(host.DataFolder, "preferences.db")};Pooling=false");
        store.Open();
        store.BeginTransaction();

        string folder = Directory.CreateDirectory(Path.Combine(host.DataFolder, "device")).FullName;
        obstacles = [.. Directory.GetFiles(folder, "*.json").Append(Path.Combine(folder, "store.json")).Distinct().Select(file => $"{file}.new")];
        obstacles.ForEach(draft => Directory.CreateDirectory(draft));
    }

    public void Dispose()
    {
        store.Dispose();
        foreach (string obstacle in obstacles.Where(Directory.Exists))
            Directory.Delete(obstacle);
    }
}
