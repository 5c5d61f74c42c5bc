// .NET marks these interfaces as obsolete, but still has no others for this.
#pragma warning disable SYSLIB0050

using System.Reflection;
using System.Runtime.Serialization;

namespace CloningExtension;

/// <summary>Lets a serializer store types that are not marked as serializable: all their fields, also inherited and private ones.</summary>
public sealed class NonSerialiazableTypeSurrogateSelector : ISurrogateSelector, ISerializationSurrogate
{
    private ISurrogateSelector? _nextSelector;

    public static bool IsKnownType(Type type) => type == typeof(string) || type.IsPrimitive || type.IsSerializable;

    public void GetObjectData(object obj, SerializationInfo info, StreamingContext context)
    {
        foreach (var (name, field) in FieldsOf(obj.GetType()))
            info.AddValue(name, field.GetValue(obj), field.FieldType);
    }

    public object SetObjectData(object obj, SerializationInfo info, StreamingContext context, ISurrogateSelector? selector)
    {
        foreach (var (name, field) in FieldsOf(obj.GetType()))
            field.SetValue(obj, info.GetValue(name, field.FieldType));

        return obj;
    }

    public void ChainSelector(ISurrogateSelector selector) => _nextSelector = selector;
    public ISurrogateSelector? GetNextSelector() => _nextSelector;

    /// <summary>Returns null for a type that needs no help, and for one that is neither a class nor a value type.</summary>
    public ISerializationSurrogate? GetSurrogate(Type type, StreamingContext context, out ISurrogateSelector selector)
    {
        selector = this;
        return !IsKnownType(type) && (type.IsClass || type.IsValueType) ? this : null;
    }

    internal static SerializationInfo NewRecord(Type type) => new(type, new FormatterConverter());

    /// <summary>The fields of the type and its base classes. What one of .NET's collections holds are elements, not fields.</summary>
    internal static IEnumerable<(string Name, FieldInfo Field)> FieldsOf(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != null && !IsCollection(at); at = at.BaseType)
        {
            // A class may have a private field of the same name as its base class.
            foreach (var field in at.GetFields(Own).Where(field => !field.IsNotSerialized))
                yield return (at == type ? field.Name : $"{at.Name}+{field.Name}", field);
        }
    }

    internal static bool IsCollection(Type type) => type is { IsClass: true, Namespace: "System.Collections.Generic" or "System.Collections.ObjectModel" }
        && type.GetConstructor([]) != null
        && type.GetInterfaces().Any(face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(ICollection<>));
}
