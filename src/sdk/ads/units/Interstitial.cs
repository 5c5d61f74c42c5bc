/*
 * Sets out what a network's full-screen ad must do, and builds one through the creators that
 * networks subscribe. Create checks the order, calls the creators kept in the run's state and
 * hands back the ad they made. IsLoaded and IsLoadable only forward to their Impl methods, so the
 * subclass gives the real answers and does the loading, showing and destroying.
 */
using Q7RPlatform.Core;

namespace Corvella.Promotion;

/// <summary>A full-screen ad between two screens, of whichever network.</summary>
public abstract class Interstitial
{
    public const string TAG = "Interstitial";

    public enum Result { CLICKED, CLOSED, SHOW_FAILED, NOT_POSSIBLE_TO_SHOW, NOT_LOADED }

    public enum Status { None, Init, Loading, Loaded, Show }

    public delegate Interstitial? Creator(string stype, string key1, string[] pID);

    public static event Creator CreateInstance
    {
        add => Creators.Add(value);
        remove => Creators.Remove(value);
    }

    public AdManager.AdType AdType => AdManager.AdType.INTERSTITIAL;
    public AdManagerInterstitialCallbackListener admanagerCallback { get; } = new();
    public bool IsLoadable => IsLoadableImpl();

    private static Multicast<Creator> Creators => Run.State<Multicast<Creator>>();

    public static Interstitial? Create(string? stype, string? key1, string[]? pID)
    {
        if (AdCheck.LacksOrder(stype, key1, pID))
            return null;

        // The result is null if no creator is subscribed. If several are combined, a delegate
        // returns what its last handler returned, so the order of subscribing decides. Where the
        // assertion does not stop the run, the caller receives the null.
        var interstitial = Creators.Handlers?.Invoke(stype!, key1!, pID!);
        Debugger.Assert(interstitial != null, $"Fail - UnknownType {stype} or key {key1}");
        return interstitial;
    }

    public bool IsLoaded(string zone) => IsLoadedImpl(zone);

    public void RegisterClosedCallbackSafeResolver(Action<Result>? callback, Result result, float delay) =>
        AdManagerInterstitialClosedCallbackSafeResolver.SetCallback(callback, result, delay);

    public abstract bool IsLoadedImpl(string zone);
    public abstract bool IsLoadableImpl();
    public abstract void Initialize();
    public abstract void Load(Action<bool>? onLoaded);
    public abstract void Show(string zone, Action? onShown, Action<Result>? onClosed);
    public abstract void Destroy();
    public abstract string GetNetworkAdapterName();
}
