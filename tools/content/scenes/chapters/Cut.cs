namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>One sheet to lay: its outline, the halves turned from the light, and the lines drawn on it.</summary>
internal sealed class Cut
{
    public readonly Pen Edge = new(), Fold = new(), Rib = new();
}
