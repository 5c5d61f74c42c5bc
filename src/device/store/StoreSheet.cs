namespace Lexiglade.Device;

/// <summary>Asks the player to confirm a purchase. Never asks for a card or a password.</summary>
public sealed class StoreSheet(StoreProduct product, Action<bool> answered) : DeviceSheet
{
    public StoreProduct Product => product;

    public void Buy() => Close(() => answered(true));

    public override void Cancel() => Close(() => answered(false));
}
