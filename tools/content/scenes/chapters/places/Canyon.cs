/*
 * Draws one canyon scene onto the Paper it is given, working from far to near, so the order of
 * calls in Lay is the stacking order. Sky and sun come first, then two rows of rocks through Mesa,
 * the arch, and the sand with its stream and cacti. Two near cliffs and the corner plants close
 * the scene. Shapes with a lit and a shaded side are built as a Cut, whose Edge and Fold must be
 * filled before it is laid.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Table mountains and a stone arch in the first light.</summary>
internal static class Canyon
{
    public static void Lay(Paper p)
    {
        p.Sky(470);
        p.Sun(250, 270, 54, 360);
        p.Cloud(520, 120, 1);
        p.Cloud(90, 150, .7f);
        p.CloudsAside();
        Mesa(p, .06f, 460, (90, 120, 340), (430, 80, 372), (-330, 130, 350), (-860, 90, 330), (1030, 110, 360), (1540, 120, 320));
        Mesa(p, .13f, 480, (-30, 96, 250), (318, 62, 236), (-590, 120, 210), (-400, 26, 290), (1270, 104, 240), (1120, 24, 310));

        // the arch: its hole runs the other way round, so it stays open
        Cut arch = new();
        arch.Edge.M(450, 560).L(474, 400).L(492, 380).L(500, 310).Q(560, 262, 650, 268).L(790, 250).L(812, 380).L(842, 410).L(880, 560).Z()
            .M(552, 560).L(680, 560).C(690, 470, 676, 360, 616, 354).C(560, 360, 560, 470, 552, 560).Z();
        // The fold retraces the right side of the hole and then the outer edge from (790, 250) to
        // (880, 560). Change a point here and in the edge together, or the shade no longer meets
        // the outline.
        arch.Fold.M(680, 560).C(690, 470, 676, 360, 616, 354).L(640, 268).L(790, 250).L(812, 380).L(842, 410).L(880, 560).Z();
        p.Lay(arch, p.Tone(.3f), p.Tone(.36f), 250, 540);
        p.Line("M486 400Q520 410 552 404M478 450H548M470 500H546M690 420Q720 428 740 420M690 480H740", p.Tone(.5f), 5, .35f);

        // One ridge serves both the land and Strata, so the bands in the sand keep the shape of
        // its crest.
        var sand = new Ridge((-20, 520), (200, 548), (460, 540), (740, 520));
        p.Lay(sand.Land(), Hex.Mix(p.Tone(.26f), p.Ink.Glade, .6f), p.Tone(.4f), 510, 800);
        Strata(p, sand);
        Paths.Stream(p, p.Tone(.46f), "#BFE9DE", "#6FC3C6", (404, 552, 8), (330, 640, 22), (440, 770, 42), (330, 960, 74),
            (400, 1290, 130));
        foreach (var (x, y, s, far) in new[] { (196f, 604f, .5f, .3f), (84, 660, 1.1f, .08f), (622, 690, .9f, .1f),
            (-300, 640, .7f, .2f), (-560, 700, 1.2f, .05f), (1010, 620, .55f, .25f), (1290, 690, 1.3f, .05f) })
            p.Place(x, y, s, () =>
            {
                p.Fill(new Pen().Oval(24, 0, 76, 11), p.Ink.Near, .13f);
                Plants.Saguaro(p, "#7FB58A", "#5A9478");
            }, far, x > 300);

        // Each cut holds a near cliff and the cliffs of its wing in a single outline that runs out
        // to the panorama's edge, so no seam shows at x -20 or 740.
        Cut left = new(), right = new();
        left.Edge.Poly((-20, 740), (60, 752), (84, 800), (150, 812), (168, 900), (236, 930), (260, 1040), (-20, 1290),
            (Panorama.Left, 1290), (Panorama.Left, 760), (-760, 776), (-720, 850), (-590, 866), (-550, 950), (-330, 964), (-290, 870),
            (-170, 850), (-130, 756));
        left.Fold.Poly((84, 800), (150, 812), (168, 900), (100, 890)).Poly((168, 900), (236, 930), (260, 1040), (180, 1030));
        right.Edge.Poly((740, 700), (690, 716), (668, 780), (600, 800), (580, 900), (520, 940), (500, 1060), (740, 1290),
            (Panorama.Right, 1290), (Panorama.Right, 740), (1500, 756), (1460, 850), (1330, 870), (1290, 970), (1040, 956), (1000, 850),
            (890, 826), (850, 712));
        left.Fold.Poly((-760, 776), (-720, 850), (-590, 866), (-550, 950), (-600, 1290), (-800, 1290));
        right.Fold.Poly((770, 704), (850, 712), (890, 826), (1000, 850), (1040, 956), (1000, 1290), (700, 1290), (740, 960));
        p.Lay(left, p.Tone(.48f), p.Tone(.64f), 740, 1100, 4);
        p.Lay(right, p.Tone(.48f), p.Tone(.64f), 700, 1100, 4);
        // Mounds come in two rows with plants between them: row 0 lies behind the pears and
        // rosettes, row 1 covers their feet, and the last two rosettes stand in front of both.
        Corners.Mounds(p, 0, p.Tone(.8f));
        p.Place(60, 1190, 1.1f, () => Plants.PricklyPear(p, "#6FA77E", "#3F7C66"));
        Plants.Rosette(p, 200, 1230, 170, "#7FB59A", "#3F7C70");
        Plants.Rosette(p, 660, 1200, 230, "#7FB59A", "#3F7C70", 9);
        p.Along(230, x => Plants.Rosette(p, x, 1270 - 70 * Panorama.Outward(x), p.Rnd(130, 240), "#7FB59A", "#3F7C70", 9));
        p.Place(-690, 1190, 1.5f, () => Plants.PricklyPear(p, "#6FA77E", "#3F7C66"));
        Corners.Mounds(p, 1, p.Tone(.94f));
        Plants.Rosette(p, 20, 1290, 170, "#4F8F7C", "#2F6660");
        Plants.Rosette(p, 540, 1280, 140, "#4F8F7C", "#2F6660");
    }

    /// <summary>Flat-topped rocks on a wider foot: x, half width of the top, height of the top.</summary>
    private static void Mesa(Paper p, float depth, float foot, params (float x, float half, float top)[] rocks)
    {
        Cut cut = new();
        foreach (var (x, w, top) in rocks)
        {
            // The shoulder sits 55% of the way down. For the rock (90, 120, 340) on foot 460 it is
            // at 340 + 120 * .55 = 406, and the foot spreads from x -90 to 270.
            float step = top + (foot - top) * .55f;
            cut.Edge.Poly((x - w, top), (x + w * .9f, top + 4), (x + w, step), (x + w * 1.5f, foot), (x - w * 1.5f, foot),
                (x - w * 1.06f, step));
            cut.Fold.Poly((x + w * .3f, top + 3), (x + w * .9f, top + 4), (x + w, step), (x + w * 1.5f, foot), (x + w * .5f, foot),
                (x + w * .36f, step));
        }
        // The ground starts 8 above the foot, so it overlaps the flat undersides and joins the
        // rocks of a row into one piece.
        cut.Edge.Append(new Ridge((-20, foot - 8), (740, foot - 8)).Land(600));
        p.Lay(cut, p.Tone(depth), p.Tone(depth * .4f), foot - 130, foot, 2);
    }

    /// <summary>
    /// Repeats the crest at 44, 88 and 132 below itself. The count starts at 1 because 0 would draw
    /// on the crest.
    /// </summary>
    private static void Strata(Paper p, Ridge top)
    {
        for (int i = 1; i < 4; i++)
            p.Place(0, i * 44, 1, () => p.Line(top.Line(), p.Tone(.5f), 6, .14f));
    }
}
