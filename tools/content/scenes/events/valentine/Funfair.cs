/*
 * Paints a funfair at sunset onto the Paper it is given, from the sky and far sand forward to a
 * hand with a ticket. Draw sets the order, and that order is the depth: a shape painted later
 * covers what lies beneath it. The rides are private methods handed to Put with a place and a
 * scale, so they draw in larger units around their own 0,0. Nothing is kept between calls; the
 * picture lives wholly in the Paper. Striped cloth, cabins and slide turns come from loops, with
 * hand-written paths laid over them that must keep the same measures.
 */
using Lexiglade.Content.Scenes.Seasons;
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>One more ride while the sun goes down.</summary>
internal static class Funfair
{
    public static void Draw(Paper p)
    {
        p.Air("#F9BFA4", "#FFF1C8", 190).Sun(60, 120, "#FFFBE0", .42f).Put(q => q.Cloud("#FFFFFF"), 470, 34, .2f, opacity: .7f)
            .Put(q => q.Cloud("#FFFFFF"), 128, 40, .22f, opacity: .7f);
        p.Layer("M-20 180Q60 150 150 172T320 168 420 158 540 168V330H-20z", "#F0D3A0", "#E6C78C", 150, 230, 4);
        p.Put(Wheel, 284, 92, .5f);
        // The shadow goes first so that the tower stands on it: the foot at 122 lands on 116 + 61
        // = 177, and the oval lies at 178. Moving a ride means moving its shadow too.
        p.Oval(404, 178, 42, 6, "#8A5438", .2f).Put(Slide, 402, 116, .5f);
        p.Layer("M-20 212Q120 196 270 208T540 198V330H-20z", "#CFDD96", "#A9CB84", 196, 300, 4);
        p.Layer("M120 330C180 270 250 246 262 224H330C350 256 420 280 450 330z", "#FBE6BC", "#F3D19C", 220, 320, 0);

        // The tent comes after the pole and hides its foot. Its peak at -24,-126 lands on
        // 184,168.5, just above the pole's end at 184,172, so pole, flag and tent must move
        // together.
        p.Oval(190, 233, 62, 6, "#5A6A38", .25f).Line("M184 172V122", "#B4763C", 5).Put(Flag, 184, 139, .25f).Put(Tent, 190, 200, .25f)
            .Dot(184, 121, 4, "#FFC23C");
        p.Oval(350, 222, 58, 8, "#5A6A38", .28f).Put(Carousel, 350, 186, .25f);

        // a balloon seller's balloons, guests, a string of pennants
        p.Put(q => q.Guest("#5FB3AE", "#F6C9A4", Friends.Hair.Bun, "#E9E3DC"), 486, 300, .25f)
            .Put(q => q.Guest("#F2A04A", "#A86B48", Friends.Hair.Curls, "#4A2E2A"), 410, 304, .2f)
            .Put(q => q.Guest("#8F83D0", "#F3BE96", Friends.Hair.Bob, "#8A4A2C"), 274, 262, .15f)
            .Put(q => q.Guest("#EE6E62", "#C98A62", Friends.Hair.Short, "#3F2E2A"), 252, 264, .17f);
        // A string starts 14 below its balloon's centre, while the balloon reaches down 62 * .28 =
        // 17, so the balloon painted next hides the loose end. The strings all run to 456,268.
        foreach (var (x, y, c, t) in new[] { (440, 214, "#F0566A", -14f), (468, 208, "#4FB7C4", 10f), (454, 194, "#FFC23C", -3f) })
            p.Line($"M{x} {y + 14}Q452 246 456 268", "#FFFFFF", 1.6f, .9f)
                .Put(q => q.Cut("M0 62C-40 40-58 10-56-14-54-50-28-66 0-66S54-50 56-14C58 10 40 40 0 62z", c, 4, 4)
                    .Cut("M-10 70L0 58 10 70z", c).Shine("M-38-18C-36-36-26-46-14-50", 9, .7f), x, y, .28f, t);
        // The hand is painted after the strings and covers the point where they meet.
        p.Line("M476 254L463 266", "#4FA09B", 7).Dot(458, 269, 4.5f, "#F6C9A4");
        p.Pennants(15, ["#F0664B", "#FFF3DA", "#FFC23C", "#4FB7B0"], -10, 2, 130, 14, 270, 0, 410, 14, 530, 0);

        p.Put(q => q.Hand("#F0664B", r => r.Put(Ticket, 0, -12, 1, -8)), 122, 235, .3f);
    }

    /// <summary>
    /// The arcs of radius 18 bite inward at both ends. Fold repeats the right half of the outline
    /// with the same bite, so a change to one path needs the same change in the other.
    /// </summary>
    private static void Ticket(Paper p) => p
        .Cut("M-94-50H94V-18A18 18 0 0 0 94 18V50H-94V18A18 18 0 0 0-94-18z", "#FFC93F", 7, 6)
        .Fold("M10-50H94V-18A18 18 0 0 0 94 18V50H10z", .18f).Line("M-44-40V42", "#B8761C", 5, .9f).Line("M-78-26V26", "#FFF3C0", 8)
        .Put(q => q.Star("#F0664B"), 24, 0, .62f).Line("M62-22V22M76-22V22", "#B8761C", 5, .7f);

