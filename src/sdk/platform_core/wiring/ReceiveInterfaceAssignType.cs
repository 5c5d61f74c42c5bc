namespace Q7RModule.Pangolin;

/// <summary>How a receiving property is filled.</summary>
public enum ReceiveInterfaceAssignType
{
    /// <summary>Without a provider it keeps its value.</summary>
    DefaultOrOne,
    MustExist,
    UseHighestOrder,
}
