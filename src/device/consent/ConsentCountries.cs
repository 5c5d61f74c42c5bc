namespace Lexiglade.Device;

/// <summary>Where a player must be asked before their data is used for ads: in the European Union, the United Kingdom and Brazil.</summary>
public static class ConsentCountries
{
    private static readonly string[] Codes =
    [
        "BE", "FR", "IT", "LU", "NL", "DE", "DK", "IE", "GB", "GR", "PT", "ES", "AT", "FI", "SE",
        "HU", "CY", "CZ", "EE", "LV", "LT", "MT", "PL", "SK", "SI", "BG", "RO", "HR", "BR",
    ];

    public static bool Contains(string country) => Codes.Contains(country);
}
