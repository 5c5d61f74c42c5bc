using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Serialization;
using CloningExtension;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.PlatformCore;

/// <summary>Writes an object with all that it refers to as JSON, and reads that back. Shared references and cycles are kept.</summary>
/// <remarks>
/// The JSON is a list of the value and then of each object that was met. A number in place of an object is its index in the list.
/// </remarks>
internal sealed class GraphFormatter
{
    // Names in the record of an array or a collection. No field has such a name.
    private const string Elements = "";
    private const string Comparer = "comparer ";
    private const string Dimensions = "dimensions ";

    // A text that looks like a date stays that text.
    private static readonly JsonSerializerSettings AsWritten = new() { DateParseHandling = DateParseHandling.None };

    private readonly NonSerialiazableTypeSurrogateSelector fields = new();

    /// <summary>Types that may stand in a field which is declared as one of their base types.</summary>
    public HashSet<Type> Declared { get; } = [];

    /// <summary>Without one, a type that is not marked as serializable is refused.</summary>
    public NonSerialiazableTypeSurrogateSelector? SurrogateSelector { get; set; }

    /// <exception cref="SerializationException">The value refers to an object of an unexpected type.</exception>
    public string Write(object value)
    {
        var expected = new ExpectedTypes([value.GetType(), .. Declared], SurrogateSelector);
        var indices = new Dictionary<object, int>(ReferenceEqualityComparer.Instance);
        var met = new List<object>();
        var list = new JArray { Form(value, typeof(object)) };

        // A record may add to the objects that were met.
        for (int i = 0; i < met.Count; i++)
            list.Add(WithType(met[i], RecordOf(met[i])));

        return list.ToString(Formatting.None);

        JToken Form(object? part, Type declared)
        {
            if (part == null)
                return JValue.CreateNull();

            if (!ExpectedTypes.IsPlain(part.GetType()))
                return declared.IsValueType ? RecordOf(part) : IndexOf(part);

            // As a number, because half of a surrogate pair is no valid text.
            var form = new JValue(Convert.ToString(part is char letter ? (int)letter : part, CultureInfo.InvariantCulture));
            return declared.IsValueType || declared == typeof(string) ? form : WithType(part, form);
        }

        int IndexOf(object part)
        {
            if (indices.TryAdd(part, met.Count + 1))
                met.Add(part);

            return indices[part];
        }

        JObject RecordOf(object part)
        {
            var type = expected.Find(ExpectedTypes.NameOf(part.GetType()));
            var data = NonSerialiazableTypeSurrogateSelector.NewRecord(type);
            fields.GetObjectData(part, data, default);
            var record = new JObject();
            foreach (var field in data)
                record[field.Name] = Form(field.Value, field.ObjectType);

            if (ExpectedTypes.ElementOf(type) is { } element)
                record[Elements] = new JArray(((IEnumerable)part).Cast<object?>().Select(each => Form(each, element)));

            if (part is Array { Rank: > 1 } array)
                record[Dimensions] = new JArray(Enumerable.Range(0, array.Rank).Select(array.GetLength));

            if (ComparerOf(type) is { } comparer && comparer.GetValue(part) is { } own && !own.Equals(comparer.GetValue(Make(type, record))))
                record[Comparer] = IndexOf(own);

            return record;
        }

        static JObject WithType(object part, JToken form) => new() { [ExpectedTypes.NameOf(part.GetType())] = form };
    }

