/*
 * Builds the practice store's page for the game, with its name, the running version, news of a
 * newer build and a row of stars. Layout places everything downwards from the top of the sheet's
 * content, and Star makes one button for each possible rating. A click goes to sheet.Rate, and
 * each star updates itself on the sheet's Changed event from PracticeStore.Stars.
 */
using Lexiglade.Device;
using Lexiglade.Look;

namespace Lexiglade.Store;

/// <summary>The look of the game's page in the practice store, where the player can rate the game.</summary>
public static class StorePageScreen
{
    private const float StarSize = 76, StarPitch = 100;

    public static void Layout(SceneObject page, StorePage sheet)
    {
        var facts = Run.Outside.Facts;
        float y = page.PlainSheet(700, "icon_cart", "Practice store", "It installs nothing", sheet.Cancel).ContentTop;
        page.Picture("Icon", "icon_app", 148, 148).Put(130, y + 74);
        page.Text("Name", facts.ProductName, 34, align: TextAlign.Left).Fit(436).Put(228, y + 30);
        page.PlainNote("Version", $"Version {facts.Version}", 22).Fit(436).Put(228, y + 76);
        page.Text("News", News(), 24, Palette.Forest, TextAlign.Left).Fit(436).Put(228, y + 120);

        page.PlainWell("Rating").Span(Kit.PlainLeft, y + 176, Kit.PlainRight, y + 368);
        // Star 3 lands on the centre line at 360 and star 1 at 160, so the row is centred only
        // while MostStars is 5.
        for (int stars = 1; stars <= StorePage.MostStars; stars++)
            Star(page, sheet, stars).Put(360 + (stars - 3) * StarPitch, y + 250);

        page.Note("Kept", "Your stars stay on this computer.", 22, Palette.PlainSoft).Put(360, y + 326);
    }

    private static string News()
    {
        // The build code packs three numbers with two digits for each of the last two, so 10203
        // reads as 1.2.3.
        int build = PracticeStore.NewestBuild;
        return PracticeStore.HasNewerBuild
            ? FormattableString.Invariant($"Version {build / 10_000}.{build / 100 % 100}.{build % 100} is out.")
            : "You have the newest version.";
    }

    private static SceneObject Star(SceneObject page, StorePage sheet, int stars)
    {
        var star = page.Child("Star").Sized(StarPitch, StarPitch);
        star.Add<HitArea>();
        star.Figure("Empty", StarSize, StarSize, size => Arts.Dull(size, "icon_star"));
        var lit = star.Icon("Lit", "star", StarSize).Owner;
        lit.Active = PracticeStore.Stars >= stars;
        star.Add<Button>().OnClick(() => sheet.Rate(stars));
        sheet.Changed += () =>
        {
            lit.Active = PracticeStore.Stars >= stars;
            // Higher stars take longer, 0.20 for the first and 0.36 for the fifth, so they settle
            // from left to right.
            lit.Scaled(.6f).TweenScale(1, .16 + .04 * stars).Ease(Ease.OutBack).Unscaled();
        };
        return star;
    }
}
