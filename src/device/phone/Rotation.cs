namespace Lexiglade.Device;

/// <summary>The state of a phone's screen rotation. A window is never rotated, so only a test changes it.</summary>
public static class Rotation
{
    private sealed class State
    {
        public bool? IsLockedBySystem;
        public bool IsAllowed = true, IsHeldUpright;
    }

    /// <summary>Whether rotation is locked in the system's settings. Null without a plug-in that knows it.</summary>
    public static bool? IsLockedBySystem { get => Own.IsLockedBySystem; set => Own.IsLockedBySystem = value; }

    /// <summary>Whether the program allows the screen to rotate to all four sides.</summary>
    public static bool IsAllowed { get => Own.IsAllowed; set => Own.IsAllowed = value; }

    /// <summary>Whether the program forces the screen to stay in portrait.</summary>
    public static bool IsHeldUpright { get => Own.IsHeldUpright; set => Own.IsHeldUpright = value; }

    public static bool IsLandscape => !IsHeldUpright && View.Aspect > 1;

    private static State Own => Run.State<State>();
}
