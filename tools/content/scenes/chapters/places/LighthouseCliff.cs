/*
 * Sets a lighthouse cliff in a sea made of overlapping sheets. The far water, headland, boats and
 * gulls come first, then the cliff with its grass and buildings, and after that the waves, each
 * nearer one covering the foot of what lies behind it. Wave makes a sheet and its foam from one
 * height function, and Rock draws a stone that Lay places at several sizes.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>A white tower on a green cliff; the sea comes in as cut paper waves.</summary>
internal static class LighthouseCliff
{
    public static void Lay(Paper p)
    {
        p.Sky(440);
        p.Sun(180, 220, 50);
        p.Cloud(420, 130, .9f);
        p.Cloud(70, 110, .7f);
        p.CloudsAside();
        p.Fill(Panorama.Band(430), p.Fade(Hex.Mix(p.Ink.SkyLow, p.Tone(.4f), .45f), p.Tone(.5f), 430, 800));
        p.Lay(new Ridge((-20, 430), (60, 404), (150, 412), (250, 431)).Land(432), p.Tone(.26f), p.Tone(.16f), 390, 432, 2);
        p.Glints(20, 480, 450, 620, 16);
        p.Place(170, 474, .6f, () => Travellers.SailBoat(p), .12f);
        Travellers.Gull(p, 250, 300, .7f);
        Travellers.Gull(p, 340, 350, .5f);
        Travellers.Gull(p, 90, 340, .6f);
        p.Aside((from, to) => p.Glints(from, to, 450, 620, 18));
        p.Along(260, x => Travellers.Gull(p, x, p.Rnd(230, 370), p.Rnd(.5f, .9f)));
        p.Place(-430, 620, 1.4f, () => Travellers.SailBoat(p));
        p.Place(1340, 470, .5f, () => Travellers.SailBoat(p), .15f, true);

        Cut cliff = new();
        cliff.Edge.M(740, 384).C(660, 384, 590, 404, 520, 420).Q(474, 430, 452, 452).L(470, 520).L(440, 560).L(452, 660).L(404, 720)
            .L(420, 820).L(360, 900).L(1130, 960).L(1090, 720).L(1040, 660).L(1050, 560).L(1000, 520).L(990, 440)
            .Q(880, 384, 740, 384).Z();
        // The first and last of these faces follow the cliff's left and right edges point for
        // point, so those corners have to be moved in the edge as well.
        cliff.Fold.Poly((470, 520), (440, 560), (452, 660), (404, 720), (420, 820), (360, 900), (560, 920), (520, 760), (548, 640),
            (506, 560)).Poly((620, 500), (600, 640), (640, 800), (610, 930), (740, 950), (770, 700), (740, 480))
            .Poly((900, 480), (990, 440), (1000, 520), (1050, 560), (1040, 660), (1090, 720), (1130, 960), (930, 950), (880, 700));
        p.Lay(cliff, "#EBDDBE", "#B9A98E", 400, 900, 4);
        // The turf starts 8 above the rock's top and hangs over it in tongues, so it must come
        // after the cliff and before the buildings that stand on it.
        p.Lay(new Pen().M(740, 376).C(660, 376, 590, 396, 520, 412).Q(462, 424, 442, 456).Q(470, 474, 500, 456).Q(520, 500, 556, 468)
            .Q(590, 520, 626, 474).Q(660, 540, 690, 486).Q(710, 520, 750, 496).Q(790, 536, 830, 486)
            .Q(870, 520, 906, 474).Q(960, 500, 1008, 456).Q(900, 376, 740, 376).Z(), "#A9D678", "#6FB768", 380, 500);
        p.Place(566, 408, .5f, () => Buildings.Farmhouse(p));
        p.Place(652, 398, 1, () => Buildings.Lighthouse(p));

        float[] swell = [668, 750, 846, 956, 1080];
        // Nearer waves are larger and deeper in tone: size goes from 1 to 2.68 and depth from .34
        // to .74. The changing turn keeps their crests from lining up.
        for (int i = 0; i < swell.Length; i++)
            Wave(p, swell[i], 1 + i * .42f, i * 2.1f, .34f + i * .1f);
        p.Place(96, 1130, 1.5f, () => Rock(p));
        p.Place(650, 1150, 1.6f, () => Rock(p), flip: true);
        p.Place(-740, 1130, 2.1f, () => Rock(p));
        p.Place(1450, 1130, 1.9f, () => Rock(p));
        // This sheet comes after the rocks so that it covers their flat undersides.
        Wave(p, 1196, 2.7f, 4, .8f);
        Corners.Reeds(p, "#5FA088", "#1F5F66");
    }

    /// <summary>A sheet of sea: a long swell with a lace of foam along its edge.</summary>
    private static void Wave(Paper p, float y, float size, float turn, float depth)
    {
        // Two sines of different length keep the swell uneven. Together they stay within 18 * size
        // of y, which is 18 for size 1 and about 49 for size 2.7.
        float Y(float x) => y + size * (13 * MathF.Sin(x / (86 * size) + turn) + 5 * MathF.Sin(x / (37 * size) + turn * 2));
        // The 46 points lie 60 apart and run from x -990 to 1710.
        var line = new Ridge([.. Enumerable.Range(-16, 46).Select(i => (-30 + i * 60f, Y(-30 + i * 60)))]);
        p.Lay(line.Land(), p.Tone(depth), p.Tone(depth + .12f), y, y + 130, 4);
        var foam = line.Line();
        foam.L(Panorama.Right, Y(Panorama.Right) + 8 * size);
        // The foam follows the crest to the right edge, then comes back in bulges 5 to 15 times
        // size below it. Each step is at least 16 * size, so the loop ends, and the last bulge may
        // pass the left edge.
        for (float x = Panorama.Right; x > Panorama.Left; )
        {
            float next = x - p.Rnd(16, 40) * size;
            foam.Bulge(next, Y(next) + p.Rnd(5, 15) * size);
            x = next;
        }
        p.Fill(foam.Z(), "#FFFFFF", .9f);
    }

    private static void Rock(Paper p)
    {
        p.Piece("M-130 60L-104-30L-60-76L-16-60L30-96L74-30L120 60z", "#A9B4B4", "#6F8A98");
        // Both shaded faces reuse corners of the outline above, so the two paths change together.
        p.Shade("M30-96L74-30L120 60H40L20-10zM-60-76L-16-60L0 60H-40z");
    }
}
