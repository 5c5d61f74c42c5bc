namespace Lexiglade.Engine;

/// <summary>Steps the tweens of a run.</summary>
internal sealed class TweenRunner
{
    public void Step() { }
    public double NextDue() => double.PositiveInfinity;
}
