namespace Lexiglade.Engine;

/// <summary>Adds up the voices of a run.</summary>
internal sealed class Mixer
{
    public void Step() { }
    public void Pause(bool paused) { }
}
