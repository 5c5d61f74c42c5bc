namespace Q7RModule.Pangolin;

/// <summary>Marks a slot that the composition root fills. The root is written by hand, and a test compares it with the marks.</summary>
public abstract class AbstractReceiveInterfaceAttribute(ReceiveInterfaceLoadType[] loadTypes) : Attribute
{
    public readonly ReceiveInterfaceLoadType[] loadTypes = loadTypes;
}
