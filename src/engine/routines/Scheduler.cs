/*
 * Holds the routines and awaited waits of a run in two lists and walks them in order of arrival,
 * resuming or completing those whose wait is over. Entries leave the lists only in StepEndOfFrame,
 * so ended ones are skipped until then. Waits for a task are not polled: the task's own completion
 * resumes the routine.
 */
namespace Lexiglade.Engine;

/// <summary>Wakes the routines and the awaited waits of a run when their time has come, in the order in which they began.</summary>
internal sealed class Scheduler
{
    private readonly List<Routine> routines = [];
    private readonly List<Awaited> waits = [];

    private sealed record Awaited(BegunWait BegunWait, TaskCompletionSource Source, CancellationTokenRegistration Cancellation);

    public void Add(Routine routine) => routines.Add(routine);

    public Task Await(Wait wait, CancellationToken cancellation)
    {
        var source = new TaskCompletionSource();
        var awaited = new Awaited(new BegunWait(wait, Run.Clock), source, cancellation.Register(() => source.TrySetCanceled(cancellation)));
        // The lists have no lock, so another thread posts its entry. The wait still counts from
        // the clock read above.
        if (Run.OnMainThread)
            waits.Add(awaited);
        else
            Run.Post(() => waits.Add(awaited));

        return source.Task;
    }

    public void StepRoutines(Clock clock, bool endOfFrame = false)
    {
        // With the count taken first, a routine added during the pass is first looked at in the
        // next one.
        for (int i = 0, count = routines.Count; i < count; i++)
        {
            var routine = routines[i];
            try
            {
                if (routine.IsRunning && routine.BegunWait.IsOver(clock, endOfFrame))
                    routine.Resume();
            }
            catch (Exception error)
            {
                // Resume catches what the steps throw, but a throwing Until condition lands here.
                // Stopping the routine keeps it from being tested again.
                Log.Exception(error);
                routine.Stop();
            }
        }
    }

    public void StepWaits(Clock clock, bool endOfFrame = false)
    {
        for (int i = 0, count = waits.Count; i < count; i++)
        {
            var (begun, source, _) = waits[i];
            try
            {
                if (!source.Task.IsCompleted && begun.IsOver(clock, endOfFrame))
                    source.TrySetResult();
            }
            catch (Exception error)
            {
                source.TrySetException(error);
            }
        }
    }

    public void StepEndOfFrame(Clock clock)
    {
        // With endOfFrame set, IsOver is true for EndOfFrame waits alone.
        StepRoutines(clock, endOfFrame: true);
        StepWaits(clock, endOfFrame: true);
        routines.RemoveAll(static routine => !routine.IsRunning);
        waits.RemoveAll(static awaited =>
        {
            if (!awaited.Source.Task.IsCompleted)
                return false;

            // Otherwise a long-lived token would keep the finished source in memory.
            awaited.Cancellation.Unregister();
            return true;
        });
    }

    public double NextDue(Clock clock)
    {
        // Stays infinite if no clock ends a wait. At scale 0.5, 1 second of game time left counts
        // as 2.
        double due = double.PositiveInfinity;
        foreach (var routine in routines)
            due = Math.Min(due, routine.BegunWait.Left(clock));

        foreach (var awaited in waits)
            due = Math.Min(due, awaited.BegunWait.Left(clock));

        return due;
    }
}
