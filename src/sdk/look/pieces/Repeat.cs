namespace Lexiglade.Look;

/// <summary>
/// Repeats a motion on the <see cref="Ambient"/> clock. Disable this component to hold the motion, such as under a moving finger.
/// </summary>
public sealed class Repeat(float seconds, Action<float> show) : Component
{
    protected override void OnUpdate()
    {
        show((float)(Ambient.Time / seconds % 1));
        if (Ambient.Strength > 0)
            Run.WakeIn(0);
    }
}
