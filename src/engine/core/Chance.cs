namespace Lexiglade.Engine;

/// <summary>The one source of random numbers of a run; any thread may draw from it.</summary>
public sealed class Chance(int? seed)
{
    private readonly Random random = seed is { } known ? new Random(known) : new Random();

    /// <summary>From 0 to 1.</summary>
    public float Value => Range(0f, 1f);

    /// <summary>Returns a number from least up to, but not including, bound. An empty range returns least.</summary>
    public int Range(int least, int bound)
    {
        lock (random)
            return bound <= least ? least : random.Next(least, bound);
    }

    /// <summary>Returns a number from least to most. Both are possible.</summary>
    public float Range(float least, float most)
    {
        lock (random)
            return (float)(least + (most - least) * random.NextDouble());
    }

    public T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    /// <summary>For an id that leaves the program. No seed repeats it, and it does not change the run's next random numbers.</summary>
    public static Guid NewUnseededGuid() => Guid.NewGuid();

    public Guid NewGuid()
    {
        Span<byte> bytes = stackalloc byte[16];
        lock (random)
            random.NextBytes(bytes);

        // The marks of a random id: version 4, standard variant.
        bytes[6] = (byte)(bytes[6] & 0x0F | 0x40);
        bytes[8] = (byte)(bytes[8] & 0x3F | 0x80);
        return new Guid(bytes, bigEndian: true);
    }
}
