namespace Lexiglade.Devtools;

/// <summary>The right mouse button, held.</summary>
public sealed class RightClickGestureDetector : BaseGestureDetector
{
    protected override bool HasGestureInput => Input.RightHeld;
}
