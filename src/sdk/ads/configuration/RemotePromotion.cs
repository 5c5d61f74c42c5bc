using Newtonsoft.Json;

namespace Corvella.Promotion;

/// <summary>The two numbers of the ads that the server can change; 0 leaves one as it is.</summary>
public sealed class RemotePromotion
{
    public int interstitialTriggerLevel { get; set; }
    public int rewardDailyLimit { get; set; }

    public override string ToString() => JsonConvert.SerializeObject(this);
}
