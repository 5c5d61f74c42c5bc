/*
 * Shows a sheet with one switch for the terms and a start button that is enabled while the switch
 * is on. Layout builds the controls before Initialize resets them, and a press on the button
 * stores the agreement and tells the listeners.
 */
using Q7RPlatform.Core;

namespace Q7RModule.CXConsent;

/// <summary>Asks for the terms and nothing else.</summary>
public sealed class ConsentWorld : ConsentWindow
{
    private Toggle termsOfServiceToggle = null!;
    private Button startButton = null!;
    private Text termsOfServiceLabel = null!;

    public event Action OnDidClickStartPlaying { add => Answered += value; remove => Answered -= value; }

    public static void Layout(SceneObject root) => root.Add<ConsentWorld>().Build();

    public override void Initialize(CXConsentSetting setting)
    {
        termsOfServiceToggle.IsOn = false;
        setting.NameCompanyIn(termsOfServiceLabel);
    }

    public void OnValueChangeTermsOfServiceToggle() => CheckToggleStatus();

    public void OnClickStartPlayingButton()
    {
        // Keeps a direct call from storing an agreement that the player has not given.
        if (!termsOfServiceToggle.IsOn)
            return;

        // The stored choice about ads is left as it is, since this window does not ask about it.
        Platform.IsTOSAgreed = true;
        Answer();
    }

    private void CheckToggleStatus() => startButton.Interactable = termsOfServiceToggle.IsOn;

    private void Build()
    {
        BuildSheet(nameof(Welcome), Welcome, choices: 1);
        (termsOfServiceToggle, termsOfServiceLabel) = BuildChoice("Terms", "TermsAndPrivacy", TermsText);
        startButton = BuildButton("Start", "START", OnClickStartPlayingButton);
        // Attached last, because the handler sets startButton.
        termsOfServiceToggle.Changed += _ => OnValueChangeTermsOfServiceToggle();
    }
}
