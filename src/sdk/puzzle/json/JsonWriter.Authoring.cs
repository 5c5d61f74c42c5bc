using System.Reflection;
using System.Text;
using Newtonsoft.Json;

namespace Lexiglade.Puzzle;

/// <summary>Marks a class whose "key" field is set, when it is written, to its path in the written tree.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class JsonContextHolderAttribute : Attribute;

/// <summary>Marks the field whose value names an array's element in that path, in place of the array's own name.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonArrayKeyFieldAttribute : Attribute;

/// <summary>Marks a field that is written to a file of its own. In the file's name, "$name$" stands for the field "name".</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonFileLinkAttribute(string pattern) : Attribute
{
    public string Pattern => pattern;
}

// For exports of whole trees. The game's own nodes carry none of these marks: their keys are authored and must not move.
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
