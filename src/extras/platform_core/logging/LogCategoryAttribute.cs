namespace Q7RPlatform.Diagnostics;

/// <summary>Marks code with the category of its log lines.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class LogCategoryAttribute(string category) : Attribute
{
    public readonly string category = category;
}
