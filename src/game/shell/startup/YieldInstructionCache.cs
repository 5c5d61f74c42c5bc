namespace Lexiglade.Shell;

/// <summary>The waits of a screen's routines. A <see cref="Wait"/> is a value, so there is nothing to keep.</summary>
public static class YieldInstructionCache
{
    public static Wait WaitForEndOfFrame => Wait.EndOfFrame;

    public static Wait WaitForSeconds(float seconds) => Wait.Seconds(seconds);
}
