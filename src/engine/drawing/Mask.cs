namespace Lexiglade.Engine;

/// <summary>Cuts all below its object to the object's rectangle, for the eye and for the pointer.</summary>
public class Mask : Component
{
}
