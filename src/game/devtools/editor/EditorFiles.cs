using System.Globalization;
using Data;
using Lexiglade.Puzzle;
using Q7RModule.ConfigurationSystem;

namespace Lexiglade.Devtools;

/// <summary>Reads and writes the text files of a data set: a list of its packs, and for each pack a folder with one file a level.</summary>
/// <param name="path">Below the editor's root, like "MASTER/001_NORMAL".</param>
public sealed class EditorFiles(string path)
{
    public const string RootSetting = "EditorRoot";

    private const string PackList = "PackData.txt";

    private readonly string[] folders = [.. path.Split('/', StringSplitOptions.RemoveEmptyEntries).Select(Checked)];

    public static string Root => Path.Combine(
        Configuration.Get(RootSetting, "") is { Length: > 0 } root ? root : Path.Combine(Run.DataFolder, "editor"), "Data", "text");

    /// <summary>The mode that the path names, or null.</summary>
    public GAME_MODE? Mode =>
        PathNames("NORMAL") ? GAME_MODE.NORMAL : PathNames("DAILY") ? GAME_MODE.DAILY : PathNames("EVENT") ? GAME_MODE.EVENT : null;

    private string DataSet => path.Split('/')[0];
    private string Folder => Path.Combine([Root, .. folders]);

    /// <summary>Returns the name unchanged if a folder can have it on every operating system.</summary>
    /// <exception cref="EditorRefusal">The name could lead to another folder.</exception>
    public static string Checked(string name) =>
        name.Any(letter => char.IsControl(letter) || "/\\:*?\"<>|".Contains(letter)) || (name != "" && name.Trim('.', ' ') == "")
            ? throw new EditorRefusal($"\"{name}\" cannot be the name of a folder.")
            : name;

    public static void WriteCsv(IEnumerable<string[]> rows) =>
        Write(Path.Combine(Root, "CSV", "save.csv"), string.Concat(rows.Select(row => string.Join(',', row) + "\n")) + "\n");

    /// <summary>Reads all packs. A level without a file is empty.</summary>
    public List<Pack> ReadPacks(Func<int, int> levelCount)
    {
        string list = Path.Combine(Folder, PackList);
        if (!File.Exists(list))
            throw new EditorRefusal($"There is no {PackList} in {path}.");

        var packs = Read<Pack?[]>(list).Select(pack => pack ?? new Pack()).ToList();
        foreach (var (i, pack) in packs.Index())
        {
            var files = Enumerable.Range(0, levelCount(i)).Select(level => FileOf(i, pack.name, level));
            pack.levels = [.. files.Select(file => File.Exists(file) ? Read<Level>(file) : new Level())];
        }

        return packs;
    }

    /// <summary>Returns a copy of the packs that the game contains for this data set.</summary>
    public List<Pack> ReadContent()
    {
        string name = DataSet == "" ? "Data.Root.bin" : $"Data.Root.{DataSet}.bin";
        byte[] bytes = Resources.Bytes(name) ?? throw new EditorRefusal($"The game has no data set \"{DataSet}\".");
        return [.. new DataBuilder().FromBytes<Data.Root>(bytes).packs];
    }

    public void WriteLevel(int packIndex, Pack pack, int levelIndex)
    {
        var level = pack.levels[levelIndex];
        (string Key, object? Value)[] members =
        [
            ("author", level.author), ("index", level.index), ("clue", level.clue), ("daily", level.daily), ("dailyName", level.dailyName),
            ("size", level.size), ("answers", level.answers), ("info", level.info), ("indices", level.indices), ("board", level.board),
            ("isHardLevel", level.isHardLevel),
        ];
        Write(FileOf(packIndex, pack.name, levelIndex), JsonWriter.Serialize(members.Where(member => member.Value != null).ToDictionary()));
    }

    public void WritePackList(IEnumerable<Pack> packs) => Write(Path.Combine(Folder, PackList), JsonWriter.Serialize(
        packs.Select(pack => new Pack { key = pack.key, name = pack.name, reward = pack.reward, levels = null! })));

    /// <summary>Renames the folder of a renamed pack. Otherwise the pack's other levels would not be found, and load as empty.</summary>
    public void FollowRenaming(int packIndex, string before, string now)
    {
        if (Directory.Exists(FolderOf(packIndex, before)) && !Directory.Exists(FolderOf(packIndex, now)))
            Directory.Move(FolderOf(packIndex, before), FolderOf(packIndex, now));
    }

    /// <summary>Writes all packs into one file. Returns false if the path names no mode.</summary>
    public bool WriteMerged(IEnumerable<Pack> packs)
    {
        if (Mode is not { } mode)
            return false;

        string file = mode switch { GAME_MODE.NORMAL => "Pack.txt", GAME_MODE.DAILY => "Daily.txt", _ => "Event.txt" };
        Write(Path.Combine(Root, DataSet, file), JsonWriter.Serialize(packs));
        return true;
    }

    private static T Read<T>(string file)
    {
        try
        {
            return JsonReader.Deserialize<T>(File.ReadAllText(file)) ?? throw new JsonDeserializationException("It is empty.", 1, 1);
        }
        catch (JsonDeserializationException error)
        {
            throw new EditorRefusal($"{Path.GetRelativePath(Root, file)} cannot be read. {error.Message}");
        }
    }

    // Writes a new file and then replaces the old one, so that a kill in between does not destroy the level.
    private static void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file + ".new", text);
        File.Move(file + ".new", file, overwrite: true);
    }

    private bool PathNames(string word) => path.Contains(word, StringComparison.Ordinal);

    private string FolderOf(int packIndex, string name) =>
        Path.Combine(Folder, string.Create(CultureInfo.InvariantCulture, $"{packIndex + 1:000}_{Checked(name)}"));

    private string FileOf(int packIndex, string name, int levelIndex) =>
        Path.Combine(FolderOf(packIndex, name), string.Create(CultureInfo.InvariantCulture, $"{levelIndex + 1}.txt"));
}
