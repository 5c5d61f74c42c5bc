/*
 * Checks how the locale and the stored answers decide about consent. The device's locale gives a
 * country, and the country tells whether agreement to targeted ads must be asked for. Answers are
 * set through Platform and kept in preferences, where older keys still count and the moment of
 * agreement is stored beside the answer.
 */
using Q7RPlatform.Core;

namespace Lexiglade.Tests.PlatformCore;

public class ConsentTests
{
    [Theory]
    [InlineData("en-US", "US", false)]
    [InlineData("en-GB", "GB", true)]
    [InlineData("pt_BR.UTF-8", "BR", true)]
    [InlineData("zh-Hans-CN", "CN", false)]
    [InlineData("de", "de", false)] // a language is no country
    [InlineData("", "en", false)]
    public void The_locale_decides_whether_consent_is_needed(string locale, string id, bool needed)
    {
        using var game = BarePlatform.Start();
        game.Outside.Device = new Facts { Locale = locale };

        Assert.Equal(id, NativeInterface.GetCurrentLocaleID());
        Assert.Equal(needed, Platform.IsNeedTargetingAdsAgree());
    }

    [Theory]
    [InlineData("GDPR_Agreed")]
    [InlineData("CX_TermsAgree")]
    public void An_agreement_under_an_older_key_outweighs_a_refusal(string key)
    {
        using var game = BarePlatform.Start();
        Assert.False(Platform.IsTOSAgreed);

        // The older key is written directly, and from then on a refusal through the property no
        // longer changes what is read.
        Preferences.Set(key, 1);
        Assert.True(Platform.IsTOSAgreed);
        Platform.IsTOSAgreed = false;
        Assert.True(Platform.IsTOSAgreed);
    }

    [Fact]
    public void The_first_agreement_since_the_last_refusal_is_stamped_and_survives_a_kill()
    {
        using var game = BarePlatform.Start();
        List<bool> told = [];
        // The event fires on each assignment, also when the answer stays the same, hence two
        // agreements in a row below.
        Platform.OnChangeConsentAgree += (_, agreed) => told.Add(agreed);
        Assert.False(Platform.IsShownTargetingAdsAgreed);

        Assert.Equal("03/01/2026 09:00:00", Answer(true, "2026-03-01T09:00+09:00"));
        // A repeated agreement keeps the first stamp; only the refusal that follows clears it, so
        // the next agreement gets a new one.
        Assert.Equal("03/01/2026 09:00:00", Answer(true, "2026-03-02T09:00+09:00"));
        Assert.Equal("", Answer(false, "2026-03-03T09:00+09:00"));
        Assert.Equal("03/04/2026 09:00:00", Answer(true, "2026-03-04T09:00+09:00"));
        Assert.Equal([true, true, false, true], told);

        game.Kill();
        Assert.True(Platform.IsTargetingAdsAgreed);

        // The clock must be set before the answer, since the stamp is taken at the assignment.
        string Answer(bool agreed, string at)
        {
            game.SetClock(at);
            Platform.IsTargetingAdsAgreed = agreed;
            return Platform.GetTargetingAdsAgreedTime();
        }
    }
}
