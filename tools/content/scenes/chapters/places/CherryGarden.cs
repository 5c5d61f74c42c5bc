/*
 * Builds a garden scene on the Paper from far to near: a snow-capped mountain, woods, the pond
 * with its bridge, then the lawn, the trees and the corner bushes. Lay sets the order and hands
 * the repeated or intricate parts to Cherry, Orchard and Lily. Cherry paints the large tree at the
 * left of the middle picture, while Orchard paints whole trees in the wings only. Later pieces
 * cover earlier ones, so moving a call changes what hides what.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Cherry trees in bloom lean over a pond with a bowed bridge.</summary>
internal static class CherryGarden
{
    public static void Lay(Paper p)
    {
        p.Sky(480);
        p.Sun(420, 220, 54, 360);
        p.Cloud(610, 120, .9f);
        p.CloudsAside();
        p.Lay(new Pen().M(300, 470).C(420, 420, 470, 320, 516, 262).Q(540, 250, 566, 262).C(610, 320, 660, 420, 790, 470).Z(), p.Tone(.2f),
            p.Ink.SkyLow, 250, 460);
        // The cap starts with the same curve as the summit, from (516, 262) to (566, 262), and
        // must move with it. Its lower edge zigzags between y 290 and 312.
        p.Fill("M516 262Q540 250 566 262L592 300L572 292L556 312L538 294L518 310L508 290L490 298z", p.Ink.Light, .9f);
        var far = new Ridge((-20, 430), (200, 440), (440, 452), (740, 430));
        Trees.Hill(p, far, Trees.Round, 80, 36, (420, 470), p.Tone(.26f), p.Tone(.12f), 350, 480, 2);
        p.Lay(new Ridge((-20, 500), (200, 520), (440, 500), (740, 510)).Land(), Hex.Mix("#BFDDA4", p.Ink.Far, .35f), "#A9CF94", 500, 700);

        // pond and bridge
        p.Lay(new Pen().M(-20, 800).C(-120, 780, -420, 800, -400, 720).C(-380, 650, -120, 680, -20, 640)
            .C(120, 584, 300, 576, 424, 566).C(470, 556, 500, 530, 520, 506).L(600, 506)
            .C(620, 530, 660, 556, 740, 560).C(900, 570, 1120, 580, 1150, 670).C(1170, 760, 900, 740, 740, 800)
            .C(600, 860, 420, 790, 300, 830).C(180, 870, 60, 850, -20, 800).Z(), "#BFE5EA",
            "#86C6D8", 540, 840, 4);
        p.Glints(60, 690, 600, 800, 14);
        // The pond's outline narrows to a neck between x 520 and 600 at y 506, and the bridge
        // stands just below that neck. Move the two together.
        p.Place(562, 562, .98f, () => Paths.ArchBridge(p, "#F4806C", "#D2574E"), .05f);
        // These points have to stay inside the pond's outline, which nothing checks.
        foreach (var (x, y, r) in new[] { (430f, 700f, 40f), (500, 730, 30), (620, 690, 34), (250, 780, 36),
            (-220, 730, 40), (900, 660, 38), (990, 690, 30) })
            Lily(p, x, y, r);

        // The lawn is laid after the pond and covers its near bank. The grass takes the same
        // ridge, so its blades follow the crest.
        var lawn = new Ridge((-20, 790), (160, 850), (420, 800), (740, 830));
        p.Lay(lawn.Land(), "#A8D08C", "#6FAE7C", 790, 1180, 4);
        Plants.Grass(p, lawn, "#4F8F68", 14, 300);
        foreach (var (x, y, r) in new[] { (420f, 846f, 30f), (370, 892, 36), (410, 950, 44), (344, 1014, 52), (390, 1094, 62),
            (330, 1190, 74) })
        {
            // The shadow goes down first, .12 of the radius lower and slightly taller than the
            // stone, so a rim of it shows below. For r 30 the shift is 3.6.
            p.Fill(new Pen().Oval(x, y + r * .12f, r, r * .4f), "#5E8F70", .6f);
            p.Piece(new Pen().Oval(x, y, r, r * .38f), "#FFF3E6", "#EBD6CE");
        }

        Cherry(p);
        // This puff reaches from the left wing to about x 40, over the edge of the big tree's
        // crown, so the blossom runs on past the middle picture.
        p.Lay(new Pen().Puff(-110, 170, 150, 96, 12, .3f), p.Tone(.24f), p.Tone(.36f), 70, 280);
        p.Aside(() => p.Dots(16, -230, -10, 100, 340, "#FFF3F2", 9, .8f));
        Orchard(p, (-700, 1020, 760), (1440, 1000, 720));
        // Wings and middle are strewn by separate calls. Keep their y range of 330 to 1160 and
        // their colour equal, or the fall of petals breaks where they meet.
        p.Aside((from, to) => Plants.Petals(p, 40, from, to, 330, 1160, "#FFDCE4", 18));
        Plants.Petals(p, 34, 40, 690, 330, 1160, "#FFDCE4", 18);
        for (int row = 0; row < 2; row++)
        {
            // The mounds of a row go down before the bushes that stand on them. Tones deepen by .2
            // from row 0 to row 1, for example .7 and .9 for the mounds.
            Corners.Mounds(p, row, p.Tone(.7f + row * .2f));
            foreach (var s in Corners.Spots(p, row, 4, 150))
            {
                p.Lay(new Pen().Puff(s.X, s.Y - s.Height * .4f, s.Height * .5f, s.Height * .42f, 9, s.X), p.Tone(.56f + row * .2f),
                    p.Tone(.72f + row * .2f), s.Y - s.Height, s.Y);
                p.Dots(7, s.X - s.Height * .36f, s.X + s.Height * .36f, s.Y - s.Height * .7f, s.Y - s.Height * .1f, "#FFE3E8", 10);
            }
        }
    }

    /// <summary>
    /// Layers the tree so that the trunk lies between blossoms: two pale puffs behind, the trunk,
    /// three deeper puffs over the branches, and loose dots last. With the trunk laid first or
    /// last, the branches would not seem to grow into the crown.
    /// </summary>
    private static void Cherry(Paper p)
    {
        string pale = Hex.Mix(p.Tone(.2f), p.Ink.Light, .15f);
        p.Lay(new Pen().Puff(150, 190, 200, 104, 14), pale, p.Tone(.3f), 80, 300);
        p.Lay(new Pen().Puff(330, 110, 130, 66, 11, .3f), pale, p.Tone(.26f), 40, 180);
        Cut trunk = new();
        trunk.Edge.M(-40, 990).C(30, 920, 30, 760, 24, 640).C(16, 500, 40, 420, 110, 330).L(60, 250).L(84, 244).L(128, 306)
            .Q(170, 250, 250, 200).L(262, 214)
            .C(180, 280, 120, 400, 100, 500).C(84, 620, 92, 830, 176, 930).C(130, 934, 106, 920, 84, 956).C(50, 930, 0, 950, -40, 990).Z();
        // The fold copies the edge from (128, 306) to (84, 956) and then returns up the inside of
        // the trunk, so that shared stretch has to be edited in both.
        trunk.Fold.M(128, 306).Q(170, 250, 250, 200).L(262, 214).C(180, 280, 120, 400, 100, 500).C(84, 620, 92, 830, 176, 930)
            .C(130, 934, 106, 920, 84, 956).C(60, 800, 60, 600, 74, 480).C(84, 400, 110, 350, 128, 306).Z();
        p.Lay(trunk, "#D3A3A2", "#7A4A5C", 260, 860, 4);
        p.Lay(new Pen().Puff(244, 214, 92, 52, 9, .4f), p.Tone(.22f), p.Tone(.32f), 150, 270);
        p.Lay(new Pen().Puff(30, 300, 116, 76, 10, .2f), p.Tone(.28f), p.Tone(.42f), 220, 390);
        p.Lay(new Pen().Puff(30, 60, 130, 60, 11, .1f), p.Tone(.3f), p.Tone(.4f), -10, 130);
        p.Dots(40, -10, 330, 40, 380, "#FFF3F2", 9, .8f);
    }

    /// <summary>Whole trees, as they stand in the wings.</summary>
    private static void Orchard(Paper p, params (float x, float y, float height)[] trees) => p.Aside(() =>
    {
        // A tree is drawn about 600 high with its foot at 0, 0, so height / 600 is its scale: 760
        // gives about 1.27. Trees with x above 0 are mirrored.
        foreach (var (x, y, height) in trees)
            p.Place(x, y, height / 600, () =>
            {
                p.Fill(new Pen().Oval(20, 0, 170, 22), p.Ink.Near, .1f);
                p.Lay(new Pen().Puff(0, -480, 250, 130, 15), p.Tone(.22f), p.Tone(.32f), -620, -350);
                p.Piece("M-56 4C-20-30-14-170-28-240Q-60-330-140-390L-126-404Q-50-360-6-290Q4-370-4-450H18Q30-370 22-280Q70-350 136-394"
                    + "L146-378Q60-310 28-220C18-140 26-30 64 4Q4 16-56 4z", "#C4908F", "#7A4A5C");
                p.Lay(new Pen().Puff(-160, -410, 130, 72, 11, .2f), p.Tone(.36f), p.Tone(.5f), -490, -330);
                p.Lay(new Pen().Puff(160, -410, 124, 70, 10, .4f), p.Tone(.34f), p.Tone(.48f), -490, -330);
                p.Lay(new Pen().Puff(10, -500, 130, 74, 11, .1f), p.Tone(.32f), p.Tone(.44f), -580, -420);
                p.Dots(44, -220, 220, -560, -370, "#FFF3F2", 10, .8f);
            }, flip: x > 0);
    });

    /// <summary>
    /// The pad's outline starts at its centre, goes out to the right rim, round the front and back,
    /// and stops short of where it met the rim. Closing it to the centre leaves the notch. For r 40
    /// the notch opens between (36, -6.4) and (28, -10.4) from the centre.
    /// </summary>
    private static void Lily(Paper p, float x, float y, float r)
    {
        p.Piece(new Pen().M(x, y).L(x + r * .9f, y - r * .16f).C(x + r, y + r * .4f, x - r, y + r * .5f, x - r, y)
            .C(x - r, y - r * .46f, x + r * .5f, y - r * .46f, x + r * .7f, y - r * .26f).Z(), "#8FC58A", "#6AAA7C");
        p.Fill(new Pen().Puff(x - r * .2f, y - r * .14f, r * .3f, r * .2f, 7), "#FFD3DC");
    }
}
