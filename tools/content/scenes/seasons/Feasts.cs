/*
 * Paints four independent scenes: a decorated glade, an egg hunt, parcels in snow and love
 * letters. Each method draws on the given Paper from back to front, ending with a foreground and,
 * in some, a garland along the top. Garlands work in two steps: a list of cord points is drawn as
 * a line, then Curve.At finds places on the same points for what hangs there. Decoration that goes
 * with the stage's edges sits in Repeated, while Each puts separate figures into the wings at x
 * below or beyond the stage. No state is kept between scenes.
 */
namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>Pictures for the weekend game and the first events.</summary>
internal static class Feasts
{
    /// <summary>A glade made ready for a feast.</summary>
    public static void Weekend(Paper p)
    {
        p.Air("#F9B08E", "#FFF0C4").Glow(360, 640, 560, "#FFFBE0", 1).Rays(360, 640, 16, "#FFFFFF", .24f);
        p.Hedge("#F6CFA0", "#F9DFAE", 800, 240, 4).Grove('l', "#C9C68C", "#E6D99A", 900, 330, 220, 8);
        p.Land("#A9C77E", "#D9DC92", 960, 930, 920, 930, 940, 960).Land("#6FB07A", "#A4C97E", 1080, 1060, 1050, 1060, 1070, 1090);
        string[] bright = ["#F0664B", "#FFC23C", "#3FAE9F", "#FFF1D8", "#5AA9E0"];
        p.Repeated(() =>
        {
            SeasonScenes.Scatter(14, 54, 10, 500, 710, 1130, (x, y, r) =>
            {
                // The 5 must match the number of colours in bright. The colour is taken from r
                // before size and turn, and that order fixes which piece gets which values.
                string confetti = bright[r.Next(5)];
                // A turn from 0 to 170 degrees is enough, because the rectangle looks the same
                // after half a turn.
                p.Put(q => q.Fill("M-8-5H8V5H-8z", confetti), x, y, .8f + r.NextSingle() * .6f, r.Next(18) * 10);
            });
        });

        // These cords end at y 330 and 320, exactly where the lower lanterns of each side hang.
        p.Line("M18 0V330M702 0V320", "#FFF6DC", 4);
        foreach (var (x, y, k, c) in new[]
        {
            (18f, 130f, .66f, "#FFB938"), (702f, 120f, .66f, "#F0664B"), (16f, 330f, .6f, "#3FAE9F"), (704f, 320f, .6f, "#FFB938")
        })
            p.Put(q => q.PaperLantern(c), x, y, k);

        // Both the drawn line and the local Lantern method read this list, so the lanterns stay on
        // the cord when its points change.
        float[] cord = [-30, 490, 170, 580, 360, 606, 550, 580, 750, 490];
        p.Repeated(() =>
        {
            foreach (var (x, y, k, c, m) in new[]
            {
                (66f, 792f, .72f, "#3FAE9F", "#FFF1D8"), (652f, 800f, .78f, "#F0664B", "#FFD25A"), (150f, 930f, .52f, "#FFC23C", "#F0664B"),
                (560f, 940f, .5f, "#5AA9E0", "#FFF1D8")
            })
                p.Put(q => q.Rosette(c, m), x, y, k);
            // The short pennant cords follow the outer ends of the main cord and carry two flags
            // each; the long one along the top gets ten.
            p.Pennants(70, bright, 4, 508, 60, 538, 130, 566).Pennants(70, bright, 590, 566, 660, 538, 716, 508)
                .Line(Curve.Through(cord), "#FFF6DC", 5);
            p.Pennants(76, bright, -30, 42, 160, 66, 360, 22, 560, 66, 750, 42);
        }).Posts("#B9805C", 490);

        // The stage and each wing have lanterns of their own. Mirrored ones would hang twice beside each post.
        foreach (var (t, k, c) in new[] { (.27f, 1.2f, "#F0664B"), (.73f, 1.2f, "#3FAE9F"), (.5f, 1.6f, "#FFB938") })
            Lantern(t, k, c, x => x);
        // Mirrors x at the stage's left edge, -30: the cord's middle at 360 lands at -420. The
        // right wing below mirrors at 750 in the same way, so 360 becomes 1140.
        foreach (var (t, k, c) in new[] { (.32f, 1.1f, "#3FAE9F"), (.64f, 1.4f, "#F0664B") })
            Lantern(t, k, c, x => -60 - x);
        foreach (var (t, k, c) in new[] { (.31f, 1.4f, "#5AA9E0"), (.63f, 1.1f, "#FFB938") })
            Lantern(t, k, c, x => 1500 - x);

        p.Repeated(() => SeasonScenes.BothSides((X, right) =>
        {
            p.Twig("#3F8460", 12, [q => q.Leaf("#3F9468"), q => q.Leaf("#5AAE68")], 10, .9f, X(20), 1300, X(0), 1120, X(30), 900)
                .Twig("#3F8460", 12, [q => q.Leaf("#2F8263"), q => q.Leaf("#4AA06A")], 9, .9f, X(60), 1310, X(120), 1210, X(230), 1150);
        }));
        // Painted after the twigs, whose stems start at y 1300 and 1310, so that the ground hides
        // their roots.
        p.Land("#3F9468", "#27735A", 1200, 1220, 1232, 1230, 1220, 1196);
        p.Repeated(() =>
        {
            foreach (var (x, y, c) in new[]
            {
                (80f, 1216f, "#FFFFFF"), (250f, 1246f, "#FFC9D4"), (360f, 1236f, "#FFFFFF"), (480f, 1246f, "#FFC9D4"),
                (646f, 1216f, "#FFFFFF")
            })
                p.Put(q => q.Daisy(c), x, y, .6f);
        });

        // Finds the point on the cord for the stage and lets place move only its x, so height and
        // size stay as given. The lantern itself is not flipped, and its highlight remains on the
        // same side in each wing. The glow is centred on y 100, the middle of the lantern, and
        // goes behind it.
        void Lantern(float along, float size, string colour, Func<float, float> place)
        {
            var (x, y, _, _) = Curve.At(cord, along);
            p.Put(q => q.Glow(0, 100, 170, "#FFF6C4", .8f), place(x), y, size).Put(q => q.PaperLantern(colour), place(x), y, size);
        }
    }

