/*
 * Paints tulip fields in perspective around a canal. Twelve leafy rows come from Row, which
 * follows a line from the point 330, 424 towards the viewer; plain strips continue them outwards
 * with the same point and spread, so both kinds converge alike. The canal is laid over the fields,
 * and two ranks of large tulips close the front. Row fills both outlines of a Cut through Leafy,
 * and Lay then paints them.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>A canal between bands of tulips, all running to one point under the windmill.</summary>
internal static class Tulips
{
    public static void Lay(Paper p)
    {
        p.Sky(460);
        p.Sun(210, 210, 50);
        p.Cloud(400, 150, .8f);
        p.Cloud(70, 130, .8f);
        p.Cloud(650, 90, .9f);
        p.CloudsAside();
        var edge = new Ridge((-20, 424), (200, 430), (460, 426), (740, 420));
        Trees.Hill(p, edge, Trees.Round, 46, 30, (250, 420), p.Tone(.26f), p.Tone(.14f), 370, 450, 2);
        p.Place(110, 436, .42f, () => Buildings.Windmill(p), .4f);
        p.Place(-470, 444, .8f, () => Buildings.Windmill(p), .15f);
        p.Place(1250, 440, .6f, () => Buildings.Farmhouse(p), .15f);

        p.Lay(new Ridge((-20, 440), (740, 440)).Land(), Hex.Mix(p.Tone(.26f), p.Ink.Glade, .5f), p.Tone(.56f), 440, 1100);
        string[] colours = ["#F79BBE", "#FFDF84", "#FF8A78", "#FFF6E6", "#C79AE0"];
        for (int i = 0; i < 12; i++)
        {
            Cut row = new();
            string c = colours[i / 2 % 5];
            // Pairs mirror each other: i 0 and 1 give -1.22 and 1.22, the last two -6.22 and 6.22.
            // With a width of .8 the outermost edge is 6.62, and the strips begin .2 further out,
            // at 6.82.
            Row(row, 330, 424, 446, (i % 2 * 2 - 1) * (1.22f + i / 2), 206, .8f);
            p.Lay(row.Edge, Hex.Mix(c, p.Ink.SkyLow, .25f), c, 446, 900, 2);
            p.Fill(row.Fold, Hex.Mix(c, "#C0405C", .35f), .3f);
        }

        // Further out the rows lie too flat to show their leaves: plain strips, ever broader and paler.
        for (float number = 6.82f, broad = 1, i = 6; number < 300; number += broad, broad *= 1.3f, i++)
            foreach (int side in new[] { -1, 1 })
            {
                (float x, float y) At(float across, float y) => (330 + side * (number + across * broad) * 206 * (y - 424) / 866, y);
                string c = colours[(int)i % 5];
                // Fills 84 percent of its strip and leaves the rest as a gap. In At, 866 is 1290 -
                // 424 and 206 is the spread that Row receives; they have to change together.
                p.Fill(new Pen().Poly(At(0, 446), At(.84f, 446), At(.84f, 1290), At(0, 1290)),
                    p.Fade(Hex.Mix(c, p.Ink.SkyLow, .35f), c, 446, 900));
            }

        p.Lay(new Pen().Poly((320, 440), (340, 440), (490, 1290), (170, 1290)), p.Tone(.4f), p.Tone(.56f), 440, 1200);
        p.Fill(new Pen().Poly((323, 440), (337, 440), (470, 1290), (190, 1290)),
            p.Fade(p.Ink.SkyLow, Hex.Mix(p.Ink.SkyTop, p.Tone(.6f), .3f), 440, 1200));
        p.Glints(285, 375, 640, 1240, 14);
        p.Lay(new Pen().M(452, 478).Q(590, 424, 740, 440).Q(880, 452, 960, 506).Q(860, 534, 740, 524)
            .Q(600, 500, 452, 478).Z(), p.Tone(.42f), p.Tone(.5f), 430, 520);
        p.Place(606, 464, 1.08f, () => Buildings.Windmill(p), .04f);

        for (int row = 0; row < 2; row++)
        {
            // Filled for the whole rank first and painted after the mounds, so the flowers stand
            // in front of the earth.
            Pen green = new(), bloom = new(), fold = new();
            foreach (var s in Corners.Spots(p, row, 5, 240))
                Plants.Tulip(green, bloom, fold, s, 56);
            string c = row == 0 ? "#F9604F" : "#FFF4E0";
            Corners.Mounds(p, row, p.Tone(.72f + row * .2f));
            p.Lay(green, p.Tone(.66f + row * .14f), p.Tone(.74f + row * .18f), 960, 1240, 2);
            p.Lay(bloom, c, Hex.Mix(c, "#E0406A", .3f), 930, 1230, 2);
            p.Fill(fold, "#B8304C", .16f);
        }
    }

    /// <summary>One planted row that runs from the horizon to the viewer, leafy at the edges and folded along its back.</summary>
    private static void Row(Cut cut, float eyeX, float eyeY, float top, float number, float spread, float width)
    {
        float reach = 1290 - eyeY;
        List<(float x, float y)> left = [], ridge = [], right = [];
        // Steps grow by 13 percent, so the bumps get longer towards the viewer. top must lie below
        // eyeY: if they were equal, d would stay 0 and the loop would not end.
        for (float d = top - eyeY; ; d *= 1.13f)
        {
            float down = Math.Min(d, reach), scale = down / reach * spread, x = eyeX + number * scale;
            left.Add((x - width / 2 * scale, eyeY + down));
            ridge.Add((x, eyeY + down));
            right.Add((x + width / 2 * scale, eyeY + down));
            // Min returns reach itself once d passes it, so the exact comparison holds. Rows that
            // leave the panorama stop sooner.
            if (down == reach || right[^1].x < Panorama.Left || left[^1].x > Panorama.Right)
                break;
        }
        Leafy(cut.Edge, left, right);
        Leafy(cut.Fold, ridge, right);
    }

    private static void Leafy(Pen pen, List<(float x, float y)> left, List<(float x, float y)> right)
    {
        pen.M(left[0].x, left[0].y);
        foreach (var (x, y) in right)
            pen.Bulge(x, y);
        // AsEnumerable picks the LINQ Reverse, which leaves the list as it is; List's own Reverse
        // would turn it round in place. Going back up the left side completes the outline.
        foreach (var (x, y) in left.AsEnumerable().Reverse())
            pen.Bulge(x, y);
        pen.Z();
    }
}
