/*
 * Empties SDL's event queue and turns what it finds into changes of the host's own state or into
 * input for the run. PumpEvents offers an event to the window, pointer and key methods in that
 * order, and the first that returns true ends the search and stirs pace. Input for the run goes
 * through Send, which drops it during a pause. Touch handling depends on the order of events,
 * because mouseFinger carries over from one to the next.
 */
using System.Numerics;
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Lexiglade.Engine;

// Passes the events of the window system on to the run. Do not use the surface here: an event may have destroyed it, and the next frame
// gets a new one.
public partial class WindowHost
{
    /// <summary>The finger that SDL also reports as the mouse: the first that came down since the last such finger was lifted.</summary>
    private SDL_FingerID? mouseFinger;

    // SDL puts a marker of its own into the queue, and Sleeper.Wake an event that does not come from the player.
    private static bool HasEvents => SDL_HasEvents((uint)SDL_EVENT_FIRST, (uint)SDL_EVENT_POLL_SENTINEL - 1);

    /// <summary>
    /// Waiting close requests and focus changes are lost with the rest of that range, while
    /// SDL_EVENT_QUIT and key events stay queued.
    /// </summary>
    private static void DropWindowEvents() => SDL_FlushEvents(SDL_EVENT_WINDOW_FIRST, SDL_EVENT_WINDOW_LAST);

    /// <summary>
    /// On a touchpad the finger's position refers to the pad, not to the window, so only direct
    /// devices count.
    /// </summary>
    private static bool IsOnScreen(in SDL_TouchFingerEvent finger) =>
        SDL_GetTouchDeviceType(finger.touchID) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT;

    private unsafe void PumpEvents()
    {
        SDL_Event news;
        // HasEnded is tested before each poll, so once an event ends the run, the later ones stay
        // in the queue.
        while (!run.HasEnded && SDL_PollEvent(&news))
        {
            // The mouse leaving is a window event too, but TakeWindowEvent declines it and so
            // TakePointerEvent gets it. The event from Sleeper.Wake matches nowhere, and so does
            // not stir pace.
            if (TakeWindowEvent(news.Type) || TakePointerEvent(news) || TakeKeyEvent(news))
                pace.Stir();
        }
    }

    private bool TakeWindowEvent(SDL_EventType kind)
    {
        switch (kind)
        {
            case SDL_EVENT_QUIT or SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                run.Close();
                return true;
            case SDL_EVENT_WINDOW_MINIMIZED or SDL_EVENT_WINDOW_HIDDEN:
                GoToBackground(true);
                return true;
            case SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_MAXIMIZED or SDL_EVENT_WINDOW_SHOWN:
                GoToBackground(false);
                return true;
            case SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EVENT_WINDOW_FOCUS_LOST:
                if (kind == SDL_EVENT_WINDOW_FOCUS_GAINED)
                {
                    window.SetTitle(options.Title);
                    // BringForward only asks for the focus, so the second start is answered here,
                    // where it has arrived. Without a call that was taken, this does nothing.
                    secondStart.Answer();
                }

                run.Focus(kind == SDL_EVENT_WINDOW_FOCUS_GAINED);
                return true;
            case SDL_EVENT_WINDOW_EXPOSED or SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                drawEverything = true;
                return true;
            case SDL_EVENT_WINDOW_MOVED or SDL_EVENT_WINDOW_RESIZED:
                window.NotePlace();
                return true;
            case SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                MatchDisplay();
                return true;
            default:
                return false;
        }
    }

