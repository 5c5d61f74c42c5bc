/*
 * Paints three autumn pictures, one public method for each month, on the Paper passed in. Each
 * goes from the far background to the foreground, and the order of calls decides what covers what.
 * The main motif lies between x 0 and 720, while Each adds further objects beyond both sides for a
 * wider view. Fog and Curtain are helpers for October and November, and leaf drawings are handed
 * round as actions so that twigs and scattered leaves can share them.
 */
namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>The daily puzzle's pictures for the months of autumn.</summary>
internal static class Autumn
{
    /// <summary>A basket of apples under the first yellow leaves.</summary>
    public static void September(Paper p)
    {
        p.Air("#A8DCE2", "#FFF6D2").Sun(240, 280, "#FFFDEB");
        p.Hedge("#DFEBB8", "#F2F3C8", 700, 250, 2).Hedge("#C3DD98", "#E6ECB2", 820, 300, 19);
        // The numbers are heights along the ridge. The nearer land, at about 1000 to 1040, comes
        // second and covers the foot of the farther one, and the basket's base at 1060 falls on
        // it.
        p.Land("#B4D888", "#DCE9A4", 900, 880, 890, 910, 890, 870).Land("#8FC676", "#C4DE92", 1030, 1010, 1000, 1010, 1020, 1040);
        p.Oval(360, 1064, 220, 26, "#0F4B3F", .17f);
        p.Put(q => q.Basket(r =>
        {
            // The basket calls back to draw its contents, so these positions are in its own units
            // and its 1.22 scale applies to the apples too. The tilt grows with the distance from
            // the middle, about 12 at x 98 and -12 at x -98. The two lowest apples come last and
            // lie in front.
            foreach (var (x, y, c) in new[]
            {
                (-70, -236, "#F2B83F"), (64, -240, "#E8513F"), (-2, -258, "#E8513F"), (-98, -212, "#E8513F"), (98, -212, "#F2B83F"),
                (-40, -194, "#E8513F"), (38, -196, "#9CC750")
            })
                r.Put(s => s.Apple(c), x, y, .98f, x * .12f);
        }), 360, 1060, 1.22f);
        p.Put(q => q.Hedgehog(), 584, 1096, .92f).Put(q => q.Apple("#F2B83F"), 138, 1060, .85f, -14);
        // These stand at -440 and 1190, outside the main picture.
        p.Each(q => q.Hedgehog(), (-440, 1090, 1.1f))
            .Each(q => q.Basket(r => r.Each(s => s.Apple("#9CC750"), (-70, -220, 1), (64, -222, 1), (0, -236, 1))), (1190, 1070, .74f));

        Action<Paper>[] leaves = [q => q.Leaf("#7DBB4E"), q => q.Leaf("#F5C443"), q => q.Leaf("#98C957")];
        p.Boughs("#9A6A4C", () =>
        {
            // The trailing numbers are x, y pairs along the branch. The branches begin at -40 and
            // 760, beyond the picture, so their cut ends stay out of sight.
            p.Twig("#9A6A4C", 26, leaves, 8, .78f, -40, 20, 120, 50, 290, 20)
                .Twig("#9A6A4C", 26, leaves, 8, .78f, 760, 20, 610, 54, 440, 16);
            p.Twig("#9A6A4C", 20, leaves, 7, .74f, -30, 60, 14, 200, 18, 400)
                .Twig("#9A6A4C", 20, leaves, 7, .74f, 750, 60, 708, 220, 704, 430);
            // Hung after the twigs so that the apples are in front of the leaves; their places are
            // fitted to the branches by hand.
            p.Put(q => q.Apple(), 24, 300, .7f).Put(q => q.Apple(), 700, 330, .7f).Put(q => q.Apple(), 170, 104, .62f)
                .Put(q => q.Apple("#F2B83F"), 570, 106, .6f);
            foreach (var (x, y, t) in new[] { (150f, 600f, 40f), (560f, 560f, -60f), (620f, 780f, 130f), (90f, 830f, 200f) })
                p.Put(q => q.Leaf("#F7C94C"), x, y, .6f, t);
        });
        p.Meadow("#62AE66", "#45915C", .9f, 1186, 1206, 1214, 1210, 1200, 1180);
        p.Repeated(() =>
        {
            p.Put(q => q.Apple(), 76, 1196, 1, -12).Put(q => q.Apple("#F2B83F"), 236, 1226, .7f, 14)
                .Put(q => q.Apple(), 470, 1226, .72f, -10).Put(q => q.Apple(), 640, 1196, 1, 12);
        });
    }

