namespace Q7RModule.Utility;

/// <summary>Emptiness, and shuffling by the run's chance.</summary>
public static class CollectionExtension
{
    public static bool IsEmpty<T>(this IEnumerable<T> items) => !items.Any();

    /// <summary>The sequence is lazy: each walk through it has an order of its own.</summary>
    /// <param name="chance">The run's own when it is left out.</param>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> items, Chance? chance = null)
    {
        chance ??= Run.Random;
        return items.OrderBy(_ => chance.Range(0, int.MaxValue));
    }

    /// <summary>For collections this wins over the framework's method of the same name, whose chance no test can seed.</summary>
    public static IEnumerable<T> Shuffle<T>(this IReadOnlyCollection<T> items) => items.Shuffle(Run.Random);
}
