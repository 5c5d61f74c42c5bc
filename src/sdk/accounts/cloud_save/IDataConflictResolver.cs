namespace Q7RPlatform.Transferra;

/// <summary>The game's way to choose between the device's copy and the server's.</summary>
public interface IDataConflictResolver
{
    /// <summary>False while a resolver that asks the player has no screen to ask on.</summary>
    bool IsReadyToResolve { get; }

    Task<ResolveDataConflictResult> Execute(
        string clientLastUpdatedAt, Dictionary<string, DataObjectBase> clientData,
        string? serverLastUpdatedAt, Dictionary<string, DataObjectBase> serverData);
}
