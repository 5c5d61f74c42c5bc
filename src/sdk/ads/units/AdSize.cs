namespace Corvella.Promotion;

/// <summary>The sizes of a banner, as the ad configuration names them.</summary>
public enum AdSize { None, Banner, MediumRectangle, IABBanner, Leaderboard, SmartBanner, AdaptiveBanner }
