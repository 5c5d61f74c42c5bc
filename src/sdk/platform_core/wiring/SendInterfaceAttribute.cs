namespace Q7RModule.Pangolin;

/// <summary>Marks a class as a provider of a type. It must be possible to make one without arguments.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class SendInterfaceAttribute(Type desiredType, int order = 0) : Attribute
{
    public readonly Type desiredType = desiredType;
    public readonly int order = order;
}
