using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Lexiglade.Tests;

/// <summary>State belongs to the run: a static field that can change would carry it from one run into the next.</summary>
public class StaticStateTests
{
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    [Theory]
    [InlineData("Lexiglade.Engine")]
    [InlineData("Lexiglade.Device")]
    [InlineData("Lexiglade.Sdk")]
    [InlineData("Lexiglade.Extras")]
    [InlineData("Lexiglade.Gallery")]
    [InlineData("Lexiglade")]
    [InlineData("Lexiglade.Play")]
    public void No_static_field_can_change(string assembly)
    {
        var changeable = Assembly.Load(assembly).GetTypes()
            .Where(type => type != typeof(Run) && !IsGenerated(type))
            .SelectMany(type => type.GetFields(Statics))
            .Where(CanChange)
            .Select(field => $"{field.DeclaringType}.{field.Name}")
            .ToList();

        Assert.True(changeable.Count == 0, $"Keep these in Run.State<T>(), or make them read-only:\n{string.Join('\n', changeable)}");
    }

    // The compiler keeps its cached lambdas and constant arrays in types of its own.
    private static bool IsGenerated(Type type) =>
        type.IsDefined(typeof(CompilerGeneratedAttribute)) || (type.DeclaringType is { } outer && IsGenerated(outer));

    private static bool CanChange(FieldInfo field) => !field.IsLiteral && (!field.IsInitOnly || IsMadeToChange(field.FieldType));

    // Arrays are allowed, because tables of constants are written as arrays.
    private static bool IsMadeToChange(Type type) =>
        type == typeof(StringBuilder)
        || typeof(Random).IsAssignableFrom(type)
        || (type is { IsClass: true, IsArray: false, Namespace: "System.Collections.Generic" or "System.Collections.Concurrent" }
            && typeof(IEnumerable).IsAssignableFrom(type));
}
