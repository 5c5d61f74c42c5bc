namespace Lexiglade.Device;

/// <summary>A phone's vibrator. A desktop has none, unless a test sets <see cref="IsPresent"/>.</summary>
public static class Vibrator
{
    private sealed class State
    {
        public bool IsPresent;
        public long Milliseconds;
    }

    public static bool IsPresent { get => Run.State<State>().IsPresent; set => Run.State<State>().IsPresent = value; }

    /// <summary>How long all vibrations of this run have lasted together.</summary>
    public static long Milliseconds => Run.State<State>().Milliseconds;

    public static void Vibrate(long milliseconds) => Run.State<State>().Milliseconds += milliseconds;
}
