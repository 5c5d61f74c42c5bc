namespace Lexiglade.Engine;

/// <summary>Takes the host's events, shows them to the game once a frame, and hands the pointer to what lies under it.</summary>
internal sealed class InputSystem
{
    public void Snapshot() { }
    public void Dispatch() { }

    /// <summary>The window lost the player: a held pointer and held keys are released.</summary>
    public void LetGo() { }
}
