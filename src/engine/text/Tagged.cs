namespace Lexiglade.Engine;

/// <summary>What the tags of a text say about one of its characters; none means as the text itself is set.</summary>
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
