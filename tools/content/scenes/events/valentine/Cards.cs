/*
 * Paints a craft table with half-made cards, from the pinboard behind it to the scraps in front.
 * Draw works through the wall, the string, the shelf and the table top in that order, since later
 * shapes cover earlier ones. Card and Roll are used several times with other colours, while the
 * remaining helpers draw one tool or group each. Some things belong together across methods by
 * size and colour alone, such as the heart cut from the pile and the one lying beside it, so a
 * change to one needs the same change to the other.
 */
using Lexiglade.Content.Scenes.Seasons;
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>Half-made cards all over the table.</summary>
internal static class Cards
{
    public static void Draw(Paper p)
    {
        p.Air("#C9E6DF", "#FFF3DC", 170).Glow(90, 20, 200, "#FFFEF0", .9f);
        var holes = new Pen();
        // Fills 6 rows of 13 holes, 22 apart: the remainder gives the column and the whole
        // division the row. Hole 27 is column 1, row 2, and lands at 274, 56. They gather in one
        // Pen so that a single Line can draw the whole board.
        for (int i = 0; i < 78; i++)
            holes.Dot(252 + i % 13 * 22, 12 + i / 13 * 22);
        p.Cut("M238-10H530V150H238z", "#F6DDB4", 0, 6).Line(holes.ToString(), "#DDB988", 4, .6f);

        // finished ones dry on a string
        p.Line("M-10 26Q110 60 232 22", "#B98A62", 2.5f);
        // The heights follow the sag of the string by hand: each card hangs a few units below it.
        // If the string's curve changes, these numbers must change as well.
        foreach (var (x, y, t, c, kind) in new[] { (36, 38, 6f, "#FFFBF2", 0), (92, 46, 1f, "#FFD9D2", 1), (150, 45, -3f, "#FFFBF2", 2),
            (206, 33, -8f, "#D5EDE6", 3) })
            p.Put(q =>
            {
                // Card and peg share one Put, so they turn together, with the peg on top.
                Card(q, c, kind);
                q.Cut("M-4-8H4V9H-4z", "#E08A5C", 2);
            }, x, y, 1, t);

        // the shelf
        p.Put(q => q.Cut("M-50-130H50L40 0H-40z", "#5FB3AE", 5, 5).Fold("M4-130H50L40 0H4z", .25f), 458, 136, .3f);
        foreach (var (x, t, c) in new[] { (448, -14f, "#FFC23C"), (456, -3f, "#F0664B"), (464, 6f, "#8F83D0"), (470, 16f, "#7CBF62") })
            p.Put(q => q.Cut("M-6 0V-64L0-80 6-64V0z", c).Fill("M-3-72L0-80 3-72z", "#4A3A44"), x, 98, .5f, t);
        // The pot is drawn a second time over the pencils. Their feet stand at y 98, just inside
        // its rim at 136 - 130 × .3 = 97, and this front copy hides them.
        p.Put(q => q.Cut("M-50-130H50L40 0H-40z", "#5FB3AE", 5).Fold("M4-130H50L40 0H4z", .25f).Line("M-46-80H46", "#FFF3DA", 12),
            458, 136, .3f);
        p.Put(q => Roll(q, "#8FCFC4"), 404, 120, .125f).Put(q => Roll(q, "#FFCB5C"), 500, 120, .125f);
        // The board comes after the two small reels and before the red one, which stands in front:
        // its shadow ends at 107 + 120 × .25 = 137, just over the shelf's edge at 136.
        p.Cut("M262 136H530V145H262z", "#D9976A", 4, 6).Put(q => Roll(q, "#EA3F50"), 338, 107, .25f);

        p.Layer("M-10 158H530V330H-10z", "#FBDDB0", "#EBB580", 158, 310, 8).Fill("M-10 158H530V163H-10z", "#FFF0CE")
            .Line("M-10 200H60M280 214H520M-10 306H170M120 222H210", "#DDA46C", 2, .4f);
        p.Oval(138, 170, 56, 5, "#8A5438", .22f).Put(Paints, 137, 147, .25f);
        foreach (var (x, y, t, c,
            kind) in new[] { (262, 172, -16f, "#FFFBF2", 3), (398, 168, 10f, "#FFD9D2", 2), (462, 180, -12f, "#D5EDE6", 0) })
            p.Put(q => Card(q, c, kind), x, y, 1.05f, t);
        // Each blade is stroked twice, 12 wide in grey and then 6 wide in a pale tone, which
        // leaves a grey edge of 3 on both sides.
        p.Put(q => q.Line("M-10 6L44-26M-10-6L44 26", "#8FA2AC", 12).Line("M-10 6L44-26M-10-6L44 26", "#E6EEF2", 6)
            .Line("M-44 18a15 13 0 0 1 30 0a15 13 0 0 1-30 0zM-44-18a15 13 0 0 1 30 0a15 13 0 0 1-30 0z", "#F0664B", 8), 338,
            198, .5f, 160);

        p.Oval(67, 294, 24, 5, "#8A5438", .25f).Put(Glue, 66, 264, .25f);
        p.Put(Pile, 207, 251, .5f);
        // This is the piece missing from the pile: Pile cuts its heart at 66 and is set down at
        // .5, which makes 33, the size used here. The pink is that of the top sheet.
        p.Put(q => q.Mark(0, 3, 33, "#C9566A").Mark(0, 0, 33, "#F58F9A"), 158, 292, 1, -18).Put(Brush, 314, 266, .25f, -14);
        p.Put(Stamp, 429, 282, .25f);
        // buttons and snippets
        foreach (var (x, y, c) in new[] { (120, 286, "#4FB7C4"), (496, 232, "#FFC23C"), (30, 214, "#F0664B") })
            p.Put(q => q.Dot(0, 3, 14, Deep(c, .4f)).Dot(0, 0, 14, c).Line("M-4-4h0M4-4h0M-4 4h0M4 4h0", "#FFFFFF", 4), x, y, .45f);
        // A stroke with h0 has no length and shows as a dot only where line ends are round; the
        // holes of the button depend on that.
        p.Mark(372, 300, 13, "#C93A4E").Mark(372, 299, 12, "#F0664B").Line("M370 297.5h0M374 297.5h0", "#FFFFFF", 1.6f)
            .Fill("M268 300l10-3 2 7-10 2zM196 300l8 4-4 6-7-4zM500 300l9-2 1 7-9 1z", "#8FCFC4")
            .Fill("M256 222l8 3-3 6-7-3zM100 236l9-1v6l-8 1z", "#F58F9A");
    }

