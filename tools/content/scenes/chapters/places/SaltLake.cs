/*
 * Paints a salt lake from the horizon down, then sets the flamingos on it. Lay turns four rims
 * into nested sheets, crust, side and pool, where a nearer rim overlaps the pool behind it. The
 * birds come after the loop so no rim covers them, and Bird keeps shadow, body and ripples in one
 * Place callback, so they scale and flip as a unit.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Shallow pink pools between rims of salt, and the birds that live there.</summary>
internal static class SaltLake
{
    public static void Lay(Paper p)
    {
        p.Sky(420);
        p.Sun(520, 250, 54, 360);
        p.Cloud(170, 130, 1);
        p.Cloud(640, 110, .7f);
        p.CloudsAside();
        p.Lay(new Ridge((-20, 372), (110, 330), (240, 376), (400, 394), (560, 352), (740, 380)).Land(470), p.Tone(.2f),
            p.Tone(.08f), 320, 430, 2);
        const float horizon = 420;
        p.Fill(Panorama.Band(horizon), p.Fade(Hex.Mix(p.Ink.SkyLow, p.Tone(.3f), .4f), p.Tone(.56f), horizon, 1240));
        p.Fill(new Pen().Oval(520, 452, 150, 24), p.Ink.Light, .5f);
        p.Glints(30, 690, 450, 640, 14, p.Ink.Light);
        (float y, float swing, float turn)[] rims = [(528, 14, 0), (636, 20, 2.2f), (786, 28, 4.1f), (962, 34, .9f)];
        for (int i = 0; i < rims.Length; i++)
        {
            var (y, swing, turn) = rims[i];
            // Two waves of different pace make an uneven shore. The offset stays within 1.5 times
            // swing, so 51 for the last rim, and turn shifts the pattern so that the rims don't
            // repeat each other.
            Ridge Line(float down) =>
                new([.. Enumerable.Range(-9, 26)
                    .Select(j => (-20 + j * 109f, y + down + swing * MathF.Sin(turn + j * 1.3f)
                        + swing * .5f * MathF.Sin(turn + j * 2.9f)))]);
            float thick = 7 + i * 5;
            p.Lay(Line(0).Land(), "#FFFDF8", "#FFEFE6", y, y + 60, 3 + i * .5f);
            p.Fill(Line(thick).Land(), Hex.Mix(p.Tone(.3f), "#FFFFFF", .35f));
            // The pool starts 1.7 times thick below the crust's edge, 11.9 for the first rim and
            // 37.4 for the last. Its fade spans 260, while rims are at most 176 apart, so the next
            // rim cuts it off early.
            p.Fill(Line(thick * 1.7f).Land(),
                p.Fade(Hex.Mix(p.Tone(.2f + i * .05f), p.Ink.Light, .2f), p.Tone(.48f + i * .03f), y, y + 260));
            p.Glints(60, 660, y + 60, y + 130, 5, p.Ink.Light);
            p.Aside((from, to) => p.Glints(from, to, y + 60, y + 130, 6, p.Ink.Light));
        }
        Bird(p, 96, 500, .88f, .1f, flip: true);
        Bird(p, 190, 512, .62f, .2f, drinking: true);
        Bird(p, 640, 600, 1.2f);
        Bird(p, 524, 590, .74f, .1f, drinking: true, flip: true);
        Bird(p, 250, 910, 1.7f, flip: true);
        Bird(p, 446, 944, 1.4f, drinking: true);
        Bird(p, -260, 506, .6f, .2f);
        Bird(p, -660, 610, 1, .1f, drinking: true, flip: true);
        Bird(p, -420, 920, 1.8f, flip: true);
        Bird(p, 1330, 500, .66f, .2f, drinking: true);
        Bird(p, 1010, 750, 1.3f, drinking: true, flip: true);
        Bird(p, 1240, 900, 1.7f);
        Corners.Reeds(p, p.Tone(.72f), p.Tone(.92f), "#FFD9B8");
    }

    private static void Bird(Paper p, float x, float y, float size, float haze = 0, bool drinking = false, bool flip = false) =>
        p.Place(x, y, size, () =>
    {
        // Shadow before the bird and ripples after it, so the water crosses its feet.
        p.Fill(new Pen().Oval(14, 0, 54, 7), p.Ink.Near, .1f);
        Travellers.Flamingo(p, drinking);
        p.Line("M-14 1H34M-2 8H46", p.Ink.Light, 3.5f, .8f);
    }, haze, flip);
}
