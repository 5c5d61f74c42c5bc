/*
 * Shows a sheet with two switches, one for the terms and one for personalized ads, and a start
 * button. Layout adds the window and builds its controls, which Initialize then needs to reset
 * them and fill in the company name. Each flip updates the start button, and pressing it stores
 * both answers and raises the event.
 */
using Q7RPlatform.Core;

namespace Q7RModule.CXConsent;

/// <summary>Asks for the terms and for the choice about ads, in a consent country of a program that has no consent form.</summary>
public sealed class ConsentEU : ConsentWindow
{
    private Toggle termsOfServiceToggle = null!, targetingAdsToggle = null!;
    private Button startButton = null!;
    private Text termsOfServiceCompanyLabel = null!, personalCompanyLabel = null!;

    public event Action OnDidClickStartPlaying { add => Answered += value; remove => Answered -= value; }

    public static void Layout(SceneObject root) => root.Add<ConsentEU>().Build();

    public override void Initialize(CXConsentSetting setting)
    {
        // Both start off, so consent takes an act of the player.
        termsOfServiceToggle.IsOn = targetingAdsToggle.IsOn = false;
        setting.NameCompanyIn(termsOfServiceCompanyLabel);
        setting.NameCompanyIn(personalCompanyLabel);
    }

    public void OnValueChangeTermsOfServiceToggle() => CheckToggleStatus();
    public void OnValueChangeTargetingAdsToggle() => CheckToggleStatus();

    public void OnClickStartPlayingButton()
    {
        // The method is public and can be called without the button, so it checks the terms
        // itself.
        if (!termsOfServiceToggle.IsOn)
            return;

        // Stored before Answer, so that listeners can already read the new values. A refusal of
        // ads is stored as well, as false.
        Platform.IsTOSAgreed = true;
        Platform.IsTargetingAdsAgreed = targetingAdsToggle.IsOn;
        Answer();
    }

    private void CheckToggleStatus() => startButton.Interactable = termsOfServiceToggle.IsOn;

    private void Build()
    {
        BuildSheet(nameof(Welcome), Welcome, choices: 2);
        (termsOfServiceToggle, termsOfServiceCompanyLabel) = BuildChoice("Terms", "TermsAndPrivacy", TermsText);
        (targetingAdsToggle, personalCompanyLabel) = BuildChoice("Ads", "Targeting", TargetingText);
        startButton = BuildButton("Start", "START", OnClickStartPlayingButton);
        // The handlers use startButton, so they are attached after it is built.
        termsOfServiceToggle.Changed += _ => OnValueChangeTermsOfServiceToggle();
        targetingAdsToggle.Changed += _ => OnValueChangeTargetingAdsToggle();
    }
}
