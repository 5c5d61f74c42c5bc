/*
 * Paints standing stones lit from behind. The sun's position is shared by the disc and the
 * shadows, and far and near stones are listed as x, foot, width and height, so that one loop can
 * cast the shadows and Stone can draw the bodies. Shadows come first, then far stones, near stones
 * and the slabs across them, then grass, sheep and two banks of heather.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>The midnight sun stands between old stones and throws their shadows to the viewer.</summary>
internal static class StandingStones
{
    public static void Lay(Paper p)
    {
        const float sunX = 380, sunY = 392;
        p.Sky(470);
        p.Sun(sunX, sunY, 66, 430);
        p.Cloud(150, 130, 1);
        p.Cloud(590, 190, .8f);
        p.CloudsAside();
        p.Lay(new Ridge((-20, 430), (200, 410), (380, 438), (560, 412), (740, 424)).Land(560), p.Tone(.12f), p.Ink.SkyLow, 400, 480, 2);
        var plain = new Ridge((-20, 462), (240, 468), (500, 466), (740, 458));
        p.Lay(plain.Land(), Hex.Mix(p.Tone(.16f), p.Ink.Glade, .6f), "#C9B26A", 460, 900);

        (float x, float y, float w, float h)[] far = [(246, 492, 34, 84), (318, 486, 26, 62), (452, 486, 28, 70), (520, 494, 36, 90),
            (-230, 496, 38, 96), (-690, 500, 44, 110), (930, 494, 36, 84), (1480, 500, 42, 104)];
        (float x, float y, float w, float h)[] near = [(40, 600, 84, 310), (182, 588, 74, 296), (640, 610, 96, 330),
            (-470, 660, 110, 350), (1130, 640, 84, 290), (1280, 650, 92, 300)];
        // A loop of its own, so no shadow falls over a stone that was already drawn.
        foreach (var (x, y, w, h) in far.Concat(near))
        {
            // Extends the line from the sun through the foot, which makes dy 1.6 times h at any
            // distance. The stone at 640, 610 with h 330 gets k 2.42, dx 630 and dy 528. Feet must
            // lie below sunY: at 392 the divisor is 0, and above it dx would change sign.
            float k = h * 1.6f / (y - sunY), dx = (x - sunX) * k, dy = (y - sunY) * k;
            p.Fill(new Pen().Poly((x - w / 2, y - 4), (x + w / 2, y - 4), (x + dx + w * .9f, y + dy), (x + dx - w * .9f, y + dy)),
                p.Fade(p.Ink.Near, p.Ink.Near, 0, 0, .3f, 0));
        }
        foreach (var s in far)
            Stone(p, s, .3f);
        foreach (var s in near)
            Stone(p, s, .42f);
        // A slab across the near stones at 40 and 182, whose tops at 290 and 292 it covers. It has
        // to move with them.
        p.Lay(new Pen().Poly((-20, 270), (-6, 250), (110, 240), (236, 258), (240, 300), (120, 314), (-20, 316)), p.Tone(.36f),
            p.Tone(.44f), 250, 320);
        p.Lay(new Pen().Poly((1066, 336), (1084, 312), (1220, 304), (1340, 322), (1344, 368), (1200, 378), (1070, 374)), p.Tone(.36f),
            p.Tone(.44f), 310, 380);
        Plants.Grass(p, plain, "#8A7A4A", 16, 300);
        foreach (var (x, y, s) in new[] { (430f, 640f, .6f), (330, 700, .75f), (-240, 700, .8f), (-660, 740, .9f), (940, 700, .75f) })
            p.Place(x, y, s, () => Travellers.Sheep(p));
        Heather(p, 800, "#F2A8B4", "#D98A8E");
        p.Place(470, 850, 1.1f, () => Travellers.Sheep(p));
        Heather(p, 960, "#DE84A2", "#B4647E");
        Corners.Spikes(p, 10, 210, (p.Tone(.84f), "#E58AA8"), (p.Tone(.96f), "#C4608C"));
    }

    /// <summary>A low bank of heather with a bumpy edge.</summary>
    private static void Heather(Paper p, float y, string top, string low)
    {
        var line = new Ridge((-20, y - 40), (180, y + 20), (400, y + 46), (580, y + 10), (740, y - 50));
        var bank = new Pen().M(Panorama.Left, 1290).L(Panorama.Left, line.Y(Panorama.Left));
        // The last bump may end up to 38 beyond the right end, before the line drops to the
        // bottom.
        for (float x = Panorama.Left; x < Panorama.Right; x += 38)
            bank.Bulge(x + 38, line.Y(x + 38) + p.Rnd(-6, 6));
        p.Lay(bank.L(Panorama.Right, 1290).Z(), top, low, y - 40, y + 240, 4);
        p.Dots(140, Panorama.Left, Panorama.Right, y + 66, y + 150, p.Ink.Light, 7, .5f);
    }

    private static void Stone(Paper p, (float x, float y, float w, float h) s, float depth)
    {
        float l = s.x - s.w / 2, r = s.x + s.w / 2, top = s.y - s.h;
        Cut stone = new();
        stone.Edge.M(l - s.w * .06f, s.y).L(l, top + s.h * .3f).L(l + s.w * .14f, top + s.h * .05f)
            .Q(s.x, top - s.w * .1f, r - s.w * .2f, top + s.h * .03f).L(r, top + s.h * .14f).L(r + s.w * .06f, s.y)
            .Q(s.x, s.y + s.w * .16f, l - s.w * .06f, s.y).Z();
        // The shaded side repeats three points of the right edge; change them in both outlines, or
        // the shade no longer fits the stone.
        stone.Fold.M(s.x + s.w * .1f, top).L(r - s.w * .2f, top + s.h * .03f).L(r, top + s.h * .14f).L(r + s.w * .06f, s.y)
            .L(s.x + s.w * .2f, s.y + s.w * .06f).L(s.x + s.w * .02f, top + s.h * .4f).Z();
        p.Lay(stone, p.Tone(depth), p.Tone(depth + .16f), top, s.y);
    }
}
