namespace Lexiglade.Device;

/// <summary>Stands in for the services to which a store reports. Their calls are only recorded, in <see cref="Calls"/>.</summary>
public static class OnlineServices
{
    public const string Service = "store";

    public static async Task Start(string environment)
    {
        Calls.Note(Service, $"start {environment}");
        await Wait.NextFrame;
    }

    public static void Transaction(string productId, decimal price, string currency, string receipt) =>
        Calls.Note(Service, FormattableString.Invariant($"transaction {productId} {price} {currency} {receipt}"));
}
