/*
 * Layers a birch wood from a pale wall of trees to large trunks close by, with the deer, grass and
 * anemones set between the rows. Birches draws one row at a time; its far value fades bark, marks
 * and tufts together, and falls from .62 to 0 as the trunks grow from 13 to 66 wide. Marks follows
 * the lean that Trees.Trunk was given, so both must get the same numbers. Twigs and ferns close
 * the picture at the front.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>White trunks run out of the picture above; a roe and her fawn stand in the light between them.</summary>
internal static class BirchMorning
{
    public static void Lay(Paper p)
    {
        p.Sky(600);
        p.Sun(420, 250, 58, 380);

        // a wall of young green that opens toward the light
        var back = new Ridge((-20, 500), (200, 520), (400, 528), (740, 500));
        // The clearing from 300 to 500 leaves room for the sun at 420 and the two deer in front of
        // it.
        Trees.Hill(p, back, Trees.Round, 148, 40, (300, 500), p.Tone(.17f), Hex.Mix(p.Tone(.1f), p.Ink.Glade, .5f), 360, 640, 2);
        Birches(p, 540, 13, .62f, 22, 74, 118, 172, 232, 520, 572, 618, 664, 706);
        p.Aside(() => Birches(p, 540, 13, .62f, p.Along(74)));
        p.Shafts(420, 250, 900, .6f);
        p.Place(478, 566, .64f, () => Travellers.Deer(p, "#E2A36E", "#C07C4E"), .25f);
        p.Place(396, 570, .42f, () => Travellers.Deer(p, "#E8B07C", "#C98A5C", true), .25f, true);

        var middle = new Ridge((-20, 596), (160, 622), (360, 590), (560, 632), (740, 604));
        p.Lay(middle.Land(), p.Tone(.32f), Hex.Mix(p.Tone(.24f), p.Ink.Glade, .4f), 590, 780);
        Plants.Grass(p, middle, p.Tone(.56f), 12);
        Birches(p, 684, 27, .32f, 130, 596);
        Birches(p, 730, 32, .26f, 214, 654);
        p.Aside(() => Birches(p, 684, 27, .32f, -130, -470, -560, -850, 850, 930, 1270, 1590));
        p.Aside(() => Birches(p, 730, 32, .26f, -220, -620, 1010, 1350));
        p.Place(-350, 720, .9f, () => Travellers.Deer(p, "#E2A36E", "#C07C4E"), .1f, true);

        var near = new Ridge((-20, 770), (200, 826), (420, 868), (740, 790));
        p.Lay(near.Land(), p.Tone(.5f), Hex.Mix(p.Tone(.42f), p.Ink.Glade, .22f), 770, 1180, 4);
        Plants.Grass(p, near, p.Tone(.74f), 14, 260);
        // One value t sets both height and size, so lower flowers are larger: y 880 at scale .5
        // first, y 1210 at 1.1 last. Going from back to front lets the near ones overlap the far
        // ones.
        for (int i = 0; i < 26; i++)
        {
            float t = i / 25f;
            p.Place(p.Rnd(110, 610), 880 + 330 * t, .5f + .6f * t, () => p.Stamp("anemone", () => Plants.Anemone(p)));
        }
        p.Along(26, x =>
        {
            float t = p.Rnd(0, 1);
            p.Place(x, 880 + 300 * t, .5f + .6f * t, () => p.Stamp("anemone", () => Plants.Anemone(p)));
        });
        p.Aside(() => Birches(p, 1090, 66, 0, -740, 1460));
        p.Aside(() => Birches(p, 990, 44, .1f, -520, -880, 1180, 1570));
        Birches(p, 1010, 60, 0, 20, 704);
        Birches(p, 1060, 42, .1f, 102);

        // Twigs of the stage and of the wings gather in the same two pens. Drawing the stems
        // before the leaves then keeps all the leaves on top.
        Pen stems = new(), leaves = new();
        foreach (var (x, y, dx, dy) in new[] { (-10f, -20f, 120f, 170f), (70, -30, 110, 120), (-20, 110, 80, 150), (190, -30, 50, 90),
            (730, -20, -130, 160), (640, -30, -90, 120), (740, 100, -76, 160), (520, -30, -40, 80) })
            Plants.Twig(stems, leaves, x, y, dx, dy, 25);
        p.Along(62, x => Plants.Twig(stems, leaves, x, -30, p.Rnd(-80, 80), 130 + 70 * Panorama.Swell(x, 1) + p.Rnd(-30, 40), 25));
        p.Line(stems, p.Tone(.6f), 4);
        p.Lay(leaves, p.Tone(.42f), p.Tone(.32f), 0, 260, 2);
        Corners.Ferns(p, p.Tone(.8f), p.Tone(.98f));
    }

    /// <summary>
    /// Collects the whole row first and then draws it in three layers: trunks, marks, tufts. With
    /// far .62 the bark is mixed .31 toward the distance colour and the marks drop from tone .9 to
    /// .28.
    /// </summary>
    private static void Birches(Paper p, float foot, float width, float far, params float[] at)
    {
        string bark = Hex.Mix("#FFFDF4", p.Ink.Far, far * .5f);
        Cut cut = new();
        Pen marks = new(), tufts = new();
        foreach (float x in at)
        {
            // The foot varies by 14 either way so that the row does not stand on a ruled line. The
            // lean moves the top by at most half a width.
            float lean = p.Rnd(-.5f, .5f) * width, y = foot + p.Rnd(-14, 14);
            Trees.Trunk(cut, x, y, width, lean);
            Marks(p, marks, x, width, p.Rnd(0, 40), y - width, lean, y);
            if (width > 20)
                Plants.Tuft(p, tufts, x, y + width * .42f, width * 1.1f, 9, width * .22f);
        }
        p.Lay(cut, bark, Hex.Mix(bark, p.Tone(.3f), .35f), 200, foot, 1);
        p.Fill(marks, p.Tone(.9f - far), .55f);
        // Rows of 20 wide or less, such as the 13 wide ones, add no tufts and leave this pen
        // empty.
        if (tufts.Any)
            p.Fill(tufts, p.Fade(p.Tone(.56f - far * .6f), p.Tone(.5f - far * .6f), 0, 0, 1, 0));
    }

    /// <summary>The dark marks of birch bark: thin lenses that start at the edge of the trunk.</summary>
    private static void Marks(Paper p, Pen marks, float x, float width, float from, float to, float lean, float foot)
    {
        // Steps are measured in trunk widths, so a 60 wide trunk has a mark every 30 to 102 units.
        // The caller ends them one width above the foot, where the trunk flares out.
        for (float y = from; y < to; y += width * p.Rnd(.5f, 1.7f))
        {
            // mid is the middle of the leaning trunk at this height: x + lean at y 0 and x at the
            // foot. A mark starts .42 of a width to one side and is at most .62 long, so it may
            // pass the middle but stops short of the other side.
            float side = p.Rnd(-1, 1) < 0 ? -1 : 1, w = width * p.Rnd(.16f, .62f), mid = x + lean * (1 - y / foot),
                edge = mid + side * width * .42f, h = width * p.Rnd(.04f, .1f);
            marks.M(edge, y - h).Q(edge - side * w * .4f, y - h * 1.2f, edge - side * w, y)
                .Q(edge - side * w * .4f, y + h * .8f, edge, y + h).Z();
        }
    }
}
