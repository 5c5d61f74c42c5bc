namespace Corvella.Promotion;

/// <summary>What the game tells the ads about itself. With no ads so far there are no zones to vary.</summary>
public static class RuntimeAdConfig
{
    public static void EnableInterstitialVariantForCountry(string variant) { }
}
