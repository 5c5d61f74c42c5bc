namespace Q7RModule.Utility;

/// <summary>Checks whether a sequence is empty, and shuffles with the run's random numbers.</summary>
public static class CollectionExtension
{
    public static bool IsEmpty<T>(this IEnumerable<T> items) => !items.Any();

    /// <summary>The sequence is lazy: each walk through it has an order of its own.</summary>
    /// <param name="chance">By default, the run's own random numbers.</param>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> items, Chance? chance = null)
    {
        chance ??= Run.Random;
        return items.OrderBy(_ => chance.Range(0, int.MaxValue));
    }

    /// <summary>
    /// The compiler prefers this method to the framework's Shuffle for collections. A test can set the random numbers only here.
    /// </summary>
    public static IEnumerable<T> Shuffle<T>(this IReadOnlyCollection<T> items) => items.Shuffle(Run.Random);
}
