using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>One action of the player, which a host passes to <see cref="Input.Send"/>. Points are screen points.</summary>
public readonly record struct InputEvent
{
    internal enum Kinds
    {
        Move, Press, Release, RightPress, RightRelease, FingerDown, FingerMove, FingerUp, Leave, LetGo, Wheel, KeyDown, KeyUp, Text, Composition,
    }

    internal Kinds Kind { get; private init; }
    internal Vector2 Point { get; private init; }
    internal KeyStroke Stroke { get; private init; }
    internal string Text { get; private init; }
    internal int Caret { get; private init; }
    internal int Finger { get; private init; }

    public static InputEvent Move(Vector2 point) => new() { Kind = Kinds.Move, Point = point };
    public static InputEvent Press(Vector2 point) => new() { Kind = Kinds.Press, Point = point };
    public static InputEvent Release(Vector2 point) => new() { Kind = Kinds.Release, Point = point };
    public static InputEvent RightPress(Vector2 point) => new() { Kind = Kinds.RightPress, Point = point };
    public static InputEvent RightRelease() => new() { Kind = Kinds.RightRelease };

    /// <summary>A further finger touches the screen. Only the first one moves the pointer, so the usual controls ignore this one.</summary>
    /// <param name="finger">A number that no other finger on the glass has, and not 0.</param>
    public static InputEvent FingerDown(int finger, Vector2 point) => new() { Kind = Kinds.FingerDown, Finger = finger, Point = point };

    public static InputEvent FingerMove(int finger, Vector2 point) => new() { Kind = Kinds.FingerMove, Finger = finger, Point = point };
    public static InputEvent FingerUp(int finger) => new() { Kind = Kinds.FingerUp, Finger = finger };

    /// <summary>The mouse left the window, or the finger the glass. A held pointer stays held.</summary>
    public static InputEvent Leave() => new() { Kind = Kinds.Leave };

    /// <summary>In notches: y is positive when the wheel turns away from the player, x towards the right.</summary>
    public static InputEvent Wheel(Vector2 notches) => new() { Kind = Kinds.Wheel, Point = notches };

    public static InputEvent KeyDown(Key key, KeyModifiers modifiers = KeyModifiers.None, bool isRepeat = false) =>
        new() { Kind = Kinds.KeyDown, Stroke = new KeyStroke(key, modifiers, isRepeat) };

    public static InputEvent KeyUp(Key key) => new() { Kind = Kinds.KeyUp, Stroke = new KeyStroke(key) };
    public static InputEvent Typed(string text) => new() { Kind = Kinds.Text, Text = text };

    /// <summary>The text that an input method shows while the player composes a character. Empty when that ends.</summary>
    public static InputEvent Composition(string text, int caret) => new() { Kind = Kinds.Composition, Text = text, Caret = caret };

    internal static InputEvent LetGo() => new() { Kind = Kinds.LetGo };
}
