namespace Q7RModule.Pangolin;

/// <summary>Marks a slot that the composition root fills. Only its reader learns from that: the root is written by hand.</summary>
public abstract class AbstractReceiveInterfaceAttribute(ReceiveInterfaceLoadType[] loadTypes) : Attribute
{
    public readonly ReceiveInterfaceLoadType[] loadTypes = loadTypes;
}
