using System.Numerics;

namespace Lexiglade.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended }

/// <summary>The pointer seen as a finger, in screen points; <c>Delta</c> is its way since the last frame.</summary>
public readonly record struct Touch(TouchPhase Phase, Vector2 Position, Vector2 Delta);
