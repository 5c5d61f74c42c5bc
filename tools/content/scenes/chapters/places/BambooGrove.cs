/*
 * Sets rows of bamboo between three ridges, and each nearer row has thicker stems, a lower foot
 * and darker paper. The pavilion stands on the second ridge, and the stair is laid over the third
 * to reach it. Leaf sprays from stage and wings gather in one Pen and are filled together near the
 * end.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Green stems, a stair of stone, a pavilion at its head.</summary>
internal static class BambooGrove
{
    public static void Lay(Paper p)
    {
        p.Sky(560);
        p.Sun(300, 240, 56, 360);
        p.Lay(new Ridge((-20, 430), (200, 400), (430, 430), (740, 380)).Land(700), p.Tone(.1f), p.Ink.SkyLow, 380, 560);
        Trees.Bamboo(p, p.Tone(.12f), p.Tone(.2f), 540, 15, 44, 92, 128, 176, 216, 498, 650, 690);
        p.Aside(() => Trees.Bamboo(p, p.Tone(.12f), p.Tone(.2f), 570, 15, p.Along(62)));
        var back = new Ridge((-20, 520), (220, 548), (460, 500), (740, 480));
        p.Lay(back.Land(), p.Tone(.24f), Hex.Mix(p.Tone(.2f), p.Ink.Glade, .6f), 490, 700);
        p.Place(574, 500, .95f, () => Buildings.Pavilion(p), .12f);
        p.Shafts(300, 240, 940, .55f);
        Trees.Bamboo(p, p.Tone(.3f), p.Tone(.42f), 690, 25, 84, 158, 690);
        p.Aside(() => Trees.Bamboo(p, p.Tone(.3f), p.Tone(.42f), 700, 25, p.Along(150)));

        var middle = new Ridge((-20, 650), (200, 676), (460, 610), (740, 620));
        p.Lay(middle.Land(), p.Tone(.4f), Hex.Mix(p.Tone(.34f), p.Ink.Glade, .5f), 620, 900);
        Plants.Grass(p, middle, p.Tone(.62f), 12, 300);
        Paths.Stair(p, 562, 504, 320, 1290, 15);
        Trees.Bamboo(p, p.Tone(.4f), p.Tone(.74f), 1290, 46, 12, 700);
        Trees.Bamboo(p, p.Tone(.42f), p.Tone(.78f), 1290, 38, 74);
        // The stems and the sprays below share these places, so leaves hang only where a wing has
        // a near stem.
        float[] near = [-860, -740, -650, -300, 1090, 1360, 1450, 1590];
        p.Aside(() => Trees.Bamboo(p, p.Tone(.4f), p.Tone(.74f), 1290, 44, near));
        var sprays = new Pen();
        foreach (var (x, y, s, side) in new[] { (20f, 40f, 120f, 1), (40, 250, 100, 1), (30, 560, 110, 1), (90, 780, 96, 1),
            (700, 20, 130, -1), (690, 300, 104, -1), (700, 640, 120, -1), (690, 880, 100, -1) })
            Trees.BambooSpray(sprays, x, y, s, side);
        // Each stem gets three sprays, 300 apart plus a random shift, and the side flips between
        // -1 and 1 with i + tier. All passes of the loop share one variable tier, so the lambda
        // has to run before the next pass, and before sprays is filled.
        foreach (var (i, x) in near.Index())
            for (int tier = 0; tier < 3; tier++)
                p.Aside(() => Trees.BambooSpray(sprays, x, tier * 300 + p.Rnd(0, 240), p.Rnd(96, 136), (i + tier) % 2 * 2 - 1));
        p.Fill(sprays, p.Fade(p.Tone(.5f), p.Tone(.72f), 0, 1000));
        Corners.Ferns(p, p.Tone(.78f), p.Tone(.97f));
    }
}
