/*
 * Paints a woodland scene in which one loop makes all five hills, each nearer, lower on the page
 * and deeper in tone than the last. Every turn builds a Ridge, adds the trees of that hill to the
 * same Cut as the land, lays the cut, and then puts grass and a piece of path on it. The next hill
 * covers the lower end of what came before, so the loop must run from far to near.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>The home of the game: five hills with leaf trees and pines, and a path that winds to the viewer.</summary>
internal static class Glade
{
    public static void Lay(Paper p)
    {
        p.Sky();
        p.Sun(200, 210);
        p.Cloud(570, 172, 1.1f);
        p.Cloud(420, 262, .7f);
        p.CloudsAside();
        p.Lay(new Ridge((-20, 420), (120, 400), (250, 372), (420, 346), (560, 408), (740, 430)).Land(620),
            Hex.Mix(p.Ink.SkyLow, p.Ink.Far, .8f), p.Ink.SkyLow, 320, 500);

        float[] ground = [452, 540, 650, 800, 985];
        for (int i = 0; i < ground.Length; i++)
        {
            // The sign of lean alternates, so neighbouring hills tilt opposite ways. For i 1 the
            // values are depth .27, dip 19 and lean 22, which puts the crest at 543 on the left
            // and 499 on the right.
            float depth = .1f + i * .17f, y = ground[i], dip = 10 + i * 9, lean = (i % 2 * 2 - 1) * (14 + 8 * i);
            var hill = new Ridge((-20, y - dip + lean), (170, y + lean * .8f), (360, y + dip), (550, y - lean * .8f),
                (740, y - dip - lean));
            Cut cut = new();
            cut.Edge.Append(hill.Land());
            // The foot is sunk 6% of the height below the crest, so a tree of 270 stands 16 deep
            // in the land and no gap opens on a slope.
            void Tree(Trees.Kind kind, float x, float height) => kind(cut, x, hill.Y(x) + height * .06f, height);
            if (i == 0)
                Trees.Row(p, cut, hill, Trees.Leaf, 72, 30);
            // The range 310 to 410 keeps the trees off the path, whose top on this hill spans x
            // 323 to 351.
            if (i == 1)
                Trees.Row(p, cut, hill, Trees.Pine, 150, 51, (310, 410));
            if (i == 2)
            {
                Tree(Trees.Leaf, 52, 270);
                Tree(Trees.Leaf, 140, 200);
                Tree(Trees.Leaf, 560, 190);
                Tree(Trees.Leaf, 628, 250);
                Tree(Trees.Leaf, 706, 290);
                Trees.Stand(cut, hill, Trees.Leaf, (-250, 170), (-330, 240), (-640, 220), (1010, 230), (1090, 160), (1330, 200));
            }
            if (i == 3)
            {
                Tree(Trees.Pine, -14, 430);
                Tree(Trees.Pine, 704, 420);
                Trees.Stand(cut, hill, Trees.Pine, (-150, 280), (-560, 340), (-470, 240), (860, 300), (1220, 260), (1300, 370));
            }
            if (i == 4)
            {
                Tree(Trees.Leaf, -18, 540);
                Tree(Trees.Leaf, 728, 420);
                Trees.Stand(cut, hill, Trees.Leaf, (-770, 700), (-900, 520), (1480, 660), (1620, 480));
            }
            p.Lay(cut, p.Tone(depth), Hex.Mix(p.Tone(depth - .1f), p.Ink.Glade, .4f), y - 150 - i * 40, y + 170, 2 + i);
            if (i > 1)
                Plants.Grass(p, hill, p.Tone(depth + .12f));
            // Each piece ends 60 below the next hill's base height, for example at 710 for i 1,
            // where that hill's dip reaches only 678 and hides the cut end. The last hill has no
            // successor, so its path runs to 1290.
            if (i > 0)
                Path(p, hill, i, i < 4 ? ground[i + 1] + 60 : 1290);
            // The shafts start from the sun's own position and are laid before the nearer hills,
            // which cover their lower part.
            if (i == 1)
                p.Shafts(200, 210);
        }
        p.Dots(14, 150, 570, 1060, 1250, p.Ink.Light, 9);
        p.Aside((from, to) => p.Dots(26, from, to, 1000, 1200, p.Ink.Light, 9));
        Corners.Ferns(p, p.Tone(.8f), p.Tone(.98f));
    }

    /// <summary>One piece of a path that swings from hill to hill and widens toward the viewer.</summary>
    private static void Path(Paper p, Ridge hill, int layer, float to)
    {
        // The swing changes side with every layer, and the numbers make the pieces meet: layer 1
        // ends at x 412 and layer 2 starts at 406, layer 2 ends at 282 and layer 3 starts at 291.
        float far = 5 + layer * 9, near = 12 + layer * 17, side = layer % 2 * 2 - 1, x0 = 360 - side * 23 * layer,
            x1 = 360 + side * 26 * (layer + 1), y = hill.Y(x0), h = to - y;
        p.Fill(new Pen().M(x0 - far, hill.Y(x0 - far)).C(x0 - far, y + h * .5f, x1 - near * 1.5f, y + h * .4f, x1 - near, to)
            .L(x1 + near, to).C(x1 + near * .6f, y + h * .45f, x0 + far * 1.4f, y + h * .4f, x0 + far, hill.Y(x0 + far)).Z(),
            Hex.Mix(p.Ink.Glade, p.Ink.Light, .4f), Math.Min(1, .3f + layer * .16f));
    }
}
