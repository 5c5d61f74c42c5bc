/*
 * Checks how a player is asked for consent and what is stored: the windows chosen by country, the
 * ad consent form, the opt-out setting, the system alert and the tracking question. Many tests run
 * the small ConsentApp through Start, where a phone and the form's mode are set before the app
 * begins; those that need loading scenes or the server use the real game. The usual path is to
 * begin a flow, answer its window by script, and see that its task is completed and the screen
 * lock released. A kill in between shows what was really stored.
 */
using System.Text;
using Lexiglade.Device;
using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RModule.CXConsent;
using Q7RPlatform.Cmp;
using Q7RPlatform.Core;
using Q7RPlatform.Ump;

namespace Lexiglade.Tests.Ads;

public class ConsentFlowTests
{
    /// <summary>An app with only the classes of the consent. It has no loading scene that would ask for consent.</summary>
    private sealed class ConsentApp(bool hasForm) : App
    {
        /// <summary>
        /// The form is registered before Load begins its work. Without it the app still has its own
        /// windows, and asking for the form yields NoInstance.
        /// </summary>
        public override void BeforeSceneLoad()
        {
            Q7RModule.SimpleJsonBase.StandardSimpleJsonSerializer.Initialize();
            Debugger.OnRuntimeMethodLoad();
            DeviceScreens.Install();
            ConsentTemplates.Define();
            if (!hasForm)
                return;

            UmpHelper.SetUmpConsent(new AdMobUmpConsent());
            AdMobUmpConsent.Load();
        }
    }

    /// <summary>
    /// Fails in two ways: Show completes with null, and ShowAgain throws at the call itself, before
    /// there is a task that could carry the exception.
    /// </summary>
    private sealed class BrokenForm : IUmpConsent
    {
        public Task<UmpResult?> Show() => Task.FromResult<UmpResult?>(null);
        public Task<UmpResult?> ShowAgain() => throw new InvalidOperationException("broken");
    }

    /// <summary>
    /// The modes are played before "start", because the app loads the form while it starts. A mode
    /// set afterwards would miss the first request.
    /// </summary>
    private static Game Start(string phone, bool hasForm = true, params string[] modes)
    {
        var game = Game.Prepare(app: new ConsentApp(hasForm));
        game.Play([$"phone {phone}", .. modes, "start"]);
        return game;
    }

    [Theory]
    [InlineData("US", true, "ConsentWorld", "Terms", "open")]
    [InlineData("DE", true, "ConsentWorld", "Terms", "open")]
    [InlineData("DE", false, "ConsentEU", "Terms", "no")]
    [InlineData("DE", false, "ConsentEU", "Ads Terms", "yes")]
    [InlineData("KR", true, "ConsentKR", "Terms Privacy", "no")]
    [InlineData("KR", true, "ConsentKR", "Ads Privacy Terms", "yes")]
    public void The_country_picks_the_window_and_the_last_needed_switch_wakes_its_button(
        string country, bool hasForm, string window, string switches, string targeting)
    {
        // ConsentWorld leaves targeting open. ConsentEU and ConsentKR store "no" when their Ads
        // switch is left alone, so Ads is optional there and does not hold back the Start button.
        using var game = Start(country, hasForm);
        var flow = CXConsentHelper.BeginAsync();
        foreach (string name in switches.Split(' '))
        {
            // Checked before each tap, so Start may appear only after the last switch of the row.
            // For "Terms Privacy" it must still be missing when just Terms is on.
            Assert.DoesNotContain("Start", game.Play("wait 0.3", "buttons"));
            game.Play($"tap {window}/{name}");
        }

        // Switches alone agree to nothing. The terms are stored, the lock released and the task
        // completed by the tap on Start.
        Assert.True(ScreenLock.IsLock && !flow.IsCompleted && !Platform.IsTOSAgreed);
        Assert.Contains($"terms: yes\ntargeting: {targeting}", game.Play($"tap {window}/Start", "wait 0.1", "consent"));
        Assert.True(flow.IsCompleted && !ScreenLock.IsLock);
        Assert.Empty(SceneObject.FindAll<CXConsentBehaviour>(includeInactive: true));

        // A new run finds the stored agreement, so the flow is completed at once and opens no
        // window to wait for.
        game.Kill();
        Assert.True(CXConsentHelper.BeginAsync().IsCompleted);
    }

