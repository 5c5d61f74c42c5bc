namespace Lexiglade.Devtools;

/// <summary>Detects more than <see cref="gestureTouchCount"/> fingers on the screen.</summary>
public sealed class MultiTouchGestureDetector : BaseGestureDetector
{
    public int gestureTouchCount { get; set; } = 2;

    protected override bool HasGestureInput => Input.TouchCount > gestureTouchCount;
}
