namespace Lexiglade.Engine;

/// <summary>What the tags of a text set for one of its characters. Null means that the text's own setting applies.</summary>
internal sealed record Tagged
{
    public static Tagged None { get; } = new();

    public TextLength? Size { get; init; }
    public TextLength? LineHeight { get; init; }
    public Color? Color { get; init; }
    public float Alpha { get; init; } = 1;
    public string? Link { get; init; }
    public int? Sprite { get; init; }
}
