namespace Lexiglade.Server;

/// <summary>Adds up amounts by name. A sum starts again a while after its first amount.</summary>
public sealed class Tally(TimeProvider time, int seconds = 60)
{
    private readonly Dictionary<string, (long Since, long Count)> counts = [];
    private long swept = time.GetTimestamp();

    /// <summary>Adds an amount, and returns the name's present sum.</summary>
    public long Add(string name, long amount)
    {
        if (IsOver(swept))
            Sweep();

        var (since, count) = counts.TryGetValue(name, out var known) && !IsOver(known.Since) ? known : (time.GetTimestamp(), 0);
        counts[name] = (since, count = Math.Max(0, count + amount));
        return count;
    }

    private bool IsOver(long since) => time.GetElapsedTime(since) >= TimeSpan.FromSeconds(seconds);

    private void Sweep()
    {
        swept = time.GetTimestamp();
        foreach (var (name, entry) in counts)
        {
            if (IsOver(entry.Since))
                counts.Remove(name);
        }
    }
}
