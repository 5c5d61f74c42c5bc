/*
 * Paints three independent scenes: a pumpkin night, a lit market and a harvest cart. Each public
 * method takes a Paper and draws from back to front, so a call that moves up or down in the list
 * changes what covers what. Figures are drawn around their own 0,0 and placed with x, y, scale and
 * turn. Positions left of the stage or right of it, such as x -470 or 1300, fill the wings. The
 * private methods supply goods that the market hands to its stalls, which decide when to draw
 * them.
 */
namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>Pictures for the autumn events and the shopping night.</summary>
internal static class Fairs
{
    /// <summary>Lanterns and friendly pumpkins.</summary>
    public static void Pumpkins(Paper p)
    {
        p.Air("#B399EC", "#FFD9B0", 700).Glow(360, 300, 420, "#FFF4E4", .8f);
        // The three patches stay inside the disc of radius 118. The one at (396, 660) reaches
        // farthest: 47 from the centre plus its own 27 makes 74.
        p.Glow(360, 630, 260, "#FFF8D8", .8f).Dot(360, 630, 118, "#FFF6D6", .95f);
        p.Dot(326, 604, 20, "#F7E2B4", .6f).Dot(396, 660, 27, "#F7E2B4", .5f).Dot(394, 580, 12, "#F7E2B4", .6f);
        p.Grove('l', "#D9BFDC", "#F0D3CC", 780, 300, 90, 3).Grove('p', "#B79CCB", "#E5BFC0", 880, 400, 220, 12);
        p.Land("#A98ABF", "#D9AEB6", 960, 940, 930, 940, 930, 960);
        p.Repeated(() =>
        {
            SeasonScenes.Scatter(5, 14, 40, 480, 680, 1000, (x, y, r) => p.Dot(x, y, 4 + 3 * r.NextSingle(), "#FFF3B0", .9f));
        });
        p.Oval(360, 1080, 300, 26, "#2B2450", .2f);
        p.Put(q => q.Pumpkin(true, "#FFA73F"), 176, 1060, 1.05f, -5).Put(q => q.Pumpkin(true, "#F0793A"), 548, 1062, 1.1f, 5)
            .Put(q => q.Pumpkin(true), 360, 1090, 1.6f);
        p.Each(q => q.Pumpkin(true), (-470, 1070, 1.2f), (1300, 1076, .66f))
            .Each(q => q.Pumpkin(false, "#FFA73F"), (-310, 1086, .66f), (1130, 1066, 1.05f));

        Action<Paper>[] leaves = [q => q.Leaf("#F58A4A"), q => q.Leaf("#A07CC8"), q => q.Leaf("#FFB84A")];
        p.Boughs("#6E5596", () =>
        {
            p.Twig("#7D629C", 26, leaves, 8, .74f, -40, 30, 120, 60, 290, 26)
                .Twig("#7D629C", 26, leaves, 8, .74f, 760, 30, 600, 60, 440, 22);
            // The two big lanterns below are placed at (150, 550) and (570, 550), not computed
            // from this cord, so a change to its points means moving them too.
            float[] cord = [-30, 500, 170, 556, 360, 530, 550, 556, 750, 500];
            // The upright cords end where the lower side lanterns hang, at y 330 and 350. They are
            // drawn first, so the lanterns cover them.
            p.Line("M18 60V330M702 70V350", "#FFF1D8", 4).Line(Curve.Through(cord), "#FFF1D8", 4);
            foreach (var (x, y, k, c) in new[]
            {
                (18f, 130f, .7f, "#FFB938"), (702f, 150f, .7f, "#F58A5C"), (16f, 330f, .6f, "#F58A5C"), (704f, 350f, .6f, "#FFB938"),
                (150f, 550f, 1.1f, "#FFB938"), (570f, 550f, 1.1f, "#F58A5C")
            })
                p.Put(q => q.Glow(0, 100, 170, "#FFF0B4", .8f).PaperLantern(c), x, y, k);
        });
        p.Land("#6E5596", "#4A3A78", 1160, 1176, 1190, 1184, 1170, 1156);
        p.Repeated(() =>
        {
            foreach (var (x, y, k, c) in new[]
            {
                (78f, 1250f, .74f, "#F58A32"), (210f, 1262f, .5f, "#FFB04A"), (312f, 1266f, .42f, "#F0793A"),
                (432f, 1266f, .42f, "#FFB04A"), (526f, 1262f, .5f, "#F58A32"), (648f, 1250f, .74f, "#F0793A")
            })
                p.Put(q => q.Pumpkin(true, c), x, y, k);
        });
        // The front strip rises to within about ten units of the pumpkins' feet, which follow the
        // same shallow bow: 1250 at the sides, 1266 near the middle.
        p.Land("#5B4690", "#43357A", 1252, 1262, 1266, 1262, 1252);
    }

