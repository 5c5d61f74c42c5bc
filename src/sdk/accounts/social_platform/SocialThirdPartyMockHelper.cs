namespace Lexiglade.Social;

/// <summary>For a game service that needs nothing of its own.</summary>
public sealed class SocialThirdPartyMockHelper : ISocialThirdPartyHelper
{
    public void Activate() { }
    public void SendPlayerStatData() { }
    public void UnAuthenticate() { }
}
