using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>A component that handles the mouse wheel over its object, and over objects below that have no such handler.</summary>
public interface IWheelHandler
{
    /// <summary>If false, the wheel goes to the parents.</summary>
    bool TakesWheel => true;

    /// <inheritdoc cref="InputEvent.Wheel"/>
    void OnWheel(Vector2 notches);
}