    /// <summary>0,0 is on the pole.</summary>
    private static void Flag(Paper p) => p
        .Cut("M0-56C-50-78-100-30-200-52L-168-8-200 42C-110 60-50 14 0 38z", "#EE4A55", 6, 4)
        .Fold("M-100-50C-130-44-160-44-200-52L-168-8-200 42C-160 50-130 44-100 34z", .2f).Put(q => q.Star("#FFE08A"), -66, -10, .7f);

    private static void Tent(Paper p)
    {
        for (int i = 0; i < 8; i++)
        {
            // Eight strips of 47.5 cover -190 to 190, and the tops are drawn in to .94: the first
            // runs from -190 at the ground to -179 under the roof. One strip's b is the next one's
            // a, so shared edges round alike and leave no gap.
            float a = -190 + i * 47.5f, b = a + 47.5f;
            p.Fill($"M{a * .94f:0} 6H{b * .94f:0}L{b:0} 130H{a:0}z", i % 2 == 0 ? "#D9484A" : "#F6E6D0");
        }
        p.Fill("M-52 130L0 10 52 130z", "#8A2F44")
            .Fill("M-52 130C-40 80-20 40 0 10L-10 30C-24 70-30 100-30 130zM52 130C40 80 20 40 0 10L10 30C24 70 30 100 30 130z", "#FFC24A");
        for (int i = 0; i < 8; i++)
        {
            // Eight panels of 52 fan out from the peak at -24,-126. The first spans -208 to -156,
            // and its hem sags from 14 to 27 in the middle, enough to cover the wall tops at 6.
            float a = -208 + i * 52, b = a + 52;
            p.Cut($"M-24-126C{a * .2f - 24:0}-70 {a * .7f:0}-30 {a:0} 0V14Q{(a + b) / 2:0} 40 {b:0} 14V0"
                + $"C{b * .7f:0}-30 {b * .2f - 24:0}-70-24-126z", i % 2 == 0 ? "#F0664B" : "#FFFAEE", 4);
        }
        // The shade follows the hems of the four right-hand panels, with the same low points at
        // 182, 130, 78 and 26. It has to be rewritten if the panel width changes.
        p.Fill("M-24-126C20-70 130-30 208 0V14Q182 40 156 14 130 40 104 14 78 40 52 14 26 40 0 14V-40z", "#8A2F44", .12f);
    }

    /// <summary>Two units make a pixel.</summary>
    private static void Wheel(Paper p)
    {
        p.Line("M0 0L-74 210M0 0L74 210M-44 124H44", "#D98A6C", 11);
        // A ring is made of two half arcs, because an arc that ends where it starts draws nothing.
        p.Line("M-146 0a146 146 0 0 1 292 0a146 146 0 0 1-292 0z", "#EE8A72", 10)
            .Line("M-122 0a122 122 0 0 1 244 0a122 122 0 0 1-244 0z", "#F6B493", 5);
        // Twelve spokes, 30 degrees apart, are gathered into one path and painted with a single
        // stroke.
        var spokes = new Pen();
        for (int i = 0; i < 12; i++)
            spokes.M(0, 0).L(146 * MathF.Cos(i * MathF.PI / 6), 146 * MathF.Sin(i * MathF.PI / 6));
        p.Line(spokes.ToString(), "#F6A98C", 4).Dot(0, 0, 20, "#D9705C").Dot(0, -2, 17, "#FFD25A");
        string[] cabins = ["#F0664B", "#FFC23C", "#4FB7B0", "#8F83D0"];
        for (int i = 0; i < 12; i++)
        {
            string c = cabins[i % 4];
            // Number 11 sits at 330 degrees, up on the right at about 126,-73. It shows a heart
            // there, and its cabin colour goes unused.
            bool heart = i == 11;
            p.Put(q =>
            {
                // The cabin hangs from 0,0, which Put lays on the rim. No turn is passed, so
                // cabins stay upright all the way round.
                if (heart)
                    q.Mark(0, 14, 34, "#E8405A");
                else
                    q.Line("M0 0V10", "#8A5A4C", 4).Cut("M-17 8H17L14 28Q12 34 6 34H-6Q-12 34-14 28z", c, 3)
                        .Line("M-15 8C-15-12 15-12 15 8", Pale(c, .3f), 6);
            },
                146 * MathF.Cos(i * MathF.PI / 6), 146 * MathF.Sin(i * MathF.PI / 6));
        }
    }

