namespace Corvella.Promotion;

/// <summary>One ad unit that the configuration asks for.</summary>
public sealed class Order
{
    public Order(string? network, string? type, string[]? pids, string? key)
    {
        Debugger.Assert(network != null, "Order network is null");
        Debugger.Assert(type != null, "Order type is null");
        Debugger.Assert(pids != null, "Order pids is null");
        Debugger.Assert(key != null, "Order key is null");
        (adNetwork, adType, placementID, primaryKey) = (network, Configuration.Member<AdManager.AdType>(type), pids, key);
    }

    public string? adNetwork { get; }
    public AdManager.AdType adType { get; }

    /// <summary>The network's id of the unit; "none" or an empty one switches the order off.</summary>
    public string? primaryKey { get; }

    public string[]? placementID { get; }
    public string? label { get; set; }
}
