using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>The pointer as a handler is told of it. Points and ways are in screen points.</summary>
/// <param name="Hit">What lies under it: the handler's own object, one below that, or while it is held anything else.</param>
/// <param name="Delta">Its way since the last frame.</param>
/// <param name="Velocity">Its recent way in a second, while it is held and at its release.</param>
public readonly record struct PointerEvent(SceneObject? Hit, Vector2 Position, Vector2 PressPosition, Vector2 Delta, Vector2 Velocity)
{
    /// <summary>Its way since it went down.</summary>
    public Vector2 Travel => Position - PressPosition;

    public bool IsSideways => Math.Abs(Travel.X) > Math.Abs(Travel.Y);

    /// <summary>Where it is in an object's own space.</summary>
    public Vector2 In(SceneObject space) => space.ToLocal(View.ScreenToWorld(Position));
}
