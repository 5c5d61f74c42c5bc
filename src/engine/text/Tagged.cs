namespace Lexiglade.Engine;

/// <summary>The settings that a text's tags give to one character. Null means that the text's own setting applies.</summary>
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
