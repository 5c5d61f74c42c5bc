using Newtonsoft.Json;

namespace Corvella.Promotion;

/// <summary>The two settings of the ads that the server can change. 0 means no change.</summary>
public sealed class RemotePromotion
{
    public int interstitialTriggerLevel { get; set; }
    public int rewardDailyLimit { get; set; }

    public override string ToString() => JsonConvert.SerializeObject(this);
}
