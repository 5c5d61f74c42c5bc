/*
 * Paints a front door with a parcel on its step, from the brick wall forward to the garden. Draw
 * sets the wall and door first, then the ivy, then steps and grass, which hide the ivy's foot, and
 * last the things that stand on them. Wreath and Ivy work out their leaves in loops; the other
 * helpers are fixed drawings shrunk by Put. Random numbers come from fixed seeds, so the scene
 * comes out the same each time on the same runtime, but an added or moved call to Next shifts what
 * follows it.
 */
using Lexiglade.Content.Scenes.Seasons;
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>Ring and run: a parcel waits before the blue door.</summary>
internal static class Doorstep
{
    public static void Draw(Paper p)
    {
        p.Air("#F8CDB4", "#F9DCC2", 260);
        Pen light = new(), dark = new();
        var random = new Random(7);
        for (int y = 0; y < 16; y++)
            for (int x = 0; x < 11; x++)
                if (random.Next(5) < 2)
                    (random.Next(3) == 0 ? dark : light).Poly((x * 54 - 40 + y % 2 * 27, y * 17), (x * 54 + 10 + y % 2 * 27, y * 17),
                        (x * 54 + 10 + y % 2 * 27, y * 17 + 13), (x * 54 - 40 + y % 2 * 27, y * 17 + 13));
        // The bricks were gathered into two pens, so each tone is one path with one opacity.
        p.Fill(light.ToString(), "#FFE6D2", .6f).Fill(dark.ToString(), "#EDAA90", .5f).Glow(270, 60, 230, "#FFF9E4", .7f);

        // a lamp, the frame, the door
        p.Cut("M198 250V44Q198 28 214 28H324Q340 28 340 44V250z", "#FFF8EA", 5, 8);
        p.Cut("M208 250V48Q208 38 218 38H320Q330 38 330 48V250z", "#4E9ED6").Fill("M270 38H320Q330 38 330 48V250H270z", "#2F7DB8", .25f);
        p.Line("M220 56Q220 50 226 50H312Q318 50 318 56V152Q318 158 312 158H226Q220 158 220 152zM220 174Q220 168 226 168H262V236H220zM276 "
            + "168H312Q318 168 318 174V236H276z", "#2C74AE", 3, .65f)
            .Line("M222 155H314M222 234H260M278 234H316", "#9AD0F2", 2, .8f);
        p.Put(Wreath, 267, 117, .25f);
        p.Put(q => q.Dot(0, 0, 46, "#A86A1C").Dot(0, -4, 44, "#F6C04A").Dot(0, -2, 31, "#C98420").Dot(0, -8, 30, "#FFD66E")
            .Shine("M-16-14A18 18 0 0 1-2-27", 8, .95f), 314, 199, .25f);
        p.Cut("M240 178H280V186H240z", "#F6C04A", 2);

        p.Put(q => q.Line("M-40-64H10C26-64 30-54 30-40", "#6A4A3C", 11).Cut("M-52-92H-34V-36H-52z", "#6A4A3C", 3)
            .Art("emoji_bell", 0, 4, 136).Line("M0 76V136", "#F0664B", 8).Dot(0, 142, 12, "#F0664B"), 183, 160, .25f);
        Ivy(p);

        p.Layer("M168 250H370V276H168z", "#FFF3E0", "#E9CDB4", 250, 276, 6)
            .Layer("M146 274H392V300H146z", "#FBE8D2", "#DDBBA2", 274, 300, 6);
        // The grass outline steps down to 298 between 146 and 392, so it leaves the front of the
        // lower step free.
        p.Layer("M-10 286H146V298H392V286H530V330H-10z", "#C6E09C", "#8DC27C", 286, 320, 4)
            .Layer("M160 298H378L404 330H134z", "#F3D9BC", "#E6C2A0", 298, 330, 0);
        p.Oval(246, 264, 42, 5, "#8A5438", .28f).Put(Parcel, 246, 262, .25f);
        // The tulips come before the pot, which hides their lower ends.
        p.Put(q => q.Tulip("#F0664B"), 358, 244, .2f, -8).Put(q => q.Tulip("#FFC23C"), 366, 242, .22f, 4)
            .Put(q => q.Tulip("#F58FA0"), 374, 245, .2f, 14)
            .Put(q => q.Cut("M-60-80H60L46 0H-46z", "#D9764C", 6, 6).Cut("M-68-96H68V-70H-68z", "#E88A5C", 4), 366, 270, .25f);
        p.Oval(478, 296, 34, 5, "#2F6B4A", .25f).Put(Runaway, 476, 292, .25f);
    }

