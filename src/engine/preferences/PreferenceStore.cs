namespace Lexiglade.Engine;

/// <summary>The preferences of a run in memory, and which of them the file does not know yet.</summary>
internal sealed class PreferenceStore : IDisposable
{
    private const double SecondsBetweenWrites = 3;

    private readonly Lock gate = new();
    private readonly Lazy<PreferenceFile> opening;
    private readonly Dictionary<string, object> entries = [];
    private readonly Dictionary<string, object?> changes = [];
    private double nextWrite = SecondsBetweenWrites;
    private int holds;
    private bool closed;

    /// <summary>The file is opened on a worker, while the window opens; the first use waits for it.</summary>
    public PreferenceStore(string folder)
    {
        opening = new Lazy<PreferenceFile>(() => new PreferenceFile(folder, entries));
        Task.Run(() => opening.Value);
    }

    public StoreCondition Condition => opening.Value.Condition;

    public bool IsSaved
    {
        get
        {
            using var open = Open();
            return changes.Count == 0 && opening.Value.IsWritable;
        }
    }

    public object? Get(string key)
    {
        using var open = Open();
        return entries.GetValueOrDefault(key);
    }

    public string[] Keys()
    {
        using var open = Open();
        return [.. entries.Keys.Order(StringComparer.Ordinal)];
    }

    /// <summary>No value deletes the entry.</summary>
    public void Set(string key, object? value)
    {
        using var open = Open();
        if (Equals(entries.GetValueOrDefault(key), value))
            return;

        changes[key] = value;
        if (value == null)
            entries.Remove(key);
        else
            entries[key] = value;
    }

    public void DeleteAll()
    {
        using var open = Open();
        foreach (string key in entries.Keys)
            changes[key] = null;

        entries.Clear();
    }

    public void Save()
    {
        string? trouble = null;
        using (Open())
        {
            if (!closed && holds == 0 && changes.Count > 0 && opening.Value.TryWrite(changes, out trouble))
                changes.Clear();
        }

        // Outside the lock: a log hook may well read preferences, and hold a lock of its own meanwhile.
        if (trouble != null)
            Log.Error(trouble);
    }

    /// <summary>For the moments at which the player leaves: damage while they are away then costs them nothing.</summary>
    public void SaveAndCopy()
    {
        Save();
        using var open = Open();
        if (!closed)
            opening.Value.RenewCopy();
    }

    public IDisposable HoldSaves()
    {
        lock (gate)
            holds++;

        return new Hold(this);
    }

    public void BetweenFrames(double now)
    {
        if (now < nextWrite)
            return;

        nextWrite = now + SecondsBetweenWrites;
        Save();
    }

    /// <summary>Closes the file without saving.</summary>
    public void Dispose()
    {
        using var open = Open();
        closed = true;
        opening.Value.Dispose();
    }

    private Lock.Scope Open()
    {
        if (opening.Value.TakeTroubleOfOpening() is { } trouble)
            Log.Warning(trouble);

        return gate.EnterScope();
    }

    private sealed class Hold(PreferenceStore store) : IDisposable
    {
        private bool released;

        public void Dispose()
        {
            if (released)
                return;

            released = true;
            lock (store.gate)
                store.holds--;

            store.Save();
        }
    }
}
