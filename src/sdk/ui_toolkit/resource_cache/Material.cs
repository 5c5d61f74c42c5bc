namespace Q7RModule.ResourceCacheSystem;

/// <summary>A named look for letters of any font: their weight, outline and drop.</summary>
/// <param name="Style">None leaves each text the look that its layout gave it.</param>
public sealed record Material(string Name, TextStyle? Style = null)
{
    /// <summary>What a text wears until it is given another.</summary>
    public static Material Authored { get; } = new(nameof(Authored));
}
