/*
 * Paints eight waves of sunflowers, small at the horizon and large in front. For each wave Lay
 * builds a leafy sheet along a ridge and hands the same ridge to Heads, so the flowers follow the
 * leaves; the next sheet then overlaps the lower part. Heads picks dots or full flowers by size,
 * and Flower also serves the single large blooms in front.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Waves of sunflowers up to a red barn.</summary>
internal static class Sunflowers
{
    public static void Lay(Paper p)
    {
        p.Sky(460);
        p.Sun(540, 200, 52);
        p.Cloud(170, 150, 1.1f);
        p.Cloud(390, 250, .7f);
        p.CloudsAside();
        p.Lay(new Ridge((-20, 380), (200, 400), (420, 360), (740, 392)).Land(560), p.Tone(.14f), p.Ink.SkyLow, 350, 470);
        var yard = new Ridge((-20, 430), (240, 440), (460, 428), (740, 420));
        Trees.Hill(p, yard, Trees.Round, 70, 36, (10, 460), p.Tone(.4f), p.Tone(.22f), 350, 470, 2);
        p.Place(112, 448, .92f, () => Buildings.Barn(p), .08f);
        p.Place(1180, 440, .6f, () => Buildings.Windmill(p), .2f);

        // each wave is a leafy sheet with its flowers along the edge
        float[] waves = [456, 478, 510, 556, 622, 714, 836, 990];
        for (int i = 0; i < waves.Length; i++)
        {
            // Size grows by squares: 6, 10, 15.3 and so on up to 60.2. The i % 2 term gives -1 or
            // 1, so neighbouring waves lean opposite ways, from -4 for the first to 21.5 for the
            // last.
            float size = 6 + i * 3.4f + i * i * .62f, lean = (i % 2 * 2 - 1) * (4 + i * 2.5f), depth = .34f + i * .036f;
            var land = new Ridge((-20, waves[i] + lean), (180, waves[i] - lean * .6f), (400, waves[i] + lean), (740, waves[i] - lean));
            var leaves = new Pen().M(Panorama.Left, 1290).L(Panorama.Left, land.Y(Panorama.Left));
            for (float x = Panorama.Left; x < Panorama.Right; x += size * 1.3f)
                leaves.Bulge(x + size * 1.3f, land.Y(x + size * 1.3f) + p.Rnd(-.2f, .2f) * size);
            p.Lay(leaves.L(Panorama.Right, 1290).Z(), Hex.Mix(p.Tone(depth), p.Ink.Glade, .22f), p.Tone(depth + .16f), waves[i],
                waves[i] + size * 5, 2);
            Heads(p, land, size);
        }
        foreach (var (x, y, size) in new[] { (26f, 830f, 1.25f), (694, 850, 1.3f), (126, 950, 1.15f), (596, 976, 1.15f), (16, 1030, 1.45f),
            (704, 1050, 1.5f), (206, 1070, 1.15f), (516, 1086, 1.15f) })
            Flower(p, x, y, size, 12);
        p.Along(170, x => Flower(p, x, 1090 - 150 * Panorama.Outward(x) + p.Rnd(-50, 50), p.Rnd(1.25f, 1.6f), 12));
        Corners.Reeds(p, p.Tone(.72f), p.Tone(.92f));
    }

    private static void Heads(Paper p, Ridge land, float size)
    {
        // The first three waves, up to 15.3, stay below the limit and become dots; from 21.8 on
        // full flowers are drawn, starting at scale .44.
        if (size > 16)
        {
            for (float x = Panorama.Left + p.Rnd(0, 30); x < Panorama.Right; x += size * p.Rnd(1.9f, 2.4f))
                Flower(p, x, land.Y(x) - size * p.Rnd(0, .5f), size / 50, 8);
            return;
        }
        var dots = new Pen();
        for (float x = Panorama.Left + p.Rnd(0, 30); x < Panorama.Right; x += size * p.Rnd(1.9f, 2.5f))
            dots.Dot(x, land.Y(x) - size * p.Rnd(0, .5f));
        // The same dots are stroked twice, so the narrower brown one leaves a yellow ring.
        p.Line(dots, "#FFCE48", size * 1.6f);
        p.Line(dots, "#9A5E34", size * .7f);
    }

    /// <summary>
    /// The stamped drawing takes nothing from x, y, size or lean, so one name fits all flowers;
    /// position, size and turn belong to Place.
    /// </summary>
    private static void Flower(Paper p, float x, float y, float size, float lean) =>
        p.Place(x, y, size, () => p.Stamp("sunflower", () => Plants.Sunflower(p)), turn: p.Rnd(-lean, lean));
}
