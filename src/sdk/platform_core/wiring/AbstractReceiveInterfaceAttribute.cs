namespace Q7RModule.Pangolin;

/// <summary>Marks a slot that the composition root fills. No tool reads the mark: the root is written by hand.</summary>
public abstract class AbstractReceiveInterfaceAttribute(ReceiveInterfaceLoadType[] loadTypes) : Attribute
{
    public readonly ReceiveInterfaceLoadType[] loadTypes = loadTypes;
}
