namespace Lexiglade.Engine;

/// <summary>Hides its object's graphics and uses their shape as a mask, for graphics whose <see cref="Graphic.Masking"/> says so.</summary>
/// <remarks>A mask in a sorting group or a canvas affects only graphics of the same one. Any other mask affects all.</remarks>
public sealed class SpriteMask : Component
{
}
