namespace Q7RModule.Pangolin;

/// <summary>
/// Marks a static method that is called at start-up, once for each class that has <see cref="SendInterfaceAttribute"/> for its parameter's
/// type.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ReceiveInterfaceMethodAttribute(params ReceiveInterfaceLoadType[] loadTypes)
    : AbstractReceiveInterfaceAttribute(loadTypes);
