namespace Q7RModule.Utility;

/// <summary>Marks its object as the shadow of its parent, from whose centre it lies at a distance.</summary>
public sealed class DropShadow : Component
{
    public Vector2 Distance { get => Owner.AnchoredPosition; set => Owner.AnchoredPosition = value; }
}
