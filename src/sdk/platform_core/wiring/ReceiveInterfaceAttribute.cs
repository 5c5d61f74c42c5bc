namespace Q7RModule.Pangolin;

/// <summary>
/// Marks a static property that is set at start-up, to an object whose class has <see cref="SendInterfaceAttribute"/> for the property's
/// type.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ReceiveInterfaceAttribute(ReceiveInterfaceAssignType assignType, params ReceiveInterfaceLoadType[] loadTypes)
    : AbstractReceiveInterfaceAttribute(loadTypes)
{
    public ReceiveInterfaceAttribute(params ReceiveInterfaceLoadType[] loadTypes) : this(ReceiveInterfaceAssignType.DefaultOrOne, loadTypes)
    {
    }

    public ReceiveInterfaceAssignType AssignType { get; set; } = assignType;
}
