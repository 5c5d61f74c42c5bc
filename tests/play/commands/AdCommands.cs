/*
 * Prints the ad units and changes how the ad network behaves for a script, and lets tests switch
 * off the cards after levels. The ads command works on the HouseAdsMode that the host's outside
 * holds. A first word that is no subcommand is tried as the name of an AdTrouble.
 */
using Corvella.Promotion;
using Lexiglade.Device;

namespace Lexiglade.Play;

/// <summary>Prints the state of the house ads, and controls their network.</summary>
public static class AdCommands
{
    /// <summary>Turns off the ad cards after levels, in this run and in later ones. The banner and the riddles stay.</summary>
    public static void PutCardsOff()
    {
        Preferences.Set(AdManager.InterstitialTriggerLevelKey, int.MaxValue);
        AdManager.Instance.SkipInterstitial(float.MaxValue);
    }

    internal static void Ads(Script script, Words words)
    {
        var mode = script.Host.Outside.Mode<HouseAdsMode>();
        switch (words.Any ? words.Word() : null)
        {
            case null:
                // Before the game has started no units are read, and only the mode line is
                // printed.
                var units = script.Host.HasStarted ? HouseAds.Units.Select(Describe) : [];
                script.Print([.. units, $"mode: {mode.Trouble.ToString().ToLowerInvariant()}"]);
                break;
            // Trouble, delay and pay are set one by one and stay side by side, so a delay from
            // 'slow' outlasts a trouble named later. Only this clears all three.
            case "ok":
                (mode.Trouble, mode.LoadSeconds, mode.Pay) = (AdTrouble.Ok, 0, AdValue.Nothing);
                break;
            case "slow":
                mode.LoadSeconds = words.Number();
                break;
            case "pay":
                // The amount comes before the precision, and its fraction is cut off: 2.9 becomes
                // 2.
                mode.Pay = new AdValue((long)words.Number(), Named<AdPrecision>(words.Word(), words));
                break;
            case "click":
                (script.Host.HasStarted && HouseAds.ShownBanner is { } banner ? banner : throw new ScriptError("no banner shows")).Click();
                break;
            case "nocards":
                script.Host.WithStore(PutCardsOff);
                break;
            case var trouble:
                mode.Trouble = Named<AdTrouble>(trouble, words);
                break;
        }
    }

    /// <summary>
    /// TryParse also accepts a bare number such as 99, so IsDefined is needed to refuse values that
    /// the enum does not have.
    /// </summary>
    private static T Named<T>(string name, Words words) where T : struct, Enum =>
        Enum.TryParse(name, ignoreCase: true, out T value) && Enum.IsDefined(value) ? value : throw words.Misuse();

    private static string Describe(AdUnit unit) =>
        $"{unit.Id}: {unit.State}; {string.Join(' ', unit.Extras.Select(extra => $"{extra.Key}={extra.Value}"))}; "
        + $"showed {(unit.Shown is [] ? "nothing" : string.Join(' ', unit.Shown))}";
}
