using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>A price label with fixed prices, which do not come from a store. The parent's name must be that of the offer.</summary>
/// <remarks>No screen uses this label. <see cref="CommonFunc.SetPrice"/> sets the prices that the player sees.</remarks>
public sealed class Currency : Component
{
    private Text? currency;

    public static string GetCurrencyAndroid(string key)
    {
        if (Prices(key) is not var (us, au, ca, nz))
            return "none";

        string amount = NativeInterface.GetCurrentLocaleID() switch { "AU" => au, "CA" => ca, "NZ" => nz, _ => us };
        return $"${amount,6}";
    }

    /// <summary>Returns the same prices as for Android.</summary>
    public static string GetCurrencyIos(string key) => GetCurrencyAndroid(key);

    public void SetCurrencyAND(string key) => currency?.Value = GetCurrencyAndroid(key);
    public void SetCurrencyIOS(string key) => currency?.Value = GetCurrencyIos(key);

    protected override void OnCreated() => currency = Owner.Get<Text>();
    protected override void OnEnabled() => SetCurrencyAND(Owner.Parent?.Name ?? "");

    private static (string US, string AU, string CA, string NZ)? Prices(string key) => key switch
    {
        "200coins" => ("0.99", "1.49", "1.39", "1.69"),
        "NewStarter" or "Starter" => ("1.99", "2.99", "2.79", "3.49"),
        "Adsfree" or "Doubledeal1" => ("2.99", "4.49", "3.99", "4.99"),
        "Weekend1" or "1000coins" => ("4.99", "7.99", "6.99", "8.99"),
        "Big" or "Doubledeal2" => ("5.99", "9.99", "8.49", "9.99"),
        "Boxofhints" => ("6.99", "10.99", "9.99", "11.99"),
        "Holiday" => ("7.99", "12.99", "10.99", "13.99"),
        "Boxofmagnifiers" => ("8.99", "13.99", "11.99", "14.99"),
        "Weekend2" or "2000coins" => ("9.99", "14.99", "13.99", "16.99"),
        "Super" => ("12.99", "19.99", "17.99", "22.99"),
        "4000coins" => ("19.99", "30.99", "27.99", "34.99"),
        "Mega" => ("24.99", "38.99", "34.99", "42.99"),
        "8000coins" => ("39.99", "62.99", "54.99", "69.99"),
        "Mighty" => ("49.99", "79.99", "69.99", "89.99"),
        _ => null,
    };
}
