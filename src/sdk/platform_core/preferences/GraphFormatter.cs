using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.Serialization;
using CloningExtension;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.PlatformCore;

/// <summary>Writes an object with all that it refers to as JSON, and reads that back. Shared references and cycles are kept.</summary>
/// <remarks>
/// The JSON is a list of the value and then of each object that was met. A number in place of an object is its index in the list.
/// A collection comes back with the default comparer.
/// </remarks>
internal sealed class GraphFormatter
{
    /// <summary>The name of an array's or a collection's elements in its record.</summary>
    private const string Elements = "";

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

            var type = part.GetType();
            if (!type.IsValueType && type != typeof(string))
                return IndexOf(part);

            var form = ExpectedTypes.IsPlain(type) ? new JValue(Convert.ToString(part, CultureInfo.InvariantCulture)) : (JToken)RecordOf(part);
            return declared.IsValueType || declared == type ? form : WithType(part, form);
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
            foreach (var (part, record) in made)
                SetFields(part, record);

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
                if (!type.IsValueType && type != typeof(string))
                    (type, form) = TypeOf(form);

                if (!ExpectedTypes.IsPlain(type))
                    return SetFields(RuntimeHelpers.GetUninitializedObject(expected.Find(ExpectedTypes.NameOf(type))), form);

                string text = (string)form!;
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
                        array.SetValue(elements[i], i);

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
            return Array.CreateInstance(type.GetElementType()!, record[Elements]!.Count());

        return ExpectedTypes.ElementOf(type) == null
            ? RuntimeHelpers.GetUninitializedObject(type)
            : Activator.CreateInstance(type, nonPublic: true)!;
    }
}
