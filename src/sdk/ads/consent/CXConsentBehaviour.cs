/*
 * Hosts the consent windows and takes a flow from Enter to FinishConsent. Enter locks the screen
 * and keeps the callback; a Show method then makes or reuses a window, and its answer leads to
 * FinishConsent, which unlocks the screen, destroys the windows and the host, and hands over the
 * callback. Because the host goes away, callers should fetch Instance anew for each flow rather
 * than keep it. The player's refusal lives in the preferences and so outlasts the host.
 */
using Lexiglade.Device;
using Lexiglade.Shell;
using Lexiglade.UiToolkit;
using Q7RModule.Core;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Core;
using Q7RPlatform.Ump;

namespace Q7RModule.CXConsent;

/// <summary>The host of the consent windows, above the screen lock. Created at its first use, and destroyed after each flow.</summary>
public sealed partial class CXConsentBehaviour : Component
{
    public const string IS_GDPR_REJECTED_KEY = "CXCONSENT_IS_GDPR_REJECTED";
    public const string ResourceName = "CXConsent";

    public enum WindowType { ConsentKR, ConsentEU, ConsentWorld, TargetingAds, ATT }

    /// <summary>
    /// Held outside the component, so the handler stays registered when a host is destroyed and the
    /// next one can use it.
    /// </summary>
    private sealed class State
    {
        public CXConsentBehaviour? Instance;
        public CheatPadHandler? CheatPadHandler;
    }

    /// <summary>
    /// Holds one callback: a second Enter on the same host replaces the first.
    /// </summary>
    private Action? _callback;
    private ConsentEU? consentEU;
    private ConsentKR? consentKR;
    private ConsentWorld? consentWorld;
    private ConsentTargetingAds? consentTargetingAds;

    public static CXConsentBehaviour Instance
    {
        get
        {
            // The reference can outlive its object, so a non-null value is not enough.
            if (Own.Instance is { } known && known.Exists())
                return known;

            // A host that is already in the scene is adopted before a new one is made.
            var found = SceneObject.FindAll<CXConsentBehaviour>().Take(2).ToList();
            var host = Own.Instance = found.FirstOrDefault() ?? Make();
            if (found.Count < 2)
                host.LoadSetting();

            return host;
        }
    }

    public static CheatPadHandler? CheatPadHandler { get => Own.CheatPadHandler; set => Own.CheatPadHandler = value; }

    public CXConsentSetting? Setting { get; set; }

    /// <summary>True once the player has refused in the consent form, even if they agree later.</summary>
    public bool IsGdprRejected
    {
        // A missing entry reads as 0, so a player who was never asked does not count as one who
        // refused.
        get => Preferences.Get(IS_GDPR_REJECTED_KEY, 0) == 1;
        set => SavedPreference.Set(IS_GDPR_REJECTED_KEY, value ? 1 : 0);
    }

    /// <summary>Whether a window is open. The player can use it, although the screen below it is locked.</summary>
    internal static bool IsWindowOpen => Own.Instance is { } host && host.Exists() && host.Owner.GetBelow<ConsentWindow>() != null;

    private static State Own => Run.State<State>();

    /// <summary>
    /// Builds the host in code. Make falls back on it when there is no template, and its Get relies
    /// on the component added here.
    /// </summary>
    public static void Layout(SceneObject root)
    {
        root.Add(new Canvas { Overlay = true, Order = Stacking.Overlay.Consent });
        root.Add<CanvasScaler>();
        root.Add<CXConsentBehaviour>();
    }

    public void LoadSetting()
    {
        // A setting assigned earlier through the property is kept and not replaced by the
        // resource.
        if (Setting != null)
            return;

        // Without a resource an empty setting stands in, so later code need not expect null; the
        // assertion below then reports the unfilled fields.
        Setting = Resources.Data($"{Phone.CompanyName}.json", SimpleJsonConverter.Deserialize<CXConsentSetting>) ?? new CXConsentSetting();
        Debugger.Assert(Setting.DidFillEverything(), "CXConsent : Fill everything!");
    }

    /// <summary>
    /// A square view, with an aspect of exactly 1, counts as portrait.
    /// </summary>
    public ScreenOrientation GetOrientation() => View.Aspect > 1 ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;

    public void UpdateUIWithOrientation(ScreenOrientation orientation) =>
        this.SetReferenceResolution(orientation == ScreenOrientation.LandscapeLeft ? new Vector2(1136, 640) : new Vector2(640, 1136));

    /// <summary>
    /// The order of the tests matters: a player who has agreed sees no window, and Korea gets its
    /// own terms before the need for a choice about ads is even asked.
    /// </summary>
    public void Begin(Action? callback)
    {
        Enter(callback);
        if (Platform.IsTOSAgreed)
            FinishConsent();
        else if (Platform.IsKorea)
            ShowTOSKR(GetOrientation());
        else if (Platform.IsNeedTargetingAdsAgree())
            ShowForConsentCountry();
        else
            ShowTOSWorld();
    }