    /// <summary>Painted eggs in the grass, and the hare who hid them.</summary>
    public static void Eggs(Paper p)
    {
        p.Air("#8CD6EE", "#FDF9D6").Glow(360, 380, 440, "#FFFEEE", .9f);
        p.Put(q => q.Cloud("#FFFFFF"), 150, 560, .8f, opacity: .9f).Put(q => q.Cloud("#FFFFFF"), 610, 510, .7f, opacity: .8f);
        p.Each(q => q.Cloud("#FFFFFF"), (-560, 430, 1.1f), (-220, 300, .6f), (1030, 340, .7f), (1380, 500, 1));
        p.Hedge("#BFE6B0", "#E6F4C0", 840, 230, 9);
        p.Land("#A9DC88", "#DFF0A6", 850, 830, 840, 850, 830, 820);
        p.Put(q => q.Hare(), 360, 716, 1.3f).Each(q => q.Hare(), (-480, 800, .8f), (1240, 820, .66f));
        p.Meadow("#7CC86C", "#A4DA80", 1.3f, 910, 900, 894, 896, 904, 916);
        // The middle egg is the largest and comes last, so it stands in front of its neighbours.
        p.Put(q => q.Egg("#FFCE4A", "#FFF8E0", 2), 196, 1040, 1.4f, -10).Put(q => q.Egg("#6CC0EC", "#FFFFFF", 1), 530, 1040, 1.4f, 9)
            .Put(q => q.Egg("#F5849F", "#FFF6E3", 0), 364, 1072, 1.66f, 2);
        p.Each(q => q.Egg("#B08FE8", "#FFFFFF", 0), (-330, 1060, 1.2f), (1380, 1060, 1))
            .Each(q => q.Egg("#F0785C", "#FFF3D0", 3), (-640, 1060, 1), (1070, 1060, 1.25f));
        // This meadow starts near y 1059 in the middle, while the middle egg stands at 1072, so
        // the grass covers its lowest 13 units or so.
        p.Meadow("#5FB868", "#7CC870", 1, 1060, 1056, 1060, 1058, 1054, 1062);
        p.Repeated(() =>
        {
            // The turn makes the tulips lean away from the middle: x 70 gives about -3.5 degrees,
            // x 712 about 4.2. Their feet at 1290 lie well below the front meadow's edge, which
            // hides them.
            foreach (var (x, y, k, c) in new[]
            {
                (70f, 1290f, 1.25f, "#FFC23C"), (10f, 1290f, 1.7f, "#F7849F"), (650f, 1290f, 1.25f, "#F7849F"),
                (712f, 1290f, 1.7f, "#FFC23C")
            })
                p.Put(q => q.Tulip(c), x, y, k, (x - 360) * .012f);
            // In each entry c is the shell, d the paint and n the pattern for Egg. The middle egg
            // is listed last to lie in front.
            foreach (var (x, k, c, d, n) in new[]
            {
                (130f, .76f, "#F0785C", "#FFF3D0", 3), (236f, .62f, "#6CC9B8", "#FFFFFF", 2), (478f, .62f, "#B08FE8", "#FFFFFF", 0),
                (586f, .76f, "#5FB6E6", "#FFF3D0", 3), (358f, .66f, "#FFCE4A", "#F0785C", 1)
            })
                p.Put(q => q.Egg(c, d, n), x, 1250, k, (x - 360) * .03f);
        });
        p.Meadow("#3F9C62", "#2F8458", .8f, 1240, 1246, 1250, 1248, 1246, 1240);

        // eggs on a cord along the top edge
        p.Repeated(() =>
        {
            float[] cord = [-30, 20, 170, 64, 360, 14, 550, 64, 750, 20];
            p.Line(Curve.Through(cord), "#FFFFFF", 5);
            string[] shells = ["#F5849F", "#FFCE4A", "#6CC9B8", "#B08FE8", "#F0785C"];
            // Eleven eggs at t .04 to .96, evenly spaced in t around the sixth at .5. Another
            // count needs a new step, or the row loses its balance.
            for (int i = 0; i < 11; i++)
            {
                var (x, y, _, _) = Curve.At(cord, .04f + i * .092f);
                string c = shells[i % 5];
                // Uses patterns 0 to 2 only. Five colours against three patterns repeat a pair
                // only after 15 eggs, so all eleven differ.
                int pattern = i % 3;
                // An egg stands on 0,0 and is 160 high in its path, 57.6 at this scale. Lowering
                // its foot by 54 lets the top overlap the cord by 3.6. The tilt alternates between
                // -6 and 6 degrees.
                p.Put(q => q.Egg(c, "#FFFFFF", pattern), x, y + 54, .36f, i % 2 * 12 - 6);
            }
            // The side cords end just inside the eggs: at scale .66 the left one, standing at 270,
            // begins at y 164.4, and its cord runs to 170.
            p.Line("M16 0V170M704 0V180", "#FFFFFF", 4).Put(q => q.Egg("#6CC9B8", "#FFFFFF", 2), 16, 270, .66f)
                .Put(q => q.Egg("#F5849F", "#FFFFFF", 1), 704, 280, .66f);
        });
    }

