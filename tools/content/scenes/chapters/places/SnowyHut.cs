/*
 * Paints a snowy slope in overlapping sheets: peaks, two woods, the hut, the main slope, the near
 * bank and falling snow on top. Lay sets the order, and what is placed before a slope is hidden
 * wherever that slope reaches over it. Wood joins trees and ground in one cut and gathers the snow
 * in a separate pen, so that the snow can be painted over the trees in its own colour.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Snow on a long slope, a hut with light in its windows.</summary>
internal static class SnowyHut
{
    public static void Lay(Paper p)
    {
        p.Sky(480);
        p.Sun(170, 230, 46, 300);
        p.Cloud(560, 140, 1);
        p.CloudsAside();
        // One closed outline: it starts near the centre, runs right, returns along 600 and climbs
        // back in from the far left. New peaks have to keep that order, or the outline crosses
        // itself.
        p.Lay(new Pen().Poly((-20, 400), (90, 330), (170, 372), (300, 262), (390, 340), (470, 300), (620, 400), (740, 350), (900, 380),
            (1090, 230), (1190, 310), (1290, 270), (1480, 390), (Panorama.Right, 310), (Panorama.Right, 600), (Panorama.Left, 600),
            (Panorama.Left, 360), (-760, 290), (-660, 340), (-480, 200), (-340, 320), (-240, 290)), p.Tone(.2f), p.Ink.SkyLow, 260, 440);
        Wood(p, new Ridge((-20, 392), (220, 440), (460, 470), (740, 440)), 110, 36, .3f, 250, 470);
        Wood(p, new Ridge((-20, 530), (200, 530), (460, 488), (740, 452)), 200, 66, .44f, 190, 700);
        p.Fill(new Pen().Oval(572, 440, 210, 130), p.Glow("#FFE9A8", .6f));
        p.Place(560, 486, 1, () => Buildings.SnowHut(p));
        p.Line("M632 330C620 306 650 292 636 268S652 232 640 212", p.Ink.Light, 15, .6f);

        var slope = new Ridge((-20, 770), (180, 706), (420, 628), (740, 560));
        p.Lay(slope.Land(), "#FFFFFF", p.Tone(.34f), 580, 960, 5);
        p.Line("M590 596C470 690 560 780 420 880S250 1040 330 1300M606 600C490 694 584 786 444 892S280 1044 364 1300", p.Tone(.5f), 5, .5f);
        Trees.SnowyFirs(p, .5f, (60, 790, 180), (140, 760, 120));
        Trees.SnowyFirs(p, .5f, (-560, 800, 260), (-460, 820, 170), (-650, 810, 150), (1180, 760, 250), (1270, 790, 170));
        p.Place(-280, 880, .8f, () => Travellers.Deer(p, "#D9A27C", "#B07A58"), .1f, true);
        p.Place(560, 900, 1.05f, () => Travellers.Snowman(p));
        var near = new Ridge((-20, 980), (200, 1010), (420, 1090), (740, 1000));
        p.Lay(near.Land(), "#FFFFFF", p.Tone(.36f), 1000, 1290, 5);
        // The near bank has just covered the lower part of the trail, so it is drawn again from
        // about 1080; both versions end at x 330 and 364 for y 1300.
        p.Line("M330 1078C300 1130 300 1200 330 1300M364 1086C336 1130 338 1200 364 1300", p.Tone(.5f), 6, .45f);
        Trees.SnowyFirs(p, .64f, (24, 1190, 350), (118, 1226, 230), (696, 1196, 360), (604, 1232, 220));
        Trees.SnowyFirs(p, .8f, (-6, 1290, 240), (74, 1316, 180), (190, 1326, 130), (728, 1290, 240), (650, 1318, 190), (540, 1326, 130));
        Trees.SnowyFirs(p, .64f, (-770, 1210, 560), (-620, 1230, 300), (-110, 1230, 230), (-900, 1230, 380));
        Trees.SnowyFirs(p, .64f, (1490, 1200, 540), (1340, 1230, 310), (830, 1236, 220), (1620, 1230, 360));
        Trees.SnowyFirs(p, .8f, (-690, 1320, 260), (-540, 1326, 160), (-850, 1320, 240), (1410, 1320, 250), (1250, 1326, 150));
        p.Aside((from, to) => p.Dots(56, from, to, 60, 1180, "#FFFFFF", 8, .8f));
        p.Dots(46, 10, 710, 60, 1180, "#FFFFFF", 8, .8f);
    }

    private static void Wood(Paper p, Ridge ridge, float height, float step, float depth, float gapFrom, float gapTo)
    {
        Cut wood = new();
        var snow = new Pen();
        wood.Edge.Append(ridge.Land());
        // Tree and snow get the same x, y and h, which makes the caps fit.
        Trees.Row(p, wood, ridge, (cut, x, y, h) =>
        {
            Trees.Pine(cut, x, y, h);
            Trees.PineSnow(snow, x, y, h);
        }, height, step, (gapFrom, gapTo));
        // The ridge height at x 100 stands in for the whole ridge: about 416 for the first wood,
        // so its colours run from about 306 to 506.
        p.Lay(wood, p.Tone(depth), Hex.Mix(p.Tone(.12f), p.Ink.Light, .5f), ridge.Y(100) - height, ridge.Y(100) + 90);
        p.Fill(snow, p.Ink.Light, .85f);
    }
}