    /// <exception cref="SerializationException">The text is damaged, names an unexpected type, or is no value of the wanted type.</exception>
    public object Read(string json, Type wanted)
    {
        var expected = new ExpectedTypes([wanted, .. Declared], SurrogateSelector);
        try
        {
            var list = JsonConvert.DeserializeObject<JArray>(json, AsWritten)!;

            // Every object is made before the first is filled, because they may refer to each other.
            var made = list.Skip(1).Select(TypeOf).Select(each => (Part: Make(each.Type, each.Form), Record: each.Form)).ToList();
            for (int i = 0; i < made.Count; i++)
            {
                // A collection gets its comparer when it is made, so it is made again here.
                var (part, record) = made[i];
                if (ComparerOf(part.GetType()) is { } comparer && record[Comparer] is { } index)
                    made[i] = (part.GetType().GetConstructor([comparer.PropertyType])!.Invoke([made[(int)index - 1].Part]), record);
            }

            foreach (var (part, record) in made)
                SetFields(part, record);

            // Comparers of a language cannot compare before this call.
            foreach (var part in made.Select(each => each.Part).OfType<IDeserializationCallback>())
                part.OnDeserialization(this);

            // The fields come first, because the place of a key in a dictionary can depend on them.
            foreach (var (part, record) in made)
                SetElements(part, record);

            object? value = Value(list[0], typeof(object));
            return wanted.IsInstanceOfType(value) ? value! : throw new SerializationException($"The text is no {wanted}.");

            object? Value(JToken? form, Type declared)
            {
                if (form is null or { Type: JTokenType.Null })
                    return null;

                if (form.Type == JTokenType.Integer)
                    return made[(int)form - 1].Part;

                var type = Nullable.GetUnderlyingType(declared) ?? declared;
                if (!ExpectedTypes.IsPlain(type))
                {
                    if (type.IsValueType)
                        return SetFields(RuntimeHelpers.GetUninitializedObject(expected.Find(ExpectedTypes.NameOf(type))), form);

                    // A text or a number in a field of a base type, such as object.
                    (type, form) = TypeOf(form);
                }

                string text = (string)form!;
                if (type == typeof(char))
                    return (char)ushort.Parse(text, CultureInfo.InvariantCulture);

                return type.IsEnum ? Enum.Parse(type, text) : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
            }

            // A field that is newer than the text gets null or zero.
            object SetFields(object part, JToken record)
            {
                var data = NonSerialiazableTypeSurrogateSelector.NewRecord(part.GetType());
                foreach (var (name, field) in NonSerialiazableTypeSurrogateSelector.FieldsOf(part.GetType()))
                    data.AddValue(name, Value(record[name], field.FieldType), field.FieldType);

                return fields.SetObjectData(part, data, default, selector: null);
            }

            void SetElements(object part, JToken record)
            {
                if (ExpectedTypes.ElementOf(part.GetType()) is not { } element)
                    return;

                object?[] elements = [.. record[Elements]!.Select(each => Value(each, element))];
                if (part is Array array)
                {
                    for (int i = 0; i < elements.Length; i++)
                        array.SetValue(elements[i], PlaceOf(i, array));

                    return;
                }

                var collection = typeof(ICollection<>).MakeGenericType(element);
                collection.GetMethod("Clear")!.Invoke(part, []);
                foreach (object? each in elements)
                    collection.GetMethod("Add")!.Invoke(part, [each]);
            }
        }
        catch (Exception error) when (error is not SerializationException)
        {
            throw new SerializationException("The text is damaged.", error);
        }

        (Type Type, JToken Form) TypeOf(JToken form)
        {
            var only = ((JObject)form).Properties().Single();
            return (expected.Find(only.Name), only.Value);
        }
    }

    private static object Make(Type type, JToken record)
    {
        if (type.IsArray)
        {
            // A damaged text may name lengths that fill the memory.
            int count = record[Elements]!.Count();
            int[] lengths = record[Dimensions]?.Select(each => (int)each).ToArray() ?? [count];
            return lengths.Length == type.GetArrayRank() && lengths.Aggregate(1L, (product, length) => checked(product * length)) == count
                ? Array.CreateInstance(type.GetElementType()!, lengths)
                : throw new SerializationException("The number of elements does not match the dimensions.");
        }

        return ExpectedTypes.ElementOf(type) == null
            ? RuntimeHelpers.GetUninitializedObject(type)
            : Activator.CreateInstance(type, nonPublic: true)!;
    }

    /// <summary>Returns null for a type that cannot be made with a comparer. A subclass may always bring its own.</summary>
    private static PropertyInfo? ComparerOf(Type type) =>
        ExpectedTypes.ElementOf(type) != null && type.GetProperty("Comparer") is { } comparer
        && type.GetConstructor([comparer.PropertyType]) != null ? comparer : null;

    /// <summary>Returns one index a dimension for an element's place in a loop over the whole array.</summary>
    private static int[] PlaceOf(int index, Array array)
    {
        int[] place = new int[array.Rank];
        for (int i = place.Length - 1; i >= 0; i--)
            (index, place[i]) = Math.DivRem(index, array.GetLength(i));

        return place;
    }
}