    /// <summary>Shows a single window. When it closes, it calls the callback of an earlier flow, if there is one.</summary>
    public void ShowWindow(WindowType type)
    {
        // Closes what is open, so that the new window stands alone; the host itself stays.
        DestroyWindows();
        Action show = type switch
        {
            WindowType.ConsentKR => () => ShowTOSKR(GetOrientation()),
            WindowType.ConsentEU => ShowForConsentCountry,
            WindowType.ConsentWorld => ShowTOSWorld,
            WindowType.TargetingAds => ShowTargetingAds,
            WindowType.ATT => ShowATT,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
        };
        show();
    }

    public void ShowTOSKR(ScreenOrientation orientation) => Show(ref consentKR, NameFor(nameof(ConsentKR), orientation), nameof(ShowTOSKR));
    public void ShowTOSEU(ScreenOrientation orientation) => Show(ref consentEU, NameFor(nameof(ConsentEU), orientation), nameof(ShowTOSEU));
    public void ShowTOSWorld() => Show(ref consentWorld, nameof(ConsentWorld), nameof(ShowTOSWorld));
    public void ShowTargetingAds() => Show(ref consentTargetingAds, nameof(ConsentTargetingAds), nameof(ShowTargetingAds));

    /// <summary>
    /// The common end of the flows that started with Enter, whether or not a window was shown.
    /// </summary>
    public void FinishConsent()
    {
        ScreenLock.Unlock();
        // Must come before the host is destroyed, because the windows are made below its owner and
        // the result tells whether any was open.
        bool hadWindow = DestroyWindows();
        Owner.Destroy();
        Own.Instance = null;

        // Collect in the background now. A later collection could hold up the loading bar, which moves next.
        if (hadWindow)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);

        // Comes last, so that the callback finds the old host forgotten and can begin another flow
        // through Instance.
        TaskManager.ExecuteOnMainThread(() => _callback?.Invoke());
    }

    /// <summary>
    /// Both landscape sides share one resource: LandscapeRight gives ConsentKR_Landscape, while
    /// Portrait gives ConsentKR_Portrait.
    /// </summary>
    private static string NameFor(string window, ScreenOrientation orientation) =>
        orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight
            ? $"{window}_Landscape"
            : $"{window}_{orientation}";

    protected override void OnEnabled()
    {
        UpdateUIWithOrientation(GetOrientation());
        CheatPadHandler?.AddCheatPadView();
    }

    protected override void OnDisabled() => CheatPadHandler?.RemoveCheatPadView();

    private static CXConsentBehaviour Make()
    {
        var template = Resources.Template(ResourceName);
        Debugger.Assert(template != null, "CXConsentBehaviour.Instance resource is null");
        return (template ?? new Template(ResourceName, Layout)).Make().Get<CXConsentBehaviour>()!;
    }

    /// <summary>
    /// Must be paired with a later FinishConsent, which unlocks the screen and runs the callback.
    /// </summary>
    private void Enter(Action? callback)
    {
        ScreenLock.Lock();
        _callback = callback;
    }

    /// <summary>Leaves the choice about ads to the consent form, if there is one.</summary>
    private void ShowForConsentCountry()
    {
        if (UmpHelper.UmpImplemented)
            ShowTOSWorld();
        else
            ShowTOSEU(GetOrientation());
    }

    /// <summary>
    /// Passing the field by reference lets one method serve the four windows: one that still exists
    /// is shown again, and otherwise the new one is stored in the caller's field.
    /// </summary>
    private void Show<T>(ref T? kept, string resource, string step) where T : ConsentWindow
    {
        if (!kept.Exists())
        {
            kept = Resources.Template(resource)?.Make(Owner).Get<T>();
            Debugger.Assert(kept != null, $"CXConsentBehaviour.{step} resource is null");
            kept?.Initialize(Setting ?? new CXConsentSetting());
        }

        if (kept is not { } window)
            return;

        // Each showing adds its own handler, which removes itself at the first answer, so a reused
        // window does not gather old ones.
        window.Answered += OnAnswered;
        window.Show();

        void OnAnswered()
        {
            window.Answered -= OnAnswered;
            window.Hide();

            // If the window was shown twice, this runs twice.
            if (this.Exists())
                FinishConsent();
        }
    }

    /// <summary>Destroys the open windows. Returns false if there were none.</summary>
    private bool DestroyWindows()
    {
        List<ConsentWindow?> windows = [consentEU, consentKR, consentWorld, consentTargetingAds];
        // Trims only this list. The four fields still point at destroyed windows afterwards, which
        // is why Show tests Exists and not null.
        windows.RemoveAll(window => !window.Exists());
        windows.ForEach(window => window!.Owner.Destroy());
        return windows.Count > 0;
    }
}