    /// <summary>A folded card, 40 x 46: flower, sun, house or star.</summary>
    private static void Card(Paper p, string paper, int kind)
    {
        // 0,0 is the middle of the top edge, so a turned card swings from where the peg holds it.
        // A kind outside 0 to 3 matches none of the tests and leaves the card blank.
        p.Cut("M-19 0H19V46H-19z", paper, 2, 3).Fold("M4 0H19V46H4z", .07f);
        if (kind == 0)
            p.Line("M0 28V41", "#6DB35C", 2.5f).Put(q => q.Daisy("#F58FA0"), 0, 25, .18f);
        if (kind == 1)
            p.Dot(0, 28, 7, "#FFC23C")
                .Line("M0 16V17M0 39V40M-12 28H-11M11 28H12M-8 20L-8 20M8 20L8 20M-8 36L-8 36M8 36L8 36", "#FFC23C", 2.5f);
        if (kind == 2)
            p.Fill("M-9 40V28H9V40z", "#F2A06A").Fill("M-12 29L0 18 12 29z", "#E8505E");
        if (kind == 3)
            p.Put(q => q.Star("#FFB83C"), 0, 28, .26f);
    }

    /// <summary>Ribbon on its reel, 220 wide.</summary>
    private static void Roll(Paper p, string colour)
    {
        // The loose end goes down first so that the reel covers where it starts. Its shades, the
        // rings and the lower edge are mixed from the one colour passed in by Deep, so a new
        // ribbon needs no other tones.
        p.Cut("M60 60C110 70 150 90 168 116L206 96 196 140C150 140 90 130 20 108z", Deep(colour, .12f), 4, 4);
        p.Dot(0, 10, 110, Deep(colour, .4f)).Cut("M-110 0a110 110 0 0 1 220 0a110 110 0 0 1-220 0z", colour)
            .Fold("M10-110A110 110 0 0 1 10 110 160 160 0 0 0 10-110z", .28f)
            .Line("M-90 0a90 90 0 0 1 180 0a90 90 0 0 1-180 0zM-70 0a70 70 0 0 1 140 0a70 70 0 0 1-140 0z", Deep(colour, .28f), 5, .7f)
            .Dot(0, 0, 50, "#E8C08A").Dot(0, 0, 38, "#FFF1D2").Dot(0, 2, 17, "#A8734A").Shine("M-96-30C-88-62-66-84-40-94", 12, .65f);
    }

    private static void Paints(Paper p)
    {
        // Jars stand 130 apart and their rims are 120 wide, which leaves 10 between them. The
        // colour goes into both the side and the surface oval, so paint and opening match.
        foreach (var (x, c) in new[] { (-130, "#F0566A"), (0, "#FFC23C"), (130, "#3FA9E0") })
            p.Put(q => q.Cut("M-56-48H56V66Q56 84 38 84H-38Q-56 84-56 66z", "#F2FAFA", 5, 5)
                .Fill("M-48-24H48V62Q48 76 36 76H-36Q-48 76-48 62z", c).Fold("M8-48H56V66Q56 84 38 84H8z", .16f)
                .Oval(0, -50, 60, 19, "#FFFFFF").Oval(0, -50, 49, 13, c).Oval(-10, -53, 18, 4, "#FFFFFF", .5f).Shine("M-40-14V40", 8, .8f),
                x, 0);
    }

