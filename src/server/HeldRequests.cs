/*
 * Keeps unanswered requests as tasks, and completes each when its check gives a reply. Add files
 * one hold under its topic and, if known, its owner. Touch only notes topics; AskTouched later
 * runs the checks of their holds, and AskDue those of old ones. The lists have no lock of their
 * own, so callers must hold one.
 */
namespace Lexiglade.Server;

/// <summary>The requests that wait for a reply, by topic. Checking all of them after every call would use a whole processor core.</summary>
internal sealed class HeldRequests(BackendSetup setup)
{
    private readonly Dictionary<string, List<Hold>> byTopic = [];
    private readonly Dictionary<string, List<Hold>> byOwner = [];
    private readonly List<string> touched = [];

    private sealed record Hold(
        Reply.Wait Wait, string? Owner, long Since, TaskCompletionSource<Reply> Waiter, CancellationTokenRegistration Gone)
    {
        /// <summary>
        /// Also true after a cancellation, which leaves the hold in both lists until a sweep.
        /// </summary>
        public bool IsOver => Waiter.Task.IsCompleted;
    }

    private IEnumerable<Hold> All => byTopic.Values.SelectMany(holds => holds);

    public Task<Reply> Add(Reply.Wait wait, string? owner, CancellationToken cancellation)
    {
        // Cancelled holds can still be listed, so only open ones count. Requests without an owner
        // have no limit here.
        if (owner != null && byOwner.GetValueOrDefault(owner)?.Count(hold => !hold.IsOver) >= Limits.HeldRequests)
            return Task.FromResult(Refusal.TooMany().Reply);

        // Run the continuations elsewhere, because this code has the lock.
        var waiter = new TaskCompletionSource<Reply>(TaskCreationOptions.RunContinuationsAsynchronously);
        // This can run on another thread without the lock, so it must not change the lists. If the
        // token is already cancelled, it runs at once.
        var gone = cancellation.Register(() => waiter.TrySetCanceled(cancellation));
        var hold = new Hold(wait, owner, setup.Time.GetTimestamp(), waiter, gone);
        List(byTopic, wait.Topic, hold);
        if (owner != null)
            List(byOwner, owner, hold);

        return waiter.Task;
    }

    public void Touch(string topic) => touched.Add(topic);
    public void Touch(Func<string, bool> topics) => touched.AddRange(byTopic.Keys.Where(topics));

    public void AskTouched(Func<Func<Reply?>, Reply?> transact)
    {
        string[] topics = [.. touched.Distinct()];
        // Cleared before the checks run, so that a topic touched during them is kept for the next
        // call.
        touched.Clear();
        foreach (string topic in topics)
        {
            if (byTopic.TryGetValue(topic, out var holds))
                Ask(holds, transact);
        }
    }

    /// <summary>Checks the requests that have waited for a whole heartbeat.</summary>
    public void AskDue(Func<Func<Reply?>, Reply?> transact) =>
        Ask(All.Where(hold => setup.Time.GetElapsedTime(hold.Since) >= setup.Heartbeat), transact);

    public void EndAll(Reply reply)
    {
        foreach (var hold in All)
            End(hold, reply);

        byTopic.Clear();
        byOwner.Clear();
    }

    private static void End(Hold hold, Reply reply)
    {
        // A cancellation may still come first. Whichever completes the waiter first wins, and the
        // other attempt does nothing.
        hold.Gone.Unregister();
        hold.Waiter.TrySetResult(reply);
    }

    private static void List(Dictionary<string, List<Hold>> lists, string name, Hold hold)
    {
        // Must come before the lookup, because it can remove the whole list.
        Sweep(lists, name);
        if (!lists.TryGetValue(name, out var holds))
            lists[name] = holds = [];

        holds.Add(hold);
    }

    private static void Sweep(Dictionary<string, List<Hold>> lists, string name)
    {
        if (!lists.TryGetValue(name, out var holds))
            return;

        holds.RemoveAll(hold => hold.IsOver);
        if (holds.Count == 0)
            lists.Remove(name);
    }

    private void Ask(IEnumerable<Hold> holds, Func<Func<Reply?>, Reply?> transact)
    {
        // The copy is needed because the sweeps below change the lists that holds may read from.
        Hold[] asked = [.. holds];
        foreach (var hold in asked.Where(hold => !hold.IsOver))
        {
            // Null keeps the hold waiting with its old start time, so once due it is asked at
            // every AskDue.
            if (transact(hold.Wait.Ready) is { } reply)
                End(hold, reply);
        }

        // Includes holds that were cancelled, not only those answered here.
        Hold[] over = Array.FindAll(asked, hold => hold.IsOver);
        foreach (string topic in over.Select(hold => hold.Wait.Topic).Distinct())
            Sweep(byTopic, topic);

        foreach (string owner in over.Select(hold => hold.Owner).OfType<string>().Distinct())
            Sweep(byOwner, owner);
    }
}
