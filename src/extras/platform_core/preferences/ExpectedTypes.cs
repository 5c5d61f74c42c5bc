using System.Runtime.Serialization;
using CloningExtension;

namespace Lexiglade.PlatformCore;

/// <summary>The types that a stored text may name: the given ones, and all that their fields and elements are declared as.</summary>
internal sealed class ExpectedTypes
{
    private static readonly Type[] PlainTypes =
    [
        typeof(string), typeof(bool), typeof(char), typeof(decimal), typeof(float), typeof(double), typeof(sbyte), typeof(byte),
        typeof(short), typeof(ushort), typeof(int), typeof(uint), typeof(long), typeof(ulong),
    ];

    /// <summary>.NET's comparers of texts. No field of a collection declares their types.</summary>
    private static readonly Type[] Comparers =
        [StringComparer.Ordinal.GetType(), StringComparer.OrdinalIgnoreCase.GetType(), StringComparer.InvariantCulture.GetType()];

    private readonly Dictionary<string, Type> byName = [];

    /// <param name="selector">Without one, only types that are marked as serializable are expected.</param>
    public ExpectedTypes(IEnumerable<Type> given, NonSerialiazableTypeSurrogateSelector? selector)
    {
        var left = new Stack<Type>([.. PlainTypes, .. Comparers, .. given]);
        while (left.TryPop(out var type))
        {
            if (!CanBeStored(type, selector) || !byName.TryAdd(NameOf(type), type))
                continue;

            foreach (var (_, field) in NonSerialiazableTypeSurrogateSelector.FieldsOf(type))
                left.Push(field.FieldType);

            if (ElementOf(type) is { } element)
                left.Push(element);
        }
    }

    public static string NameOf(Type type) => type.ToString();

    /// <summary>A type whose values are written as one text.</summary>
    public static bool IsPlain(Type type) => type.IsEnum || PlainTypes.Contains(type);

    /// <summary>The type of an array's or a collection's elements; null for all other types.</summary>
    public static Type? ElementOf(Type type)
    {
        if (type.IsArray)
            return type.GetElementType();

        var collection = type;
        while (collection != null && !NonSerialiazableTypeSurrogateSelector.IsCollection(collection))
            collection = collection.BaseType;

        return collection?.GetInterface(typeof(ICollection<>).Name)!.GetGenericArguments()[0];
    }

    /// <exception cref="SerializationException">The type is not expected.</exception>
    public Type Find(string name) => byName.GetValueOrDefault(name)
        ?? throw new SerializationException($"{name} is not expected: it is not marked as serializable, or not declared.");

    // Code and addresses in memory mean nothing in another run.
    private static bool CanBeStored(Type type, NonSerialiazableTypeSurrogateSelector? selector) =>
        !type.IsAssignableTo(typeof(Delegate)) && !type.IsPointer && type != typeof(nint) && type != typeof(nuint)
        && (!type.IsArray || type.IsSZArray || type.GetArrayRank() > 1)
        && (NonSerialiazableTypeSurrogateSelector.IsKnownType(type) || selector?.GetSurrogate(type, default, out _) != null);
}