    /// <summary>Parcels in the snow.</summary>
    public static void Gifts(Paper p)
    {
        p.Air("#B4B9EA", "#FFF3EC").Glow(360, 380, 460, "#FFFFFF", .9f);
        p.Repeated(() =>
        {
            SeasonScenes.Scatter(21, 60, 10, 20, 710, 1160, (x, y, r) => p.Dot(x, y, 3 + 6 * r.NextSingle(), "#FFFFFF", .9f));
        });
        p.Grove('p', "#D6D9F2", "#ECEAF6", 690, 280, 70, 6).Grove('p', "#B9C3E6", "#E0E2F4", 830, 380, 210, 2);
        p.Land("#E4E8F8", "#FFFFFF", 920, 900, 890, 900, 890, 930);
        p.Oval(360, 1074, 280, 26, "#2B3A6B", .16f);
        // The red parcel has no bow because the yellow one stands on it. Its lid ends at 1084 -
        // (180 + 24) * 1.06, about 868, and the yellow parcel's foot is at 866. Changing the
        // height, scale or y of the lower one means moving the upper one.
        p.Put(q => q.Gift(190, 270, "#3FAE9F", "#FFD25A"), 186, 1060).Put(q => q.Gift(190, 190, "#8C83DC", "#FFF1D8"), 550, 1060)
            .Put(q => q.Gift(260, 180, "#F0664B", "#FFF1D8", bow: false), 366, 1084, 1.06f)
            .Put(q => q.Gift(160, 110, "#FFC23C", "#FFFFFF"), 362, 866, 1, -3);
        p.Each(q => q.Gift(200, 150, "#F0664B", "#FFF1D8"), (-470, 1090, 1), (1300, 1090, .6f))
            .Each(q => q.Gift(150, 200, "#3FAE9F", "#FFD25A"), (-320, 1096, .6f), (1140, 1090, 1));
        p.Land("#FFFFFF", "#D9E0F4", 1080, 1070, 1090, 1096, 1080, 1070, 1090);
        string[] lights = ["#FFD25A", "#F0785C", "#7CD0C4", "#FFFFFF"];
        p.Boughs("#7E7AA8", () => SeasonScenes.BothSides((X, right) =>
        {
            p.Fir("#6C9CBF", 86, X(-50), 100, X(-10), 230, X(-6), 400).Fir("#5B8DB6", 104, X(-40), -10, X(110), 50, X(290), 24);
            // The points pass through X, so each side gets its own cord, and the lights below are
            // found on that one.
            float[] cord = [X(-20), 90, X(80), 108, X(170), 84, X(300), 30];
            p.Line(Curve.Through(cord), "#5B6FA6", 4);
            // Five lights sit at t .1, .3, .5, .7 and .9; with four colours, the last repeats the
            // first.
            for (int i = 0; i < 5; i++)
            {
                var (x, y, _, _) = Curve.At(cord, .1f + i * .2f);
                string c = lights[i % 4];
                p.Put(q => q.Glow(0, 16, 50, c, .7f).Cut("M-7-4H7V6C18 18 12 36 0 38-12 36-18 18-7 6z", c, 2), x, y, 1);
            }
            p.Fir("#4F86AE", 100, X(-30), 1290, X(40), 1190, X(130), 1140);
        }));
        p.Repeated(() =>
        {
            p.Put(q => q.Gift(130, 84, "#F0664B", "#FFF1D8"), 86, 1240, 1, -5)
                .Put(q => q.Gift(120, 70, "#3FAE9F", "#FFD25A"), 640, 1240, 1, 5)
                .Put(q => q.Gift(90, 54, "#FFC23C", "#FFFFFF"), 264, 1252, .9f)
                .Put(q => q.Gift(90, 54, "#8C9BE0", "#FFFFFF"), 458, 1252, .9f);
        });
        // The front drift is painted last: it hides the root of the lower fir at y 1290 and lets
        // the two outer parcels sink in by about five units.
        p.Land("#FFFFFF", "#C9D3EE", 1226, 1236, 1254, 1246, 1256, 1234, 1222);
    }

