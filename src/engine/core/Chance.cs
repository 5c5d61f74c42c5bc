namespace Lexiglade.Engine;

/// <summary>The one source of random numbers of a run; any thread may draw from it.</summary>
public sealed class Chance(int? seed)
{
    private readonly Random random = seed is { } known ? new Random(known) : new Random();

    /// <summary>From 0 to 1.</summary>
    public float Value => Range(0f, 1f);

    /// <summary>From <paramref name="least"/> up to but without <paramref name="bound"/>; an empty range gives its start.</summary>
    public int Range(int least, int bound)
    {
        lock (random)
            return bound <= least ? least : random.Next(least, bound);
    }

    /// <summary>Both ends can come.</summary>
    public float Range(float least, float most)
    {
        lock (random)
            return (float)(least + (most - least) * random.NextDouble());
    }

    public T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    /// <summary>For an id that others keep: no seed repeats it, and drawing it does not change what the run draws next.</summary>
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
