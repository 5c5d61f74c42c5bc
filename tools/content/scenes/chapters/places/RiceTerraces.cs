/*
 * Builds a slope of ten flooded terraces, worked from the top down so that a nearer step covers
 * the lower part of the one behind it. For each step Lay shifts one wavy line downwards to get the
 * grass edge, the wall and the water, which therefore run parallel. Shoots then plants two rows
 * along further copies of that line.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Steps of water climb the slope; every bank is a sheet of its own.</summary>
internal static class RiceTerraces
{
    public static void Lay(Paper p)
    {
        p.Sky(460);
        p.Sun(500, 220, 52);
        p.Cloud(180, 140, 1);
        p.CloudsAside();
        p.Lay(new Ridge((-20, 330), (120, 270), (260, 350), (420, 390), (600, 320), (740, 360)).Land(560), p.Tone(.14f),
            p.Ink.SkyLow, 270, 440);
        var hill = new Ridge((-20, 380), (140, 392), (340, 444), (540, 430), (740, 400));
        Trees.Hill(p, hill, Trees.Round, 70, 34, (170, 640), p.Tone(.36f), p.Tone(.26f), 330, 470, 2);
        p.Place(148, 430, .8f, () => Buildings.StiltHut(p), .08f);
        p.Place(1090, 440, .66f, () => Buildings.StiltHut(p), .12f);

        // every step: a lit edge of grass, the wall below it, then still water
        const int steps = 10;
        for (int i = 0; i < steps; i++)
        {
            // t runs from 0 to 1, and the power 1.45 spreads the steps towards the viewer: y
            // starts with 446 and 479 and ends with 1120 and 1246. Walls grow from 8 to 34
            // likewise.
            float t = i / (steps - 1f), y = 446 + 800 * MathF.Pow(t, 1.45f), edge = 6 + 12 * t, wall = 8 + 26 * t, pool = 26 + 90 * t,
                sway = 14 + 74 * t;
            // Points run from x -1036 to 1758. The clamped term tilts the middle by 6 a point for
            // the top step and by -14 for the bottom one, and stays constant further out.
            Ridge Line(float down) =>
                new([.. Enumerable.Range(-8, 23)
                    .Select(j => (-20 + j * 127f, y + down + sway * MathF.Sin(i * .7f + j * 1.25f)
                        + Math.Clamp(j - 3, -4, 4) * (6 - 20 * t)))]);
            p.Lay(Line(0).Land(), Hex.Mix(p.Tone(.3f + t * .2f), p.Ink.Glade, .35f), p.Tone(.4f + t * .2f), y - sway, y + sway + 40, 3);
            p.Fill(Line(edge).Land(), p.Fade(p.Tone(.46f + t * .26f), p.Tone(.56f + t * .26f), y, y + wall + sway));
            p.Fill(Line(edge + wall).Land(),
                p.Fade(Hex.Mix(p.Ink.SkyLow, p.Ink.SkyTop, .25f + t * .4f), Hex.Mix(p.Ink.SkyLow, p.Ink.Light, .5f), y + wall,
                    y + wall + pool + sway));
            // The two rows sit 30 and 60 percent of the way into the pool.
            for (int row = 1; row < 3; row++)
                Shoots(p, Line(edge + wall + pool * .3f * row), 4 + 9 * t, p.Tone(.5f + t * .2f));
        }
        foreach (var (x, y, s) in new[] { (690f, 500f, .8f), (640, 520, .55f), (26, 640, 1f), (-560, 720, 1.5f),
            (-460, 700, 1), (1330, 800, 1.7f), (1440, 790, 1.1f) })
            p.Place(x, y, s, () => Plants.Palm(p));
        Corners.Rice(p, p.Tone(.74f), p.Tone(.93f), "#FFD766");
    }

    private static void Shoots(Paper p, Ridge row, float size, string colour)
    {
        var pen = new Pen();
        // The random start keeps rows from lining up; size must stay above 0 or x would not
        // advance.
        for (float x = Panorama.Left + p.Rnd(0, 30); x < Panorama.Right; x += size * 3.4f)
        {
            float y = row.Y(x);
            pen.M(x - size * .42f, y - size).L(x, y).L(x + size * .42f, y - size).M(x, y).L(x, y - size * 1.4f);
        }
        p.Line(pen, colour, size * .28f, .6f);
    }
}
