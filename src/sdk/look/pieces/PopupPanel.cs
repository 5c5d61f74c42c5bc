namespace Lexiglade.Look;

/// <summary>The sheet of a popup with its ribbon and its cross. Its object is the parent of all that stands on the sheet.</summary>
public sealed class PopupPanel : Component
{
    public required Ribbon Title { get; init; }
    public PaperButton? Close { get; init; }
    public Image? Fox { get; init; }
}
