namespace Q7RModule.Pangolin;

/// <summary>Marks a static property that receives the provider of its type.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ReceiveInterfaceAttribute(ReceiveInterfaceAssignType assignType, params ReceiveInterfaceLoadType[] loadTypes)
    : AbstractReceiveInterfaceAttribute(loadTypes)
{
    public ReceiveInterfaceAttribute(params ReceiveInterfaceLoadType[] loadTypes) : this(ReceiveInterfaceAssignType.DefaultOrOne, loadTypes)
    {
    }

    public ReceiveInterfaceAssignType AssignType { get; set; } = assignType;
}
