using System.Text;
using Corvella;
using Q7RPlatform.Core;

namespace CXCommon;

// Random choices, which can all be switched to one seeded generator.
public partial class CXTool
{
    private sealed class Seeding
    {
        public int Seed;
        public bool IsUsed;
    }

    /// <summary>The shared generator's state. Setting it also switches <see cref="UseSeed"/> on.</summary>
    public static int Seed { get => Seeded.Seed; set => (Seeded.Seed, Seeded.IsUsed) = (value, true); }

    public static bool UseSeed { get => Seeded.IsUsed; set => Seeded.IsUsed = value; }

    private static Seeding Seeded => Run.State<Seeding>();

    /// <summary>
    /// Returns a number from <paramref name="min"/> to <paramref name="max"/> - 1. An empty range does not change the seed.
    /// </summary>
    public static int Rand(int min, int max)
    {
        if (!UseSeed)
            return Run.Random.Range(min, max);

        Debugger.Assert(max >= min, "CXTool.Rand - Min can not be larger than the Max.");
        return max == min ? max : min + MS_Rand(ref Seeded.Seed) % (max - min);
    }

    public static int MS_Rand(ref int seed) => MSRandom.Output(seed = unchecked((int)MSRandom.Step(seed)));

    /// <summary>Calls the action once for each index, including the last, in random order. Stops when it returns false.</summary>
    public static void ExecuteForEachRandomIndex(int beginIndex, int endIndex, Func<int, bool> action)
    {
        Debugger.Assert(
            endIndex >= beginIndex && beginIndex >= 0,
            "ExecuteOfEachRandomIndex - Index bigger than zero. Begin index bigger than end index.");
        var left = Enumerable.Range(beginIndex, Math.Max(0, endIndex - beginIndex + 1)).ToList();
        while (left.Count > 0 && Run.Random.Range(0, left.Count) is var place && action(left[place]))
            left.RemoveAt(place);
    }

    /// <summary>Returns a number below <paramref name="max"/> that is always the same for this player. With 0 there is no limit.</summary>
    public static int GetUniqueIndex(int max)
    {
        int sum = Encoding.ASCII.GetBytes(Profile.VID).Sum(part => part);
        return max == 0 ? sum : sum % max;
    }
}