    [Fact]
    public void A_window_that_waits_for_its_answer_draws_nothing()
    {
        using var game = Game.Prepare();
        game.Play("consent ask", "wait 15");
        // Draws thirty frames first so that the opening of the window is over. After the steps
        // that follow, Draw must report that nothing needed drawing.
        for (int frame = 0; frame < 30; frame++, game.Step())
            game.Host.Draw();

        game.Step(30);
        Assert.False(game.Host.Draw());
    }

    [Theory]
    [InlineData("FR fr", "Bienvenue dans la clairière !", 14)]
    [InlineData("IT it", "Terms of Service\nand the Privacy Policy of Lexiglade.", 21)]
    [InlineData("JP ja", "Welcome to the glade!", 22)]
    public void A_window_speaks_the_language_of_the_device_or_else_English(string phone, string words, int language)
    {
        using var game = Start(phone);
        // No row expects 15, so the final check proves that the stored number was replaced by the
        // one for the device. That number follows the device even where the words fall back to
        // English, as for Italian and Japanese.
        Preferences.Set("Q7RMODULE_LOCALIZATION_LANGUAGE", 15);
        CXConsentHelper.Begin(null);

        Assert.Contains(SceneObject.FindAll<Text>(), text => text.PlainValue.Contains(words, StringComparison.Ordinal));
        Assert.Equal(language, Preferences.Get("Q7RMODULE_LOCALIZATION_LANGUAGE", 0));
    }

    [Theory]
    [InlineData("US", "TermsAndPrivacy", "Terms of", "tos")]
    [InlineData("US", "TermsAndPrivacy", "Policy", "privacy")]
    [InlineData("US", "TermsAndPrivacy", "agree", null)]
    [InlineData("KR", "TermsKR", "Terms of", "tos-kr")]
    [InlineData("KR", "PrivacyKR", "Policy", "privacy-kr")]
    [InlineData("KR", "Targeting", "Our own", "ads")]
    public void A_link_opens_its_address_and_the_words_beside_it_flip_the_switch(string country, string label, string words, string? page)
    {
        using var game = Start(country);
        // The addresses must be in place before the window is opened below. Each has a page name
        // of its own, so a link that leads to the wrong one is noticed.
        game.Host.ResourceOverrides["Corvella.json"] = Encoding.UTF8.GetBytes("""
            { "companyDisplayName": "We", "emailAddressForCRM": "a@b.invalid", "advertisingPartnersURL": "https://a.invalid/ads",
              "termsOfServiceURL": "https://a.invalid/tos", "termsOfServiceKRURL": "https://a.invalid/tos-kr",
              "privacyPolicyURL": "https://a.invalid/privacy", "privacyPolicyKRURL": "https://a.invalid/privacy-kr" }
            """);
        CXConsentHelper.Begin(null);
        game.Wait(.3);

        var text = SceneObject.FindAnywhere(label)!.Get<Text>()!;
        // Finds the first letter of the words and taps its centre, turned from text to world to
        // screen. This hits a link wherever the line happens to break.
        var letter = text.RectOfCharacter(text.PlainValue.IndexOf(words, StringComparison.Ordinal));
        game.Host.Tap(View.WorldToScreen(text.Owner.ToWorld(letter.Center)));
        Assert.Equal(page == null ? [] : [$"https://a.invalid/{page}"], game.Outside.OpenedLinks);
        // A tap does one thing only: a link opens its page and leaves the switches off, and the
        // plain words turn a switch on and open nothing.
        Assert.Equal(page == null, SceneObject.FindAll<Toggle>().Any(choice => choice.IsOn));
    }

