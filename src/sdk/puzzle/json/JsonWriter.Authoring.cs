using System.Reflection;
using System.Text;
using Newtonsoft.Json;

namespace Lexiglade.Puzzle;

/// <summary>Marks a class whose field "key" gets the object's path in the tree when it is written.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class JsonContextHolderAttribute : Attribute;

/// <summary>Marks a field of an array's elements. In that path, its value replaces the name of the array.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonArrayKeyFieldAttribute : Attribute;

/// <summary>Marks a field that is written to its own file. In the file's name, "$name$" stands for the field "name".</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonFileLinkAttribute(string pattern) : Attribute
{
    public string Pattern => pattern;
}

// Used to export whole trees. The game's own nodes have none of these marks, because their keys are written by hand and must not change.
public partial class JsonWriter
{
    private static void StampKey(object value, string[] path)
    {
        var type = value.GetType();
        if (!type.IsDefined(typeof(JsonContextHolderAttribute)))
            return;

        var key = type.GetField("key")
            ?? throw new JsonSerializationException($"JsonContextHolder class should have a \"key\" Field! on Type({type})");
        key.SetValue(value, string.Join('.', path));
    }

    private static string[] PathOfElement(object? element, string[] arrayPath)
    {
        var name = element is null or IConvertible ? null : FieldsOf(element).FirstOrDefault(field => field.IsDefined(typeof(JsonArrayKeyFieldAttribute)));
        return name is null ? arrayPath : [.. arrayPath.SkipLast(1), TextOf(name.GetValue(element))];
    }

    private string WriteLinkedFile(object owner, FieldInfo field, JsonFileLinkAttribute link, string[] path, int depth)
    {
        string name = string.Concat(link.Pattern.Split('$').Select((part, i) => i % 2 == 0 ? part : TextOfField(owner, part)));
        var text = new StringBuilder();
        new JsonWriter(text, settings).Write(field.GetValue(owner), path, depth);
        JsonFileSystem.Write(name, text.ToString());
        return name;
    }

    private static string TextOfField(object owner, string name) => owner.GetType().GetField(name) is { } field
        ? TextOf(field.GetValue(owner))
        : throw new JsonSerializationException($"Custom Field {name} is not found");
}
