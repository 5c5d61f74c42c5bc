using System.Collections.Concurrent;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Q7RModule.Localization;
using Q7RPlatform.Core;

namespace Q7RModule.CXConsent;

// Questions in an alert of the device: the terms, in place of a window, and the permission to track.
public partial class CXConsentBehaviour
{
    private static readonly Version FirstWithTracking = new(14, 5);

    private readonly ConcurrentQueue<Action> mainThreadQueue = new();

    /// <summary>Asks for the terms in an alert. A cancelled alert also ends the flow, without the player's agreement.</summary>
    public void BeginWithSystemAlert(Action? callback)
    {
        Enter(callback);
        if (Platform.IsTOSAgreed)
        {
            FinishConsent();
            return;
        }

        var (message, linkTexts, urls) = GetLocalizationMessageAndLinkTextsAndURL();

        // The game's own fonts lack the Japanese and Korean letters, and the system may have none either.
        if (!Fonts.CanWrite(message))
            (message, linkTexts) = TermsNotice.In(DeviceLanguage.English);

        NativeInterface.ShowAlertWithLinks("Notice", message, "OK", linkTexts, urls, agreed => mainThreadQueue.Enqueue(() =>
        {
            if (agreed)
                Platform.IsTOSAgreed = true;

            FinishConsent();
        }));
    }

    public (string Message, string[] LinkTexts, string[] Urls) GetLocalizationMessageAndLinkTextsAndURL()
    {
        var (message, linkTexts) = TermsNotice.In(DeviceLanguages.Current);
        var (terms, privacy) = DeviceLanguages.Current == DeviceLanguage.Korean
            ? (Setting?.termsOfServiceKRURL, Setting?.privacyPolicyKRURL)
            : (Setting?.termsOfServiceURL, Setting?.privacyPolicyURL);
        return (message, linkTexts, [terms ?? "", privacy ?? ""]);
    }

    public void BeginATT(Action? callback)
    {
        Enter(callback);
        if (CanShowATT())
        {
            ShowATT();
            return;
        }

        Log.Info("ATT.BeginATT::Could not use ATT");
        FinishConsent();
    }

    public bool CanShowATT()
    {
        if (Phone.Platform != RuntimePlatform.IOS)
            return false;

        Log.Info($"ATT.CanShowATT : version {Phone.SystemVersion}, needed {FirstWithTracking}, status {Tracking.Status}");
        return Phone.SystemVersion >= FirstWithTracking && !IsGdprRejected;
    }

    public void ShowATT()
    {
        Log.Info("ATT.ShowATT : Requesting authorization...");
        Tracking.Request(status => TaskManager.ExecuteOnMainThread(() =>
        {
            AnalyticsHelper.LogEvent("att_agree", status.ToString().ToLowerInvariant());
            Platform.SetATTAgree(status == TrackingStatus.AUTHORIZED);
            FinishConsent();
        }));
    }

    protected override void OnUpdate()
    {
        if (mainThreadQueue.TryDequeue(out var action))
            action();
    }
}
