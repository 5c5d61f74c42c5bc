/*
 * Builds the valley from four ridges, back to front, in one loop whose index sets the size,
 * spacing and tone of each hill. Village, Patches and the mist are slipped in between two hills,
 * so the next hill covers their lower edges. Stream, balloons and the near hilltop follow once the
 * valley is complete.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Balloons over a valley full of morning mist, seen from a hilltop.</summary>
internal static class Balloons
{
    public static void Lay(Paper p)
    {
        p.Sky(560);
        p.Sun(400, 330, 56, 400);
        p.Cloud(330, 110, .8f);
        p.Cloud(650, 400, .7f);
        p.Cloud(60, 480, .8f);
        p.CloudsAside();
        Ridge[] hills =
        [
            new((-20, 500), (160, 470), (360, 512), (560, 476), (740, 500)), new((-20, 570), (180, 592), (400, 556), (740, 600)),
            new((-20, 690), (200, 650), (460, 700), (740, 640)), new((-20, 790), (240, 830), (500, 780), (740, 810)),
        ];
        // The list runs from the farthest hill to the nearest, and the order of painting depends
        // on it.
        for (int i = 0; i < hills.Length; i++)
        {
            Cut land = new();
            land.Edge.Append(hills[i].Land());
            // The trees join the hill's own sheet, so they must be added before p.Lay. From i 0 to
            // i 3 the height grows from 26 to 65, the step from 30 to 66, and the clearing narrows
            // from 250..460 to 280..400.
            Trees.Row(p, land, hills[i], i % 2 == 0 ? Trees.Pine : Trees.Round, 26 + i * 13, 30 + i * 12, (250 + i * 10, 460 - i * 20));
            float y = hills[i].Y(360);
            p.Lay(land, p.Tone(.2f + i * .12f), Hex.Mix(p.Tone(.14f + i * .1f), p.Ink.Glade, .5f), y - 20, y + 130);
            if (i == 1)
                Village(p);
            if (i == 2)
                Patches(p, hills[2], hills[3]);
            // The mist sits 6 units above the next crest and is painted before that hill, so it
            // seems to lie behind it. The last hill has no successor; the 3 has to follow the
            // length of the list.
            if (i < 3)
                p.Mist(hills[i + 1].Y(360) - 6, 46, .5f);
        }
        Paths.Stream(p, p.Tone(.4f), "#E4F4EE", "#A8DDE4", (250, 826, 6), (330, 860, 18), (440, 920, 34), (330, 1010, 54), (400, 1180, 90));
        p.Place(110, 340, 1.1f, () => Travellers.Balloon(p, "#F57F6C", "#FFE9C4"), .05f);
        p.Place(634, 250, .74f, () => Travellers.Balloon(p, "#4FB3D6", "#FFF3D0"), .1f);
        p.Place(556, 490, .48f, () => Travellers.Balloon(p, "#FFC04E", "#FFF1CC"), .14f);
        p.Place(330, 440, .3f, () => Travellers.Balloon(p, "#A98AD8", "#FFE9E0"), .24f);
        p.Place(486, 770, .95f, () => Travellers.Balloon(p, "#7A6CC8", "#FFE3B8"));
        p.Place(-450, 470, 1.45f, () => Travellers.Balloon(p, "#FFB84A", "#FFF1CC"));
        p.Place(-190, 250, .44f, () => Travellers.Balloon(p, "#4FB3D6", "#FFF3D0"), .18f);
        p.Place(-720, 330, .56f, () => Travellers.Balloon(p, "#A98AD8", "#FFE9E0"), .14f);
        p.Place(1200, 400, 1.2f, () => Travellers.Balloon(p, "#EE6F94", "#FFE9E0"));
        p.Place(950, 560, .5f, () => Travellers.Balloon(p, "#45B5A0", "#FFF3D0"), .14f);
        p.Place(1440, 240, .4f, () => Travellers.Balloon(p, "#F57F6C", "#FFE9C4"), .2f);

        var top = new Ridge((-20, 980), (180, 1050), (420, 1100), (740, 990));
        p.Lay(top.Land(), p.Tone(.62f), p.Tone(.72f), 980, 1250, 4);
        Plants.Grass(p, top, p.Tone(.85f), 12, 130);
        p.Dots(20, 60, 660, 1080, 1200, "#FFE9A0", 10);
        Corners.Meadow(p, p.Tone(.76f), p.Tone(.94f), "#FFF6E4", "#FFB84A");
    }

    private static void Village(Paper p)
    {
        foreach (var (x, y, s) in new[] { (250f, 604f, .26f), (290, 600, .3f), (334, 608, .26f) })
            p.Place(x, y, s, () => p.Stamp("house", () => Buildings.Farmhouse(p)), .2f);
        p.Place(312, 590, .5f, () =>
        {
            p.Piece("M-12 0V-64H12V0z", "#FFF3DC");
            p.Piece("M-17-62L0-112L17-62z", "#E98A6C");
        }, .2f);
    }

    /// <summary>Fields like a quilt between two hills.</summary>
    private static void Patches(Paper p, Ridge upper, Ridge lower)
    {
        // There are six fields and five colours, so i % 5 gives the last field the first colour
        // again.
        string[] crops = ["#F6D878", "#A9D07A", "#F0B27C", "#CFE08A", "#8FC48A"];
        // Both rows hold the field borders from left to right and need the same length, as the
        // loop counts only the upper one. The lower row spreads wider, 860 against 660, which
        // makes the fields open toward the viewer.
        float[] top = [30, 120, 230, 330, 430, 560, 690], foot = [-60, 60, 210, 350, 490, 650, 800];
        for (int i = 0; i < top.Length - 1; i++)
        {
            // The fields begin 34 below the upper crest and end 30 below the lower one, where the
            // next hill covers them. Insets of 3 and 4 leave paths of 6 to 8 units between
            // neighbours.
            float y0 = upper.Y(top[i]) + 34, y1 = upper.Y(top[i + 1]) + 34;
            p.Fill(new Pen().Poly((top[i] + 3, y0), (top[i + 1] - 3, y1), (foot[i + 1] - 4, lower.Y(foot[i + 1]) + 30),
                (foot[i] + 4, lower.Y(foot[i]) + 30)), crops[i % 5], .55f);
        }
    }
}
