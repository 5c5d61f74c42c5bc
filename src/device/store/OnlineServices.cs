namespace Lexiglade.Device;

/// <summary>Stands in for the services that a store reports to: what they are told goes no further than <see cref="Calls"/>.</summary>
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
