/*
 * Builds the sheets of the purchase popup, each when its offer is first shown. The base class
 * calls BuildBlock once for a block and keeps the filled layer, so texts and positions set here
 * stay as they are at later openings. What has to change goes into seals and popupConfetti, which
 * OnWillEnter switches, or into a countdown, whose callback runs every second while it is shown.
 */
using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Store;

public partial class PurchasePopup
{
    /// <summary>How far left of the countdown's middle its clock icon is, with days in the text and without.</summary>
    private const float ClockWithDays = 106, ClockWithoutDays = 86;

    private readonly List<SceneObject> seals = [];
    private SceneObject? popupConfetti;

    public static void Layout(SceneObject root) => root.Add<PurchasePopup>().Build([.. BundleButtons, .. AdsfreeButtons]);

    protected override void BuildBlock(int index, SceneObject block)
    {
        var kind = (Block)index;
        switch (kind)
        {
            case Block.StarterBundle or Block.NewStarter:
                // The block's name becomes the button's name, which is also the id used for the
                // price and the purchase. A renamed enum member would break both.
                BuildOffer(block, Bundle.Starter with { Button = $"{kind}" });
                break;
            case Block.Weekend1 or Block.Weekend2:
                BuildOffer(block, Bundle.Weekend with { Button = $"{kind}" }, clock => clock.Value = WeekendTimeInWords());
                break;
            case Block.WeekendBundle:
                BuildOffer(block, Bundle.Weekend, clock => ShowTime(clock, Sale.WeekendTimeLeft));
                break;
            case Block.Holiday:
                BuildOffer(block, Bundle.Holiday, clock => clock.Value = EventManager.GetRemainDate(""), ribbon: Tone.Coral);
                break;
            case Block.Challengerpack or Block.ChallengerBundle:
                BuildOffer(block, Bundle.Challenger with { Button = $"{kind}" }, line: "A hard level? Take some help along.");
                break;
            case Block.WordMaster:
                popupConfetti = block.Leaves().Put(360, 330).Owner;
                BuildOffer(block, Bundle.WordMaster, ShowWordMasterTime, fox: "happy");
                break;
            default:
                // Takes AdsfreeAfterCard and AdsfreeAtBanner too. Both sell NewAdsfree, but each
                // gets its own sheet, because layers are kept by block.
                BuildAdsfree(block, kind == Block.Adsfree ? "Adsfree" : "NewAdsfree");
                break;
        }
    }

    private static void ShowTime(Countdown clock, TimeSpan left)
    {
        // Equal limits keep the width steady while the digits change. The 24 hours must match
        // Sale.ClockOf, which shows days above that: 30 hours left give 2 * 106 = 212 plus the
        // height, 3 hours give 172 plus the height.
        clock.LeastWidth = clock.MostWidth = 2 * (left.TotalHours > 24 ? ClockWithDays : ClockWithoutDays) + clock.Owner.Size.Y;
        clock.Value = Sale.ClockOf(left);
    }

    private void ShowWordMasterTime(Countdown clock)
    {
        if (isWordMasterTimer)
            ShowTime(clock, Sale.WordMasterTimeLeft);
    }

    /// <summary>Adds an offer: a window with its picture, tiles with its goods, and the buy button.</summary>
    private void BuildOffer(
        SceneObject block, Bundle bundle, Action<Countdown>? showTime = null, string? line = null, string? fox = null, Tone? ribbon = null)
    {
        // All positions follow from top. Without fox and line, top is 286, y 370 and price 832, so
        // the sheet ends at 832 + 154 = 986.
        float top = fox == null ? 286 : 336, y = top + (line == null ? 84 : 126), price = y + 462;
        var panel = Sheet(block, top, price + FootRoom, bundle.Title, ribbon ?? bundle.Tone, fox);
        if (line != null)
            panel.Note("Line", line, 23).Put(360, top + 97);

        bundle.ShowIn(panel.Window(bundle.Tone, corner: 20, light: .5f).Span(112, y, 608, y + 244).Owner, hasClock: showTime != null);
        if (showTime != null)
        {
            var clock = panel.Countdown("Time", "", 30).Put(360, y + 240);
            // Sits on the countdown's own object, so a hidden sheet does not tick. The first tick
            // fills the empty text.
            clock.Owner.Add(new EverySecond(() => showTime(clock)));
        }

        if (bundle.AddSeal(panel, 104) is { } seal)
            seals.Add(seal.Put(146, y + 46));

        if (bundle.Goods is [_, ..] goods)
            panel.GoodsTiles("Goods", goods, 496, 122).Put(360, y + 338).Children[0].Find("Icon")!.Name = "Coin";

        Price(panel, bundle.Button, price);
    }

    private void BuildAdsfree(SceneObject block, string button)
    {
        var panel = Sheet(block, 342, 932, "Remove ads", Tone.Leaf);
        panel.Window(Tone.Sky, corner: 28, light: .5f).Span(112, 426, 608, 630);
        panel.Icon("Sign", "no_ads", 160).Put(360, 528);
        foreach (var (i, good) in new[] { "No banner below the puzzle", "No ads between the levels" }.Index())
        {
            panel.Icon("Check", "check", 40).Put(158, 674 + i * 50);
            panel.Note("Good", good, 25, Palette.Ink, TextAlign.Left).Put(192, 674 + i * 50);
        }

        // Without the note about ads, 122 below the button is enough, hence the sheet's end at
        // 932.
        Price(panel, button, 810, tellsOfAds: false);
    }
}
