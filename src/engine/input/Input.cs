using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>What the player does in this frame. It stays the same from the frame's first step to its last.</summary>
public static class Input
{
    /// <summary>The pointer went down in this frame.</summary>
    public static bool PointerDown => Own.Pointer.WentDown && !Own.PressIsModal;

    /// <summary>From the frame in which it goes down to the last one before it goes up.</summary>
    public static bool PointerHeld => Own.Pointer.IsHeld && !Own.PressIsModal;

    /// <summary>The pointer went up in this frame, or the window lost it.</summary>
    public static bool PointerUp => Own.Pointer.WentUp && !Own.PressIsModal;

    /// <summary>The right button went down in this frame. Controls do not react to it.</summary>
    public static bool RightDown => Own.Pointer.RightWentDown && Modal == null;

    public static bool RightHeld => Own.Pointer.RightIsHeld;

    /// <summary>The pointer is in the window, and not held.</summary>
    public static bool PointerHovers => Own.Pointer is { IsPresent: true, IsHeld: false };

    /// <summary>In screen points; beside the stage it is less than 0 or more than <see cref="View.ScreenSize"/>.</summary>
    public static Vector2 PointerPosition => Own.Pointer.Position;

    public static Vector2 PointerInWorld => View.ScreenToWorld(PointerPosition);

    /// <summary>The pointer as touch number 0, even if it is the mouse. It is still there in the frame in which it ends.</summary>
    public static Touch? Touch => Own.PressIsModal ? null : Own.Pointer.Touch;

    /// <summary>The fingers on the glass, the held pointer among them.</summary>
    public static int TouchCount => (Own.Pointer.IsHeld ? 1 : 0) + Own.Pointer.FurtherFingers;

    /// <summary>The fingers beside the pointer, from the first that came down. One that was lifted in this frame is still among them.</summary>
    public static ReadOnlySpan<Touch> FurtherTouches => Own.PressIsModal ? [] : Own.Pointer.FurtherTouches;

    /// <summary>The screen point at which a second finger came down in this frame.</summary>
    public static Vector2? SecondTouchBegan =>
        Modal == null && FurtherTouches is [{ Phase: TouchPhase.Began } second, ..] ? second.Position : null;

    /// <inheritdoc cref="InputEvent.Wheel"/>
    public static Vector2 Wheel => Modal == null ? Own.Pointer.Wheel : Vector2.Zero;

    public static string TypedText => Own.Keys.Typed;

    /// <summary>What was held beside the key that went down last.</summary>
    public static KeyModifiers Modifiers => Own.Keys.Modifiers;

    /// <summary>The back key went down in this frame, and no one has used it yet.</summary>
    public static bool BackPressed => KeyPressed(Key.Escape);

    /// <summary>The back key went up in this frame, and no one has used that press.</summary>
    public static bool BackReleased => KeyReleased(Key.Escape);

    /// <summary>The back key is held, even if its press was used. Code that used the press can wait for the release by this.</summary>
    public static bool BackIsDown => Own.Keys.BackIsDown;

    /// <summary>The control that was pressed last, or chosen by code. It gets the keys and the typed text.</summary>
    public static Control? Selected { get => Own.Selected; set => Own.Select(value); }

    /// <summary>The panel that gets all keys, if one is shown.</summary>
    public static Modal? Modal => Own.Modal;

    /// <summary>For the host: where on the screen the player writes, or null if no field is selected.</summary>
    public static Rect? TextArea => Selected is { WantsText: true } writer ? ToScreen(writer.Owner.WorldRect) : null;

    /// <summary>For the host: the cursor that suits what lies under the pointer.</summary>
    public static CursorShape Cursor => Own.Router.Cursor;

    /// <summary>The object under the pointer when that was last checked.</summary>
    public static SceneObject? Hovered => Own.Router.Hovered;

    /// <summary>For the host: whether some events still wait for a frame.</summary>
    public static bool HasWaitingEvents => Own.HasWaitingEvents;

    private static InputSystem Own => Run.State<InputSystem>();

    public static bool KeyPressed(Key key) => Own.Keys.WentDown(key);
    public static bool KeyReleased(Key key) => Own.Keys.WentUp(key);

    /// <summary>
    /// Takes the press of a key. Returns true for the first caller in the frame in which the key went down. Other code then sees neither
    /// the press nor the release.
    /// </summary>
    public static bool Use(Key key) => Own.Keys.Use(key);

    /// <inheritdoc cref="Use"/>
    public static bool UseBack() => Use(Key.Escape);

    /// <summary>For the host, on the main thread: queues an event for the next frame that has room for it.</summary>
    public static void Send(InputEvent happened) => Own.Send(happened);

    /// <summary>Ends writing, and also a press or a drag that has begun. A cover that takes the pointer stops only new presses.</summary>
    /// <remarks>Does nothing while a <see cref="Modal"/> panel is shown, because that lies above any cover.</remarks>
    public static void Interrupt()
    {
        if (Modal != null)
            return;

        Selected = null;
        if (Own.Pointer.IsHeld)
            Own.LetGo();
    }

    /// <summary>Returns the topmost object that takes the pointer at a screen point, even if it has no handler.</summary>
    public static SceneObject? HitAt(Vector2 point) => Own.Router.HitAt(point);

    /// <summary>The object that a click at a screen point would go to.</summary>
    public static SceneObject? ClickTargetAt(Vector2 point) => PointerRouter.ClickTarget(HitAt(point));

    private static Rect ToScreen(Rect world) => Rect.Between(View.WorldToScreen(world.Min), View.WorldToScreen(world.Max));
}
