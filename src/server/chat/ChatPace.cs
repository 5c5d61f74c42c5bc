namespace Lexiglade.Server;

/// <summary>Limits each account to ten messages in ten seconds, over all its connections.</summary>
internal sealed class ChatPace(TimeProvider time)
{
    private const int Most = 10;

    private static readonly TimeSpan Span = TimeSpan.FromSeconds(10);

    /// <summary>The timestamps of each account's messages, the oldest first.</summary>
    private readonly Dictionary<string, Queue<long>> sent = [];

    /// <summary>Returns false, and counts nothing, when the account has to wait.</summary>
    public bool TryCount(string userId)
    {
        if (!sent.TryGetValue(userId, out var times))
            sent[userId] = times = new Queue<long>(Most);

        Drop(times);
        if (times.Count == Most)
            return false;

        times.Enqueue(time.GetTimestamp());
        return true;
    }

    /// <summary>Removes the accounts that have sent nothing lately.</summary>
    public void Sweep()
    {
        foreach (var (userId, times) in sent)
        {
            Drop(times);
            if (times.Count == 0)
                sent.Remove(userId);
        }
    }

    private void Drop(Queue<long> times)
    {
        while (times.TryPeek(out long oldest) && time.GetElapsedTime(oldest) >= Span)
            times.Dequeue();
    }
}
