namespace Lexiglade.Device;

/// <summary>The settings with which a script or a test changes the practice store.</summary>
public sealed class StoreMode
{
    public const string UsualRefusal = "PaymentDeclined";

    public StoreTrouble Trouble { get; set; }

    /// <summary>The reason that <see cref="StoreTrouble.Fail"/> gives.</summary>
    public string Refusal { get; set; } = UsualRefusal;

    /// <summary>The price of every product. If null, the catalogue's prices.</summary>
    public StorePrice? Price { get; set; }

    /// <summary>The newest build in the store. If null, the one that is running.</summary>
    public int? NewestBuild { get; set; }
}

public enum StoreTrouble
{
    Ok,

    /// <summary>The store does not start. If it has started already, it refuses every call.</summary>
    Down,

    Fail,

    /// <summary>A purchase fails at first, and is delivered when the mode is Ok again.</summary>
    Pending,

    /// <summary>A purchase is stored, but only delivered at the next start, or when the mode is Ok again.</summary>
    Silent,
}
