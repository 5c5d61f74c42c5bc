using Q7RPlatform.Core;

namespace Lexiglade.UiToolkit;

/// <summary>Calls its listeners for the pointer and the back key, while game time runs. Positions are screen points.</summary>
public sealed class InputManager : SingletonSceneComponent<InputManager>
{
    private sealed class State
    {
        public Action<Vector3>? Down, Up, Press, Drag;
        public Action? Escape;
        public float EscapeInterval = .6f;
    }

    private bool buttonDown;
    private Vector3 mousePosition;
    private double timeEscape;

    public static Action<Vector3>? onMouseDown { get => Own.Down; set => Own.Down = value; }
    public static Action<Vector3>? onMouseUp { get => Own.Up; set => Own.Up = value; }

    /// <summary>Called in each frame of a press, with the pointer's previous position.</summary>
    public static Action<Vector3>? onMousePress { get => Own.Press; set => Own.Press = value; }

    public static Action<Vector3>? onMouseDrag { get => Own.Drag; set => Own.Drag = value; }
    public static Action? onEscape { get => Own.Escape; set => Own.Escape = value; }

    /// <summary>For this many seconds after a back key, the next one is ignored.</summary>
    public static float timeEscapeInterval { get => Own.EscapeInterval; set => Own.EscapeInterval = value; }

    private static State Own => Run.State<State>();

    public static void ResetAndroidEscapeKeyState() => Instance.timeEscape = Run.Clock.Time;

    protected override void OnUpdate()
    {
        if (Run.Clock.Scale <= 0)
            return;

        if (Input.Touch is { } touch)
            Follow(touch.Position.WithZ());

        if (Input.BackReleased && Run.Clock.Time - timeEscape > timeEscapeInterval)
        {
            timeEscape = Run.Clock.Time;
            onEscape?.Invoke();
        }
    }

    private void Follow(Vector3 now)
    {
        var before = mousePosition;

        // Do not check the flag for a press, because a release may have been missed while game time stood still.
        if (Input.PointerDown)
        {
            (buttonDown, mousePosition) = (true, now);
            onMouseDown?.Invoke(now);
        }

        if (Input.PointerUp && buttonDown)
        {
            (buttonDown, mousePosition) = (false, now);
            onMouseUp?.Invoke(now);
        }

        if (!Input.PointerHeld || !buttonDown)
            return;

        onMousePress?.Invoke(mousePosition);
        mousePosition = now;
        if (now != before)
            onMouseDrag?.Invoke(now);
    }
}
