/*
 * Gives the ad module one face for banners of different networks. Each network adds a Creator
 * through CreateInstance, and Create asks these for a banner by stype and key1. The subclass does
 * the loading and showing, and the Is properties only forward to its Impl methods.
 */
using Q7RPlatform.Core;

namespace Corvella.Promotion;

/// <summary>A strip of advertising at the edge of the screen, of whichever network.</summary>
public abstract class Banner
{
    public const string TAG = "Banner";

    public delegate Banner? Creator(string stype, bool bannerOnBottom, string key1, AdSize bannerSize);

    public static event Creator CreateInstance
    {
        add => Creators.Add(value);
        remove => Creators.Remove(value);
    }

    public bool bannerOnBottom { get; private set; } = true;
    public AdManagerCallbackListener admanagerCallback { get; } = new();
    public AdManager.AdType AdType => AdManager.AdType.BANNER;

    public bool IsLoaded => IsLoadedImpl();
    public bool IsLoadable => IsLoadableImpl();
    public bool IsVisible => IsVisibleImpl();
    public bool IsHidden => IsHiddenImpl();

    private static Multicast<Creator> Creators => Run.State<Multicast<Creator>>();

    /// <summary>
    /// Returns null, after a failed assertion, if stype or key1 is null or empty or if no banner
    /// comes back, so callers must check the result.
    /// </summary>
    public static Banner? Create(string? stype, string? key1, AdSize bannerSize, bool bannerOnBottom)
    {
        if (AdCheck.LacksText(stype, "Fail - stype is null") || AdCheck.LacksText(key1, "Fail - key1 is null"))
            return null;

        // When a delegate combines several creators, C# calls them all and returns the last one's
        // result.
        var banner = Creators.Handlers?.Invoke(stype, bannerOnBottom, key1, bannerSize);
        if (AdCheck.Lacks(banner, $"Fail - UnknownType {stype}"))
            return null;

        // Set only after the creator returns, so a subclass constructor still reads true here and
        // must use the creator's argument instead.
        banner.bannerOnBottom = bannerOnBottom;
        Debugger.Verbose($"{TAG} :: {banner.GetType().Name}] Banner.Create");
        return banner;
    }

    public abstract void Reload();
    public abstract void Initialize();
    public abstract void Load(Action<bool>? callback);
    public abstract int GetBannerHeightInPixel();
    public abstract void Show();
    public abstract void Destroy();
    public abstract void Hide();
    public abstract bool IsVisibleImpl();
    public abstract bool IsLoadableImpl();
    public abstract bool IsLoadedImpl();
    public abstract bool IsHiddenImpl();
}