    private static void Wreath(Paper p)
    {
        int n = 0;
        // Kept as an array because each point needs the next one to find its direction.
        var all = Hearts.Around(26, 124).ToArray();
        for (int i = 0; i < all.Length; i++)
        {
            // The remainder joins the last point to the first, so the ring of leaves closes.
            var (a, b) = (all[i], all[(i + 1) % all.Length]);
            float turn = Curve.Turn(b.x - a.x, b.y - a.y);
            foreach (int side in new[] { -38, 38 })
            {
                // n counts leaves and not points. With two leaves to a point, the pale ones are 0,
                // 3 and 6: one side of the first point, the other side of the second, none at the
                // third.
                string c = n++ % 3 == 0 ? "#86C46A" : "#5BA858";
                p.Put(q => q.Cut("M0 0C-17-16-17-40 0-56 17-40 17-16 0 0z", c, 3).Fold("M0 0C17-16 17-40 0-56z"), a.x, a.y, 1, turn + side);
            }
        }
        // Berries sit on points 1, 4, 7 and so on. They have a loop of their own so that no later
        // leaf can cover them.
        for (int i = 1; i < all.Length; i += 3)
            p.Dot(all[i].x, all[i].y + 3, 15, "#A8202E").Dot(all[i].x, all[i].y, 15, "#EE4A55")
                .Dot(all[i].x - 5, all[i].y - 5, 4, "#FFFFFF", .9f);
        p.Art("emoji_bow", 0, 110, 84);
    }

    private static void Ivy(Paper p)
    {
        p.Line("M110 300C70 250 128 214 96 172S66 112 104 70M84 300C104 262 60 226 74 186S120 130 92 100M120 300C140 262 116 236 128 200",
            "#8A6A4A", 4);
        var random = new Random(5);
        for (int i = 0; i < 62; i++)
        {
            // Leaves climb from 296 in steps of 3.9, and the last stands at 58.1. The spread
            // narrows on the way, from about 45.6 to 17.3. Max keeps the root from a negative
            // number, which would give NaN once y rose above 52, as it would from the 64th leaf
            // on. The remainder by 4 deals the leaves into four columns, to which a slow sway and
            // up to 7 of jitter are added.
            float y = 296 - i * 3.9f, wide = 12 + 34 * MathF.Sqrt(MathF.Max(0, (y - 52) / 250)),
                x = 100 + 12 * MathF.Sin(y * .04f) + (i % 4 - 1.5f) * wide * .58f + random.Next(8);
            // Multiplying by 5 mixes the order within each run of seven leaves: light, dark,
            // light, dark, then three of the middle green.
            string c = (i * 5 % 7) switch { 0 or 3 => "#8CCB6A", 1 or 5 => "#4F9E58", _ => "#67B45E" };
            // The turn is one of nine steps of 14, from -56 to 56. The last eleven leaves, near
            // the tip, are smaller.
            p.Put(q => Leaf(q, c), x, y, i > 50 ? .2f : .25f, random.Next(9) * 14 - 56);
        }
        p.Mark(108, 206, 13, "#F58F92");
    }

    /// <summary>The five points of ivy.</summary>
    private static void Leaf(Paper p, string colour) => p
        .Cut("M0 0L-16-10-50 0-44-26-66-46-36-52 0-92 36-52 66-46 44-26 50 0 16-10z", colour, 5)
        .Fold("M0 0L0-92 36-52 66-46 44-26 50 0 16-10z", .28f).Line("M0-4V-64M0-14L-34-34M0-14L34-34", Pale(colour, .5f), 4, .8f);

    /// <summary>
    /// 0,0 is the middle of the base, so the place given to Put is the spot where the parcel
    /// stands.
    /// </summary>
    private static void Parcel(Paper p) => p
        .Cut("M-124-150H124V0H-124z", "#DDA063", 8, 8).Fold("M10-150H124V0H10z", .22f).Cut("M-132-178H132V-136H-132z", "#EBB57C", 5)
        .Cut("M-20-178H20V0H-20z", "#EE4A55").Cut("M-124-90H124V-58H-124z", "#EE4A55").Fold("M0-178H20V0H0z", .3f)
        .Art("emoji_bow", 0, -176, 130).Cut("M46-46L100-52 104-20 50-14z", "#FFFBF0", 3).Line("M60-38L90-41M62-27L82-29", "#B8A68A", 5);

    /// <summary>A child on tiptoe, one finger on the lips.</summary>
    private static void Runaway(Paper p)
    {
        p.Line("M-10-170C-24-110-60-90-84-40M30-170C50-120 40-70 46-14", "#5A6A9E", 40)
            .Cut("M-124-44C-112-62-70-50-62-26L-76-14C-98-16-120-26-124-44zM20-20C30-40 70-30 84-4V6H16z", "#9A5238", 4);
        p.Cut("M-66-160C-76-260-50-330 10-330S90-260 84-160Q10-140-66-160z", "#FFC24A", 6, 6)
            .Fold("M20-330C76-326 90-260 84-160 60-152 40-150 20-150 60-220 50-290 20-330z", .25f).Line("M10-300V-160", "#D98A1C", 5, .6f);
        p.Line("M60-290C110-270 130-230 136-200", "#F7B23A", 34).Dot(138, -190, 18, "#F3BE96");
        // The head must come before this arm, because the hand and the raised finger lie over the
        // face.
        p.Put(q => q.Head("#F3BE96", Friends.Hair.Bob, "#8A4A2C"), 4, -390, 1.5f, -6).Line("M-56-290C-100-270-80-320-26-344", "#F7B23A", 34)
            .Dot(-20, -350, 17, "#F3BE96").Line("M-14-352L-6-378", "#F3BE96", 13);
    }
}
