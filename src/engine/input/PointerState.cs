/*
 * Keeps the main pointer, its right button and the further fingers as one frame sees them. Each
 * frame runs in a fixed order: BeginFrame remembers the old position and resets what lasts one
 * frame, Take applies each event, and MeasureSpeed then turns the finished movement into a
 * velocity. Movement is the distance between the position now and the one at BeginFrame, so
 * several moves in a frame add up to one.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>The state of the pointer in this frame, and of the fingers beside it.</summary>
internal sealed class PointerState
{
    /// <summary>Speed is measured over this many seconds: long enough to even out jitter, short enough to notice a halt.</summary>
    private const float SpeedSpan = .08f;

    /// <summary>
    /// The latest steps of the present hold, oldest first, each with its frame's length.
    /// </summary>
    private readonly Queue<(Vector2 Way, float Seconds)> trail = new();
    private readonly List<Touch> fingers = [];
    private Vector2 before;

    public Vector2 Position { get; private set; }
    public Vector2 Wheel { get; private set; }

    /// <summary>Screen points a second, while it is held and in the frame of its release.</summary>
    public Vector2 Velocity { get; private set; }

    public bool IsPresent { get; private set; }
    public bool IsHeld { get; private set; }
    public bool WentDown { get; private set; }
    public bool WentUp { get; private set; }

    public bool RightIsHeld { get; private set; }
    public bool RightChanged { get; private set; }
    public bool RightWentDown => RightIsHeld && RightChanged;

    public int FurtherFingers => fingers.Count(static finger => finger.Phase != TouchPhase.Ended);
    public ReadOnlySpan<Touch> FurtherTouches => CollectionsMarshal.AsSpan(fingers);

    /// <summary>Whether it went up only because the player left the window. That is no click.</summary>
    public bool WasLost { get; private set; }

    /// <summary>
    /// Zero in the frame of a press, because a finger can come down far from where the last one
    /// left, and that jump is no movement.
    /// </summary>
    public Vector2 Delta => WentDown ? Vector2.Zero : Position - before;

    /// <summary>Whether it is held at a point where no frame has seen it held yet.</summary>
    public bool HasUnseenHold => IsHeld && (WentDown || Position != before);

    /// <summary>
    /// Presents the main pointer as finger 0. It still exists in the frame of its release, so that
    /// its end can be seen.
    /// </summary>
    public Touch? Touch => IsHeld || WentUp ? new Touch(0, Phase, Position, Delta) : null;

    private TouchPhase Phase => this switch
    {
        { WentDown: true } => TouchPhase.Began,
        { WentUp: true } => TouchPhase.Ended,
        _ => Position == before ? TouchPhase.Stationary : TouchPhase.Moved,
    };

    public void BeginFrame()
    {
        (before, Wheel, WentDown, WentUp, WasLost) = (Position, Vector2.Zero, false, false, false);
        RightChanged = false;
        // Lifted fingers stay in the list for one frame as Ended, and leave it here.
        fingers.RemoveAll(static finger => finger.Phase == TouchPhase.Ended);
        foreach (ref var finger in CollectionsMarshal.AsSpan(fingers))
            finger = finger with { Phase = TouchPhase.Stationary, Delta = Vector2.Zero };
    }

    /// <summary>Returns whether no frame has seen yet that this finger came down, or where it is now.</summary>
    public bool HasUnseenFinger(int number) =>
        fingers.Exists(finger => finger.Finger == number && finger.Phase is TouchPhase.Began or TouchPhase.Moved);

    public void Take(in InputEvent happened)
    {
        switch (happened.Kind)
        {
            case InputEvent.Kinds.Move:
                (Position, IsPresent) = (happened.Point, true);
                break;
            case InputEvent.Kinds.Press when !IsHeld:
                (IsHeld, WentDown) = (true, true);
                break;
            case InputEvent.Kinds.Release when IsHeld:
                (IsHeld, WentUp) = (false, true);
                break;
            // Both cases share one toggle. The guards let it run only when the button really
            // changes.
            case InputEvent.Kinds.RightPress when !RightIsHeld:
            case InputEvent.Kinds.RightRelease when RightIsHeld:
                (RightIsHeld, RightChanged) = (!RightIsHeld, true);
                break;
            case InputEvent.Kinds.FingerDown:
                fingers.Add(new Touch(happened.Finger, TouchPhase.Began, happened.Point, Vector2.Zero));
                break;
            case InputEvent.Kinds.FingerMove or InputEvent.Kinds.FingerUp:
                Change(happened);
                break;
            // The right side of the assignment is read first, so a held pointer counts as both
            // gone up and lost, while one that was not held reports neither.
            case InputEvent.Kinds.LetGo:
                RightIsHeld = false;
                fingers.Clear();
                (WentUp, WasLost, IsHeld, IsPresent) = (IsHeld, IsHeld, false, false);
                break;
            case InputEvent.Kinds.Leave:
                IsPresent = false;
                break;
            case InputEvent.Kinds.Wheel:
                (Wheel, IsPresent) = (Wheel + happened.Point, true);
                break;
        }
    }

    /// <summary>
    /// Averages the movement over the latest steps. A new press or a lost pointer starts from
    /// nothing.
    /// </summary>
    public void MeasureSpeed(float seconds)
    {
        if (WentDown || WasLost)
        {
            trail.Clear();
            Velocity = Vector2.Zero;
            return;
        }

        // After a release the last velocity stays, so the release can still be read as a flick. A
        // frame without length adds no step, which also keeps the span above zero for the
        // division.
        if (!IsHeld || seconds <= 0)
            return;

        trail.Enqueue((Delta, seconds));
        var (way, span) = (Vector2.Zero, 0f);
        foreach (var step in trail)
            (way, span) = (way + step.Way, span + step.Seconds);

        // Drops old steps as long as the rest still cover the span. With four steps of .03 s, the
        // first goes because .09 s remain. The next stays, as only .06 s would. The newest step is
        // never dropped.
        while (span - trail.Peek().Seconds >= SpeedSpan)
        {
            var oldest = trail.Dequeue();
            (way, span) = (way - oldest.Way, span - oldest.Seconds);
        }

        Velocity = way / span;
    }

    private void Change(in InputEvent happened)
    {
        foreach (ref var finger in CollectionsMarshal.AsSpan(fingers))
        {
            // A number can come down again in the frame in which it was lifted. The ended entry
            // must then stay as it is.
            if (finger.Finger != happened.Finger || finger.Phase == TouchPhase.Ended)
                continue;

            // A finger that began in this frame stays Began however far it moves. Deltas add up:
            // from 10 to 14 and on to 17 gives 4, then 7.
            finger = happened.Kind == InputEvent.Kinds.FingerUp ? finger with { Phase = TouchPhase.Ended } : finger with
            {
                Phase = finger.Phase == TouchPhase.Began ? TouchPhase.Began : TouchPhase.Moved,
                Position = happened.Point,
                Delta = finger.Delta + happened.Point - finger.Position,
            };
        }
    }
}
