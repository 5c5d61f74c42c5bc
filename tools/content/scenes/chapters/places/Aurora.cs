/*
 * Paints a frozen shore at night from far to near: sky and stars, two curtains of light,
 * mountains, ice with coloured reflections and cracks, then the banks, tent and firs. The order is
 * what hides the joins, since each layer covers the foot of the one behind. The stage and the
 * wings beside it are often drawn by separate calls, and shapes that cross the border have to meet
 * there. Curtain builds each light from narrow upright rays along a Ridge.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Light hangs over the ice like curtains; a tent glows on the shore.</summary>
internal static class Aurora
{
    public static void Lay(Paper p)
    {
        // Mountains, ice and the fade of the ice all use this height, so that they meet in one
        // line.
        const float shore = 452;
        p.Sky(480);
        p.Dots(50, 10, 710, 10, 350, p.Ink.Light, 4, .8f);
        p.Dots(12, 10, 710, 10, 350, p.Ink.Light, 7, .8f);
        p.Aside((from, to) => p.Dots(64, from, to, 10, 350, p.Ink.Light, 4, .8f));
        p.Aside((from, to) => p.Dots(14, from, to, 10, 350, p.Ink.Light, 7, .8f));
        Curtain(p, "#F59ADA", .75f, (-20, 250), (160, 236), (330, 170), (520, 130), (740, 20));
        Curtain(p, "#72F2C2", .85f, (-20, 372), (120, 330), (280, 338), (450, 270), (600, 260), (740, 170));
        Mountains.Snowy(p, shore, 1, (-20, 150, 220), (170, 110, 170), (350, 70, 170), (560, 120, 190), (730, 170, 210),
            (-300, 110, 190), (-560, 210, 240), (-850, 140, 220), (1010, 100, 200), (1290, 190, 240), (1560, 130, 220));
        p.Fill(Panorama.Band(shore), p.Fade(Hex.Mix(p.Ink.SkyLow, "#A8F4E4", .5f), p.Tone(.54f), shore, 1150));
        foreach (var (x, w, c) in new[] { (60f, 90f, "#7FF0C4"), (210, 60, "#F2A6DC"), (330, 120, "#7FF0C4"), (500, 70, "#F2A6DC"),
            (610, 110, "#7FF0C4"), (-250, 110, "#F2A6DC"), (-480, 150, "#7FF0C4"), (-740, 90, "#F2A6DC"), (930, 90, "#F2A6DC"),
            (1160, 150, "#7FF0C4"), (1420, 100, "#F2A6DC") })
            p.Fill(new Pen().Oval(x, 700, w, 300), p.Glow(c, .55f));
        p.Line("M-10 640L130 616L210 660L380 630L500 680L730 650M210 660L180 780L300 870L270 1000M500 680L540 810L460 920L520 1080M540 "
            + "810L730 850M300 870L460 920M-10 820L180 780", "#FFFFFF", 4, .5f);
        p.Glints(40, 680, 560, 1100, 14);
        // The cracks of the wings take up those of the stage at -10,640, -10,820, 730,650 and
        // 730,850. Move such an end in both paths or the crack breaks at the border.
        p.Line("M-10 640L-200 670L-380 620L-600 680L-940 640M-200 670L-250 850L-10 820M-250 850L-470 900L-640 830L-600 680M-470 900L-520 "
            + "1080M730 650L930 690L1150 630L1380 690L1660 650M730 850L980 820L930 690M980 820L1130 930L1400 860L1380 690"
            + "M1130 930L1110 1100", "#FFFFFF", 4, .5f);
        p.Aside((from, to) => p.Glints(from, to, 560, 1100, 16));

        // snowy banks slide into the ice
        p.Lay(new Pen().M(760, 446).C(660, 450, 560, 466, 470, 488).Q(420, 502, 470, 512).C(560, 530, 660, 540, 760, 556)
            .C(900, 576, 1060, 540, 1080, 510).C(1040, 470, 880, 442, 760, 446).Z(), "#FFFFFF",
            p.Tone(.24f), 450, 550);
        // The tent stands on the right bank, which reaches from about y 446 to 556, so it comes
        // after that bank.
        p.Place(598, 500, .95f, () => Buildings.Tent(p));
        p.Lay(new Pen().M(-40, 470).C(60, 470, 150, 490, 240, 516).Q(280, 530, 230, 540).C(140, 556, 60, 566, -40, 580)
            .C(-180, 596, -360, 570, -400, 530).C(-330, 486, -160, 470, -40, 470).Z(), "#FFFFFF",
            p.Tone(.24f), 470, 575);
        Trees.SnowyFirs(p, .6f, (20, 520, 210), (84, 526, 144), (138, 530, 92), (706, 490, 170),
            (-70, 540, 150), (-190, 550, 220), (-270, 546, 120), (800, 520, 220), (880, 526, 130));

        var near = new Ridge((-20, 1080), (170, 1120), (360, 1190), (560, 1130), (740, 1070));
        p.Lay(near.Land(), "#FFFFFF", p.Tone(.3f), 1070, 1290, 4);
        // These tall firs have x values far outside the stage and so frame the wings without
        // covering the view.
        Trees.SnowyFirs(p, .72f, (-760, 1170, 560), (-620, 1190, 320), (1480, 1160, 540), (1340, 1190, 300));
        Corners.Reeds(p, p.Tone(.7f), p.Tone(.93f), "#FFFFFF");
    }

    /// <summary>A curtain of light: rays of uneven height that are brightest along the hem and lost in the sky above.</summary>
    private static void Curtain(Paper p, string colour, float alpha, params (float x, float y)[] hem)
    {
        var edge = new Ridge(hem);
        // w has no value until the body sets it, and the step then adds the width just drawn. Each
        // ray starts where the last one ended and reads the hem at the same x, so the hem has no
        // gaps; only the tops jump, because tall is drawn anew for each ray.
        for (float x = Panorama.Left, w; x < Panorama.Right; x += w)
        {
            w = p.Rnd(14, 38);
            float l = edge.Y(x), r = edge.Y(x + w), tall = p.Rnd(150, 290);
            // The strength is rounded to one decimal, so the rays share a few levels: alpha .85
            // with a factor of .8 gives .68, which becomes .7.
            p.Fill(new Pen().Poly((x, l), (x + w, r), (x + w, r - tall), (x, l - tall)),
                p.Fade(colour, colour, 0, 0, 0, MathF.Round(alpha * p.Rnd(.6f, 1), 1)));
        }
    }
}
