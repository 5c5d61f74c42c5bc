namespace Lexiglade.Social;

/// <summary>What one store's game service needs besides what all have in common.</summary>
public interface ISocialThirdPartyHelper
{
    void Activate();
    void SendPlayerStatData();
    void UnAuthenticate();
}
