namespace Corvella.Promotion;

/// <summary>When the ad manager starts the network: inside its own initialisation, or a frame later.</summary>
public enum MediationInitTiming { OnInitialize, OnNextFrame }

/// <summary>What the ad manager needs of a network besides its ad units.</summary>
public interface IMediationHelper
{
    void Initialize();
    void SetAdsMuted(bool muted);
    int GetBannerHeightInPixel(AdSize adSize);
}
