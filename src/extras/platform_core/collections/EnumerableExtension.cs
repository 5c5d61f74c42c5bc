namespace Q7RModule.Utility;

/// <summary>
/// Helpers for sequences that the framework lacks (<c>MaxBy</c> and <c>MinBy</c> are the framework's).
/// </summary>
public static class EnumerableExtension
{
    public static bool ContainsRange<T>(this IEnumerable<T> target, IEnumerable<T> other) => !other.Except(target).Any();
    public static bool IsSubsetOf<T>(this IEnumerable<T> target, IEnumerable<T> other) => other.ContainsRange(target);
    public static string Join<T>(this IEnumerable<T> items, char separator) => string.Join(separator, items);
    public static string Join<T>(this IEnumerable<T> items, string separator) => string.Join(separator, items);

    /// <summary>Enumerates the whole sequence even if the action is null.</summary>
    public static void ForEach<T>(this IEnumerable<T> items, Action<T>? action)
    {
        foreach (var item in items)
            action?.Invoke(item);
    }

    public static T PickRandom<T>(this IEnumerable<T>? items) =>
        items?.ToList() is { Count: > 0 } all ? Run.Random.Pick(all) : throw new InvalidOperationException("리스트가 null이거나 인자가 없습니다.");

    public static T? PickRandomOrDefault<T>(this IEnumerable<T>? items) =>
        items?.ToList() is { Count: > 0 } all ? Run.Random.Pick(all) : default;

    /// <summary>Repeats the sequence, and enumerates it again each time. Ends if it is empty.</summary>
    public static IEnumerable<T> RepeatInfinitely<T>(this IEnumerable<T> target)
    {
        for (bool found = true; found;)
        {
            found = false;
            foreach (var item in target)
            {
                found = true;
                yield return item;
            }
        }
    }

    public static IEnumerable<T> RepeatWhile<T>(this IEnumerable<T> target, Func<bool> validator) =>
        target.RepeatInfinitely().TakeWhile(_ => validator());

    public static IEnumerable<T> RepeatUntil<T>(this IEnumerable<T> target, Func<bool> validator) => target.RepeatWhile(() => !validator());
}
