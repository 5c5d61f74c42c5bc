namespace Lexiglade.Devtools;

/// <summary>Tells once when a gesture has been held long enough, and again only after it was let go.</summary>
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
