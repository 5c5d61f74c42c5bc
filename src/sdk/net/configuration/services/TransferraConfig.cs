namespace Q7VXConfig;

/// <summary>The settings of the cloud save.</summary>
public sealed class TransferraConfig() : AddressSettings<TransferraConfig>(ConfigKey.Transferra)
{
    public static bool UseAnonymousSync => Config is { useAnonymousSync: true };

    public bool useAnonymousSync { get; set; }
}
