/*
 * Looks up the items beside a given one: each public method calls TryStep with a step of 1 or -1,
 * and they differ in what they do at the end of the list.
 */
namespace Q7RModule.Utility;

/// <summary>The neighbours of an item in a list. The item must be in it; its first place counts.</summary>
public static class ListExtension
{
    public static T NextOf<T>(this IList<T> list, T item) =>
        list.TryStep(item, 1, out var next) ? next : throw new ArgumentException("마지막 아이템입니다.");

    public static T PrevOf<T>(this IList<T> list, T item) =>
        list.TryStep(item, -1, out var previous) ? previous : throw new ArgumentException("첫 번째 아이템입니다.");

    public static T? NextOrDefault<T>(this IList<T> list, T item) => list.TryStep(item, 1, out var next) ? next : default;
    public static T? PrevOrDefault<T>(this IList<T> list, T item) => list.TryStep(item, -1, out var previous) ? previous : default;
    /// <summary>
    /// With a single item, this gives that item back. An empty list throws in TryStep before
    /// list[0] is reached.
    /// </summary>
    public static T NextOrFirst<T>(this IList<T> list, T item) => list.TryStep(item, 1, out var next) ? next : list[0];
    public static T PrevOrLast<T>(this IList<T> list, T item) => list.TryStep(item, -1, out var previous) ? previous : list[^1];

    private static bool TryStep<T>(this IList<T> list, T item, int step, out T neighbour)
    {
        int place = list.IndexOf(item);
        if (place < 0)
            throw new ArgumentException("포함된 아이템이 아닙니다.");

        // In a list of three, the last item has place 2, and 2 + 1 lies outside 0 to 2.
        bool inside = (place + step).IsIn(0, list.Count - 1);
        neighbour = inside ? list[place + step] : item;
        return inside;
    }
}
