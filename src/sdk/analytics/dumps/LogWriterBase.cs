using System.Globalization;

namespace Lexiglade.Analytics;

/// <summary>Starts and stops a capture of the log, and writes the captured lines as a dump. A subclass captures them.</summary>
public abstract class LogWriterBase
{
    private const int LongestId = 64;

    private IAddressData? address;
    private LogWriterBase? child;

    /// <summary>Whether capturing is allowed.</summary>
    public abstract bool IsValid { get; }

    public bool IsLogging { get; private set; }
    public bool IsInitialized => child is { IsValid: true };

    public abstract void StartToWrite();
    public abstract void StopWriting();

    /// <summary>Returns the captured lines, and removes them.</summary>
    public abstract string[]? GetTargetLogData();

    public void SetChild(LogWriterBase writer) => child = writer;
    public void SetAddress(IAddressData data) => address = data;

    public void Write()
    {
        if (!IsInitialized)
            return;

        IsLogging = true;
        Log.Info("업로드 할 로그를 쓰기 시작합니다.");
        child?.StartToWrite();
    }

    public void Stop()
    {
        (bool wasLogging, IsLogging) = (IsLogging, false);
        child?.StopWriting();
        if (wasLogging)
            WriteFile();

        Log.Info("로그 쓰기를 멈춥니다.");
    }

    public void WriteFile()
    {
        if (!IsValid)
            Log.Error("Error : 로그 쓰기 조건이 충족되지 않았습니다.");
        else if (child?.GetTargetLogData() is { } lines)
            LogStorageBase.Try(() => Save(Compressor.CompressFromString(string.Join('\n', lines))));
        else
            Log.Error("Error : Null Reference, LogWriterBase child");
    }

    /// <summary>Keeps only letters and digits of the user's id. The id comes from the server, and must not change the path.</summary>
    public string MakeFileName(string timeStamp)
    {
        var id = (address?.GetOrrinId() ?? "").Take(LongestId).Select(letter => char.IsAsciiLetterOrDigit(letter) ? letter : '-');
        return $"{address?.GetRepoId()}_{string.Concat(id)}_{timeStamp}{ILogHandler.Ending}";
    }

    /// <summary>Writes a dump. If one of this second exists, uses the next free second for the name.</summary>
    private void Save(byte[] dump)
    {
        var time = new DateTimeOffset(Run.Clock.Now.Ticks, Run.Clock.TimeZone.GetUtcOffset(Run.Clock.UtcNow));
        while (File.Exists(PathAt(time)))
            time = time.AddSeconds(1);

        File.WriteAllBytes(PathAt(time), dump);
    }

    private string PathAt(DateTimeOffset time) =>
        Path.Combine(ILogHandler.Folder(), MakeFileName(time.ToString("yyyyMMddHHmmsszz", CultureInfo.InvariantCulture)));
}