    /// <summary>Love letters.</summary>
    public static void Letters(Paper p)
    {
        p.Air("#F9B3BE", "#FFF4E4").Glow(360, 420, 440, "#FFFFFF", .85f);
        p.Hedge("#FBD6D8", "#FDE6E0", 740, 260, 13).Hedge("#F5BAC4", "#FAD9D8", 860, 320, 17);
        p.Land("#EFA9B8", "#F9D0CE", 950, 930, 920, 940, 930, 950);
        // The entries below choose a colour by index, so reordering this list recolours the
        // hearts, including those in the wings.
        string[] reds = ["#EC5468", "#F58FA0", "#FFD0CC", "#F0785C"];

        // an open letter that lets its hearts fly
        p.Put(q => q.Cut("M-210-130L-14-278Q0-288 14-278L210-130z", "#F3D9B0", 4, 14).Fold("M0-284L210-130H0z", .21f)
            .Cut("M-170-210H170V60H-170z", "#FFFEF8", 3, 8).Line("M-130-160H60M-130-124H130M-130-88H110", "#F3B9B4", 9, .8f)
            .Cut("M-210-130L0 20 210-130V130H-210z", "#FFF1DA", 8, 8).Fold("M0 20L210-130V130H0z", .16f)
            .Line("M-206 126L-40-8M206 126L40-8", "#E3C796", 5)
            .Put(r => r.Heart("#EC5468"), 0, 84, 1.1f), 360, 940, 1.1f, -4);
        // Drawn after the envelope, so hearts that overlap its flap or the sheet float in front.
        // Each entry holds x, y, scale, turn and colour index.
        foreach (var (x, y, k, t, i) in new[]
        {
            (300f, 690f, 1.1f, -14f, 0), (440f, 640f, .9f, 14f, 1), (350f, 590f, .6f, -4f, 3), (210f, 610f, .7f, -20f, 1),
            (540f, 570f, .6f, 18f, 0), (130f, 740f, .6f, -12f, 2), (600f, 730f, .7f, 14f, 3)
        })
        {
            string c = reds[i];
            p.Put(q => q.Heart(c), x, y, k, t);
        }

        p.Each(q => q.Heart(reds[0]), (-470, 640, 1.5f), (-250, 500, .6f), (1290, 760, .9f), (1040, 480, .6f))
            .Each(q => q.Heart(reds[1]), (-620, 780, .8f), (-330, 800, 1), (1160, 600, 1.4f), (990, 790, .7f));
        p.Repeated(() =>
        {
            // The threads start above the page at y -4, and each of them ends near the notch of
            // the lowest heart on it.
            p.Line("M16-4V370M704-4V400M130-4V50M220-4V30M480-4V34M590-4V54", "#FFFFFF", 3.5f, .9f);
            foreach (var (x, y, k, i) in new[]
            {
                (16f, 130f, .8f, 0), (16f, 270f, .62f, 1), (16f, 400f, .7f, 3), (704f, 150f, .8f, 3), (704f, 300f, .62f, 0),
                (704f, 430f, .7f, 1), (130f, 92f, .62f, 1), (220f, 60f, .5f, 0), (480f, 64f, .5f, 3), (590f, 96f, .62f, 0)
            })
            {
                string c = reds[i];
                // A heart has its tip on 0,0 and its notch 82 above. With the added 20 * k the
                // notch lies at y - 62 * k: for (220, 60, .5) that is 29, where the thread ends at
                // 30. Scaling a heart thus moves its notch, and the thread may need a new end.
                p.Put(q => q.Heart(c), x, y + 20 * k, k);
            }
        });
        p.Land("#D9748C", "#B85578", 1150, 1170, 1180, 1176, 1160, 1140);
        // Unlike in Weekend, the twigs follow the ground here, so their stems stay visible in
        // front of it.
        p.Repeated(() => SeasonScenes.BothSides((X, right) =>
        {
            p.Twig("#A8506C", 10, [q => q.Leaf("#C9627F"), q => q.Leaf("#E58A9C")], 9, .86f, X(10), 1300, X(-6), 1100, X(26), 880);
        }));
        p.Repeated(() =>
        {
            // The letters come before the two pale hearts, which therefore lie on top wherever
            // they meet.
            p.Put(q => q.Letter("#FFF1DA", "#EC5468"), 104, 1186, .9f, -12)
                .Put(q => q.Letter("#FFE0DC", "#F0785C"), 618, 1186, .9f, 11)
                .Put(q => q.Letter("#FFFDF2", "#EC5468"), 360, 1222, .72f, 3);
            foreach (var (x, y, k, t) in new[] { (236f, 1240f, .62f, -10f), (486f, 1244f, .6f, 12f) })
                p.Put(q => q.Heart("#FFB9BE"), x, y, k, t);
        });
    }
}
