namespace Lexiglade.Analytics;

/// <summary>The operator's settings for the event of one key.</summary>
public sealed class ActionEventConfig
{
    public string? key;
    public int cv30BoundaryValue;
}
