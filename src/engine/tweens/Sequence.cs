namespace Lexiglade.Engine;

/// <summary>Tweens and calls on a common timeline. A step takes its start value when it begins.</summary>
/// <param name="target">
/// <see cref="Tweens"/> finds the sequence by its target, and destroying the target ends it. Without a target, the sequence ends when
/// everything that it moves is destroyed.
/// </param>
public sealed class Sequence(object? target = null) : Tween(target)
{
    private readonly List<(double At, Tween Tween)> steps = [];
    private double length, lastAppended, shown;

    public override double Duration => length;

    internal override bool IsOrphan
    {
        get
        {
            if (Target != null)
                return base.IsOrphan;

            bool any = false;
            foreach (var (_, step) in steps)
            {
                if (step is not CallStep && !(any = step.IsOrphan))
                    return false;
            }

            return any;
        }
    }

    /// <summary>Adds a step after all others.</summary>
    public Sequence Append(Tween step) => Insert(lastAppended = length, step);

    /// <summary>Adds a step that begins together with the last appended one.</summary>
    public Sequence Join(Tween step) => Insert(lastAppended, step);

    public Sequence Wait(double seconds)
    {
        lastAppended = length;
        length += Math.Max(0, seconds);
        return this;
    }

    public Sequence Call(Action action) => Append(new CallStep { Completed = action });
    public Sequence Call(double at, Action action) => Insert(at, new CallStep { Completed = action });

    public Sequence Insert(double at, Tween step)
    {
        if (step.Holder != null || step == this)
            throw new InvalidOperationException("A tween can be a step of one sequence only.");

        step.Holder = this;
        step.Reconsider();
        steps.Insert(steps.FindLastIndex(other => other.At + other.Tween.Pause <= at + step.Pause) + 1, (at, step));
        length = Math.Max(length, at + step.Length);
        return this;
    }

    internal IEnumerable<ValueTween> Leaves() => steps.SelectMany(step => step.Tween switch
    {
        Sequence inner => inner.Leaves(),
        ValueTween leaf => [leaf],
        _ => [],
    });

    internal override void Forget()
    {
        base.Forget();
        ForgetSteps();
    }

    private protected override void Show(double time, int inRound, bool reached, bool silent)
    {
        if (Easing is { } ease && length > 0)
            time = length * ease.At((float)(time / length), (float)length);

        if (!reached)
            time = -1;

        // On the way back, the earlier steps write last, so that their values stay, and no callback runs.
        bool back = time < shown;
        shown = time;
        for (int i = 0; i < steps.Count && IsPlaying; i++)
        {
            var (at, step) = steps[back ? ^(i + 1) : i];
            step.Seek(time - at, silent || back);
        }
    }

    private protected override void BeginRound()
    {
        if (LoopKind == LoopKind.AddUp)
            ForgetSteps();
        else
            Show(0, 0, reached: false, silent: true);
    }

    private protected override double RestsFor(double time, bool backwards)
    {
        if (backwards || Easing != null)
            return 0;

        double rest = length - time;
        foreach (var (at, step) in steps)
            rest = Math.Min(rest, step.DueAfter(time - at));

        return rest;
    }

    private void ForgetSteps()
    {
        shown = 0;
        foreach (var (_, step) in steps)
            step.Forget();
    }

    private sealed class CallStep() : Tween(null)
    {
        public override double Duration => 0;

        private protected override void Show(double time, int inRound, bool reached, bool silent) { }
    }
}
