namespace Q7RModule.ResourceCacheSystem;

/// <summary>A named look for texts in any font: weight, outline and drop shadow.</summary>
/// <param name="Style">Null leaves each text the look that its layout gave it.</param>
public sealed record Material(string Name, TextStyle? Style = null)
{
    /// <summary>The material of a text that was given no other.</summary>
    public static Material Authored { get; } = new(nameof(Authored));
}
