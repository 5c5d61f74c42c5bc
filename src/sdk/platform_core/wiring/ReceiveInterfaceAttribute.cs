namespace Q7RModule.Pangolin;

/// <summary>
/// Marks a static property that start-up code sets, to an object of a class with a matching <see cref="SendInterfaceAttribute"/>.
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
