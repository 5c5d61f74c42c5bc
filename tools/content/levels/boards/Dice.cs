namespace Lexiglade.Content.Levels;

/// <summary>Random numbers that depend only on a text. They are the same on every machine and in every version of .NET.</summary>
/// <remarks>A change here changes every board, and with that every player loses the boards they have begun.</remarks>
internal sealed class Dice(string seed)
{
    // The seed is the text's FNV-1a hash, the numbers are SplitMix64's.
    private ulong state = seed.Aggregate(0xCBF29CE484222325, (hash, letter) => (hash ^ letter) * 0x100000001B3);

    /// <summary>Returns a number from 0 up to, but without, the bound.</summary>
    public int Below(int bound)
    {
        ulong mixed = state += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return (int)((mixed ^ mixed >> 31) % (ulong)bound);
    }
}
