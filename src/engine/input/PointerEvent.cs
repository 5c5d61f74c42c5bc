using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>The state of the pointer, as handlers get it. Positions and distances are in screen points.</summary>
/// <param name="Hit">The object under the pointer. While the pointer is held, it can be any object.</param>
/// <param name="Delta">How far the pointer has moved since the last frame.</param>
/// <param name="Velocity">The pointer's speed in screen points a second, while it is held and at its release.</param>
public readonly record struct PointerEvent(SceneObject? Hit, Vector2 Position, Vector2 PressPosition, Vector2 Delta, Vector2 Velocity)
{
    /// <summary>How far the pointer has moved since it went down.</summary>
    public Vector2 Travel => Position - PressPosition;

    public bool IsSideways => Math.Abs(Travel.X) > Math.Abs(Travel.Y);

    /// <summary>Returns the pointer's position in an object's own space.</summary>
    public Vector2 In(SceneObject space) => space.ToLocal(View.ScreenToWorld(Position));
}
