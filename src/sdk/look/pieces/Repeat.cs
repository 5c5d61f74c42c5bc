namespace Lexiglade.Look;

/// <summary>One motion that repeats on the ambient clock. Switch it off to hold it, as under a moving finger.</summary>
public sealed class Repeat(float seconds, Action<float> show) : Component
{
    protected override void OnUpdate()
    {
        show((float)(Ambient.Time / seconds % 1));
        if (Ambient.Strength > 0)
            Run.WakeIn(0);
    }
}