    /// <summary>Mushrooms in the fog.</summary>
    public static void October(Paper p)
    {
        p.Air("#93D0CF", "#FFF3D4").Sun(430, 290, "#FFFDF0");
        p.Grove('l', "#F3DDB4", "#FBEBCB", 760, 360, 40, 21).Grove('l', "#F2B36C", "#FADCA6", 880, 470, 190, 5);
        // This fog comes after the trees and before the land, so it veils the trees alone. The
        // second, from 850 to 980, is drawn over the land and softens its ridge at 900 to 930.
        Fog(p, 700);
        p.Land("#DDAE72", "#F0D3A0", 930, 910, 900, 920, 910, 930);
        Fog(p, 850);
        p.Oval(370, 1076, 270, 26, "#5A2F20", .2f);
        // The mushrooms overlap by order: the brown one is behind the large red one, and the small
        // one is in front.
        p.Put(q => q.Mushroom("#C07E4C", false), 548, 1072, 1, 7).Put(q => q.Mushroom("#EC5B42", true), 338, 1080, 1.76f, -3)
            .Put(q => q.Mushroom("#EC5B42", true), 160, 1084, .74f, -8);
        p.Put(q => q.Snail(), 480, 1098, .86f);
        p.Each(q => q.Mushroom("#C07E4C", false), (-470, 1070, 1.3f), (1290, 1080, .7f))
            .Each(q => q.Mushroom("#EC5B42", true), (-320, 1084, .66f), (1130, 1076, 1.2f));
        p.Birch(4, 84, 4).Birch(718, 80, 9).Birch(-720, 90, 2).Birch(1440, 86, 7);
        Action<Paper>[] leaves = [q => q.Leaf("#F5B23E"), q => q.Leaf("#EE8440"), q => q.Leaf("#F9CE58")];
        p.Repeated(() =>
        {
            // These branches start at x 0 and 720, where the birches at 4 and 718 stand, so they
            // seem to grow from the trunks. Move them together.
            p.Twig("#A98C7C", 15, leaves, 8, .74f, 0, 90, 110, 56, 270, 40)
                .Twig("#A98C7C", 15, leaves, 8, .74f, 720, 80, 610, 50, 460, 40)
                .Twig("#A98C7C", 12, leaves, 5, .6f, 0, 330, 30, 300, 60, 230)
                .Twig("#A98C7C", 12, leaves, 5, .6f, 720, 400, 690, 360, 664, 290);
        }, beside: 0);
        p.Land("#C4824A", "#A0603E", 1140, 1130, 1124, 1130, 1126, 1144);
        p.Repeated(() =>
        {
            foreach (var (x, y, k, c, spots) in new[]
            {
                (170f, 1252f, .5f, "#EC5B42", true), (78f, 1246f, .8f, "#C07E4C", false), (556f, 1252f, .5f, "#C07E4C", false),
                (644f, 1246f, .8f, "#EC5B42", true)
            })
                p.Put(q => q.Mushroom(c, spots), x, y, k);
            // The 3 must match the number of leaf drawings. The tilt is a multiple of ten from 0
            // to 350.
            SeasonScenes.Scatter(6, 12, 200, 1180, 520, 1270, (x, y, r) => p.Put(leaves[r.Next(3)], x, y + 10, .62f, r.Next(36) * 10));
        });
        // The grass comes last to hide the feet of the mushrooms, which stand at 1246 to 1252.
        p.Meadow("#AE6C40", "#83503C", .8f, 1240, 1256, 1262, 1258, 1254, 1236);
    }

    /// <summary>
    /// Builds a wavy upper edge from offsets round y and lets the mist run 130 down. Fog(p, 700)
    /// gives heights between 694 and 730 and a span of 700 to 830.
    /// </summary>
    private static void Fog(Paper p, float y) => p.Mist(Curve.Land(y + 30, y, y + 22, y - 6, y + 16, y), "#FFFBF2", y, y + 130);

