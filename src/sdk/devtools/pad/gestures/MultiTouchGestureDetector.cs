namespace Lexiglade.Devtools;

/// <summary>More than so many fingers on the glass.</summary>
public sealed class MultiTouchGestureDetector : BaseGestureDetector
{
    public int gestureTouchCount { get; set; } = 2;

    protected override bool HasGestureInput => Input.TouchCount > gestureTouchCount;
}
