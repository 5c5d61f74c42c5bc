using System.Numerics;

namespace Lexiglade.Engine;

// Plays the part of the player. Each method queues events as a window does, and runs frames until the game has handled them. Points are
// screen points, as in View.
public partial class HeadlessHost
{
    /// <summary>The screen point in the middle of an object.</summary>
    public static Vector2 CenterOf(SceneObject target) => View.WorldToScreen(target.WorldRect.Center);

    /// <summary>Queues events as if they all came between two frames, and runs frames until the last one was handled.</summary>
    public void Send(params ReadOnlySpan<InputEvent> events)
    {
        Run.Enter();
        foreach (var happened in events)
            Input.Send(happened);

        while (Run is { IsPaused: false, HasEnded: false } && Input.HasWaitingEvents)
            Step();
    }

    public void Press(Vector2 point) => Send(InputEvent.Press(point));
    public void Move(Vector2 point) => Send(InputEvent.Move(point));

    /// <summary>Releases the pointer where it is; it stays there, as a mouse does.</summary>
    public void Release()
    {
        Run.Enter();
        Send(InputEvent.Release(Input.PointerPosition));
    }

    /// <summary>Taps with a finger. Takes two frames, and the click comes in the second. Afterwards there is no pointer.</summary>
    public void Tap(Vector2 point)
    {
        Press(point);
        Lift();
    }

    /// <summary>Taps the middle of an object, whatever lies on top there.</summary>
    public void Tap(SceneObject target)
    {
        Run.Enter();
        Tap(CenterOf(target));
    }

    public void Tap(Component target) => Tap(target.Owner);

    /// <summary>Moves at an even speed and lets go in motion, so a list glides on.</summary>
    public void Swipe(Vector2 from, Vector2 to, double seconds = .3)
    {
        Press(from);
        int frames = Math.Max(1, (int)Math.Round(seconds / FrameSeconds));
        for (int frame = 1; frame <= frames; frame++)
            Move(Vector2.Lerp(from, to, (float)frame / frames));

        Lift();
    }

    /// <summary>Presses the right button for this many seconds.</summary>
    public void Right(Vector2 point, double seconds = 0)
    {
        Send(InputEvent.RightPress(point));
        Wait(seconds);
        Send(InputEvent.RightRelease());
    }

    /// <summary>Positive notches scroll towards the top.</summary>
    public void Wheel(Vector2 point, float notches) => Send(InputEvent.Move(point), InputEvent.Wheel(new Vector2(0, notches)));

    public void Key(Key key, KeyModifiers modifiers = KeyModifiers.None) => Send(InputEvent.KeyDown(key, modifiers), InputEvent.KeyUp(key));
    public void Type(string text) => Send(InputEvent.Typed(text));

    private void Lift()
    {
        Release();
        Input.Send(InputEvent.Leave());
    }
}
