/*
 * Walks an object graph by reflection and appends its JSON to the given builder. WriteValue picks
 * the form of each value and is called again by WriteMap, WriteArray and WriteObject, which pass
 * down the path of names and the depth. StampKey stores that path in marked objects, so writing
 * can change the graph. A field with a file link goes to its own file through a new writer.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text;
using Newtonsoft.Json;

namespace Lexiglade.Puzzle;

/// <summary>Writes plain objects as JSON: their public fields, in the order in which they are declared.</summary>
public sealed partial class JsonWriter(StringBuilder output, JsonWriterSettings? settings = null)
{
    private readonly JsonWriterSettings settings = settings ?? new JsonWriterSettings();

    /// <summary>The indented text of a value.</summary>
    public static string Serialize(object? value)
    {
        var text = new StringBuilder();
        new JsonWriter(text).Write(value);
        return text.ToString();
    }

    public void Write(object? value) => Write(value, path: [], depth: 1);

    private void Write(object? value, string[] path, int depth)
    {
        using var json = new JsonTextWriter(new StringWriter(output, CultureInfo.InvariantCulture) { NewLine = settings.NewLine })
        {
            Formatting = settings.PrettyPrint ? Formatting.Indented : Formatting.None,
            IndentChar = settings.Tab.FirstOrDefault(),
            Indentation = settings.Tab.Length,
        };
        WriteValue(json, value, path, depth);
    }

    /// <summary>
    /// Sorted by metadata token, because GetFields promises no order.
    /// </summary>
    private static IEnumerable<FieldInfo> FieldsOf(object value) =>
        value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).OrderBy(field => field.MetadataToken);

    private void WriteValue(JsonTextWriter json, object? value, string[] path, int depth)
    {
        // Must come before the switch: a string is IConvertible but also IEnumerable, and would be
        // written as an array. Enums are written as their numbers.
        if (value is null or IConvertible or Guid or TimeSpan or DateTimeOffset)
        {
            json.WriteValue(value);
            return;
        }

        // Simple values have returned already, so only containers count. With a MaxDepth of 2, an
        // object inside the root is written, but an object inside that one throws.
        if (depth > settings.MaxDepth)
        {
            throw new JsonSerializationException(
                $"The maxiumum depth of {settings.MaxDepth} was exceeded. Check for cycles in object graph.");
        }

        switch (value)
        {
            // Maps are tested first, because an IDictionary is an IEnumerable too.
            case IDictionary map: WriteMap(json, map, path, depth); break;
            case IEnumerable items: WriteArray(json, items, path, depth); break;
            default: WriteObject(json, value, path, depth); break;
        }
    }

    private void WriteMap(JsonTextWriter json, IDictionary map, string[] path, int depth)
    {
        json.WriteStartObject();
        foreach (DictionaryEntry entry in map)
        {
            string name = TextOf(entry.Key);
            json.WritePropertyName(name);
            WriteValue(json, entry.Value, [.. path, name], depth + 1);
        }

        json.WriteEndObject();
    }

    private void WriteArray(JsonTextWriter json, IEnumerable items, string[] path, int depth)
    {
        json.WriteStartArray();
        // In an array at world.levels, an element whose key field holds 7 gets the path world.7.
        // Without such a field it keeps the array's path.
        foreach (object? item in items)
            WriteValue(json, item, PathOfElement(item, path), depth + 1);

        json.WriteEndArray();
    }

    private void WriteObject(JsonTextWriter json, object value, string[] path, int depth)
    {
        // Comes before the fields are read, so that the output has the new key.
        StampKey(value, path);
        json.WriteStartObject();
        if (!string.IsNullOrEmpty(settings.TypeHintName))
        {
            json.WritePropertyName(settings.TypeHintName);
            json.WriteValue(value.GetType().FullName);
        }

        foreach (var field in FieldsOf(value))
        {
            json.WritePropertyName(field.Name);
            // The depth goes on counting in the linked file, so a cycle through files also meets
            // the limit. The member here holds the file's name.
            if (field.GetCustomAttribute<JsonFileLinkAttribute>() is { } link)
                json.WriteValue(WriteLinkedFile(value, field, link, [.. path, field.Name], depth + 1));
            else
                WriteValue(json, field.GetValue(value), [.. path, field.Name], depth + 1);
        }

        json.WriteEndObject();
    }

    private static string TextOf(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
