using System.Reflection;

namespace Q7RModule.Utility;

/// <summary>Marks a text that should be the name of one of a type's public static fields, and lists those for a tool to offer.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class StaticFieldNamesInClass(Type type) : Attribute
{
    public string[] fieldNames { get; } = [.. type.GetFields(BindingFlags.Public | BindingFlags.Static).Select(each => each.Name)];
}
