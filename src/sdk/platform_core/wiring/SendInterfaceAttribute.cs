namespace Q7RModule.Pangolin;

/// <summary>Marks a class of which start-up code makes an object for the receivers of <paramref name="desiredType"/>.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class SendInterfaceAttribute(Type desiredType, int order = 0) : Attribute
{
    public readonly Type desiredType = desiredType;
    public readonly int order = order;
}
