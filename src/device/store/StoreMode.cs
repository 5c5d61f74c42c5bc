namespace Lexiglade.Device;

/// <summary>What a script or a test changes about the practice store.</summary>
public sealed class StoreMode
{
    public const string UsualRefusal = "PaymentDeclined";

    public StoreTrouble Trouble { get; set; }

    /// <summary>The reason that <see cref="StoreTrouble.Fail"/> gives.</summary>
    public string Refusal { get; set; } = UsualRefusal;

    /// <summary>What every product costs; none for the catalogue's prices.</summary>
    public StorePrice? Price { get; set; }

    /// <summary>None for the running build.</summary>
    public int? NewestBuild { get; set; }
}

public enum StoreTrouble
{
    Ok,

    /// <summary>The service does not start, and a started one refuses every call.</summary>
    Down,

    Fail,

    /// <summary>A purchase fails for now, and is delivered once all is well again.</summary>
    Pending,

    /// <summary>A purchase is written down, and nothing is heard of it until the next start or until all is well again.</summary>
    Silent,
}
