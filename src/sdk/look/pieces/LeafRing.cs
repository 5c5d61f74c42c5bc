namespace Lexiglade.Look;

/// <summary>Turns a ring of leaves step by step. It never stops, because a still ring would look like a frozen game.</summary>
public sealed class LeafRing : Component
{
    private const double StepSeconds = .1;
    private const int Places = 8;

    protected override void OnUpdate()
    {
        double now = Run.Clock.UnscaledTime;
        Owner.Turned((long)(now / StepSeconds) % Places * 360f / Places);
        Run.WakeIn(StepSeconds - now % StepSeconds);
    }
}
