namespace Lexiglade.Analytics;

/// <summary>The events that wait, oldest first. The main thread works on them in memory, and a worker keeps the file in step.</summary>
public sealed class LogQueue : IDisposable
{
    private const int MostKept = 10_000;

    private readonly LinkedList<LogSchema> records = [];
    private readonly LogQueueFile file;

    /// <summary>Begins to read what earlier runs have left. Records may be added meanwhile.</summary>
    internal LogQueue(string path)
    {
        file = new LogQueueFile(path);
        TakeEarlier().Forget();
    }

    /// <summary>The records of earlier runs are among these now.</summary>
    public bool IsOpen { get; private set; }

    public IReadOnlyCollection<LogSchema> Records => records;

    /// <summary>The newest record alone, or nothing.</summary>
    public IEnumerable<LogSchema> Newest => records.Last is { } last ? [last.Value] : [];

    public void Insert(LogSchema record)
    {
        records.AddLast(record);
        file.Write(LogQueueFile.Step.Insert, record);
        DropOldest();
    }

    public void Update(LogSchema record, LogState state, int tryCount)
    {
        (record.State, record.TryCount) = (state, tryCount);
        file.Write(LogQueueFile.Step.Update, record);
    }

    public void Delete(LogSchema record)
    {
        records.Remove(record);
        file.Write(LogQueueFile.Step.Delete, record);
    }

    /// <summary>Writes what the worker has not reached.</summary>
    public void Dispose() => file.Dispose();

    private async Task TakeEarlier()
    {
        var reading = Workers.Run(file.Open);

        // Never in this frame, however quick the worker is: a script must come out the same every time.
        await Wait.NextFrame;
        foreach (var record in Enumerable.Reverse(await reading))
            records.AddFirst(record);

        DropOldest();
        IsOpen = true;
    }

    private void DropOldest()
    {
        while (records.Count > MostKept)
            Delete(records.First!.Value);
    }
}
