namespace Lexiglade.Shell;

/// <summary>Spins its object against the clock, for as long as the page is not at rest.</summary>
public sealed class ShineRotate(float degreesPerSecond) : Component
{
    protected override void OnUpdate()
    {
        if (Ambient.Strength == 0)
            return;

        Owner.Rotation = (Owner.Rotation + degreesPerSecond * Run.Clock.Delta * Ambient.Strength) % 360;
        Run.WakeIn(0);
    }
}
