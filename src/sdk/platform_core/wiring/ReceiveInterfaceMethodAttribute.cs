namespace Q7RModule.Pangolin;

/// <summary>
/// Marks a static method that start-up code calls, once for each class with a matching <see cref="SendInterfaceAttribute"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ReceiveInterfaceMethodAttribute(params ReceiveInterfaceLoadType[] loadTypes)
    : AbstractReceiveInterfaceAttribute(loadTypes);
