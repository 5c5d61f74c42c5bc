using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Turns what the pointer does into enter, exit, press, release, click, drag and wheel for the objects under it.</summary>
internal sealed class PointerRouter
{
    /// <summary>How far a held pointer must move before a drag starts, in layout units.</summary>
    private const float DragDistance = 10;

    /// <summary>
    /// After moving this far, a press is no click any more. That holds even if no handler takes the drag, because a page that polls may
    /// follow the pointer.
    /// </summary>
    private const float SlipDistance = 40;

    /// <summary>How often to check what lies under a pointer that does not move, in seconds. Objects can move below it.</summary>
    private const double LookAgainAfter = .1;

    /// <summary>The longest time in seconds from a click to the second press of a double click.</summary>
    private const double DoubleClickSeconds = .3;

    private readonly HitTest hitTest = new();
    private readonly List<SceneObject> entered = [];
    private SceneObject? pressedOn, pressed, clicked, dragged;
    private Vector2 pressPosition;
    private double nextLook;
    private (SceneObject? Target, Vector2 Position, double Time) lastClick;

    public SceneObject? Hovered { get; private set; }

    /// <summary>The pointer is held and has not been dragged.</summary>
    public bool IsTap { get; private set; }

    public CursorShape Cursor => dragged == null ? ClickTarget(Hovered)?.Get<IClickHandler>()?.Cursor ?? default : default;

    public static SceneObject? ClickTarget(SceneObject? hit) =>
        Handlers<IClickHandler>.Nearest(hit, 0, static (handler, _) => handler.TakesClick);

    public SceneObject? HitAt(Vector2 point) => hitTest.At(point);

    public void Route(PointerState state)
    {
        if (state.WentDown)
            pressPosition = state.Position;

        bool looks = MustLook(state);
        if (looks)
            (Hovered, nextLook) = (state.IsPresent ? HitAt(state.Position) : null, Run.Clock.UnscaledTime + LookAgainAfter);

        var pointer = new PointerEvent(Hovered, state.Position, pressPosition, state.Delta, state.Velocity);
        if (looks)
            Hover(pointer);

        if (state.WentDown)
            Press(pointer);
        else if (state.WentUp)
            Release(pointer, state.WasLost);
        else if (state.IsHeld && state.Delta != Vector2.Zero)
            Drag(pointer);

        if (state.Wheel != Vector2.Zero)
            Turn(state.Wheel, state.Position);
    }

    private bool MustLook(PointerState state)
    {
        if (!state.IsPresent)
            return Hovered != null;

        if (state.WentDown || state.WentUp || state.Wheel != Vector2.Zero)
            return true;

        return dragged == null && (state.Delta != Vector2.Zero || Hovered is { IsShown: false }
            || (Ambient.Strength > 0 && Run.Clock.UnscaledTime >= nextLook));
    }

    private void Hover(in PointerEvent pointer)
    {
        for (int i = entered.Count - 1; i >= 0; i--)
        {
            var left = entered[i];
            if (Hovered?.IsWithin(left) == true)
                continue;

            entered.RemoveAt(i);
            Handlers<IHoverHandler>.Tell(left, pointer, static (handler, p) => handler.OnPointerExit(p));
        }

        for (var at = Hovered; at != null; at = at.Parent)
        {
            if (entered.Contains(at))
                continue;

            entered.Add(at);
            Handlers<IHoverHandler>.Tell(at, pointer, static (handler, p) => handler.OnPointerEnter(p));
        }
    }

    private void Press(in PointerEvent pointer)
    {
        (pressedOn, IsTap) = (Hovered, true);
        for (var at = pressedOn; at != null; at = at.Parent)
            Handlers<IDragHandler>.Tell(at, this, static (handler, router) => router.IsTap &= !handler.Catch());

        clicked = ClickTarget(pressedOn);
        IsTap &= !IsMeantForLastTarget(pointer);
        pressed = IsTap ? Handlers<IPressHandler>.Nearest(pressedOn, 0, static (handler, _) => handler.TakesPress) : null;
        Input.Selected = pressed?.Get<Control>();
        Handlers<IPressHandler>.Tell(pressed, pointer, static (handler, p) => handler.OnPress(p));
    }

    /// <summary>
    /// Tells whether the player presses for the second half of a double click, while the first half has put something else under
    /// the pointer. A double click on a popup's button would otherwise also click the page below.
    /// </summary>
    private bool IsMeantForLastTarget(in PointerEvent pointer) =>
        clicked != lastClick.Target && Run.Clock.UnscaledTime - lastClick.Time < DoubleClickSeconds
        && Vector2.Distance(pointer.Position, lastClick.Position) < DragDistance;

    private void Drag(in PointerEvent pointer)
    {
        float distance = pointer.Travel.Length();
        IsTap &= distance < SlipDistance;
        if (dragged == null && distance >= DragDistance)
            OfferDrag(pointer);

        Handlers<IDragHandler>.Tell(dragged, pointer, static (handler, p) => handler.OnDrag(p));
    }

    private void OfferDrag(in PointerEvent pointer)
    {
        dragged = Handlers<IDragHandler>.Nearest(pressedOn, pointer, static (handler, p) => handler.TakesDrag(p));
        if (dragged == null)
            return;

        IsTap = false;
        if (pressed != dragged)
            EndPress(pointer);

        Handlers<IDragHandler>.Tell(dragged, pointer, static (handler, p) => handler.OnBeginDrag(p));
    }

    private void Release(in PointerEvent pointer, bool lost)
    {
        var target = IsTap && !lost && clicked == ClickTarget(Hovered) ? clicked : null;
        EndPress(pointer);
        if (target != null)
            lastClick = (target, pointer.Position, Run.Clock.UnscaledTime);

        Handlers<IClickHandler>.Tell(target, pointer, static (handler, p) =>
        {
            if (handler.TakesClick)
                handler.OnClick(p);
        });

        Handlers<IDragHandler>.Tell(dragged, pointer, static (handler, p) => handler.OnEndDrag(p));
        (pressedOn, clicked, dragged, IsTap, nextLook) = (null, null, null, false, 0);
    }

    private void EndPress(in PointerEvent pointer)
    {
        Handlers<IPressHandler>.Tell(pressed, pointer, static (handler, p) => handler.OnRelease(p));
        pressed = null;
    }

    private static SceneObject? WheelTarget(SceneObject? hit) =>
        Handlers<IWheelHandler>.Nearest(hit, 0, static (handler, _) => handler.TakesWheel);

    private void Turn(Vector2 notches, Vector2 point)
    {
        // If nothing under the pointer scrolls, as in the margins of a wide window, this scrolls what lies in the middle of the stage at
        // the same height.
        var target = WheelTarget(Hovered) ?? WheelTarget(HitAt(point with { X = View.ScreenSize.X / 2 }));
        Handlers<IWheelHandler>.Tell(target, notches, static (handler, by) => handler.OnWheel(by));
    }
}
