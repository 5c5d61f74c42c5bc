using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>A component that is told when the wheel turns over its object, or over one below it that has no such handler.</summary>
public interface IWheelHandler
{
    /// <summary>While this is off, the wheel goes on to the parents.</summary>
    bool TakesWheel => true;

    /// <inheritdoc cref="InputEvent.Wheel"/>
    void OnWheel(Vector2 notches);
}
