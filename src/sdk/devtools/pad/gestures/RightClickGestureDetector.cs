namespace Lexiglade.Devtools;

/// <summary>Detects a held right mouse button.</summary>
public sealed class RightClickGestureDetector : BaseGestureDetector
{
    protected override bool HasGestureInput => Input.RightHeld;
}
