/*
 * Lays out a button for each way to ask for consent, and a line of text that repeats the stored
 * answers whenever the platform reports a change. The component copies the stored answers into its
 * fields when it is constructed, listens while it is enabled, and writes the copies back when it
 * is disabled or the program quits. Two of the openers also change the phone's country or platform
 * while they wait.
 */
using Lexiglade.Device;
using Lexiglade.Look;
using Q7RModule.CXConsent;
using Q7RPlatform.Core;
using Q7RPlatform.Ump;

namespace Lexiglade.Gallery;

/// <summary>Opens each way to ask for a consent, also those that the game never uses, and shows what is stored afterwards.</summary>
/// <remarks>Restores the player's own answers when the page is left.</remarks>
internal sealed class ConsentPage : Component
{
    /// <summary>
    /// The order counts: the copies are taken in this order, and PutAnswersBack pairs them with the
    /// keys by position.
    /// </summary>
    private static readonly string[] TextKeys = [.. Enum.GetNames<Platform.CONSENT>(), Platform.TARGETING_ADS_AGREED_TIME_KEY];

    /// <summary>
    /// Read at construction, before a button can change an answer. A missing key reads as "", which
    /// PutAnswersBack takes as the sign to delete it.
    /// </summary>
    private readonly string[] before = [.. TextKeys.Select(key => Preferences.Get(key, ""))];
    private readonly int wasRejected = Preferences.Get(CXConsentBehaviour.IS_GDPR_REJECTED_KEY, 0);
    /// <summary>
    /// Layout has to set this before OnEnabled runs, because OnEnabled writes to it.
    /// </summary>
    private Text report = null!;

    private static (string Name, Action Open)[] Openers =>
    [
        ("World", () => CXConsentBehaviour.Instance.ShowTOSWorld()),
        ("Europe", () => CXConsentBehaviour.Instance.ShowTOSEU(ScreenOrientation.Portrait)),
        ("Korea", () => CXConsentBehaviour.Instance.ShowTOSKR(ScreenOrientation.Portrait)),
        ("Targeting", () => CXConsentBehaviour.Instance.ShowTargetingAds()),
        ("Alert", AskInAlert),
        ("Form", () => AskInForm().Forget()),
        ("Tracking", () => AskForTracking().Forget()),
    ];

    public static void Layout(SceneObject page)
    {
        ConsentTemplates.Define();
        page.Backdrop("bg_home");
        page.Haze();
        page.Sheet("Slip", 656, 72, tone: Tone.Birch).Put(360, 140);
        page.Add<ConsentPage>().report = page.Note("Answer", "", 24, Palette.Ink).Put(360, 140);
        // Three buttons to a row: "Alert" has i = 4, so it lands in column 1 of row 1, at x = 360
        // and y = 350.
        foreach (var (i, (name, open)) in Openers.Index())
            page.PlainButton(name, name, width: 208).Put(136 + i % 3 * 224, 250 + i / 3 * 100).OnClick(open);
    }

    protected override void OnEnabled()
    {
        Platform.OnChangeConsentAgree += Tell;
        report.Value = "Nothing has been answered yet.";
    }

    protected override void OnDisabled()
    {
        // Stops listening first, so that neither closing a dialog nor restoring the keys writes to
        // the report.
        Platform.OnChangeConsentAgree -= Tell;
        // Comes before the restoring, so that whatever the dialog stores as it finishes is
        // overwritten with the player's answers.
        SceneObject.FindAll<CXConsentBehaviour>().FirstOrDefault()?.FinishConsent();
        PutAnswersBack();
    }

    protected override void OnQuit() => PutAnswersBack();

    private static void AskInAlert()
    {
        Platform.IsTOSAgreed = false;
        CXConsentHelper.BeginWithSystemAlert(null);
    }

    private static async Task AskInForm()
    {
        // Kept for the last line, which puts it back only when the awaited form is through. Until
        // then all code that asks for the country gets "DE".
        string country = Phone.Country;
        Phone.Country = "DE";
        UmpHelper.SetUmpConsent(new AdMobUmpConsent());
        // Set back ahead of Load, so that a second click starts from the same state as the first.
        AdMobUmpConsent.Status = UmpStatusType.BeforeLoad;
        AdMobUmpConsent.Load();
        await CXConsentHelper.BeginCmpAsync();
        Phone.Country = country;
    }

    private static async Task AskForTracking()
    {
        var platform = Phone.Platform;
        (Phone.Platform, CXConsentBehaviour.Instance.IsGdprRejected) = (RuntimePlatform.IOS, false);
        await CXConsentHelper.BeginATTAsync();
        Phone.Platform = platform;
    }

    private void Tell(Platform.CONSENT kind, bool agreed) =>
        report.Value = $"Terms: {Platform.IsTOSAgreed}, personalized ads: {Platform.IsTargetingAdsAgreed}";

    private void PutAnswersBack()
    {
        Preferences.Set(CXConsentBehaviour.IS_GDPR_REJECTED_KEY, wasRejected);
        foreach (var (key, value) in TextKeys.Zip(before))
        {
            if (value == "")
                Preferences.Delete(key);
            else
                Preferences.Set(key, value);
        }
    }
}
