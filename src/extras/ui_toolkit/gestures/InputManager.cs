using Q7RPlatform.Core;

namespace Lexiglade.UiToolkit;

/// <summary>Tells whoever listens what the pointer and the back key do, for as long as game time runs. Points are screen points.</summary>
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

    /// <summary>In each frame of a press, with where the pointer was before.</summary>
    public static Action<Vector3>? onMousePress { get => Own.Press; set => Own.Press = value; }

    public static Action<Vector3>? onMouseDrag { get => Own.Drag; set => Own.Drag = value; }
    public static Action? onEscape { get => Own.Escape; set => Own.Escape = value; }

    /// <summary>For so many seconds after one back key the next is ignored.</summary>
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

        // A release that came while time stood still was not seen, so a press counts whatever the flag says.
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