    [Theory]
    [InlineData("US", "ok", UmpStatusType.NotRequired, UmpStatusType.NotRequired)]
    [InlineData("DE", "fail update", UmpStatusType.UpdateError, UmpStatusType.UpdateError)]
    [InlineData("DE", "fail load", UmpStatusType.LoadError, UmpStatusType.ShowError)]
    [InlineData("DE", "fail show", UmpStatusType.ShowError, UmpStatusType.ShowError)]
    [InlineData("DE", "silent", UmpStatusType.UpdateError, UmpStatusType.UpdateError)]
    public void A_form_that_does_not_come_changes_nothing_and_unlocks(string country, string mode, UmpStatusType first, UmpStatusType again)
    {
        // Most modes give the same status twice. After a failed load, though, the first request
        // tells LoadError and the second, for the opt-out setting, ShowError.
        using var game = Start(country, modes: $"consent {mode}");
        List<UmpStatusType> told = [];
        UmpHelper.OnChangeConsent += result => told.Add(result.status);
        foreach (var begin in (Func<Task>[])[CXConsentHelper.BeginCmpAsync, CXConsentHelper.ShowOptOutAdsSettingAsync])
        {
            var flow = begin();
            // The limit is a little over ten seconds, so that a silent form can run into its own
            // time limit first. The second flow begins only when the first is over.
            game.Until(() => flow.IsCompleted, 10.5);
            Assert.False(ScreenLock.IsLock);
        }

        // An answer that comes too late is dropped.
        game.Play("consent ok", "wait 1");
        // Exactly one status for each of the two flows, so the late answer has added none.
        Assert.Equal([first, again], told);
        Assert.False(Platform.IsShownTargetingAdsAgreed);
        Assert.Null(Sheets.Top);
    }

    [Fact]
    public void A_load_ends_after_ten_seconds_and_the_shown_form_never()
    {
        using var game = Start("DE", modes: "consent silent");
        // A moment of "ok" lets the flow get as far as the load, and silence then holds it there.
        // After 9.5 seconds it is still waiting; one second more takes it past ten, to LoadError.
        game.Play("consent ok", "wait 0.01", "consent silent", "wait 9.5");
        Assert.Equal(UmpStatusType.BeforeLoad, AdMobUmpConsent.Status);
        game.Wait(1);
        Assert.Equal(UmpStatusType.LoadError, AdMobUmpConsent.Status);

        game.Play("consent ok");
        var shown = UmpHelper.ShowConsentAgain();
        // Thirty seconds are three times the limit of a load, yet the form still takes the answer.
        game.Play("wait 30", "tap ConsentSheet/Allow");
        Assert.Equal(new UmpResult(UmpStatusType.Agreed, "Agreed"), game.Await(shown));
    }

    [Fact]
    public void The_form_remembers_its_answer_and_a_cancel_leaves_it()
    {
        using var game = Start("DE");
        var flow = CXConsentHelper.BeginCmpAsync();
        Assert.DoesNotContain("SimpleAds", game.Play("wait 0.5", "buttons"));
        game.Play("tap ConsentSheet/Allow", "wait 0.5", "kill");
        Assert.True(flow.IsCompleted);
        // The kill has ended the run that gave the answer, so Obtained comes from the store, with
        // no tap needed.
        Assert.Equal(UmpStatusType.Obtained, game.Await(UmpHelper.ShowConsent()).status);

        CXConsentHelper.ShowOptOutAdsSetting();
        // Storage is switched off here but escape leaves without saving, so the record still has
        // the purposes that Allow gave.
        string record = game.Play("wait 0.5", "tap ConsentSheet/Storage", "key escape", "wait 0.5", "consent");
        Assert.Contains("targeting: yes\napplies: 1\npurposes: 1111000000", record);
        Assert.False(CXConsentBehaviour.Instance.IsGdprRejected);

        // The first switch takes the others with it.
        CXConsentHelper.ShowOptOutAdsSetting();
        record = game.Play("wait 0.5", "tap ConsentSheet/Storage", "tap ConsentSheet/Save", "wait 0.5", "consent");
        Assert.Contains("targeting: no\napplies: 1\npurposes: 0000000000", record);
        // The saved refusal also sets this flag, and BeginATTAsync then does not ask for tracking.
        Assert.True(CXConsentBehaviour.Instance.IsGdprRejected);
        Assert.False(ScreenLock.IsLock);
    }

