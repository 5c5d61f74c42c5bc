using Q7RPlatform.Cmp;

namespace Q7RPlatform.PromotionAdMob.AudienceNetwork;

/// <summary>Asks a mediated network for limited use of the player's data: once for each installation, whatever was agreed.</summary>
public static class AdSettingSender
{
    public const string LduFlagKey = "Q7RPlatform_AudienceNetworkLduFlagEnabled";

    public static void Send()
    {
        if (Preferences.Has(LduFlagKey))
        {
            Log.Info("Promotion LDU already enabled");
            return;
        }

        AdSettings.SetDataProcessingOptions(["LDU"], country: 0, state: 0);
        Preferences.Set(LduFlagKey, 1);
        Log.Info("Promotion LDU enabled");
    }
}
