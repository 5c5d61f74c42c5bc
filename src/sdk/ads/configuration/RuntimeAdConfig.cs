namespace Corvella.Promotion;

/// <summary>Lets the game choose a zone list for the player's country and test group. Affects only lists that are read later.</summary>
public static class RuntimeAdConfig
{
    private sealed class State
    {
        public string? Variant;
    }

    public static bool IsInterstitialVariantEnabled => Run.State<State>().Variant != null;
    public static string InterstitialTestVariant => Run.State<State>().Variant ?? "";

    public static void EnableInterstitialVariantForCountry(string? testVariant) => Run.State<State>().Variant = testVariant ?? "";
}
