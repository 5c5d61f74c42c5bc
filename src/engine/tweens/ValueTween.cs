using System.Numerics;

namespace Lexiglade.Engine;

[Flags]
internal enum Axes { None = 0, X = 1, Y = 2, Z = 4, W = 8, XY = X | Y, XYZ = XY | Z, All = XYZ | W }

/// <summary>Moves one property, and of it only its own axes, from where it is when the tween first moves.</summary>
public sealed class ValueTween : Tween
{
    private readonly Property property;
    private Axes axes;
    private Vector4 given, start, end;
    private Vector4? from, beforeAtOnce;
    private bool relative, hasValues;

    /// <summary>Steps of its own sequence that took over while it moved. It gets its axes back when a loop takes them back.</summary>
    private List<ValueTween>? laterSteps;

    internal ValueTween(object? target, Property property, Axes axes, Vector4 to, double seconds) : base(target)
    {
        (this.property, this.axes, given) = (property, axes, to);
        Duration = Math.Max(0, seconds);
        Reconsider();
    }

    public override double Duration { get; }

    /// <summary>The value between start and end at a share of the way, where that is no straight line.</summary>
    internal Func<Vector4, Vector4, float, Vector4>? Course { get; init; }

    /// <summary>An angle that is reached the short way round.</summary>
    internal bool ShortestTurn { get; init; }

    /// <summary>It ends where it began.</summary>
    internal bool IsPunch { get; init; }

    /// <summary>The value given is a difference, not an end.</summary>
    public ValueTween Relative()
    {
        relative = true;
        Reconsider();
        return this;
    }

    /// <summary>Jumps to the value given, at once, and goes from there to where it was.</summary>
    public ValueTween From()
    {
        TakeBackAtOnce();
        var now = property.Get(Target);
        (var first, given, relative) = (relative ? now + given : given, now, false);
        return StartAt(first);
    }

    /// <summary>Jumps to this value at once, and goes from there.</summary>
    public ValueTween From(float value) => StartAt(new Vector4(value));
    public ValueTween From(Vector2 value) => StartAt(new Vector4(value, 0, 0));
    public ValueTween From(Vector3 value) => StartAt(new Vector4(value, 0));
    public ValueTween From(Color value) => StartAt(new Vector4(value.R, value.G, value.B, value.A));

    /// <summary>Writes no more, but keeps its time.</summary>
    internal void Mute() => axes = Axes.None;

    internal void GiveWayTo(ValueTween newer)
    {
        if (newer == this || Target != newer.Target || property.Name == null || property.Name != newer.property.Name)
            return;

        // Or each punch that breaks into another would leave its target a little further from its rest.
        if (IsPunch && newer.IsPunch && IsPlaying && !IsAtEnd && axes != Axes.None)
            newer.end = end;

        if (Root != newer.Root)
            axes &= ~newer.axes;
        else if (!IsAtEnd && !(laterSteps ??= []).Contains(newer))
            laterSteps.Add(newer);
    }

    /// <summary>One without a duration has written inside its call: older tweens end by it, and what was set since then stays.</summary>
    internal void SettleAtOnce()
    {
        if (beforeAtOnce == null || !IsPlaying)
            return;

        TakeValues();
        Mute();
    }

    internal override void Forget()
    {
        base.Forget();
        hasValues = false;
    }

    // No duration means at once, inside the call. Only a moment later may it turn out to be delayed, relative or a step.
    internal override void Reconsider()
    {
        TakeBackAtOnce();
        if (Duration > 0 || Pause > 0 || Holder != null || hasValues)
            return;

        beforeAtOnce = property.Get(Target);
        Runner.NoteAtOnce(this);
        Write(relative ? beforeAtOnce.Value + given : given);
    }

    private protected override void Show(double time, int inRound, bool reached, bool silent)
    {
        if (IsOrphan)
            return;

        if (!hasValues)
            TakeValues();

        float share = Duration > 0 ? (Easing ?? default).At((float)(time / Duration), (float)Duration) : reached ? 1 : 0;
        var value = Course?.Invoke(start, end, share) ?? (share == 1 ? end : start + (end - start) * share);
        Write(LoopKind == LoopKind.AddUp ? value + (end - start) * inRound : value);
    }

    private void TakeValues()
    {
        start = from ?? beforeAtOnce ?? property.Get(Target);
        end = relative ? start + given : given;
        if (ShortestTurn && !relative)
            start.X = end.X - MathF.IEEERemainder(end.X - start.X, 360);

        (hasValues, beforeAtOnce) = (true, null);
        laterSteps?.Clear();
        Runner.TakeOver(this);
    }

    private ValueTween StartAt(Vector4 value)
    {
        TakeBackAtOnce();
        from = value;
        Write(value);
        Reconsider();
        return this;
    }

    private void TakeBackAtOnce()
    {
        if (beforeAtOnce is { } before)
            Write(before);

        beforeAtOnce = null;
    }

    private void Write(Vector4 value)
    {
        var own = axes;
        for (int i = 0; i < laterSteps?.Count; i++)
            own &= laterSteps[i].HasStarted ? ~laterSteps[i].axes : own;

        if (own == Axes.None || IsOrphan)
            return;

        var whole = own == Axes.All ? value : property.Get(Target);
        for (int i = 0; i < 4; i++)
        {
            if (((int)own >> i & 1) != 0)
                whole[i] = value[i];
        }

        property.Set(Target, whole);
    }
}