    /// <summary>
    /// The nozzle and body come before the red collar, which hides the joint between them.
    /// </summary>
    private static void Glue(Paper p) => p
        .Cut("M-12-108H12L20-62H-20z", "#F0664B", 3)
        .Cut("M-34-66H34V-40C62-30 66-10 66 10V104Q66 122 48 122H-48Q-66 122-66 104V10C-66-10-62-30-34-40z", "#FFFFFF", 7, 6)
        .Fold("M8-66H34V-40C62-30 66-10 66 10V104Q66 122 48 122H8z", .2f)
        .Cut("M-38-72H38V-48H-38z", "#F0664B", 3).Fill("M-66 16H66V92H-66z", "#FFC23C").Fill("M8 16H66V92H8z", "#E08A1C", .3f)
        .Put(q => q.Fill("M0-30C-12-10-24 2-24 16A24 24 0 0 0 24 16C24 2 12-10 0-30z", "#FFFFFF"), 0, 54)
        .Line("M66 122C90 124 100 112 130 118 146 122 140 132 120 130", "#FFFFFF", 13);

    /// <summary>Sheets of all colours; the top one has lost a heart.</summary>
    private static void Pile(Paper p)
    {
        const string sheet = "M-78-40L84-46 104 34-96 42z";
        // Listed from the bottom sheet up: y falls from 16 to 1, so the lower ones peep out
        // beneath.
        foreach (var (y, t, c) in new[] { (16, -3f, "#8FCFC4"), (11, 2f, "#FFCB5C"), (6, -1f, "#B7A6EA"), (1, 3f, "#FFFDF6") })
            p.Put(q => q.Cut(sheet, c, 4, 3), 0, y, 1, t);
        // The hole is only painted: a dark heart, then a smaller one shifted by 1, 4, leaving a
        // dark edge at the upper left. The smaller heart has the cream of the last sheet in the
        // list above, as if seen through the hole, so those two colours must stay equal.
        p.Cut(sheet, "#F58F9A", 3, 3).Fold("M10-43L84-46 104 34 14 38z", .12f)
            .Put(q => q.Mark(0, 0, 66, "#C9566A").Mark(1, 4, 60, "#FFFDF6"), 0, 0, 1, -3);
    }

    /// <summary>
    /// The smear and the bristles share the blue of the third jar in Paints. Metal and handle
    /// follow, each covering the end of the part before.
    /// </summary>
    private static void Brush(Paper p) => p
        .Line("M-262 26C-230 40-190 26-170 12", "#3FA9E0", 22)
        .Cut("M-224-4C-206-26-170-32-130-28V28C-170 30-210 26-236 16-246 12-236 4-224-4z", "#3FA9E0", 5, 4)
        .Fill("M-150-29L-130-28V28L-150 29z", "#8A5A3C")
        .Cut("M-130-30H-64V30H-130z", "#D5DFE4", 5).Line("M-112-28V28M-84-28V28", "#9DB0BA", 5)
        .Cut("M-64-24C0-34 60-18 200-10Q214-8 214 0T200 10C60 18 0 34-64 24z", "#F2A04A", 6, 5)
        .Fill("M-64 6C0 10 100 6 214 2Q212 9 200 10C60 18 0 34-64 24z", "#C9702A", .45f).Shine("M-40-14C0-18 40-12 80-10", 6, .7f);

    /// <summary>
    /// The pad lies behind, so it is drawn first and the stamp then stands on it. The pad, the
    /// stamp's underside and the print on the table share one red.
    /// </summary>
    private static void Stamp(Paper p) => p
        .Oval(64, 94, 130, 14, "#8A5438", .25f).Cut("M-20 36H176L192 84H-34z", "#5A6A9E", 9, 5).Fill("M-4 44H162L172 74H-16z", "#E8405A")
        .Fill("M-4 44H162L164 50H-6z", "#A82440")
        .Put(q => q.Cut("M-82 34H82V68H-82z", "#B8683A", 6, 5).Fill("M-82 66H82V82H-82z", "#E8405A")
            .Cut("M-50 36C-46 8-24 4-24-16-24-24-48-34-48-62-48-92-26-106 0-106S48-92 48-62C48-34 24-24 24-16 24 4 46 8 50 36z",
                "#D98A4A", 5, 5)
            .Fold("M4-106C28-104 48-92 48-62 48-34 24-24 24-16 24 4 46 8 50 36H6z", .24f).Shine("M-32-60C-32-76-22-86-12-90", 9, .7f), -62,
            8)
        .Mark(-160, 74, 34, "#E8405A", .8f, -12);
}
