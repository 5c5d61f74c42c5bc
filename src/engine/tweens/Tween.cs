using System.Runtime.CompilerServices;

namespace Lexiglade.Engine;

public enum LoopKind { Restart, BackAndForth, AddUp }

/// <summary>A change over time. Starts in the frame in which it is made, follows game time, and also works on inactive objects.</summary>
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

    /// <summary>False once the tween has ended or was killed. A step plays for as long as its sequence.</summary>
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

    /// <summary>The duration of the delay and all rounds. An endless loop counts as one round.</summary>
    internal double Length => Pause + Duration * Math.Max(Rounds, 1);

    internal virtual bool IsOrphan => Target is SceneObject { IsDestroyed: true } or Component { IsDestroyed: true };

    private protected bool HasStarted => started;
    private protected bool IsAtEnd => atEnd;

    private double Age => (IsUnscaled ? runner.Clock.UnscaledTime - bornAtUnscaled : runner.Clock.Time - bornAt) - rested;
    private bool IsResting => Age >= restsAt - Clock.Tolerance;
    private bool IsEndless => Rounds < 0 && Holder == null && Duration > 0;

    /// <summary>Ends the tween. The values stay as they are, and no callback runs.</summary>
    public void Kill()
    {
        if (Root.End())
            Root.finished?.TrySetResult();
    }

    /// <summary>Jumps to the end. The tween's own completion callback runs, but calls that wait inside a sequence do not.</summary>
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

    /// <summary>Real seconds until the tween next changes anything.</summary>
    internal double NextDue() =>
        IsResting ? double.PositiveInfinity : DueAfter(Age) / (IsUnscaled ? 1 : Math.Max(runner.Clock.Scale, 1e-9));

    internal double DueAfter(double time) => atEnd ? double.PositiveInfinity : time < Pause ? Pause - time : RestsFor(shown, Backwards);

    /// <summary>Applies the values for a time since the start, including the delay. A sequence may also go back in time.</summary>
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

    /// <summary>Resets the tween without changing any value. At its next start, it begins with the values of that moment.</summary>
    internal virtual void Forget() => (started, atEnd, shown, round) = (false, false, 0, 0);

    /// <summary>Called when a setting has changed, or when the tween has become a step of a sequence.</summary>
    internal virtual void Reconsider() { }

    /// <summary>Applies the values for a time within one round. If reached is false, the tween went back to before its start.</summary>
    private protected abstract void Show(double time, int inRound, bool reached, bool silent);

    /// <summary>Called when the next round begins at the start again.</summary>
    private protected virtual void BeginRound() { }

    private protected virtual double RestsFor(double time, bool backwards) => 0;

    private bool Backwards => LoopKind == LoopKind.BackAndForth && round % 2 == 1;

    // The tween plays on until it is back at its start, and then waits there.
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

    // The tween ends before its callback runs, because the callback may kill it, or start new tweens of its target.
    private void Finish()
    {
        if (!End())
            return;

        Log.Guard(Completed);
        finished?.TrySetResult();
    }

    private bool End() => !ended && (ended = true);
}