    [Fact]
    public void A_form_that_throws_or_answers_nothing_leaves_no_lock()
    {
        using var game = Start("DE", hasForm: false);
        Assert.Equal(UmpStatusType.NoInstance, game.Await(UmpHelper.ShowConsent()).status);

        UmpHelper.SetUmpConsent(new BrokenForm());
        // A missing result becomes a ShowError with a text, so callers get a status and not null.
        Assert.Equal(new UmpResult(UmpStatusType.ShowError, "umpConsent.Show() result is null"), game.Await(UmpHelper.ShowConsent()));
        // The exception is reported as the one error below and does not reach the caller. The task
        // is completed and the lock released all the same.
        Assert.True(CXConsentHelper.ShowOptOutAdsSettingAsync().IsCompleted);
        Assert.False(ScreenLock.IsLock);
        Assert.Contains("broken", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void Without_a_form_the_window_stores_each_change_at_once()
    {
        using var game = Start("DE", hasForm: false);
        // Starts from an agreement, so that one tap on Ads turns it to "no".
        Platform.IsTargetingAdsAgreed = true;
        var flow = CXConsentHelper.ShowOptOutAdsSettingAsync();
        // The record is read before Save is tapped, which shows that the tap on the switch has
        // stored it. Save then only closes the window and ends the flow.
        Assert.Contains("targeting: no", game.Play("wait 0.3", "tap ConsentTargetingAds/Ads", "consent"));

        game.Play("tap ConsentTargetingAds/Save", "wait 0.1");
        Assert.True(flow.IsCompleted && !ScreenLock.IsLock);
    }

    [Theory]
    [InlineData("tap ConsentTargetingAds/Save")]
    [InlineData("key escape")]
    public void A_player_who_was_never_asked_gets_the_choice_that_the_window_shows(string way)
    {
        using var game = Start("KR");
        var flow = CXConsentHelper.ShowOptOutAdsSettingAsync();
        // While the window is open the record still says "open". Closing it counts as an answer,
        // so escape stores the shown "no" just as Save does.
        Assert.Contains("targeting: no", game.Play("wait 0.3", "consent", "expect targeting: open", way, "wait 0.1", "consent"));
        Assert.True(flow.IsCompleted);
    }

    [Theory]
    [InlineData("DE de", "Nutzungsbedingungen", "alert OK", true)]
    [InlineData("KR ko", "이용약관", "key escape", false)]
    public void The_alert_agrees_only_by_its_button(string phone, string link, string answer, bool agreed)
    {
        using var game = Start(phone);
        var flow = CXConsentHelper.BeginAsyncWithSystemAlert();

        // Without a font for the language, the alert is in English.
        Assert.Contains(Fonts.CanWrite(link) ? link : "Terms of Service", game.Play("wait 0.3", "alert"));

        // Escape ends the flow and releases the lock as the button does, but the terms stay
        // without agreement.
        game.Play(answer, "wait 0.3");
        Assert.True(flow.IsCompleted && !ScreenLock.IsLock);
        Assert.Equal(agreed, Platform.IsTOSAgreed);
    }

    [Theory]
    [InlineData(RuntimePlatform.Android, "17.0", false, null)]
    [InlineData(RuntimePlatform.IOS, "14.4", false, null)]
    [InlineData(RuntimePlatform.IOS, "14.5", true, null)]
    [InlineData(RuntimePlatform.IOS, "14.5", false, "Allow")]
    [InlineData(RuntimePlatform.IOS, "17.0", false, "Don't allow")]
    public void Tracking_is_asked_for_only_where_it_may_be(RuntimePlatform platform, string version, bool rejected, string? button)
    {
        // Tracking is asked for on iOS from 14.5 on, and not after a rejected GDPR form. Version
        // 14.4 and Android get no question.
        using var game = Game.Start();
        // Lets the start run to its end on the usual platform before the phone is changed, so that
        // its own steps do not mix with the flow under test.
        game.Play("until PlayPage", "wait 3", "events");
        (Phone.Platform, Phone.SystemVersion, CXConsentBehaviour.Instance.IsGdprRejected) = (platform, Version.Parse(version), rejected);
        // Stays null if the event is not raised, which tells "not asked" apart from "denied".
        bool? told = null;
        Platform.ATTAgree += agreed => told = agreed;
        var flow = CXConsentHelper.BeginATTAsync();
        Assert.Equal(button != null, Alerts.Top != null);

        Alerts.Press(button ?? "");
        game.Wait(.2);
        Assert.True(flow.IsCompleted && !ScreenLock.IsLock);
        Assert.Equal(button == null ? null : button == "Allow", told);
        Assert.Equal(button == null ? [] : [told == true ? "att_agree v1=authorized" : "att_agree v1=denied"],
            game.Events.Take().Where(line => line.StartsWith("att_", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("1000000000", true)]
    [InlineData("0111111111", false)]
    [InlineData("", false)]
    [InlineData(1, false)]
    public void Only_the_first_purpose_of_a_readable_record_is_an_agreement(object purposes, bool agreed)
    {
        using var game = Start("DE", hasForm: false);
        // The parameter is an object so that one row can store a number where text belongs. Such a
        // record must read as no agreement, not as an error.
        if (purposes is string digits)
            SharedPreferences.Put("IABTCF_PurposeConsents", digits);
        else
            SharedPreferences.Put("IABTCF_PurposeConsents", (int)purposes);

        game.Kill();
        Assert.Equal(agreed, CMPDataAccess.IsAgreedReadFromPurposeConsent());
    }

    [Theory]
    [InlineData(null, "corvella", true, "corvella")]
    [InlineData("  ", "corvella", true, "corvella")]
    [InlineData("corvella", "corvella", true, "corvella")]
    [InlineData("Corvella", "corvella", false, "corvella")]
    [InlineData(null, "ThornQuill", false, "ThornQuill")]
    [InlineData("corvella", "", true, "corvella")]
    public void Another_publisher_has_to_ask_again(string? before, string now, bool kept, string remembered)
    {
        // A missing or blank record passes for the first row's publisher, so a changed id then
        // asks again. Upper and lower case count as different, and an empty new id keeps both the
        // agreements and the remembered one.
        using var game = Game.Start(before: () =>
        {
            PlatformContext.ConfigurationTable.pubid = now;
            Preferences.Set("GDPR_Agreed", 1);
            Preferences.Set("Targeting_Ads_Agreed", "yes");
            if (before != null)
                Preferences.Set(PublisherTransfer.BEFORE_PUBLISHER_KEY, before);
        });
        game.Wait(.2);

        Assert.Equal((kept, kept), (Platform.IsTOSAgreed, Platform.IsTargetingAdsAgreed));
        // The window appears exactly when the agreements were dropped.
        Assert.Equal(kept, SceneObject.FindAnywhere("ConsentWorld") == null);
        Assert.Equal(remembered, Preferences.Get(PublisherTransfer.BEFORE_PUBLISHER_KEY, ""));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_server_hears_nothing_until_the_terms_are_agreed(bool wasAgreedWithAnother)
    {
        using var game = Game.Prepare();
        game.Play("consent ask");
        // Terms agreed with another publisher do not count, so this case must be as silent as a
        // first start.
        if (wasAgreedWithAnother)
            game.Play("prefs TOS_Agreed = yes", $"prefs {PublisherTransfer.BEFORE_PUBLISHER_KEY} = another");

        // Waiting, pausing and resuming are moments when a request could slip out. The list must
        // still be empty, and an account is created only after Start.
        game.Play("until ConsentWorld/Start", "wait 20", "pause", "resume", "wait 1", "requests", "expect not /");
        game.Play("tap ConsentWorld/Terms", "tap ConsentWorld/Start", "until PlayPage", "requests", "expect /account/CreateId 200");
    }
}
