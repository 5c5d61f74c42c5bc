namespace Corvella;

/// <summary>A seeded generator of numbers from 0 to 32767, for choices that must come out the same again.</summary>
public class MSRandom(long seed)
{
    /// <summary>Seeded with the seconds since 1970.</summary>
    public MSRandom() : this((long)(Run.Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds) { }

    /// <summary>The generator's whole state.</summary>
    public long Seed { get; set; } = seed;

    public int Next() => Output(Seed = Step(Seed));
    public long RandomTable() => Next();

    /// <summary>Returns a number below <paramref name="max"/>. With 0 there is no limit.</summary>
    public int Next(int max) => max == 0 ? Next() : Next() % max;

    /// <summary>Returns <paramref name="min"/> for an empty range, but still changes the seed.</summary>
    public virtual int Next(int min, int max)
    {
        Debugger.Assert(max >= min, "Corvella.MSRandom - Min can not be larget than the Max.");
        int drawn = Next(max - min);
        return max == min ? min : min + drawn;
    }

    internal static long Step(long state) => unchecked(state * 214013 + 2531011);
    internal static int Output(long state) => (int)(state >> 16 & 0x7FFF);
}
