namespace Lexiglade.Device;

/// <summary>Asks whether the player wants a product. It never asks for a card or a password.</summary>
public sealed class StoreSheet(StoreProduct product, Action<bool> answered) : DeviceSheet
{
    public StoreProduct Product => product;

    public void Buy() => Close(() => answered(true));

    public override void Cancel() => Close(() => answered(false));
}
