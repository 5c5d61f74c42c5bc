using System.Numerics;

namespace Lexiglade.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended }

/// <summary>A finger on the glass, in screen points.</summary>
/// <param name="Finger">0 is the pointer, which the mouse is too. The others keep their number until they are lifted.</param>
/// <param name="Delta">How far it has moved since the last frame.</param>
public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, Vector2 Delta);
