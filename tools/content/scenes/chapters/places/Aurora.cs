namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Light hangs over the ice like curtains; a tent glows on the shore.</summary>
internal static class Aurora
{
    public static void Lay(Paper p)
    {
        const float shore = 452;
        p.Sky(480);
        p.Dots(50, 10, 710, 10, 350, p.Ink.Light, 4, .8f);
        p.Dots(12, 10, 710, 10, 350, p.Ink.Light, 7, .8f);
        Curtain(p, "#F59ADA", .75f, (-20, 250), (160, 236), (330, 170), (520, 130), (740, 20));
        Curtain(p, "#72F2C2", .85f, (-20, 372), (120, 330), (280, 338), (450, 270), (600, 260), (740, 170));
        Mountains.Snowy(p, shore, 1, (-20, 150, 220), (170, 110, 170), (350, 70, 170), (560, 120, 190), (730, 170, 210));
        p.Fill($"M0 {shore}h720V1280H0z", p.Fade(Hex.Mix(p.Ink.SkyLow, "#A8F4E4", .5f), p.Tone(.54f), shore, 1150));
        foreach (var (x, w, c) in new[] { (60f, 90f, "#7FF0C4"), (210, 60, "#F2A6DC"), (330, 120, "#7FF0C4"), (500, 70, "#F2A6DC"),
            (610, 110, "#7FF0C4") })
            p.Fill(new Pen().Oval(x, 700, w, 300), p.Glow(c, .55f));
        p.Line("M-10 640L130 616L210 660L380 630L500 680L730 650M210 660L180 780L300 870L270 1000M500 680L540 810L460 920L520 1080M540 "
            + "810L730 850M300 870L460 920M-10 820L180 780", "#FFFFFF", 4, .5f);
        p.Glints(40, 680, 560, 1100, 14);

        // snowy banks slide into the ice
        p.Lay(new Pen().M(760, 446).C(660, 450, 560, 466, 470, 488).Q(420, 502, 470, 512).C(560, 530, 660, 540, 760, 556).Z(), "#FFFFFF",
            p.Tone(.24f), 450, 550);
        p.Place(598, 500, .95f, () => Buildings.Tent(p));
        p.Lay(new Pen().M(-40, 470).C(60, 470, 150, 490, 240, 516).Q(280, 530, 230, 540).C(140, 556, 60, 566, -40, 580).Z(), "#FFFFFF",
            p.Tone(.24f), 470, 575);
        Trees.SnowyFirs(p, .6f, (20, 520, 210), (84, 526, 144), (138, 530, 92), (706, 490, 170));

        var near = new Ridge((-20, 1080), (170, 1120), (360, 1190), (560, 1130), (740, 1070));
        p.Lay(near.Land(), "#FFFFFF", p.Tone(.3f), 1070, 1290, 4);
        Corners.Reeds(p, p.Tone(.7f), p.Tone(.93f), "#FFFFFF");
    }

    /// <summary>A curtain of light: rays of uneven height that are brightest along the hem and lost in the sky above.</summary>
    private static void Curtain(Paper p, string colour, float alpha, params (float x, float y)[] hem)
    {
        var edge = new Ridge(hem);
        for (float x = -4, w; x < 720; x += w)
        {
            w = p.Rnd(14, 38);
            float l = edge.Y(x), r = edge.Y(x + w), tall = p.Rnd(150, 290);
            p.Fill(new Pen().Poly((x, l), (x + w, r), (x + w, r - tall), (x, l - tall)),
                p.Fade(colour, colour, 0, 0, 0, MathF.Round(alpha * p.Rnd(.6f, 1), 1)));
        }
    }
}
