namespace Lexiglade.Social;

/// <summary>For a game service that needs no extra steps.</summary>
public sealed class SocialThirdPartyMockHelper : ISocialThirdPartyHelper
{
    public void Activate() { }
    public void SendPlayerStatData() { }
    public void UnAuthenticate() { }
}
