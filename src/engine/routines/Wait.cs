using System.Runtime.CompilerServices;

namespace Lexiglade.Engine;

/// <summary>Something to wait for, in a routine (<c>yield return</c>) or in a task (<c>await</c>).</summary>
/// <remarks>Tasks, routines, tweens and loads turn into a wait by themselves. Frames and seconds always end in a later frame.</remarks>
public readonly struct Wait
{
    private Wait(WaitKind kind, double length = 0, object? subject = null) => (Kind, Length, Subject) = (kind, length, subject);

    /// <summary>The steps to wait for, or null. For code that runs routines itself, as is <see cref="Work"/>.</summary>
    public IEnumerator<Wait>? Steps => Subject as IEnumerator<Wait>;
    public Task? Work => Subject as Task;

    internal WaitKind Kind { get; }
    internal double Length { get; }
    internal object? Subject { get; }

    public static Wait NextFrame => default;

    /// <summary>After the layout of this frame, before it is drawn.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    /// <summary>Seconds of game time, counted from the start of this frame, as a tween counts them.</summary>
    public static Wait Seconds(double seconds) => new(WaitKind.Seconds, seconds);

    /// <summary>Seconds that do not depend on the time scale. Time in the background does not count.</summary>
    public static Wait UnscaledSeconds(double seconds) => new(WaitKind.UnscaledSeconds, seconds);

    /// <summary>Seconds of real time, including time in the background.</summary>
    public static Wait RealSeconds(double seconds) => new(WaitKind.RealSeconds, seconds);

    /// <summary>Waits for a condition, which is tested at once and then in each frame.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, subject: condition);

    /// <summary>Waits for a condition, but at most this many seconds. Time in the background does not count.</summary>
    public static Wait Until(Func<bool> condition, double atMost)
    {
        double end = Run.Clock.UnscaledTime + atMost;
        return Until(() => condition() || Run.Clock.UnscaledTime >= end);
    }

    /// <summary>Runs other steps as a part of the routine that waits. They end with that routine.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(WaitKind.Steps, subject: steps);

    /// <summary>
    /// Returns a token source that is cancelled after this many seconds. Time in the background does not count, so a minimised game has no
    /// time-outs. Dispose it.
    /// </summary>
    public static CancellationTokenSource TimeOut(double seconds) => new FrameTimeOut(seconds);

    /// <summary>Returns the wait as a task that ends on the main thread. Any thread may call this.</summary>
    public Task AsTask(CancellationToken cancellation = default) => Kind switch
    {
        _ when cancellation.IsCancellationRequested => Task.FromCanceled(cancellation),
        WaitKind.Task => ((Task)Subject!).WaitAsync(cancellation),
        WaitKind.Steps => throw new InvalidOperationException("Steps need an owner: start them as a routine and await that."),
        WaitKind.Until when Run.OnMainThread && ((Func<bool>)Subject!)() => Task.CompletedTask,
        _ => Run.Current.Scheduler.Await(this, cancellation),
    };

    public TaskAwaiter GetAwaiter() => AsTask().GetAwaiter();

    public static implicit operator Wait(Task task) => new(WaitKind.Task, subject: task);

    private sealed class FrameTimeOut : CancellationTokenSource
    {
        private readonly CancellationTokenSource disposed = new();

        public FrameTimeOut(double seconds) => Count(seconds).Forget();

        protected override void Dispose(bool disposing)
        {
            lock (disposed)
            {
                disposed.Cancel();
                base.Dispose(disposing);
            }
        }

        private async Task Count(double seconds)
        {
            await UnscaledSeconds(seconds).AsTask(disposed.Token);
            lock (disposed)
            {
                if (!disposed.IsCancellationRequested)
                    Cancel();
            }
        }
    }
}

internal enum WaitKind { NextFrame, EndOfFrame, Seconds, UnscaledSeconds, RealSeconds, Until, Task, Steps }
