/*
 * Paints a moonlit pond from back to front: stars, moon, three rows of trees, water, near bank,
 * framing trunks, then the lights. Lay holds the composition, and Firefly adds one light wherever
 * Lay asks for it. Some pens and cuts gather several shapes before a single call paints them, so a
 * new shape has to be added ahead of that call.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>A pond in a clearing holds the moon; an owl watches the fireflies.</summary>
internal static class NightGlade
{
    public static void Lay(Paper p)
    {
        p.Sky(520);
        // These fields stop at 400 and resume at 660, which keeps their stars off the moon centred
        // at 530.
        p.Dots(22, 20, 400, 20, 330, p.Ink.Light, 4, .8f);
        p.Dots(8, 20, 360, 20, 300, p.Ink.Light, 7, .8f);
        p.Dots(6, 660, 710, 20, 330, p.Ink.Light, 5, .8f);
        p.Aside((from, to) => p.Dots(50, from, to, 20, 340, p.Ink.Light, 4, .8f));
        p.Aside((from, to) => p.Dots(14, from, to, 20, 300, p.Ink.Light, 7, .8f));
        p.Sun(530, 236, 74, 380, .56f);
        // Marks on the moon's face: they stay within 60 of its centre, 530 and 236, and have to
        // move with it.
        p.Fill(new Pen().Oval(500, 206, 12, 10).Oval(556, 262, 17, 14).Oval(566, 216, 8, 7).Oval(514, 276, 7, 6).Oval(530, 186, 6, 5),
            p.Tone(.1f), .45f);
        Trees.Hill(p, new Ridge((-20, 440), (240, 462), (480, 462), (740, 436)), Trees.Pine, 92, 30, (360, 360), .12f);
        Trees.Hill(p, new Ridge((-20, 500), (200, 540), (520, 540), (740, 500)), Trees.Leaf, 200, 56, (240, 490), .3f);
        Trees.Hill(p, new Ridge((-20, 600), (180, 650), (540, 650), (740, 600)), Trees.Pine, 330, 86, (130, 610), .44f);

        // the pond, with the moon broken by small waves
        const string pond = "M96 806C110 752 230 742 330 736S560 722 624 768C680 812 610 862 520 872S350 900 250 890S84 862 96 806z";
        // The same outline, raised by 9 and dark, goes down first; the water then covers all but a
        // thin strip along the upper shore.
        p.Place(0, -9, 1, () => p.Fill(pond, p.Tone(.66f)));
        p.Fill(pond, p.Fade(Hex.Mix(p.Ink.SkyLow, p.Ink.SkyTop, .5f), p.Ink.SkyLow));
        p.Line("M436 756H516M408 776H536M440 797H556M420 818H524M446 838H512M470 856H500", p.Ink.Light, 11, .85f);
        p.Glints(150, 390, 764, 866, 6);
        Pen reed = new();
        foreach (var (x, y, h) in new[] { (120f, 850f, 90f), (160, 872, 70), (610, 852, 100), (570, 872, 70), (250, 752, 44),
            (590, 770, 50) })
            Plants.Tuft(p, reed, x, y, h, 5, 9);
        p.Fill(reed, p.Tone(.74f));

        var near = new Ridge((-20, 880), (180, 960), (440, 1000), (740, 900));
        p.Lay(near.Land(), p.Tone(.6f), Hex.Mix(p.Tone(.6f), p.Ink.Glade, .3f), 880, 1200, 4);
        Plants.Grass(p, near, p.Tone(.85f), 14, 220);
        p.Place(1120, 860, 1, () => Travellers.Deer(p, "#9FB4D4", "#7088B4"));
        Cut tree = new();
        Trees.Trunk(tree, -8, 1060, 92, 8);
        // A limb for the owl: at x 112 it spans roughly 457 to 479, so the owl placed at 470 sits
        // on it.
        tree.Edge.M(20, 470).Q(110, 466, 178, 432).L(182, 442).Q(120, 486, 20, 504).Z();
        Trees.Trunk(tree, -750, 1080, 110, -12);
        Trees.Trunk(tree, 1470, 1050, 100, 14);
        p.Lay(tree, p.Tone(.56f), p.Tone(.86f), 120, 1000, 4);
        p.Lay(new Pen().Puff(40, 10, 150, 66, 11), p.Tone(.5f), p.Tone(.6f), -40, 80, 4);
        p.Lay(new Pen().Puff(-90, 0, 130, 70, 11, .2f).Puff(-740, 30, 270, 120, 16).Puff(1480, 20, 260, 120, 16, .2f), p.Tone(.5f),
            p.Tone(.62f), -40, 150, 4);
        p.Lay(new Pen().Puff(700, -6, 130, 54, 10, .3f), p.Tone(.46f), p.Tone(.54f), -40, 60, 4);
        p.Place(112, 470, .9f, () => Travellers.Owl(p));
        foreach (var (x, y, r) in new[] { (240f, 600f, 26f), (470, 560, 20), (590, 700, 28), (150, 720, 22), (330, 680, 18),
            (520, 930, 32), (220, 960, 30), (400, 1060, 34), (650, 420, 20), (640, 860, 24), (300, 1150, 30) })
            Firefly(p, x, y, r);
        p.Along(80, x => Firefly(p, x, p.Rnd(520, 1100), p.Rnd(18, 32)));
        Corners.Ferns(p, p.Tone(.82f), p.Tone(.98f));
    }

    private static void Firefly(Paper p, float x, float y, float glow)
    {
        // The halo comes first so that the core stays bright on top. A glow of 20 gives a core 8.4
        // wide, since a dot gets its size from the line's width.
        p.Fill(new Pen().Oval(x, y, glow, glow), p.Glow("#FFF2A0", .9f));
        p.Line(new Pen().Dot(x, y), "#FFFCE0", glow * .42f);
    }
}