    /// <summary>Stalls and strings of light at nightfall.</summary>
    public static void Market(Paper p)
    {
        p.Air("#8C9BF0", "#FFD6CC", 700).Glow(360, 300, 400, "#FFF6F6", .5f).Glow(360, 760, 440, "#FFF3CC", .95f);
        p.Repeated(() =>
        {
            SeasonScenes.Scatter(17, 36, 10, 10, 710, 640, (x, y, r) => p.Dot(x, y, 2 + 3 * r.NextSingle(), "#FFFFFF", .85f));
        });
        p.Grove('p', "#B3B2EA", "#DCC8E0", 760, 330, 90, 8).Grove('l', "#9A9BDC", "#CBB4DC", 860, 400, 230, 5);
        p.Land("#A58FCB", "#E0B9C4", 960, 950, 946, 950, 950, 960);
        p.Fill("M310 950H410L560 1300H160z", "#FFE6C0", .7f);
        string[] bulbs = ["#FFE082", "#FFB3A0", "#B8F0E0", "#FFFFFF"];
        // Hangs three bulbs for each point of the cord: ten numbers are five points and give 15
        // bulbs. The half step in (i + .5) / n keeps them off the ends, from t = 1/30 to 29/30.
        // Curve.At gives each segment an equal share of t, so bulbs stand farther apart on longer
        // segments.
        void Lights(float size, params float[] cord)
        {
            p.Line(Curve.Through(cord), "#6A62A8", 4);
            int n = cord.Length * 3 / 2;
            for (int i = 0; i < n; i++)
            {
                var (x, y, _, _) = Curve.At(cord, (i + .5f) / n);
                // The 4 is the number of bulb colours and must change with that array; a larger
                // number would run past its end.
                string c = bulbs[i % 4];
                p.Put(q => q.Glow(0, 18, 60, c, .75f).Cut("M-7-4H7V6C20 20 14 40 0 42-14 40-20 20-7 6z", c, 2), x, y, size);
            }
        }
        p.Put(q => q.Stall("#F0664B", Apples), 170, 1060, 1.02f).Put(q => q.Stall("#3FAE9F", Parcels), 556, 1060, 1.02f);
        p.Each(q => q.Stall("#FFB938", Parcels), (-430, 1060, 1.02f)).Each(q => q.Stall("#8C83DC", Apples), (1150, 1060, 1.02f));
        p.Repeated(() => Lights(1.1f, -20, 520, 180, 600, 360, 570, 540, 610, 740, 520)).Posts("#6A62A8", 520);
        // The two bags overlap between x 361 and 413, and the one drawn second stands in front.
        p.Put(q => q.Bag("#FFC23C", "#FFFFFF", star: true), 424, 1092, .9f, 3).Put(q => q.Bag("#F0664B", "#FFF1D8"), 338, 1106, 1.08f, -3);
        p.Repeated(() => Lights(1, -30, 40, 150, 96, 360, 20, 570, 96, 750, 40));
        p.Land("#6A5BA6", "#4A4488", 1160, 1180, 1192, 1190, 1176, 1156);
        p.Repeated(() =>
        {
            // The print depends on the position: x divisible by 4 (76, 164, 556) gets a star, the
            // others a heart, so shifting a bag can change its print. The turn grows with the
            // distance from the middle: x 76 leans -2.84 degrees, x 646 leans 2.86, both outward.
            foreach (var (x, k, c, m) in new[]
            {
                (76f, .7f, "#3FAE9F", "#FFFFFF"), (164f, .5f, "#FFC23C", "#F0664B"), (290f, .46f, "#F58FA8", "#FFFFFF"),
                (434f, .46f, "#5AA9E0", "#FFFFFF"), (556f, .5f, "#F0664B", "#FFF1D8"), (646f, .7f, "#FFC23C", "#FFFFFF")
            })
                p.Put(q => q.Bag(c, m, star: x % 4 == 0), x, 1264, k, (x - 360) * .01f);
        });
    }

    private static void Apples(Paper p)
    {
        // The last two apples are drawn over the first three and sit near the middle of the gaps
        // between them.
        foreach (var (x, skin) in new[] { (-80, "#E8513F"), (-10, "#E8513F"), (60, "#E8513F"), (-46, "#FFC23C"), (28, "#9CC750") })
            p.Put(q => q.Apple(skin), x, -167, .55f);
    }

