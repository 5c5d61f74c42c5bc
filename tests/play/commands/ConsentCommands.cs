/*
 * Answers the terms before a script has to, and gives scripts control over the consent form and
 * the phone's locale. AgreeAtEachStart hangs two handlers on the host, which store the agreement
 * for each run. The consent command changes two mode objects that the host's outside holds; one of
 * them, TermsMode, tells those handlers to leave the terms open.
 */
using Lexiglade.Device;
using Lexiglade.Shell;
using Q7RPlatform.Cmp;
using Q7RPlatform.Core;

namespace Lexiglade.Play;

/// <summary>Where the player lives, what they have agreed to, and what goes wrong with the consent form.</summary>
internal static class ConsentCommands
{
    /// <summary>
    /// Since nameof ties the keys to the platform's members, renaming a member there breaks the
    /// build here and leaves no stale key behind.
    /// </summary>
    private const string Terms = nameof(Platform.CONSENT.TOS_Agreed), Targeting = nameof(Platform.CONSENT.Targeting_Ads_Agreed);

    private sealed class TermsMode
    {
        /// <summary>
        /// Set by 'consent ask' and cleared by 'consent ok'. The form's troubles leave it alone.
        /// </summary>
        public bool AreLeftOpen;
    }

    /// <summary>Every run of the game finds the terms agreed, unless an answer is stored or the script wants to be asked.</summary>
    public static void AgreeAtEachStart(HeadlessHost host)
    {
        // Shared by both handlers: Watching sets it and the next frame clears it, so the second
        // agreement is tried once for each run and not in every frame.
        bool isNew = false;
        host.Watching += () =>
        {
            isNew = true;
            Agree();
        };

        // Once more after the load stages, which wipe the store of a deleted account.
        host.BeforeFrame += () =>
        {
            if (isNew)
                Agree();

            isNew = false;
        };

        void Agree()
        {
            // An answer that is already stored stays, whatever it says. So 'consent ask' has to
            // come before the run whose terms should be open.
            if (host.App is LexigladeApp && !host.Outside.Mode<TermsMode>().AreLeftOpen && !Preferences.Has(Terms))
                Preferences.Set(Terms, "yes");
        }
    }

    public static void Consent(Script script, Words words)
    {
        var (form, terms) = (script.Host.Outside.Mode<ConsentMode>(), script.Host.Outside.Mode<TermsMode>());
        switch (words.Any ? words.Word() : null)
        {
            case null:
                script.Host.WithStore(() => PrintRecord(script, form));
                break;
            case "ask":
                terms.AreLeftOpen = true;
                break;
            case "silent":
                form.Trouble = ConsentTrouble.Silent;
                break;
            case "ok":
                (form.Trouble, terms.AreLeftOpen) = (ConsentTrouble.Ok, false);
                break;
            case "fail":
                form.Trouble = words.Word() switch
                {
                    "update" => ConsentTrouble.Update,
                    "load" => ConsentTrouble.Load,
                    "show" => ConsentTrouble.Show,
                    _ => throw words.Misuse(),
                };
                break;
            default:
                throw words.Misuse();
        }
    }

    public static void SetPhone(Script script, Words words)
    {
        var outside = script.Host.Outside;
        if (!words.Any)
        {
            script.Print(outside.Device.Locale);
            return;
        }

        // The script names the country first, but the locale starts with the language: 'de' alone
        // gives en-DE, and 'ch fr' gives fr-CH.
        string country = words.Word(), language = words.Any ? words.Word() : "en";
        // Only the country must have two letters; the language may have another length.
        if (country.Length != 2 || !$"{country}{language}".All(char.IsAsciiLetter))
            throw words.Misuse();

        outside.Device = outside.Device with { Locale = $"{language.ToLowerInvariant()}-{country.ToUpperInvariant()}" };
    }

    /// <summary>
    /// 'open' is the fallback for an entry that is not stored, so it means that no answer has been
    /// given.
    /// </summary>
    private static void PrintRecord(Script script, ConsentMode form) => script.Print(
        $"terms: {Preferences.Get(Terms, "open")}",
        $"targeting: {Preferences.Get(Targeting, "open")}",
        $"applies: {CMPDataAccess.GetGDPRApplicability()}",
        $"purposes: {CMPDataAccess.GetPurposeConsents()}",
        $"mode: {form.Trouble.ToString().ToLowerInvariant()}");
}
