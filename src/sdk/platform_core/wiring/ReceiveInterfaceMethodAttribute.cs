namespace Q7RModule.Pangolin;

/// <summary>Marks a static method that is called once with each provider of its parameter's type.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ReceiveInterfaceMethodAttribute(params ReceiveInterfaceLoadType[] loadTypes)
    : AbstractReceiveInterfaceAttribute(loadTypes);