    /// <summary>
    /// A gift stands on its 0,0, so y -130 rests these on the counter. With their lids they span x
    /// -115 to 125, just inside the stall's back wall, which ends at 126.
    /// </summary>
    private static void Parcels(Paper p) => p
        .Put(q => q.Gift(70, 50, "#FFC23C", "#FFFFFF"), -70, -130).Put(q => q.Gift(80, 70, "#F0785C", "#FFF1D8"), 16, -130)
        .Put(q => q.Gift(50, 40, "#8C9BE0", "#FFFFFF"), 90, -130);

    /// <summary>A handcart full of harvest among falling leaves.</summary>
    public static void Harvest(Paper p)
    {
        p.Air("#F9CF8E", "#FFF8DE").Sun(470, 290, "#FFFEEC");
        p.Hedge("#F9DCA0", "#FBE9B8", 720, 270, 10).Hedge("#F2BE7A", "#F8DBA0", 850, 330, 6);
        p.Land("#E5B76A", "#F5D992", 940, 920, 910, 930, 920, 940).Land("#D39A56", "#EBC27C", 1050, 1040, 1030, 1040, 1040, 1060);
        p.Oval(370, 1086, 270, 24, "#5A2F20", .2f);
        p.Put(q =>
        {
            // The cart is built around its own 0,0. Handle and harvest come first, because the box
            // painted afterwards must hide their lower ends: the pumpkins stand at y -150, below
            // the rim's top edge at -184.
            q.Line("M170-130L300-210", "#8A5438", 20).Put(r => r.Corn(), -120, -190, 1.4f, -14).Put(r => r.Corn(), -170, -160, 1.36f, -36)
                .Put(r => r.Corn(), 172, -166, 1.36f, 26);
            q.Put(r => r.Pumpkin(false, "#FFB04A"), 90, -150, .9f, 6).Put(r => r.Pumpkin(false), -30, -150, 1.15f, -4)
                .Put(r => r.Apple(), -150, -190, .8f)
                .Put(r => r.Apple("#9CC750"), 164, -184, .74f);
            q.Cut("M-220-170H220L180-40H-180z", "#C07A4A", 8, 12).Line("M-212-128H208M-198-84H194", "#8A5030", 6, .6f)
                .Fold("M10-170H220L180-40H10z")
                .Cut("M-232-184H232V-158H-232z", "#D9955C", 5);
            // The wheel turns around (-70, -24), where the spokes cross. Its rim reaches down to y
            // 44, which the placement below turns into 1040 + 44 * 1.06, about 1087, level with
            // the shadow at 1086.
            q.Dot(-70, -22, 66, "#7A4630").Dot(-70, -24, 52, "#E0A468").Dot(-70, -24, 40, "#F9DCA0")
                .Line("M-70-74V26M-120-24H-20M-105-59L-35 11M-35-59L-105 11", "#B4713F", 9).Dot(-70, -24, 15, "#7A4630");
            q.Line("M150-44V40", "#7A4630", 18);
        }, 350, 1040, 1.06f);
        p.Each(q => q.Bale(), (-460, 1090, .9f), (1170, 1084, .8f)).Each(q => q.Pumpkin(false), (-290, 1100, .7f), (1340, 1090, .8f));
        Action<Paper>[] leaves = [q => q.Maple("#EE7B3C"), q => q.Oak("#F5B840"), q => q.Maple("#DE5238"), q => q.Oak("#E59A48")];
        p.Repeated(() =>
        {
            foreach (var (x, y, turn, i) in new[]
            {
                (96f, 600f, 40f, 0), (190f, 540f, 200f, 1), (500f, 520f, -60f, 2), (626f, 640f, 110f, 3), (640f, 950f, 20f, 1),
                (70f, 900f, -30f, 2)
            })
                p.Put(leaves[i], x, y, .66f, turn);
        });
        p.Boughs("#9A6244", () => SeasonScenes.BothSides((X, right) =>
        {
            p.Twig("#9A6244", 22, leaves, 7, .88f, X(-40), 20, X(110), 50, X(280), 10)
                .Twig("#9A6244", 18, leaves, 6, .74f, X(-30), 70, X(10), 220, X(8), 440);
        }));
        p.Land("#B4653C", "#8A4534", 1170, 1190, 1200, 1196, 1184, 1160);
        p.Repeated(() =>
        {
            // The arguments are evaluated from left to right, so r is asked for the leaf, then the
            // size (.62 up to .92), then the turn in steps of ten degrees. Another order would
            // give another picture from the same numbers.
            SeasonScenes.Scatter(3, 26, 0, 1160, 720, 1270, (x, y,
                r) => p.Put(leaves[r.Next(4)], x, y + 30, .62f + .3f * r.NextSingle(), r.Next(36) * 10));
            p.Put(q => q.Pumpkin(false), 70, 1256, .74f).Put(q => q.Pumpkin(false, "#FFB04A"), 654, 1256, .74f);
        });
    }
}
