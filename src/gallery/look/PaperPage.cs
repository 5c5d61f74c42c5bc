/*
 * Shows the smaller pieces of paper in three bands: colours and badges, rows and fields, then
 * cards, tips and toasts. Places are fixed, with y growing downwards, but the swipes and chapters
 * are read from Palette, so a longer palette makes a longer line. A click on a row turns its own
 * highlight on or off.
 */
using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>Shows the tones, the rows of lists, fields, and the smaller things that lie over a page.</summary>
internal static class PaperPage
{
    public static void Layout(SceneObject page)
    {
        page.Meadow();
        Colors(page);
        Lists(page);
        Slips(page);
    }

    private static void Colors(SceneObject page)
    {
        page.Heading("Tones, TeamBadge, Face", 100, x: 10);
        Tone[] tones =
            [Tone.Cream, Tone.Stone, Tone.Marigold, Tone.Leaf, Tone.Sky, Tone.Coral, Tone.Violet, Tone.Teal, Tone.Rose, Tone.Indigo];
        // Sheets 58 wide stand 71 apart, which leaves gaps of 13; the tenth is put at 40 + 9 * 71
        // = 679.
        foreach (var (i, tone) in tones.Index())
            page.Sheet("Tone", 58, 42, 14, tone, lip: 4, shadow: .18f).Put(40 + i * 71, 146);

        foreach (var (i, badge) in new[] { 0, 13, 43, 94 }.Index())
            page.TeamBadge("Badge", badge, 78).Put(50 + i * 86, 226);

        page.Face("Face", "robin", 78).Put(400, 226);
        page.Icon("Won", "ornament_gold", 78).Put(486, 226);
        page.Icon("Won", "chocolate_sky", 78).Put(572, 226);
        // The dulled picture comes from Arts.Dull and not straight from a sprite's name, so it is
        // passed as a function of the size.
        page.Figure("NotWon", 78, 78, size => Arts.Dull(size, "icon_ornament_pine")).Put(658, 226);

        page.Heading("Swipes", 292, x: 10);
        // The swipe's ends count from the stroke's own place, so the same two points serve for
        // each colour.
        foreach (var (i, color) in Palette.Swipes.Index())
            page.Stroke("Swipe", 50, color).Put(36 + i * 78, 332).Swipe(Vector2.Zero, new Vector2(30, 0));

        page.Heading("Chapters", 382, x: 10);
        foreach (var (i, color) in Palette.Chapters.Index())
            page.Sheet("Chapter", 58, 42, 14, Tone.Of(color), lip: 4, shadow: .18f).Put(36 + i * 71, 424);
    }

    private static void Lists(SceneObject page)
    {
        page.Heading("Row, Place, Who, RowScore", 478, x: 10);
        page.Sheet("List", corner: 32).Span(10, 502, 720, 704);
        foreach (var (i, (name, place)) in new[] { ("Hazel77", 2), ("Robin", 6) }.Index())
        {
            // The second row starts as the player's own. The variable belongs to one turn of the
            // loop, so each click handler flips its own row.
            var row = page.Row(name, 678, 80, mine: i == 1).Put(365, 556 + i * 90);
            row.Place(place);
            row.Who(x: 88, width: 300).Show(name, "Fern Friends", badge: 43);
            row.RowScore("241", "star");
            row.Owner.Add<Button>().OnClick(() => row.Mine = !row.Mine);
        }

        page.Heading("Field", 746, x: 10);
        page.Field("Name", 340, 74, limit: 20).Put(180, 809).Value = "Robin";
        page.Field("Wrong", 350, 74, hint: "Name").Put(545, 809).Fault = true;
    }

    private static void Slips(SceneObject page)
    {
        page.Heading("Field, GoodsTiles, Bubble, Toast, Window", 890, x: 10);
        page.Field("About", 340, 120, hint: "What is your team like?", limit: 60).Put(180, 984);
        page.Sheet("Card").Span(10, 1080, 350, 1246);
        // The middle of the card: (10 + 350) / 2 = 180 and (1080 + 1246) / 2 = 1163.
        page.GoodsTiles("Goods", [new("coin", "500"), new("bulb", "2"), new("wand", "1")], 308, 134).Put(180, 1163);

        // The point lies under the middle of the bubble, 36 below its lower edge at 1004.
        page.Bubble("Tip").Span(380, 924, 720, 1004).PointAt(550, 1040).Owner.Text("Text", "A tip to a place", 26);
        page.Window(Tone.Sky, light: .5f).Span(380, 1110, 720, 1246);
        page.Heap(84, "coin_pile_3", "bulb", "wand").Put(550, 1234);
        page.Toast("ID copied!").Put(550, 1068);
    }
}
