using Q7RPlatform.Core;

namespace Q7RModule.CXConsent;

/// <summary>Lets the player choose about ads again where there is no consent form. Each change is stored at once.</summary>
public sealed class ConsentTargetingAds : ConsentWindow
{
    private Toggle targetingAdsToggle = null!;
    private Text termsOfServiceLabel = null!;

    public event Action OnDidClickSave { add => Answered += value; remove => Answered -= value; }

    // Updates before the game's screens, which consume Escape while the screen is locked.
    protected override int UpdateOrder => -900;

    public static void Layout(SceneObject root) => root.Add<ConsentTargetingAds>().Build();

    public override void Initialize(CXConsentSetting setting) => setting.NameCompanyIn(termsOfServiceLabel);

    public override void Show()
    {
        targetingAdsToggle.SetSilently(Platform.IsTargetingAdsAgreed);
        base.Show();
    }

    public void OnClickTargetingAdsToggle(Toggle toggle) => Platform.IsTargetingAdsAgreed = toggle.IsOn;

    public void OnClickSaveButton()
    {
        // A player who was never asked can save without touching the switch. Its state is then their choice.
        if (!Platform.IsShownTargetingAdsAgreed)
            OnClickTargetingAdsToggle(targetingAdsToggle);

        Answer();
    }

    protected override void OnUpdate()
    {
        if (Input.UseBack())
            OnClickSaveButton();
    }

    private void Build()
    {
        BuildSheet("AdsHeading", "Your choice about ads", choices: 1);
        (targetingAdsToggle, termsOfServiceLabel) = BuildChoice("Ads", "Targeting", TargetingText);
        BuildButton("Save", "SAVE", OnClickSaveButton, awake: true);
        targetingAdsToggle.Changed += _ => OnClickTargetingAdsToggle(targetingAdsToggle);
    }
}
