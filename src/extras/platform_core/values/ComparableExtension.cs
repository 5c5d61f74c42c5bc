namespace Q7RModule.Utility;

/// <summary>Limits for anything that has an order.</summary>
public static class ComparableExtension
{
    /// <summary>If the limits are in the wrong order, <paramref name="min"/> is tested first.</summary>
    public static T Clamp<T>(this T value, T min, T max) where T : IComparable<T> => value.CompareTo(min) < 0 ? min : value.ClampMax(max);

    public static T ClampMin<T>(this T value, T min) where T : IComparable<T> => value.CompareTo(min) < 0 ? min : value;
    public static T ClampMax<T>(this T value, T max) where T : IComparable<T> => value.CompareTo(max) <= 0 ? value : max;

    public static bool IsIn<T>(this T value, T min, T max) where T : IComparable<T> =>
        min.CompareTo(value) <= 0 && value.CompareTo(max) <= 0;

    public static T Max<T>(this T value, params T[] others) where T : IComparable<T> => Enumerable.Max(others.Append(value))!;
    public static T Min<T>(this T value, params T[] others) where T : IComparable<T> => Enumerable.Min(others.Append(value))!;
}