    /// <summary>Tea and a sleeping cat while it rains outside.</summary>
    public static void November(Paper p)
    {
        p.Air("#9CC6D6", "#FDEBCB").Glow(360, 420, 420, "#FFFBEC", .8f);
        p.Grove('l', "#F6D9A0", "#FBE8C0", 800, 330, 30, 8).Grove('l', "#EFA860", "#F6CF96", 900, 430, 150, 3);
        p.Land("#D6BE84", "#E8D8A2", 930, 910, 900, 920, 910, 930);
        // Rain on the glass goes over the landscape but under the window bars. Drops vary in scale
        // from .24 to just under .5, and streaks are 20 to 69 long.
        p.Repeated(() =>
        {
            SeasonScenes.Scatter(9, 26, 70, 120, 650, 900, (x, y, r) => p.Put(q => q.Drop(), x, y, .24f + .26f * r.NextSingle()));
            SeasonScenes.Scatter(2, 30, 60, 110, 660, 980, (x, y, r) => p.Line($"M{x:0} {y:0}v{20 + r.Next(50)}", "#FFFFFF", 4, .5f));
        });
        foreach (var (x, y, t, c) in new[] { (160f, 620f, 30f, "#E9783F"), (606f, 690f, -40f, "#F2B24A"), (470f, 560f, 120f, "#D9583C") })
            p.Put(q => q.Maple(c), x, y, .72f, t);

        // window bars and sill
        p.Repeated(() => p.Layer("M350-10H372V1020H350z", "#FFF9EA", "#F3E2C2", 0, 1000, 8)
            .Layer("M40 524H680V548H40z", "#FFF9EA", "#F3E2C2", 520, 550, 8), beside: 9);
        // The front board starts at 1086, 4 above the end of the sill, so no gap opens between
        // them. The sill also covers the lower end of the window bar, which runs to 1020.
        p.Layer(Panorama.Band(1010, 1090), "#FFF6E2", "#EBD2A6", 1010, 1090, 14)
            .Layer(Panorama.Band(1086, 1300), "#D98E62", "#B8644A", 1086, 1280, 0);
        // Cat and books stand at 1044 on the sill. The mug is 114 higher at nearly the same x as
        // the books, so it rests on the pile and must move with it.
        p.Put(q => q.Cat(), 236, 1044, 1.1f).Put(q => q.Books(), 536, 1044, 1).Put(q => q.Mug("#3FA39A"), 526, 930, .9f);
        p.Each(q => q.Cat("#A9A4B4"), (1210, 1044, .95f)).Each(q => q.Lantern("#B5523F"), (-520, 1050, .8f))
            .Each(q => q.Pumpkin(false), (-270, 1050, .7f));

        // curtains frame the glass; a garland of leaves hangs below the sill
        p.Repeated(() =>
        {
            // Curtain is drawn for the left side only. At x 720 it is mirrored, so its 86 width
            // hangs inwards from the right edge.
            foreach (bool right in new[] { false, true })
                p.Put(Curtain, right ? 720 : 0, 0, 1, 0, right);
            p.Cut("M-10-10H730V64Q700 96 660 64T580 64 500 64 420 64 340 64 260 64 180 64 100 64 20 64-10 70z", "#E58E6A", 6, 10);
            // Flat x, y pairs. The same array draws the cord and places the leaves, so a change
            // here keeps them together.
            float[] cord = [-20, 1120, 180, 1176, 360, 1150, 540, 1176, 740, 1120];
            p.Line(Curve.Through(cord), "#FFF1D8", 5);
            string[] tints = ["#F6C04E", "#F2853F", "#FBE3A6"];
            // Eleven leaves at fractions of the curve from .03 to .97, which keeps both ends of
            // the cord free. Adding leaves calls for a smaller step than .094, or the last would
            // run past 1.
            for (int i = 0; i < 11; i++)
            {
                var (x, y, _, _) = Curve.At(cord, .03f + i * .094f);
                string c = tints[i % 3];
                int kind = i % 2;
                // Tilts of 168, 180 and 192 turn the leaves over so that they hang, and the 20
                // added to y sets them below the cord. Colours repeat after three and shapes after
                // two, so the pattern repeats after six.
                p.Put(q =>
                {
                    if (kind == 0)
                        q.Maple(c);
                    else
                        q.Oak(c);
                }, x, y + 20, .72f, 180 + (i % 3 - 1) * 12);
            }
        }, beside: 9);
    }

    /// <summary>
    /// The tie is drawn last, at 618 to 646, to cover the folds where the curtain narrows to 34 at
    /// y 640. A change to that waist needs the tie moved too.
    /// </summary>
    private static void Curtain(Paper p) => p
        .Layer("M-10-10H86C84 200 58 420 34 640 60 800 72 1000 70 1300H-10z", "#F7B08E", "#E07C5A", 0, 1110, 14)
        .Fill("M24-10H42C42 200 34 420 16 640 30 800 38 1000 36 1300H14C18 1000 10 800 4 640 18 420 26 200 24-10zM62-10H76C74 200 50 420 "
            + "28 640 50 800 60 1000 58 1300H48C50 1000 40 800 20 640 40 420 62 200 62-10z", "#C9553F", .22f)
        .Cut("M-10 618H44Q52 618 52 630T44 646H-10z", "#FFD98A", 4);
}
