namespace Corvella.Promotion;

/// <summary>The bits that tell <see cref="AdManager.Run"/> which kinds of ads to run.</summary>
public static class AdManagerMode
{
    public const int Banner = 1, Interstitial = 16, Video = 256;
    public const int All = Banner | Interstitial | Video;
}
