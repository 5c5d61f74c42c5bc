using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>The part of the world in the window. Screen points are layout units from the stage's lower left corner.</summary>
public static class View
{
    /// <summary>Layout units in one world unit.</summary>
    public const float UnitsPerWorld = 100;

    private sealed class State
    {
        public Vector2 ScreenSize = new(720, 1280);
        public Vector2? WindowSize;
        public Rect? SafeArea;
        public Vector2 Position;
        public float HalfHeight = 6.4f;
        public Color Background = Color.Black;
    }

    /// <summary>The stage: 720 x 1280, unless a headless host set another before the run started.</summary>
    public static Vector2 ScreenSize { get => Own.ScreenSize; set => Own.ScreenSize = value; }

    /// <summary>The whole window in layout units, with the stage in its middle. The host keeps it up to date.</summary>
    public static Vector2 WindowSize { get => Own.WindowSize ?? ScreenSize; set => Own.WindowSize = value; }

    /// <summary>How far a tall window reaches above the stage, and also below it.</summary>
    public static float RoomAbove => Math.Max(0, (WindowSize.Y - ScreenSize.Y) / 2);

    /// <summary>The part of the stage that nothing of the device covers, in screen points.</summary>
    public static Rect SafeArea { get => Own.SafeArea ?? new Rect(Vector2.Zero, ScreenSize); set => Own.SafeArea = value; }

    /// <summary>The world point in the middle of the stage.</summary>
    public static Vector2 Position { get => Own.Position; set => Own.Position = value; }

    /// <summary>Half the stage's height in world units.</summary>
    public static float HalfHeight { get => Own.HalfHeight; set => Own.HalfHeight = value; }

    /// <summary>What the window shows where nothing is drawn.</summary>
    public static Color Background { get => Own.Background; set => Own.Background = value; }

    public static float Aspect => ScreenSize.X / ScreenSize.Y;

    /// <summary>World units in one screen unit: the scale of a canvas.</summary>
    public static float WorldPerScreen => 2 * HalfHeight / ScreenSize.Y;

    private static State Own => Run.State<State>();

    public static Vector2 ScreenToWorld(Vector2 point) => (point - ScreenSize / 2) * WorldPerScreen + Position;
    public static Vector2 WorldToScreen(Vector2 point) => (point - Position) / WorldPerScreen + ScreenSize / 2;
}
