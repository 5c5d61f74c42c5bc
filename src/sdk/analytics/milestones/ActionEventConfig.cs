namespace Lexiglade.Analytics;

/// <summary>What the operator has set for the event of one key.</summary>
public sealed class ActionEventConfig
{
    public string? key;
    public int cv30BoundaryValue;
}
