using Q7RPlatform.Core;

namespace Lexiglade.Puzzle;

/// <summary>Holds the content tree of one type: loaded once from its resource, then shared read-only by every screen.</summary>
public class DataContainer<T> where T : class, new()
{
    /// <summary>The content, loaded on first use.</summary>
    /// <exception cref="InvalidDataException">The game's files are damaged. The cause is in the log; the next use tries again.</exception>
    public static T Data => Current.Instance ??= LoadBinary() ?? throw new InvalidDataException($"{ResourceName} could not be loaded.");

    private static State Current => Run.State<State>();
    private static string TypeName => typeof(T).FullName!;
    private static string ResourceName => Current.Postfix == "" ? $"{TypeName}.bin" : $"{TypeName}.{Current.Postfix}.bin";

    public static void Reload() => Current.Instance = LoadBinary();

    /// <summary>Selects a data set, which the next <see cref="Reload"/> reads.</summary>
    public static void SetPostfix(string? pf)
    {
        Log.Info("DataContainer.SetPostfix : " + pf);
        ResourceFileSystem.subPath = Current.Postfix = pf ?? "";
        Profile.SetPrefix("." + pf);
    }

    public static string GetPostfix() => Current.Postfix;

    public static void SetStaticInstance(T? data)
    {
        Debugger.Assert(data is not null, "DataContainer.SetStaticInstance data instance is null or empty");
        InstallFileSystem();
        Current.Instance = data;
    }

    /// <summary>Reads the resource of the selected data set. Returns null if it is missing or damaged.</summary>
    public static T? LoadBinary()
    {
        double began = BeginLoad();
        var data = Decode(() => Resources.Bytes(ResourceName) ?? throw new FileNotFoundException($"There is no resource {ResourceName}."));
        LogDone($"{TypeName}.{Current.Postfix} Binary Loading done - ", began);
        return data;
    }

    /// <summary>Reads a content file from outside the game, and uses it in place of the built-in content.</summary>
    public static void LoadBinaryFromFile(string fn)
    {
        Log.Info("start loading down loaded file : " + fn);
        double began = BeginLoad();
        Log.Info((File.Exists(fn) ? "File Exist : " : "File not Exist : ") + fn);
        Current.Instance = Decode(() => File.ReadAllBytes(fn));
        LogDone("Download Binary Loading done - ", began);
    }

    /// <summary>Reads the content from its text form. Returns new content without a file, and null for an unreadable text.</summary>
    public static T? Load()
    {
        double began = BeginLoad();
        string text = "";
        try
        {
            text = JsonFileSystem.Read(TypeName);
            var data = JsonReader.Deserialize<T>(text);
            LogDone($"{TypeName} Loading done - ", began);
            return data;
        }
        catch (IOException missing)
        {
            Log.Warning($"{missing.Message} {TypeName}.Load() Fail, Making empty one");
            return new T();
        }
        catch (JsonDeserializationException error)
        {
            error.GetLineAndColumn(text, out int line, out int column);
            Log.Error($"JsonDeserializationException : {error.Message}  on {TypeName}.txt Line:{line}  Col:{column}");
            return null;
        }
    }

    /// <summary>Writes the content in its text form, through the installed file system.</summary>
    public static void Save(T target)
    {
        Debugger.Assert(target is not null, "DataContainer.Save target instance is null or empty");
        Log.Info($"{TypeName} Saving");
        InstallFileSystem();
        JsonFileSystem.Write(TypeName, JsonWriter.Serialize(target));
    }

    /// <summary>Exports the content as protobuf into the data folder.</summary>
    public static void SaveBinary(T target)
    {
        Debugger.Assert(target is not null, "DataContainer.SaveBinary target instance is null or empty");
        Log.Info($"{TypeName}.{Current.Postfix} Saving");
        var folder = Directory.CreateDirectory(Path.Combine(Run.DataFolder, "Data", "Resources"));
        string file = ResourceName + ".bytes";
        File.WriteAllBytes(Path.Combine(folder.FullName, file), new DataBuilder { WritesZeros = true }.ToBytes(target!));
        Log.Info($"{file} Saving Done");
    }

    private static void InstallFileSystem()
    {
        if (!JsonFileSystem.HasVaileFileSystem())
            JsonFileSystem.SetFileSystem(new ResourceFileSystem());
    }

    private static double BeginLoad()
    {
        InstallFileSystem();
        ContextPoolAdapter.Reset();
        return Run.Clock.RealTime;
    }

    private static T? Decode(Func<byte[]> read)
    {
        try
        {
            return new DataBuilder().FromBytes<T>(read());
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return null;
        }
    }

    private static void LogDone(string what, double began) =>
        Log.Info(FormattableString.Invariant($"{what}{Run.Clock.RealTime - began:0.0###}"));

    private sealed class State
    {
        public T? Instance;
        public string Postfix = "";
    }
}
