using System.Numerics;

namespace Lexiglade.Engine;

[Flags]
internal enum Axes { None = 0, X = 1, Y = 2, Z = 4, W = 8, XY = X | Y, XYZ = XY | Z, All = XYZ | W }

/// <summary>Moves one property of a target, or only some of its axes. It starts from the value at the first movement.</summary>
public sealed class ValueTween : Tween
{
    private readonly Property property;
    private Axes axes;
    private Vector4 given, start, end;
    private Vector4? from, beforeAtOnce;
    private bool relative, hasValues;

    /// <summary>Later steps of the same sequence with the same axes. If a loop goes back before them, this tween writes again.</summary>
    private List<ValueTween>? laterSteps;

    internal ValueTween(object? target, Property property, Axes axes, Vector4 to, double seconds) : base(target)
    {
        (this.property, this.axes, given) = (property, axes, to);
        Duration = Math.Max(0, seconds);
        Reconsider();
    }

    public override double Duration { get; }

    /// <summary>Returns the value between start and end at a share of the way. Null for a straight line.</summary>
    internal Func<Vector4, Vector4, float, Vector4>? Course { get; init; }

    /// <summary>Whether the value is an angle that turns the short way round.</summary>
    internal bool ShortestTurn { get; init; }

    /// <summary>Whether the tween ends where it began.</summary>
    internal bool IsPunch { get; init; }

    /// <summary>Treats the given value as a difference, not as the end.</summary>
    public ValueTween Relative()
    {
        relative = true;
        Reconsider();
        return this;
    }

    /// <summary>Jumps to the given value at once, and moves from there to the present one.</summary>
    public ValueTween From()
    {
        TakeBackAtOnce();
        var now = property.Get(Target);
        (var first, given, relative) = (relative ? now + given : given, now, false);
        return StartAt(first);
    }

    /// <summary>Jumps to this value at once, and starts from there.</summary>
    public ValueTween From(float value) => StartAt(new Vector4(value));
    public ValueTween From(Vector2 value) => StartAt(new Vector4(value, 0, 0));
    public ValueTween From(Vector3 value) => StartAt(new Vector4(value, 0));
    public ValueTween From(Color value) => StartAt(new Vector4(value.R, value.G, value.B, value.A));

    /// <summary>Stops writing values, but plays on to the end.</summary>
    internal void Mute() => axes = Axes.None;

    internal void GiveWayTo(ValueTween newer)
    {
        if (newer == this || Target != newer.Target || property.Name == null || property.Name != newer.property.Name)
            return;

        // A punch that interrupts another one ends where the first would have ended. Otherwise the target would drift away.
        if (IsPunch && newer.IsPunch && IsPlaying && !IsAtEnd && axes != Axes.None)
            newer.end = end;

        if (Root != newer.Root)
            axes &= ~newer.axes;
        else if (!IsAtEnd && !(laterSteps ??= []).Contains(newer))
            laterSteps.Add(newer);
    }

    /// <summary>
    /// Ends a tween without a duration. It wrote its value inside the call that made it, so a value that was set since then stays. Older
    /// tweens of the same numbers end.
    /// </summary>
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

    // A tween without a duration writes its value inside the call that makes it. Later settings may delay it, make it relative or make it a
    // step. Its value is then taken back.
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
