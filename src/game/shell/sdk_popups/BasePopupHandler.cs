using Corvella.Promotion;
using Lexiglade.Look;
using Lexiglade.Store;
using Q7RModule.Quokka;

namespace Lexiglade.Shell;

/// <summary>The base of the game's popups on the SDK's stack. Stores that a popup was seen, and may show an ad after it.</summary>
/// <remarks>Escape does nothing until a popup overrides <see cref="PopupHandler.OnEscape"/> with <see cref="HandleEscapeKey"/>.</remarks>
public class BasePopupHandler : BlockingPopupHandler, IClickHandler, IPressHandler
{
    public const int BaseSortingOrder = -5000;

    private sealed class State
    {
        public bool IsInterstitialShowing;
    }

    /// <summary>From the moment a popup asks for an ad until the ad reports back.</summary>
    public static bool IsInterstitialShowing
    {
        get => Run.State<State>().IsInterstitialShowing;
        internal set => Run.State<State>().IsInterstitialShowing = value;
    }

    public static bool IsOnInterstitial => IsInterstitialShowing;

    protected override int GroundOrder => BaseSortingOrder;

    CursorShape IClickHandler.Cursor => default;

    private string ClassName => GetType().Name;

    public static string GetShowCheckKey(string name) => $"DID_SHOW_{name}_KEY";
    public static string GetLifetimeShowCheckKey(string name) => $"HAVE_EVER_SEEN_{name}_KEY";
    public static bool DidShowToday(string name) => PlayerPrefsHelper.GetDidToday(GetShowCheckKey(name));
    public static bool DidShowThisWeek(string name) => PlayerPrefsHelper.GetDidThisWeek(GetShowCheckKey(name));
    public static bool HaveEverSeen(string name) => PlayerPrefsHelper.GetBool(GetLifetimeShowCheckKey(name));
    public static void SetHaveEverSeen(string name, bool seen) => PlayerPrefsHelper.SetBool(GetLifetimeShowCheckKey(name), seen);

    /// <summary>Forgets that the player saw a popup. Does nothing for players who are no testers.</summary>
    public static void DeleteShowPopupHistory(string name)
    {
        if (!Define.IsTesting)
            return;

        Preferences.Delete(GetShowCheckKey(name));
        Preferences.Delete(GetLifetimeShowCheckKey(name));
    }

    public override void OnDidEnter(object? param)
    {
        base.OnDidEnter(param);
        PlayerPrefsHelper.SetDidToday(GetShowCheckKey(ClassName));
        SetHaveEverSeen(ClassName, true);
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        if (TillMaster.IsRich || !AdManager.Instance.IsPossibleToShowInterstitial(ClassName, isEnter: false))
            return;

        IsInterstitialShowing = true;
        AdManager.Instance.ShowInterstitial(ClassName, isEnter: false, _ => IsInterstitialShowing = false);
    }

    /// <summary>No click gets through an ad, so one that arrives shows that the ad's report was lost.</summary>
    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!IsInterstitialShowing)
            return;

        Debugger.Assert(false, "Pointer Clicked On Interstitial Showing!");
        IsInterstitialShowing = false;
    }

    public virtual void OnClickClose()
    {
        SimpleSound.Play("button_click");
        PopupUtility.CloseByName(GetName());
    }

    void IClickHandler.OnClick(PointerEvent pointer) => OnPointerClick(pointer);

    // The dark veil covers the blocker, so a press on the veil counts as one on the blocker.
    void IPressHandler.OnPress(PointerEvent pointer)
    {
        if (UseBlocker && pointer.Hit?.Get<Veil>() != null)
            OnClickOutside();
    }

    void IPressHandler.OnRelease(PointerEvent pointer) { }

    protected override void Block(int layer, int order) => UIBlocker.Setup(Id, OnClickOutside, layer, order);
    protected override void Unblock() => UIBlocker.Hide(Id);
    protected override void CloseTop() => PopupUtility.Close();
    protected override void OnCross() => OnClickClose();
}