    // While a button is held, SDL captures the mouse. So a swipe goes on outside the window, and its release is reported.
    private bool TakePointerEvent(in SDL_Event news)
    {
        switch (news.Type)
        {
            case SDL_EVENT_MOUSE_MOTION:
                return Send(InputEvent.Move(ToScreen(news.motion.x, news.motion.y)));
            case SDL_EVENT_MOUSE_BUTTON_DOWN when news.button.Button == SDLButton.SDL_BUTTON_LEFT:
                return Send(InputEvent.Press(ToScreen(news.button.x, news.button.y)));
            case SDL_EVENT_MOUSE_BUTTON_UP when news.button.Button == SDLButton.SDL_BUTTON_LEFT:
                return Send(InputEvent.Release(ToScreen(news.button.x, news.button.y)));
            case SDL_EVENT_MOUSE_BUTTON_DOWN when news.button.Button == SDLButton.SDL_BUTTON_RIGHT:
                return Send(InputEvent.RightPress(ToScreen(news.button.x, news.button.y)));
            case SDL_EVENT_MOUSE_BUTTON_UP when news.button.Button == SDLButton.SDL_BUTTON_RIGHT:
                return Send(InputEvent.RightRelease());

            case SDL_EVENT_FINGER_DOWN or SDL_EVENT_FINGER_MOTION or SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED:
                return IsOnScreen(news.tfinger) && TakeFingerEvent(news.Type, news.tfinger);
            case SDL_EVENT_MOUSE_WHEEL:
                return Send(InputEvent.Wheel(new Vector2(news.wheel.x, news.wheel.y)));
            case SDL_EVENT_WINDOW_MOUSE_LEAVE:
                return Send(InputEvent.Leave());
            default:
                return false;
        }
    }

    private bool TakeFingerEvent(SDL_EventType kind, in SDL_TouchFingerEvent finger)
    {
        // A cancelled finger counts as lifted, or the run would go on holding it.
        bool isDown = kind == SDL_EVENT_FINGER_DOWN, isUp = kind is SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED;
        if (isDown)
            mouseFinger ??= finger.fingerID;

        // This finger also arrives as mouse events, so passing it on would report one touch twice.
        // Example: A comes down and is the mouse, then B is sent as a finger. When A lifts, B
        // stays a finger, and the next one down becomes the mouse.
        if (finger.fingerID == mouseFinger)
        {
            mouseFinger = isUp ? null : mouseFinger;
            return false;
        }

        // SDL gives finger positions as fractions of the window: 0.5 on a screen 1280 wide becomes
        // 640 before Fit maps it.
        var point = Fit.ToScreen(new Vector2(finger.x * window.Screen.Width, finger.y * window.Screen.Height));
        int number = (int)finger.fingerID;
        return Send(isDown ? InputEvent.FingerDown(number, point) : isUp ? InputEvent.FingerUp(number) : InputEvent.FingerMove(number, point));
    }

    private bool TakeKeyEvent(in SDL_Event news)
    {
        switch (news.Type)
        {
            // F11 bypasses Send, so it works during a pause too. Repeats are swallowed, or holding
            // the key would switch back and forth.
            case SDL_EVENT_KEY_DOWN when news.key.key == SDL_Keycode.SDLK_F11:
                if (!news.key.repeat)
                    window.ToggleFullScreen();

                return true;
            case SDL_EVENT_KEY_DOWN when Keyboard.KeyOf(news.key.key) is not Key.None and var key:
                return Send(InputEvent.KeyDown(key, Keyboard.ModifiersOf(news.key.mod), news.key.repeat));
            // The run never sees F11 pressed, so its release is held back as well.
            case SDL_EVENT_KEY_UP when Keyboard.KeyOf(news.key.key) is not (Key.None or Key.F11) and var key:
                return Send(InputEvent.KeyUp(key));
            case SDL_EVENT_TEXT_INPUT:
                return Send(InputEvent.Typed(news.text.GetText() ?? ""));
            case SDL_EVENT_TEXT_EDITING:
                string composed = news.edit.GetText() ?? "";
                // SDL reports -1 when no start is set, which becomes 0; a 9 with three characters
                // becomes 3.
                return Send(InputEvent.Composition(composed, Math.Clamp(news.edit.start, 0, composed.Length)));
            default:
                return false;
        }
    }

    /// <summary>
    /// Returns true even when a pause discards the event, so the player's input still stirs pace.
    /// Nothing is kept for later.
    /// </summary>
    private bool Send(InputEvent happened)
    {
        if (!run.IsPaused)
            Input.Send(happened);

        return true;
    }
}
