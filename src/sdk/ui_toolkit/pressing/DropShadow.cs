namespace Q7RModule.Utility;

/// <summary>Marks an object as the drop shadow of its parent.</summary>
public sealed class DropShadow : Component
{
    public Vector2 Distance { get => Owner.AnchoredPosition; set => Owner.AnchoredPosition = value; }
}
