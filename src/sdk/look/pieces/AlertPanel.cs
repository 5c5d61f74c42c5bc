namespace Lexiglade.Look;

/// <summary>The buttons of a system alert: no on the left, yes on the right, links above both.</summary>
public sealed class AlertPanel : Component
{
    public required IReadOnlyList<Button> Links { get; init; }
    public TextButton? No { get; init; }
    public required TextButton Yes { get; init; }
}
