/*
 * Shows a sheet with three switches, for the terms, the privacy policy and personalized ads.
 * Layout builds the controls, and Initialize switches them all off. The start button follows the
 * two required switches, and pressing it stores the answers and then raises the event through the
 * base class.
 */
using Q7RPlatform.Core;

namespace Q7RModule.CXConsent;

/// <summary>Asks as Korea wants it: for the terms, the privacy policy and the choice about ads, each on its own.</summary>
public sealed class ConsentKR : ConsentWindow
{
    private Toggle tosToggle = null!, privacyPolicyToggle = null!, targetingAdsToggle = null!;
    private Button startButton = null!;

    public event Action OnDidClickStartPlaying { add => Answered += value; remove => Answered -= value; }

    /// <summary>
    /// The choice about ads is left out, because the player may refuse it and still start.
    /// </summary>
    private bool IsAgreed => tosToggle.IsOn && privacyPolicyToggle.IsOn;

    public static void Layout(SceneObject root) => root.Add<ConsentKR>().Build();

    public override void Initialize(CXConsentSetting setting) =>
        tosToggle.IsOn = privacyPolicyToggle.IsOn = targetingAdsToggle.IsOn = false;

    public void OnClickTermsOfServiceToggle() => CheckToggleStatus();
    public void OnClickProtectionPolicyToggle() => CheckToggleStatus();

    public void OnClickStartPlayingButton()
    {
        // Guards calls that do not come through the button, which is disabled in this state.
        if (!IsAgreed)
            return;

        // One flag covers both the terms and the privacy policy, as this point is reached with
        // both switches on.
        Platform.IsTOSAgreed = true;
        Platform.IsTargetingAdsAgreed = targetingAdsToggle.IsOn;
        Answer();
    }

    private void CheckToggleStatus() => startButton.Interactable = IsAgreed;

    private void Build()
    {
        BuildSheet(nameof(Welcome), Welcome, choices: 3);
        tosToggle = BuildChoice("Terms", "TermsKR", "I agree to the <link=TOS_KR>Terms of Service</link>.").Toggle;
        // InkwellTextLinker maps the link names ending in _KR to addresses of their own, so they
        // must match its cases.
        privacyPolicyToggle = BuildChoice("Privacy", "PrivacyKR", "I agree to the <link=PrivacyPolicy_KR>Privacy Policy</link>.").Toggle;
        targetingAdsToggle = BuildChoice("Ads", "Targeting", TargetingText).Toggle;
        startButton = BuildButton("Start", "START", OnClickStartPlayingButton);
        // The ads switch needs no handler, since its state is read when the player starts.
        tosToggle.Changed += _ => OnClickTermsOfServiceToggle();
        privacyPolicyToggle.Changed += _ => OnClickProtectionPolicyToggle();
    }
}
