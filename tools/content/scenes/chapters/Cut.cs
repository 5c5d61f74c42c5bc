namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>A piece of paper for a picture: its outline, the halves that lie in shade, and the lines drawn on it.</summary>
internal sealed class Cut
{
    public readonly Pen Edge = new(), Fold = new(), Rib = new();
}
