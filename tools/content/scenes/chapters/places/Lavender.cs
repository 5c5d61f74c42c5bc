/*
 * Paints a lavender field under low hills, with the farmhouse laid over a row of trees that share
 * one cut with their hill. Bushes then fills the field by perspective: everything is measured from
 * an eye point at (330, 396), and distance below it sets both the spacing and the size. The corner
 * spikes come last, in front of the field.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Rows of lavender run to one point on the horizon, past a farmhouse with cypresses.</summary>
internal static class Lavender
{
    public static void Lay(Paper p)
    {
        p.Sky(460);
        p.Sun(190, 270, 56, 360);
        p.Cloud(560, 150, 1);
        p.Cloud(90, 120, .7f);
        p.CloudsAside();
        p.Lay(new Ridge((-20, 372), (140, 340), (330, 384), (520, 336), (740, 366)).Land(560), p.Tone(.1f), p.Ink.SkyLow, 320, 470);
        var hill = new Ridge((-20, 420), (180, 428), (420, 404), (740, 388));
        Cut trees = new();
        trees.Edge.Append(hill.Land(600));
        // Feet go 8 below the crest, so the trunks stay joined to the land where it slopes.
        foreach (var (x, h) in new[] { (470f, 90f), (496, 120), (676, 130), (702, 104), (60, 70), (84, 92) })
            Trees.Cypress(trees, x, hill.Y(x) + 8, h);
        Trees.Stand(trees, hill, Trees.Cypress, (-250, 96), (-282, 130), (-316, 104), (-700, 120), (-730, 90), (1290, 110), (1322, 140));
        Trees.Stand(trees, hill, Trees.Round, (-520, 150), (-450, 96), (980, 110), (1040, 150), (1520, 120));
        p.Lay(trees, p.Tone(.3f), p.Tone(.12f), 300, 480);
        p.Place(588, 408, .66f, () => Buildings.Farmhouse(p), .25f);

        // rows of lavender run to one point on the horizon
        p.Lay(new Ridge((-20, 446), (240, 440), (500, 432), (740, 436)).Land(), Hex.Mix(p.Tone(.3f), p.Ink.Glade, .5f),
            Hex.Mix(p.Tone(.4f), p.Ink.Glade, .45f), 430, 1000);
        Bushes(p);
        Corners.Spikes(p, 9, 250, ("#5E7F86", "#8A68CC"), ("#3E5F70", "#6A48B0"));
    }

    /// <summary>Bushes in rows, far ones first. Where they grow too small to be seen, a strip of colour stands for the row.</summary>
    private static void Bushes(Paper p)
    {
        const float eyeX = 330, eyeY = 396, reach = 1290 - eyeY, spread = 236;
        var strips = new Pen();
        // The strips' upper ends lie only 13.7 apart, so it takes the indices -94 to 98 to cover x
        // -960 to 1675 there.
        for (int i = -94; i <= 98; i++)
        {
            float top = 52 / reach * spread, foot = 300 / reach * spread;
            strips.Poly((eyeX + (i - .36f) * top, eyeY + 52), (eyeX + (i + .36f) * top, eyeY + 52), (eyeX + (i + .3f) * foot, eyeY + 300),
                (eyeX + (i - .3f) * foot, eyeY + 300));
        }
        p.Fill(strips, p.Fade(p.Tone(.4f), p.Tone(.5f), 0, 0, 1, 0));
        // Each row is 15% further down than the one before, so gaps grow in step with the bushes.
        // The rows run from 92 to about 861, and the first ones overlap the strips, which end at
        // 300.
        for (float d = 92; d < reach + 90; d *= 1.15f)
        {
            // A row's spacing is proportional to d, so bushes with the same i lie on one line
            // through the eye point, as the strips do. At d 92 the step is 24 and the scale .17;
            // haze drops in stages to 0 from 420 on.
            float step = d / reach * spread, haze = d < 150 ? .36f : d < 250 ? .24f : d < 420 ? .12f : 0;
            // The cast rounds toward zero, which for a negative index means toward the middle, so
            // the extra -1 starts the row beyond the left edge.
            for (int i = (int)((Panorama.Left - eyeX) / step) - 1; eyeX + i * step < Panorama.Right + step; i++)
                p.Place(eyeX + i * step, eyeY + d, step * .0072f, () => p.Stamp("lavender", () => Plants.LavenderBush(p)), haze);
        }
    }
}
