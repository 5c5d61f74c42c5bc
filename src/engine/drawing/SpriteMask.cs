namespace Lexiglade.Engine;

/// <summary>Is not drawn, but lends the shape of its object's other graphics to those that ask for it by their <see cref="Masking"/>.</summary>
/// <remarks>Inside a sorting group or a canvas it counts for that one only; a loose mask counts for all.</remarks>
public sealed class SpriteMask : Component
{
}
