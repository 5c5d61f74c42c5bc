/*
 * Paints a gorge with a river falling into a pool. Lay puts down the back wall, fall, water and
 * rainbow, then three pairs of cliffs from far to near, with the bridge between the second and
 * third pair. Cliff takes the inner edge of one side as points, extends it to the end of the
 * panorama and adds pines, cracks, grass and foam; the first point's x tells it which side it is
 * on. The two nearer pairs also get a side fall from Spout, and Boulder sets rocks in the water
 * afterwards.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>A river drops between cliffs; a hanging bridge crosses above the pool.</summary>
internal static class Waterfall
{
    public static void Lay(Paper p)
    {
        p.Sky(460);
        p.Sun(180, 200, 48);
        p.Cloud(560, 130, 1);
        p.CloudsAside();
        var plateau = new Ridge((-20, 330), (200, 352), (420, 372), (560, 362), (740, 320));
        Trees.Hill(p, plateau, Trees.Pine, 96, 32, (400, 566), p.Tone(.2f), p.Tone(.1f), 250, 440, 2);

        // the back wall with its cracks, and the fall in front of it
        p.Lay(new Ridge((-20, 366), (200, 380), (420, 386), (560, 380), (740, 360)).Land(830), p.Tone(.26f), p.Tone(.42f), 370, 830);
        p.Line("M236 420Q228 520 244 600M300 470Q310 600 296 730M352 410Q346 470 354 520M262 660Q258 720 264 780M600 430Q594 500 602 560",
            p.Tone(.5f), 6, .4f);
        var fall = new Pen().M(428, 372).L(548, 368).C(556, 480, 560, 600, 590, 836).L(382, 836).C(420, 600, 424, 480, 428, 372).Z();
        p.Lay(fall, p.Ink.Light, Hex.Mix(p.Ink.SkyTop, p.Ink.Light, .5f), 360, 840);
        p.Line("M452 384V520M478 380V640M510 376V560M532 376V470M440 560L430 700M500 610V760M540 560L552 730M466 690L458 790M526 "
            + "700L534 790", p.Ink.SkyTop, 7, .55f);

        // pool and stream
        p.Fill(new Ridge((-20, 850), (200, 826), (480, 820), (740, 846)).Land(),
            p.Fade(Hex.Mix(p.Ink.SkyTop, p.Ink.Light, .35f), Hex.Mix(p.Ink.SkyTop, p.Tone(.6f), .55f), 820, 1240));
        // Foam centred on the fall's foot, where 382 and 590 average 486; it hides the seam
        // between fall and pool.
        p.Fill(new Pen().Puff(486, 836, 150, 30, 12), p.Ink.Light, .95f);
        p.Fill(new Pen().Puff(486, 856, 200, 26, 13, .2f), p.Ink.Light, .5f);
        p.Glints(200, 620, 890, 1150, 16);

        foreach (var (r, colour) in new[] { (262, "#FF9C8C"), (247, "#FFD98A"), (232, "#A9E6A0"), (217, "#9CC8F4") })
            p.Line($"M{470 - r} 880A{r} {r} 0 0 1 {470 + r} 880", p.Fade(colour, colour, 620, 850, .45f, 0), 16);

        Cliff(p, .36f, 850, (-20, 372), (120, 376), (186, 398), (176, 500), (212, 610), (190, 720), (226, 850));
        Cliff(p, .36f, 850, (740, 364), (640, 370), (604, 396), (618, 500), (594, 620), (612, 730), (584, 850));
        Cliff(p, .47f, 950, (-20, 400), (76, 404), (136, 428), (120, 540), (158, 660), (140, 790), (184, 950));
        Cliff(p, .47f, 950, (740, 384), (690, 388), (644, 416), (660, 530), (628, 660), (648, 790), (608, 950));
        Cut pines = new();
        foreach (var (x, y, h) in new[] { (14f, 412f, 170f), (62, 412, 110), (706, 396, 190), (662, 398, 100) })
            Trees.Pine(pines, x, y, h);
        p.Lay(pines, p.Tone(.5f), p.Tone(.56f), 220, 420);
        // Both ends reach into the cliffs just laid, 10 past the edge point 136, 428 and 8 past
        // 644, 416, so the bridge seems fixed in rock.
        Paths.RopeBridge(p, 126, 428, 652, 416, 26, "#C99A6C", "#A67C58");

        Cliff(p, .64f, 1080, (-20, 560), (30, 566), (70, 596), (54, 720), (92, 840), (70, 950), (130, 1060));
        Cliff(p, .64f, 1080, (740, 580), (700, 586), (668, 616), (684, 740), (648, 860), (668, 960), (610, 1060));
        foreach (var (x, y, rx, ry) in new[] { (250f, 960f, 60f, 34f), (330, 1010, 36, 20), (590, 1000, 70, 40), (500, 1080, 34, 18),
            (170, 1100, 90, 50) })
            Boulder(p, x, y, rx, ry);
        p.Along(240, x => Boulder(p, x, p.Rnd(1130, 1160), p.Rnd(44, 80), p.Rnd(26, 40)));
        Corners.Ferns(p, p.Tone(.78f), p.Tone(.97f));
    }

    /// <summary>One side of the gorge, from its grassy top down to the water.</summary>
    private static void Cliff(Paper p, float depth, float foot, params (float x, float y)[] edge)
    {
        var (start, end) = (edge[0], edge[0].x < 0 ? Panorama.Left : Panorama.Right);
        (float x, float y) Brow(int step)
        {
            float x = float.Lerp(end, start.x, step / 7f);
            // Nearer cliffs drop further towards the ends: the first part is 46, 129 and 258 for
            // depths .36, .47 and .64. The factor below holds the brow level where Outward is 0
            // and allows the full drop from about .42.
            float fall = (depth - .3f) * 760 + 70 * depth * Panorama.Swell(x / 1.6f, depth * 40);
            return (x, start.y + fall * Math.Min(1, Panorama.Outward(x) * 2.4f));
        }
        (float x, float y)[] brow = [.. Enumerable.Range(0, 7).Select(Brow), .. edge];
        var rock = new Pen().M(brow[0].x, brow[0].y).Through(brow).L(start.x, foot).L(end, foot).Z();
        Cut pines = new();
        // Seven generated points plus the edge's first. They run inwards from the end, so on the
        // right side x descends, and sorting gives the ridge its left to right order.
        var top = new Ridge([.. brow[..8].OrderBy(at => at.x)]);
        float spout = end < 0 ? -400 : 1160;
        // On this cliff's side, more than 100 away from the side fall, and in clumps where Swell
        // is high enough.
        bool IsWooded(float x) => x < 0 == end < 0 && MathF.Abs(x - spout) > 100 && Panorama.Swell(x, depth * 17) > .05f;
        // Rooted 16 below the brow, which the rock laid afterwards covers.
        foreach (float x in p.Along(depth * 150).Where(IsWooded))
            p.Aside(() => Trees.Pine(pines, x, top.Y(x) + 16, depth * p.Rnd(230, 380)));
        p.Lay(pines, p.Tone(depth + .04f), p.Tone(depth + .12f), start.y - 200, start.y + 60);
        p.Lay(rock, p.Tone(depth), p.Tone(depth + .12f), edge[0].y, foot, 4);
        float corner = edge[^1].x;
        // Shifts the foam 34 towards the cliff: a corner at 226 gives 192, one at 584 gives 618.
        p.Fill(new Pen().Puff(corner + (corner < 360 ? -34 : 34), foot + 2, 62, 9, 11), p.Ink.Light, .8f);
        var cracks = new Pen();
        foreach (float x in p.Along(90).Where(x => x < 0 == end < 0))
            p.Aside(() => cracks.M(x, top.Y(x) + p.Rnd(40, 90)).Q(x - 12, top.Y(x) + 130, x + 4, top.Y(x) + p.Rnd(160, 330)));
        p.Line(cracks, p.Tone(depth + .2f), 6, .3f);
        (float x, float y)[] grass = [.. brow[..10].Select(at => (at.x, at.y + 4))];
        p.Line(new Pen().M(grass[0].x, grass[0].y).Through(grass),
            Hex.Mix(p.Ink.Glade, p.Tone(depth), depth * depth * 1.8f), 13);
        if (depth > .4f)
            Spout(p, spout, top, foot);
    }

    /// <summary>A small fall over a ledge.</summary>
    private static void Spout(Paper p, float x, Ridge ledge, float foot)
    {
        float y = ledge.Y(x);
        // Both lip corners read the ledge separately, so the water follows its slope; it widens
        // from 34 either side of x to 58 at the foot.
        p.Lay(new Pen().M(x - 34, ledge.Y(x - 34) - 4).L(x + 34, ledge.Y(x + 34) - 4).Q(x + 36, y + 220, x + 58, foot).L(x - 58, foot)
            .Q(x - 36, y + 220, x - 34, y).Z(), p.Ink.Light, Hex.Mix(p.Ink.SkyTop, p.Ink.Light, .4f), y, foot);
        p.Line(new Pen().M(x - 16, y + 20).L(x - 20, y + 190).M(x + 2, y + 120).L(x + 2, foot - 90).M(x + 18, y + 16).L(x + 20, y + 130),
            p.Ink.SkyTop, 6, .55f);
        p.Fill(new Pen().Puff(x, foot, 100, 22, 11), p.Ink.Light, .9f);
    }

    private static void Boulder(Paper p, float x, float y, float rx, float ry)
    {
        // y is the waterline: foam goes down first, and the rock stands on it with a flat base and
        // a top 1.3 times ry higher, 52 for an ry of 40.
        p.Fill(new Pen().Oval(x, y + 2, rx * 1.2f, ry * .3f), p.Ink.Light, .7f);
        p.Piece(new Pen().M(x - rx, y).C(x - rx, y - ry, x - rx * .4f, y - ry * 1.3f, x, y - ry * 1.3f)
            .C(x + rx * .6f, y - ry * 1.3f, x + rx, y - ry * .6f, x + rx, y).Z(), p.Tone(.5f), p.Tone(.64f));
        p.Shade(new Pen().M(x + rx * .1f, y - ry * 1.3f).C(x + rx * .6f, y - ry * 1.3f, x + rx, y - ry * .6f, x + rx, y)
            .L(x + rx * .2f, y).Z());
    }
}
