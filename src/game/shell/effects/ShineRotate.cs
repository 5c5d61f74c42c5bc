namespace Lexiglade.Shell;

/// <summary>Spins its object counter-clockwise. Stops while the player does nothing, so that a page at rest is not drawn.</summary>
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
