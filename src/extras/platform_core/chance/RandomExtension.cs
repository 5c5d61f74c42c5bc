using System.Reflection;

/// <summary>Copies a random generator in the middle of its sequence.</summary>
public static class RandomExtension
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Returns a copy. From now on both give the same numbers, and neither advances the other.</summary>
    public static Random DeepClone(this Random random) => (Random)Copy(random, new(ReferenceEqualityComparer.Instance))!;

    // The framework keeps a generator's state to itself, so it is copied field by field.
    private static object? Copy(object? source, Dictionary<object, object> copies)
    {
        if (source is null or string || source.GetType().IsPrimitive)
            return source;

        if (copies.TryGetValue(source, out object? known))
            return known;

        object copy = copies[source] = typeof(object).GetMethod(nameof(MemberwiseClone), Own)!.Invoke(source, null)!;
        for (var type = source.GetType(); type != null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(Own))
                field.SetValue(copy, Copy(field.GetValue(source), copies));
        }

        return copy;
    }
}
