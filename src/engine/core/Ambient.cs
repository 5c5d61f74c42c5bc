namespace Lexiglade.Engine;

/// <summary>
/// The clock of decoration that sways, drifts or glitters. When the player has done nothing for some seconds, it slows down and stops, so
/// that the page need not be drawn. The next input starts it again.
/// </summary>
public static class Ambient
{
    private const float CalmsAfter = 7, RestsAfter = 9.5f, WakesIn = .5f;

    /// <summary>1 while the player is active, and 0 at rest. Multiply the size of a movement by it.</summary>
    public static float Strength => Run.State<State>().Strength;

    /// <summary>Seconds that pass more slowly with less <see cref="Strength"/>, and not at all at rest.</summary>
    public static double Time => Run.State<State>().Time;

    /// <summary>Starts the clock again. Any input does this, but a page that opens without input may call it.</summary>
    public static void Wake() => Run.State<State>().Quiet = 0;

    internal sealed class State
    {
        public float Quiet { get; set; }
        public float Strength { get; private set; } = 1;
        public double Time { get; private set; }

        public void Step(float seconds)
        {
            Quiet += seconds;
            float calm = Math.Clamp((RestsAfter - Quiet) / (RestsAfter - CalmsAfter), 0, 1);
            Strength = Math.Min(calm * calm * (3 - 2 * calm), Strength + seconds / WakesIn);
            Time += seconds * Strength;
        }
    }
}
