/*
 * Counts gets and returns for each item, and lets the setter of Count keep the extremes as the
 * number changes. New objects and clearing leave the counts alone.
 */
namespace Q7RModule.CXPool;

/// <summary>Records for each item only the highest and the lowest number of objects in use.</summary>
public sealed class PoolSimpleRecorder : IPoolRecorder, IPoolEvent
{
    private readonly OrderedDictionary<string, Record> recordsDictionary = [];

    public sealed class Record
    {
        /// <summary>
        /// Count++ and Count-- both pass through this setter. Max and Min start at 0, so the steps
        /// 1, 2, 1 leave Max at 2 and Min at 0.
        /// </summary>
        public int Count { get; set => (field, Max, Min) = (value, Math.Max(Max, value), Math.Min(Min, value)); }
        public int Max { get; private set; }
        public int Min { get; private set; }
    }

    public void OnGetItem(string itemName) => RecordOf(itemName).Count++;
    public void OnAbandon(string itemName) => RecordOf(itemName).Count--;
    public void OnInstantiate(string itemName, InstantiateReason reason) { }
    public void OnClearPool() { }
    public void OnBeforeClearPool() { }

    public void WriteProfile()
    {
        PoolRecordManager.WriteTable("pool_simple_profile", "itemName,minTotal,maxTotal",
            recordsDictionary.Select(FormattableString (item) => $"{item.Key},{item.Value.Min},{item.Value.Max}"));
        // Leaves out items whose count never rose above 0, such as those that were only returned.
        PoolRecordManager.WriteSummary(
            [.. recordsDictionary.Where(item => item.Value.Max > 0).Select(item => new PoolSetting.WarmUpInfo(item.Key, item.Value.Max))]);
    }

    private Record RecordOf(string itemName)
    {
        recordsDictionary.TryAdd(itemName, new Record());
        return recordsDictionary[itemName];
    }
}