    /// <summary>A tower with its slide around it; two units make a pixel.</summary>
    private static void Slide(Paper p)
    {
        // Half a turn of the slide, dropping 28 from one side to the other: front halves run left
        // to right, back halves right to left. The first front half ends at 44,-20, near the back
        // half's start at 44,-28, which ends at -44,0, close to the next front start at -51,-2.
        void Turn(float y, float half, bool front)
        {
            if (front)
                p.Line($"M{-half} {y}C{-half * .6f} {y + 44} {half * .6f} {y + 52} {half} {y + 28}", "#C93F4A", 25)
                    .Line($"M{-half} {y - 3}C{-half * .6f} {y + 40} {half * .6f} {y + 48} {half} {y + 24}", "#FF8A7E", 15);
            else
                p.Line($"M{half} {y}C{half * 1.2f} {y + 22}{-half * 1.2f} {y + 4} {-half} {y + 28}", "#C9505A", 18);
        }
        // Back halves come before the tower and front halves after it; that order alone makes the
        // slide wind around. Both loops need the same step of 46 and the same widths.
        for (int i = 0; i < 3; i++)
            Turn(-28 + i * 46, 44 + i * 7, false);
        p.Cut("M-28-64H28L38 122H-38z", "#FFE3A0", 4, 4).Fold("M4-64H28L38 122H4z", .2f)
            .Fill("M-30-40H30L31-22H-31zM-33 14H33L34 32H-34zM-36 70H36L37 88H-37z", "#5FBDB4")
            .Fill("M-10-58V-42H12V-58Q1-68-10-58z", "#A8563E");
        for (int i = 0; i < 3; i++)
            Turn(-48 + i * 46, 44 + i * 7, true);
        // The run-out picks up at 58,70, where the last front half ends at 58,72.
        p.Line("M58 70C84 92 96 116 118 120", "#C93F4A", 23).Line("M58 66C84 88 96 112 118 116", "#FF8A7E", 13);
        p.Cut("M0-118L44-62H-44z", "#EE5A55", 5, 4).Fold("M0-118L44-62H0z").Line("M0-118V-134", "#B4763C", 4).Dot(0, -134, 5, "#FFC23C");
    }

    private static void Carousel(Paper p)
    {
        p.Fill("M-150-180H150V130H-150z", "#FFF3D0", .85f).Glow(0, -40, 190, "#FFFDEC", .8f)
            .Cut("M-190 124H190L178 156H-178z", "#F2B84E", 6, 5).Line("M-170 140H170", "#FFF3D0", 6);
        p.Line("M-154-190V124M154-190V124", "#E9A23C", 13).Line("M10-190V124", "#E9A23C", 11).Line("M7-190V124", "#FFF0B4", 4);
        p.Put(Pony, 14, 22, .86f);
        // The canopy is painted after the posts and the pony. Its hem hangs from -190 to about
        // -177 and so covers the post tops at -190.
        for (int i = 0; i < 8; i++)
        {
            float a = -192 + i * 48, b = a + 48;
            p.Cut($"M0-292C{a * .3f:0}-270 {a * .8f:0}-230 {a:0}-206V-190Q{(a + b) / 2:0}-164 {b:0}-190V-206"
                + $"C{b * .8f:0}-230 {b * .3f:0}-270 0-292z", i % 2 == 0 ? "#F58FA0" : "#FFFAEE", 4);
        }
        p.Dot(0, -298, 13, "#FFC23C");
    }

    private static void Pony(Paper p) => p
        .Cut("M86-20C128-30 138 26 118 70 104 44 92 34 76 22z", "#E8505E", 4)
        .Line("M66 20L92 56 78 92M-40 26L-34 66-54 94", "#E2D3C4", 22).Line("M54 26L56 66 34 92M-52 20L-92 36-84 70", "#FFFDF6", 23)
        .Line("M34 92h-4M-84 70v4M78 92h-4M-54 94h-4", "#B4763C", 22)
        .Cut("M-78 6C-80-24-80-44-70-64L-104-46C-120-42-130-60-118-72L-76-110C-62-124-34-120-26-100-16-70-10-48 4-34 40-42 70-38 84-22 "
            + "102 0 92 34 70 40 30 50-20 50-52 40-70 34-78 22-78 6z", "#FFFDF6", 6, 5)
        .Fold("M20-38C50-42 72-36 84-22 102 0 92 34 70 40 50 46 20 48 0 46 50 30 50-10 20-38z", .2f)
        .Cut("M-58-112L-54-144-34-114z", "#FFFDF6", 2)
        .Cut("M-64-118C-50-134-20-130-12-104 0-96-4-78 6-66 14-50 10-36 0-32-20-50-26-76-36-100-46-106-56-102-72-100z", "#E8505E", 3)
        .Dot(-76, -80, 7, "#4A2C28").Line("M-112-54Q-104-50-98-54", "#C99A84", 4).Line("M-92-94L-78-60M-78-60L-116-74", "#4FB7B0", 6)
        .Cut("M-16-36C6-24 34-24 54-38L56 10C34 22 6 22-14 12z", "#4FB7B0", 5).Line("M-14 10C6 20 34 20 56 8", "#FFD25A", 8)
        .Mark(20, -6, 22, "#FFF3D0");
}
