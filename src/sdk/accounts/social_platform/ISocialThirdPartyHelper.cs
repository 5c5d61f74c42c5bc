namespace Lexiglade.Social;

/// <summary>Extra steps that one store's game service needs.</summary>
public interface ISocialThirdPartyHelper
{
    void Activate();
    void SendPlayerStatData();
    void UnAuthenticate();
}
