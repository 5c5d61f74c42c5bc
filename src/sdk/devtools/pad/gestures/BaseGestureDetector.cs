namespace Lexiglade.Devtools;

/// <summary>Raises its event once a gesture was held long enough. The player must let go before the next time.</summary>
public abstract class BaseGestureDetector : Component
{
    private double gestureElapsed;
    private bool gestureAccepted;

    public event Action? onGestureAccepted;

    public float gestureSecond { get; set; } = .5f;

    protected abstract bool HasGestureInput { get; }

    protected override void OnUpdate()
    {
        if (!HasGestureInput)
        {
            (gestureAccepted, gestureElapsed) = (false, 0);
            return;
        }

        gestureElapsed += Run.Clock.UnscaledDelta;
        if (gestureAccepted || gestureElapsed <= gestureSecond)
            return;

        gestureAccepted = true;
        onGestureAccepted?.Invoke();
    }
}
