namespace Q7RModule.Utility;

/// <summary>Goes round the declared values of an enumeration; negative ones come after all others.</summary>
public static class EnumExtension
{
    public static T NextOrFirst<T>(this T value) where T : struct, Enum
    {
        var all = Enum.GetValues<T>();
        return all[(Array.IndexOf(all, value) + 1) % all.Length];
    }

    public static T PrevOrLast<T>(this T value) where T : struct, Enum => Enum.GetValues<T>().PrevOrLast(value);
}
