namespace Lexiglade.Shell;

/// <summary>The waits of a screen's routines. Nothing is cached, because a <see cref="Wait"/> is a value.</summary>
public static class YieldInstructionCache
{
    public static Wait WaitForEndOfFrame => Wait.EndOfFrame;

    public static Wait WaitForSeconds(float seconds) => Wait.Seconds(seconds);
}
