namespace Q7VXConfig;

/// <summary>The settings of the cloud save.</summary>
public sealed class TransferraConfig() : ServiceSettings<TransferraConfig>(ConfigKey.Transferra)
{
    public string? url { get; set; }
    public int timeOutSec { get; set; } = 15;
    public bool useAnonymousSync { get; set; }

    public static string? Url => Current?.url;
    public static int TimeOutSec => (Current ?? new()).timeOutSec;
    public static bool UseAnonymousSync => Current is { useAnonymousSync: true };
}
