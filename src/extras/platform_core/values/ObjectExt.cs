using System.Reflection;

namespace Corvella;

/// <summary>Reads and sets the members of any object by name. Throws a <see cref="MissingMemberException"/> for an unknown name.</summary>
public static class ObjectExt
{
    private const BindingFlags AnyField = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static bool HasProperty(this object src, string propName) => src.GetType().GetProperty(propName) != null;
    public static T? GetPropValue<T>(this object src, string propName) => (T?)PropertyOf(src, propName).GetValue(src);
    public static void SetPropValue<T>(this object src, string propName, T val) => PropertyOf(src, propName).SetValue(src, val);

    /// <summary>The field need not be public.</summary>
    public static void SetFieldValue<T>(this object src, string propName, T val) =>
        (src.GetType().GetField(propName, AnyField) ?? throw new MissingMemberException(src.GetType().Name, propName)).SetValue(src, val);

    private static PropertyInfo PropertyOf(object src, string name) =>
        src.GetType().GetProperty(name) ?? throw new MissingMemberException(src.GetType().Name, name);
}
