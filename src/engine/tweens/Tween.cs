using System.Runtime.CompilerServices;

namespace Lexiglade.Engine;

public enum LoopKind { Restart, BackAndForth, AddUp }

/// <summary>A change over time. It plays from the frame that made it, on game time, also on inactive objects.</summary>
/// <remarks>Its settings are the methods of <see cref="TweenSettings"/>.</remarks>
public abstract class Tween
{
    public const int Endless = -1;

    private readonly TweenRunner runner = Run.State<TweenRunner>();
    private readonly double bornAt, bornAtUnscaled;
    private TaskCompletionSource? finished;
    private bool ended, started, atEnd, completing;
    private double shown, rested;
    private double? restsAt;
    private int round;

    private protected Tween(object? target)
    {
        Target = target;
        (bornAt, bornAtUnscaled) = (runner.Clock.Time, runner.Clock.UnscaledTime);
        runner.Add(this);
    }

    public object? Target { get; }

    /// <summary>Seconds of one round.</summary>
    public abstract double Duration { get; }

    /// <summary>False once it has ended or was killed; a step lives as long as its sequence.</summary>
    public bool IsPlaying => !Root.ended;

    /// <summary>Ends when the tween does: completed, killed, or with its target destroyed.</summary>
    public Task Finished => Root.ended ? Task.CompletedTask : (Root.finished ??= new TaskCompletionSource()).Task;

    internal object? Key { get; set; }
    internal double Pause { get; set; }
    internal int Rounds { get; set; } = 1;
    internal LoopKind LoopKind { get; set; }
    internal Ease? Easing { get; set; }
    internal bool IsUnscaled { get; set; }
    internal bool IsAmbient { get; set; }
    internal Action? Starting { get; set; }
    internal Action? Updated { get; set; }
    internal Action? Completed { get; set; }
    internal Sequence? Holder { get; set; }

    internal Tween Root => Holder?.Root ?? this;
    internal TweenRunner Runner => runner;

    /// <summary>Delay and all rounds; an endless loop counts as one.</summary>
    internal double Length => Pause + Duration * Math.Max(Rounds, 1);

    internal virtual bool IsOrphan => Target is SceneObject { IsDestroyed: true } or Component { IsDestroyed: true };

    private protected bool HasStarted => started;
    private protected bool IsAtEnd => atEnd;

    private double Age => (IsUnscaled ? runner.Clock.UnscaledTime - bornAtUnscaled : runner.Clock.Time - bornAt) - rested;
    private bool IsResting => Age >= restsAt - Clock.Tolerance;
    private bool IsEndless => Rounds < 0 && Holder == null && Duration > 0;

    /// <summary>The values stay as they are, and no callback runs.</summary>
    public void Kill()
    {
        if (Root.End())
            Root.finished?.TrySetResult();
    }

    /// <summary>
    /// The values jump to the end and the tween's own completion callback runs; calls that wait inside a sequence do not.
    /// </summary>
    public void Complete()
    {
        var root = Root;
        if (root.IsOrphan)
            root.Kill();

        if (root.ended || root.completing)
            return;

        if (root.IsEndless)
            (root.Rounds, root.round) = (1, 0);

        root.completing = true;
        Log.Guard(static tween => tween.Seek(tween.Length, silent: true), root);
        root.Finish();
    }

    public TaskAwaiter GetAwaiter() => Finished.GetAwaiter();

    public static implicit operator Wait(Tween tween) => tween.Finished;

    internal void Step()
    {
        if (IsAmbient)
            RestWithAmbient();

        if (IsOrphan)
            Kill();
        else
            Seek(IsResting ? restsAt!.Value : Age, silent: false);

        if (atEnd)
            Finish();
    }

    /// <summary>Real seconds until it changes anything.</summary>
    internal double NextDue() =>
        IsResting ? double.PositiveInfinity : DueAfter(Age) / (IsUnscaled ? 1 : Math.Max(runner.Clock.Scale, 1e-9));

    internal double DueAfter(double time) => atEnd ? double.PositiveInfinity : time < Pause ? Pause - time : RestsFor(shown, Backwards);

    /// <summary>Shows the state at a time since its start, delay included. A sequence also takes its steps back.</summary>
    internal void Seek(double time, bool silent)
    {
        time -= Pause;
        bool over = !IsEndless && time >= Length - Pause - Clock.Tolerance;
        bool begun = over || time > Clock.Tolerance;
        if ((!begun && !started) || (over && atEnd))
            return;

        if (!started)
        {
            started = true;
            Call(Starting, silent);
        }

        time = Math.Max(time, 0);
        int wanted = over ? Math.Max(Rounds, 1) - 1 : Duration > 0 ? (int)(time / Duration) : 0;
        PassRounds(wanted, silent);
        if (!IsPlaying)
            return;

        started = begun;
        double within = over ? Duration : time - round * Duration;
        Show(shown = Backwards ? Duration - within : within, round, reached: begun, silent);
        atEnd = over;
        Call(Updated, silent);
        if (over && Holder != null)
            Call(Completed, silent);
    }

    /// <summary>Forgets that it ran, without touching a value: its next start takes the values of that moment.</summary>
    internal virtual void Forget() => (started, atEnd, shown, round) = (false, false, 0, 0);

    /// <summary>A setting was changed, or the tween became a step of a sequence.</summary>
    internal virtual void Reconsider() { }

    /// <summary>Shows a time within one round. <paramref name="reached"/> is false when it was taken back to before its start.</summary>
    private protected abstract void Show(double time, int inRound, bool reached, bool silent);

    /// <summary>One round is over and the next begins at the start again.</summary>
    private protected virtual void BeginRound() { }

    private protected virtual double RestsFor(double time, bool backwards) => 0;

    private bool Backwards => LoopKind == LoopKind.BackAndForth && round % 2 == 1;

    // It plays on to where it began, and there its time stands still.
    private void RestWithAmbient()
    {
        if (Ambient.Strength > 0 || !IsEndless)
        {
            restsAt = null;
            return;
        }

        double lap = LoopKind == LoopKind.BackAndForth ? 2 * Duration : Duration;
        restsAt ??= Pause + lap * Math.Max(0, Math.Ceiling((Age - Pause) / lap)) + Clock.Tolerance;
        rested += Math.Max(0, Age - restsAt.Value);
    }

    private void PassRounds(int wanted, bool silent)
    {
        for (; round < wanted && IsPlaying; round++)
        {
            Show(Backwards ? 0 : Duration, round, reached: !Backwards, silent);
            if (LoopKind != LoopKind.BackAndForth && IsPlaying)
                BeginRound();
        }

        round = wanted;
    }

    private void Call(Action? callback, bool silent)
    {
        if (callback != null && !silent && IsPlaying)
            Log.Guard(callback);
    }

    // It has ended before its callback runs: that may well kill it, or give its target new tweens.
    private void Finish()
    {
        if (!End())
            return;

        Log.Guard(Completed);
        finished?.TrySetResult();
    }

    private bool End() => !ended && (ended = true);
}
