/*
 * Lays out a button for each entry of Openers and a line for the answers above them. A click runs
 * the entry's method with the local Tell, so whatever the sheet reports, now or later, ends up in
 * that line. Most entries only open something that exists elsewhere; the guarded ad card and the
 * banner need several steps and have methods of their own.
 */
using Lexiglade.Device;
using Lexiglade.Look;
using Q7RPlatform.Core;
using Q7RPlatform.Promotion;

namespace Lexiglade.Gallery;

/// <summary>Opens each of the device's sheets, also those that the game never opens, and shows the answer.</summary>
internal static class DevicePage
{
    /// <summary>The name of each button, and the method that opens its sheet. That method gets a callback for the answer.</summary>
    private static (string Name, Action<Action<string>> Open)[] Openers =>
    [
        ("Form", tell => new FormSheet(tell).Open()),

        ("SignIn", tell => SignIn.Show(sessionKey: "", result => tell(result.Who?.Name ?? "cancelled"))),

        ("Consent", tell => ConsentForm.Load((form, _) => form?.Show(error => tell(error ?? "dismissed")))),
        ("AdCard", tell => new AdCard(AdTexts.Instance.NextCard(), () => tell("clicked"), () => tell("closed")).Open()),
        ("AdRiddle", tell => new AdRiddle(AdTexts.Instance.NextRiddle(), () => tell("earned"), () => tell("closed")).Begin()),
        ("AdBanner", _ => SwitchBanner()),
        ("AdGuards", tell => ShowGuardedCard(tell).Forget()),

        ("Controls", tell => new ControlsSheet(tell).Open()),

        ("Help", tell => HelpDesk.ShowQuestions(new Dictionary<string, string> { ["vid"] = "5f2a91c07d" }, () => tell("closed"))),

        ("Store", tell => new StoreSheet(Bundle, bought => tell(bought ? "bought" : "cancelled")).Open()),

        ("StorePage", tell => StorePage.Show(() => tell($"stars: {PracticeStore.Stars}"))),

        ("Update", tell => UpdateCheck.Run(tell).Forget()),

        ("Achievements", tell => GameService.ShowAchievements([], () => tell("closed"))),
        ("Album", tell => NativeInterface.SelectAlbum(256, 256, "album.png", tell)),
        ("Scores", tell => new ScoreSheet("Best scores", Scores, () => tell("closed")).Open()),
    ];

    private static (string, string)[] Scores =>
    [
        ("Weekend game", "12,480"), ("Rush", "1,500"), ("Words in a day", "214"), ("Bonus words", "96"), ("Days in a row", "31"),
        ("Longest word", "11"), ("Chapters", "8"),
    ];

    /// <summary>
    /// Builds a new product at each read. The price is given twice, as the text to show and as an
    /// amount with its currency, and the two have to agree.
    /// </summary>
    private static StoreProduct Bundle => new("bundle", ProductKind.Consumable, "", new StorePrice("$ 5.99", 5.99m, "USD"))
    {
        Title = "Big Bundle",
        Icon = "icon_coin_pile_3",
        Goods = [("coin", 1000), ("answer", 3), ("board", 3), ("magic", 1)],
    };

    public static void Layout(SceneObject page)
    {
        // Both sheets get their layouts here, before a button can open them.
        SheetScreen.Define<FormSheet>(FormSheet.Layout);
        SheetScreen.Define<ControlsSheet>(ControlsSheet.Layout);

        page.Backdrop("bg_home");
        page.Haze();
        page.Sheet("Slip", 656, 72, tone: Tone.Birch).Put(360, 140);
        var answer = page.Note("Answer", "No sheet has answered yet.", 24, Palette.Ink).Cut(620).Put(360, 140);
        // Three buttons to a row: "AdBanner" has i = 5, so it lands in column 2 of row 1, at x =
        // 584 and y = 350.
        foreach (var (i, (name, open)) in Openers.Index())
            page.PlainButton(name, name, width: 208).Put(136 + i % 3 * 224, 250 + i / 3 * 100).OnClick(() => open(Tell));

        // All sheets share this one line, so a later answer replaces the one before it.
        void Tell(string told) => answer.Value = told;
    }

    /// <summary>Shows an ad card, and then reports that its time is up, because the plug-in only records its calls.</summary>
    private static async Task ShowGuardedCard(Action<string> tell)
    {
        // Counted in seconds for the reserved kill and the wait, but in milliseconds for the
        // duration limit, which gets 2000.
        const int Seconds = 2;
        // The callback for closing does nothing, so that only the watchdog's callback below
        // reports how the card was closed.
        var card = new AdCard(AdTexts.Instance.NextCard(), () => tell("clicked"), () => { });
        AdsChecker.Ready();
        AdsChecker.SetDurationLimit(Seconds * 1000);
        AdsKiller.ReserveKillAds(Seconds, () =>
        {
            // IsOpen has to be read before Cancel, for afterwards it could no longer tell whether
            // the player had closed the card in time.
            tell(card.IsOpen ? "closed by the watchdog" : "closed in time");
            card.Cancel();
        });
        card.Open();

        // Unscaled time keeps the wait at two real seconds, even when the game's own time is
        // slowed or stopped.
        await Wait.UnscaledSeconds(Seconds);
        // Finds the listener by the name of the recorded call, so ReserveKillAds must have run
        // before this.
        AdPlugIn.ListenerOf<AdsKillerAndroidJavaProxy>("reserveKillAds").complete();
    }

    private static void SwitchBanner()
    {
        // Works as a switch: with a banner on show, a click only destroys it, and the next click
        // loads and shows a new one.
        if (HouseAds.ShownBanner is { } shown)
        {
            shown.Destroy();
            return;
        }

        var banner = HouseAds.Banner("gallery");
        banner.Load(new Dictionary<string, string>());
        banner.Show();
    }
}
