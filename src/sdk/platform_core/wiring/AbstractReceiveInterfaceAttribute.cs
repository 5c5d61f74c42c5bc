namespace Q7RModule.Pangolin;

/// <summary>
/// Marks a property or method that gets an object at start-up. That code is written by hand, and a test compares it with these marks.
/// </summary>
public abstract class AbstractReceiveInterfaceAttribute(ReceiveInterfaceLoadType[] loadTypes) : Attribute
{
    public readonly ReceiveInterfaceLoadType[] loadTypes = loadTypes;
}
