namespace Q7RModule.Utility;

/// <summary>Random numbers that follow the bell curve.</summary>
public static class GaussianRandom
{
    public const int RandomTryCount = 500;

    private sealed class State
    {
        public readonly Random Rand = new(Run.Random.Range(0, int.MaxValue));
    }

    public static Random Rand => Run.State<State>().Rand;

    /// <summary>By the Box-Muller transform. A draw can be 0 but never 1, so the logarithm stays finite.</summary>
    public static double NextNormal() => Math.Sqrt(-2 * Math.Log(1 - Rand.NextDouble())) * Math.Sin((1 - Rand.NextDouble()) * Math.Tau);

    public static double Next(double mean, double stdDeviation) => NextNormal() * stdDeviation + mean;

    /// <summary>Returns a number strictly between the bounds. If no draw lies there, returns the mean, even if that is outside.</summary>
    public static double NextClamped(double mean, double stdDeviation, double min, double max) =>
        Enumerable.Range(0, RandomTryCount).Select(_ => Next(mean, stdDeviation)).FirstOrDefault(draw => min < draw && draw < max, mean);
}
