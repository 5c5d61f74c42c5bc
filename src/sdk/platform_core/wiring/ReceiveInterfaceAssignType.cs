namespace Q7RModule.Pangolin;

/// <summary>How a receiving property is filled.</summary>
public enum ReceiveInterfaceAssignType
{
    /// <summary>If no class has a matching <see cref="SendInterfaceAttribute"/>, the property keeps its value.</summary>
    DefaultOrOne,
    MustExist,
    UseHighestOrder,
}
