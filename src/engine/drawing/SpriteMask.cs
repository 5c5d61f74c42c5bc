namespace Lexiglade.Engine;

/// <summary>Hides its object's graphics, and lends their shape to those that ask for it by their <see cref="Masking"/>.</summary>
/// <remarks>Inside a sorting group or a canvas it counts for that one only; a loose mask counts for all.</remarks>
public sealed class SpriteMask : Component
{
}
