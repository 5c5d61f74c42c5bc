namespace Lexiglade.Engine;

/// <summary>
/// The pulse of whatever only sways, drifts or glitters. It eases to a stop when the player has done nothing for a while,
/// so that a page at rest is not drawn at all, and the next input wakes it.
/// </summary>
public static class Ambient
{
    private const float CalmsAfter = 7, RestsAfter = 9.5f, WakesIn = .5f;

    /// <summary>1 while the player is around, 0 at rest. Multiply the reach of a sway with it.</summary>
    public static float Strength => Run.State<Breath>().Strength;

    /// <summary>Seconds that slow down with <see cref="Strength"/> and stand still at rest: the clock of all that drifts.</summary>
    public static double Time => Run.State<Breath>().Time;

    /// <summary>Input does this by itself; a page that opens without any may ask for it.</summary>
    public static void Wake() => Run.State<Breath>().Quiet = 0;

    internal sealed class Breath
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
