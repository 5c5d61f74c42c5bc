using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>The room that a group leaves free inside its edges.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float all) : this(all, all, all, all) { }
    public Padding(float sides, float ends) : this(sides, ends, sides, ends) { }

    /// <summary>Left and top, where a group begins.</summary>
    internal Vector2 Leading => new(Left, Top);

    internal Vector2 Total => new(Left + Right, Top + Bottom);
}
