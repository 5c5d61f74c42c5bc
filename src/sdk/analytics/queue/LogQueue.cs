namespace Lexiglade.Analytics;

/// <summary>The events that wait to be sent, oldest first. The main thread changes them, and a worker updates the file.</summary>
public sealed class LogQueue : IDisposable
{
    private const int MostKept = 10_000;

    private readonly LinkedList<LogSchema> records = [];
    private readonly LogQueueFile file;

    /// <summary>Starts to read the records of earlier runs. Records may be added meanwhile.</summary>
    internal LogQueue(string path)
    {
        file = new LogQueueFile(path);
        TakeEarlier().Forget();
    }

    /// <summary>True once the records of earlier runs were added.</summary>
    public bool IsOpen { get; private set; }

    public IReadOnlyCollection<LogSchema> Records => records;

    /// <summary>The newest record, or nothing if the queue is empty.</summary>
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

    /// <summary>Writes the changes that the worker has not written yet.</summary>
    public void Dispose() => file.Dispose();

    private async Task TakeEarlier()
    {
        var reading = Workers.Run(file.Open);

        // Wait at least a frame, even if the worker is quicker. Otherwise a script would not run the same way every time.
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
