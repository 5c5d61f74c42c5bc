namespace Lexiglade.Engine;

/// <summary>The preferences of a run in memory, and the changes that are not in the file yet.</summary>
internal sealed class PreferenceStore : IDisposable
{
    private const double SecondsBetweenWrites = 3, SecondsUntilFailure = 5, SecondsBetweenCopies = 60;

    private readonly Lock gate = new();
    private readonly Lazy<PreferenceFile> opening;
    private readonly Dictionary<string, object> entries = [];
    private readonly Dictionary<string, object?> changes = [];
    private double frameTime, nextWrite = SecondsBetweenWrites, nextCopy = SecondsBetweenCopies;
    private double? troubledSince;
    private int holds;
    private bool closed;
    private volatile bool isFailing;

    /// <summary>The file is opened on a worker, while the window opens; the first use waits for it.</summary>
    public PreferenceStore(string folder, StoreClaim claim)
    {
        opening = new Lazy<PreferenceFile>(() => new PreferenceFile(folder, claim, entries));
        Task.Run(() => opening.Value);
    }

    public StoreCondition Condition => opening.Value.Condition;

    /// <inheritdoc cref="Preferences.IsFailing"/>
    public bool IsFailing => isFailing;

    public bool IsSaved
    {
        get
        {
            using var open = Open();
            return changes.Count == 0 && opening.Value.IsWritable;
        }
    }

    public bool IsWritable => opening.Value.IsWritable;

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

    /// <summary>Null deletes the entry.</summary>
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

    /// <summary>If the write fails, <see cref="BetweenFrames"/> tries again.</summary>
    public void Save() => Save(isLeaving: false);

    /// <summary>Saves, and renews the copy of the file. Called when the player leaves, so that later damage costs them nothing.</summary>
    public void SaveAndCopy()
    {
        // A copy that is still being made may lack the last changes.
        opening.Value.FinishCopy();
        Save(isLeaving: true);
        RenewCopy();
    }

    /// <inheritdoc cref="PreferenceFile.TryFlush"/>
    public Task<bool> TryFlush() => Workers.Run(opening.Value.TryFlush);

    public IDisposable HoldSaves()
    {
        lock (gate)
            holds++;

        return new Hold(this);
    }

    public void BetweenFrames(double now)
    {
        frameTime = now;
        if (now >= nextCopy)
        {
            nextCopy = now + SecondsBetweenCopies;
            RenewCopy();
        }

        if (now < nextWrite)
            return;

        nextWrite = now + SecondsBetweenWrites;
        Save();
    }

    /// <summary>Closes the file without saving.</summary>
    public void Dispose()
    {
        // Wait for the worker outside the lock. The worker may write to the log, and a log hook may read preferences.
        opening.Value.FinishCopy();
        using var open = Open();
        closed = true;
        opening.Value.Dispose();
    }

    /// <param name="isLeaving">
    /// True if no later frame may be able to try again. The write then waits for a locked file, and any failure is logged.
    /// </param>
    private void Save(bool isLeaving)
    {
        string? failure = null;
        using (Open())
        {
            if (closed || holds > 0 || changes.Count == 0)
                return;

            if (opening.Value.TryWrite(changes, isLeaving, out string? trouble))
            {
                changes.Clear();
                (troubledSince, isFailing) = (null, false);
                return;
            }

            bool isNews = !isFailing;
            TryAgainSoon();
            if (isNews && (isFailing || isLeaving))
                failure = trouble;
        }

        // Log the failure outside the lock. A log hook may read preferences, and hold a lock of its own meanwhile.
        if (failure != null)
            Log.Error(failure);
    }

    /// <summary>The first tries follow frame by frame. The longer the trouble lasts, the longer the pauses between them.</summary>
    private void TryAgainSoon()
    {
        troubledSince ??= frameTime;
        double lasting = frameTime - troubledSince.Value;
        nextWrite = frameTime + Math.Min(lasting / 4, SecondsBetweenWrites);
        isFailing |= lasting >= SecondsUntilFailure;
    }

    private void RenewCopy()
    {
        using var open = Open();
        if (!closed)
            opening.Value.RenewCopy();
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
