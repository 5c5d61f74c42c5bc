namespace Lexiglade.Engine;

/// <summary>World sprites that are drawn as one piece, in tree order, at the depth of this object.</summary>
public sealed class SortingGroup : Component
{
    public int Layer { get; set; }
    public int Order { get; set; }
}
