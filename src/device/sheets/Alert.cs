namespace Lexiglade.Device;

/// <summary>A link in an alert; following it leaves the alert open.</summary>
public sealed record AlertLink(string Text, string Address);

/// <summary>What an alert says. Without a text for the negative button it has only the positive one.</summary>
public sealed record Alert(string Title, string Message, string Positive, string Negative = "")
{
    public IReadOnlyList<AlertLink> Links { get; init; } = [];
    public IReadOnlyList<string> Buttons => Negative.Length == 0 ? [Positive] : [Positive, Negative];
}
