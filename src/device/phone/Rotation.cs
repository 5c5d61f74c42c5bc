namespace Lexiglade.Device;

/// <summary>What a phone knows about being turned. A window is not turned, so only a test changes any of it.</summary>
public static class Rotation
{
    private sealed class State
    {
        public bool? IsLockedBySystem;
        public bool IsAllowed = true, IsHeldUpright;
    }

    /// <summary>The lock in the system's settings; none where there is no plug-in to ask.</summary>
    public static bool? IsLockedBySystem { get => Own.IsLockedBySystem; set => Own.IsLockedBySystem = value; }

    /// <summary>The program lets the screen turn to all four sides.</summary>
    public static bool IsAllowed { get => Own.IsAllowed; set => Own.IsAllowed = value; }

    /// <summary>The program has forced the screen into portrait.</summary>
    public static bool IsHeldUpright { get => Own.IsHeldUpright; set => Own.IsHeldUpright = value; }

    public static bool IsLandscape => !IsHeldUpright && View.Aspect > 1;

    private static State Own => Run.State<State>();
}
