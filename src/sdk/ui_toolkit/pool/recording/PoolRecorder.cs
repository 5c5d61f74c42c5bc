/*
 * Keeps a running tally for each item from the pool's events alone, without asking the pool for
 * its counts. An event takes the item's last record, changes the counts and appends the result, so
 * the lists hold the whole history in order. WriteProfile turns that history into a table of all
 * records and a summary of the peak totals.
 */
namespace Q7RModule.CXPool;

/// <summary>Records, at each event of the pool, how many objects of the item are in use and how many are free.</summary>
public sealed class PoolRecorder : IPoolRecorder, IPoolEvent
{
    private const string Header = "date,itemName,activeCount,inactiveCount";

    private readonly OrderedDictionary<string, List<Record>> recordsDictionary = [];

    public readonly record struct Record(int activeCount, int inactiveCount, DateTime date);

    public void OnInstantiate(string itemName, InstantiateReason reason)
    {
        // An item without records starts from the default, 0 and 0, so its first new object gives
        // 0 active and 1 inactive.
        var last = LastOf(itemName) ?? default;
        Append(itemName, last.activeCount, last.inactiveCount + 1);
    }

    public void OnGetItem(string itemName)
    {
        if (LastOf(itemName) is not { } last)
        {
            Debugger.Assert(false, $"item이 없습니다. {itemName}");
            return;
        }

        Debugger.Assert(last.inactiveCount > 0, $"IsPrepared 상태의 아이템이 없습니다! {itemName}");
        // The pool reports a new object before it reports handing it out, so the counts go from
        // (0, 0) to (0, 1) and then to (1, 0).
        Append(itemName, last.activeCount + 1, last.inactiveCount - 1);
    }

    public void OnAbandon(string itemName)
    {
        if (LastOf(itemName) is { } last)
            Append(itemName, last.activeCount - 1, last.inactiveCount + 1);
        else
            Append(itemName, 0, -1);
    }

    public void OnClearPool()
    {
        foreach (var records in recordsDictionary.Values)
            records.Add(new Record(0, 0, Run.Clock.Now));
    }

    public void OnBeforeClearPool() { }

    public void WriteProfile()
    {
        var lines = recordsDictionary.SelectMany(item => item.Value.Select(record => (Name: item.Key, Record: record)))
            .OrderBy(line => line.Record.date).ToList();
        PoolRecordManager.WriteTable("pool_deep_profile", Header, lines.Select(FormattableString (line) =>
            $"{line.Record.date:hh:mm:ss},{line.Name},{line.Record.activeCount:D},{line.Record.inactiveCount:D}"));
        // Takes the largest sum within one record, not the sum of two separate peaks: (3, 2) and
        // (4, 0) give 5, not 6.
        PoolRecordManager.WriteSummary([.. lines.GroupBy(line => line.Name, line => line.Record).Select(item =>
            new PoolSetting.WarmUpInfo(item.Key, item.Max(record => record.activeCount + record.inactiveCount)))]);
    }

    /// <summary>
    /// Append fills a list as soon as it has created it, so a list found here has a last element.
    /// </summary>
    private Record? LastOf(string itemName) => recordsDictionary.TryGetValue(itemName, out var records) ? records[^1] : null;

    private void Append(string itemName, int active, int inactive)
    {
        recordsDictionary.TryAdd(itemName, []);
        recordsDictionary[itemName].Add(new Record(active, inactive, Run.Clock.Now));
    }
}
