namespace Lexiglade.Device;

/// <summary>A link in an alert. The alert stays open when the player follows it.</summary>
public sealed record AlertLink(string Text, string Address);

/// <summary>The texts of an alert. If the text for the negative button is empty, there is only the positive one.</summary>
public sealed record Alert(string Title, string Message, string Positive, string Negative = "")
{
    public IReadOnlyList<AlertLink> Links { get; init; } = [];
    public IReadOnlyList<string> Buttons => Negative.Length == 0 ? [Positive] : [Positive, Negative];
}
