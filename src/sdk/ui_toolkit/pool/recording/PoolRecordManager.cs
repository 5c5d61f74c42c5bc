using Newtonsoft.Json;

namespace Q7RModule.CXPool;

/// <summary>The recorders' files in the data folder. They are numbered within each day, and none is ever overwritten.</summary>
public static class PoolRecordManager
{
    public const string SummaryPrefix = "pool_warmup_info";

    public static string GetPath(string prefix, int index) => index < 1
        ? FormattableString.Invariant($"{Run.DataFolder}/{prefix}_{Run.Clock.Now:yyyyMMdd}.csv")
        : FormattableString.Invariant($"{Run.DataFolder}/{prefix}_{Run.Clock.Now:yyyyMMdd}_{index}.csv");

    public static void WriteRecord(string prefix, string content, bool openFinderEditorOnly = true) =>
        File.WriteAllText(GetPath(prefix, CountOf(prefix)), content);

    /// <summary>Writes JSON, although the file's name ends in ".csv".</summary>
    public static void WriteSummary(List<PoolSetting.WarmUpInfo> warmUpInfos) =>
        WriteRecord(SummaryPrefix, JsonConvert.SerializeObject(warmUpInfos, Formatting.Indented));

    /// <exception cref="FileNotFoundException">No summary was written today.</exception>
    public static List<PoolSetting.WarmUpInfo> ReadLatestSummary()
    {
        int count = CountOf(SummaryPrefix);
        Debugger.Assert(count > 0, "생성된 프로파일이 하나도 없습니다. 레코더를 먼저 실행해주세요.");
        return JsonConvert.DeserializeObject<List<PoolSetting.WarmUpInfo>>(File.ReadAllText(GetPath(SummaryPrefix, count - 1))) ?? [];
    }

    public static void ApplyLatestWarmUpInfo() => Pool.SetWarmUpInfosEditorOnly(ReadLatestSummary());

    /// <summary>Does nothing in a running game.</summary>
    public static void OpenRecordSavedFolder() { }

    internal static void WriteTable(string prefix, string header, IEnumerable<FormattableString> rows) =>
        WriteRecord(prefix, string.Concat(rows.Select(FormattableString.Invariant).Prepend(header).Select(line => $"{line}\n")));

    private static int CountOf(string prefix) => Enumerable.Range(0, int.MaxValue).First(index => !File.Exists(GetPath(prefix, index)));
}
