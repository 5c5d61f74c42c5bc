/*
 * Paints an autumn wood with one large tree in front. Lay works from back to front: far hill, two
 * groves, ground, pale crown, swing, trunk, cabin and front foliage, so the trunk stands before
 * the crown and later leaves hide the ends of its limbs. Grove serves the middle distance, with
 * turned trees set behind the edge of a hill; Beech builds complete trees for the far sides. The
 * drifting leaves come near the end so that they pass in front.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>An old beech carries a cabin and a swing; the wood behind burns in autumn colours.</summary>
internal static class TreeHouse
{
    public static void Lay(Paper p)
    {
        p.Sky(500);
        p.Sun(190, 220);
        p.Cloud(380, 120, .8f);
        p.CloudsAside();
        var far = new Ridge((-20, 400), (200, 424), (420, 410), (740, 380));
        Trees.Hill(p, far, Trees.Round, 84, 34, default, p.Tone(.14f), p.Tone(.05f), 300, 480, 2);
        Grove(p, new Ridge((-20, 500), (220, 540), (460, 520), (740, 470)), 190, .3f, "#F08A4C", (70, 200), (176, 150), (420, 120),
            (-330, 210), (-640, 170), (960, 200), (1250, 180));
        p.Shafts(190, 220, 900);
        // A height of 0 leaves out the ordinary trees, so this nearer hill carries the turned ones
        // alone.
        Grove(p, new Ridge((-20, 640), (200, 690), (460, 660), (740, 600)), 0, .42f, "#E46F44", (92, 300), (232, 170),
            (-220, 220), (-440, 330), (-560, 200), (1010, 190), (1130, 320), (1290, 230));

        var ground = new Ridge((-20, 790), (200, 820), (460, 790), (740, 740));
        p.Lay(ground.Land(), p.Tone(.48f), Hex.Mix(p.Tone(.44f), p.Ink.Glade, .4f), 780, 1080, 4);
        Plants.Grass(p, ground, p.Tone(.68f), 14, 260);
        Paths.Ribbon(p, Hex.Mix(p.Ink.Glade, p.Ink.Light, .45f), (536, 900, 20), (440, 950, 40), (330, 1050, 62), (390, 1290, 110));

        // the crown behind the answers stays pale
        string pale = Hex.Mix(p.Tone(.26f), p.Ink.Light, .25f);
        p.Lay(new Pen().Puff(620, 176, 220, 128, 15), pale, p.Tone(.3f), 60, 330);
        p.Lay(new Pen().Puff(460, 262, 104, 62, 10, .3f), pale, p.Tone(.32f), 180, 340);
        // Ropes end at 668, inside the seat that spans 664 to 678, so the seat covers their ends.
        // Both precede the trunk, so the limb passes in front.
        p.Line("M424 250V668M486 250V668", "#B9805C", 4);
        p.Piece("M410 664H500V678H410z", "#D39A66", "#A8683F");
        Cut trunk = new();
        trunk.Edge.M(622, 150).L(664, 150).C(664, 240, 668, 300, 726, 230).L(750, 250).C(706, 340, 698, 430, 698, 520)
            .C(700, 740, 722, 850, 790, 920)
            .C(740, 930, 716, 900, 690, 940).C(660, 900, 600, 900, 530, 936).C(590, 850, 612, 740, 612, 520).C(612, 410, 560, 330, 420, 274)
            .L(428, 252).C(550, 290, 618, 330, 622, 150).Z();
        // The fold is the shaded right side: after its first curve it repeats the edge's curves
        // from 750, 250 down to 690, 940. Alter both together, or the shade leaves the outline.
        trunk.Fold.M(664, 420).C(680, 380, 700, 330, 750, 250).C(706, 340, 698, 430, 698, 520).C(700, 740, 722, 850, 790, 920)
            .C(740, 930, 716, 900, 690, 940).C(664, 800, 660, 620, 664, 420).Z();
        trunk.Rib.M(636, 560).Q(632, 660, 622, 740).M(654, 640).Q(652, 740, 640, 830).M(632, 800).Q(622, 850, 604, 880);
        p.Lay(trunk, "#EBBB92", "#8A5140", 220, 900, 4);
        p.Place(574, 452, 1.16f, () => Buildings.TreeHouse(p, 386), .14f);
        // These three clumps hide the blunt ends of the trunk's limbs: at the top near y 150, on
        // the left near x 420 and on the right near x 750.
        p.Lay(new Pen().Puff(650, 130, 140, 74, 12, .2f), p.Tone(.34f), p.Tone(.42f), 60, 210);
        p.Lay(new Pen().Puff(420, 240, 74, 44, 9, .4f), p.Tone(.3f), p.Tone(.4f), 190, 290);
        p.Lay(new Pen().Puff(726, 260, 74, 60, 9, .1f), p.Tone(.42f), p.Tone(.52f), 200, 320);

        Cut edge = new();
        Trees.Trunk(edge, -4, 1060, 84, -10);
        p.Lay(edge, "#DDA07A", "#7A4238", 60, 980, 4);
        p.Lay(new Pen().Puff(30, 20, 140, 70, 11), p.Tone(.38f), p.Tone(.48f), -40, 90);
        p.Lay(new Pen().Puff(-6, 120, 70, 56, 9, .3f), p.Tone(.46f), p.Tone(.54f), 60, 180);
        p.Lay(new Pen().Puff(-110, 40, 130, 84, 11, .2f), p.Tone(.32f), p.Tone(.44f), -40, 130);
        Beech(p, -730, 1080);
        Beech(p, 1470, 1040);
        p.Aside((from, to) => Plants.Petals(p, 22, from, to, 420, 1120, p.Tone(.6f), 22));
        p.Aside((from, to) => Plants.Petals(p, 18, from, to, 560, 1160, "#FFE08A", 20));
        Plants.Petals(p, 20, 60, 560, 420, 1120, p.Tone(.6f), 22);
        Plants.Petals(p, 16, 60, 640, 560, 1160, "#FFE08A", 20);
        Corners.Ferns(p, p.Tone(.72f), p.Tone(.94f));
    }

    /// <summary>
    /// Lays a clump behind, the trunk over it and two clumps in front that cover its top. The
    /// clumps follow x but keep fixed heights, so a change of foot leaves the crown where it is.
    /// </summary>
    private static void Beech(Paper p, float x, float foot)
    {
        p.Lay(new Pen().Puff(x, 110, 290, 150, 17), p.Tone(.26f), p.Tone(.34f), 0, 280);
        Cut trunk = new();
        Trees.Trunk(trunk, x, foot, 104, 14);
        p.Lay(trunk, "#DDA07A", "#7A4238", 60, foot, 4);
        p.Lay(new Pen().Puff(x - 110, 40, 180, 96, 13, .2f), p.Tone(.36f), p.Tone(.48f), -40, 140);
        p.Lay(new Pen().Puff(x + 90, 90, 140, 84, 11, .4f), p.Tone(.42f), p.Tone(.52f), 0, 180);
    }

    /// <summary>A hill with trees in its own colour and a few that have turned already.</summary>
    private static void Grove(Paper p, Ridge hill, float height, float depth, string turned, params (float x, float height)[] bright)
    {
        Cut wood = new(), red = new();
        if (height > 0)
            Trees.Row(p, wood, hill, Trees.Round, height, 70, (210, 520));
        // Planted 14 below the ridge, so that the hill laid after them hides the feet.
        foreach (var (x, h) in bright)
            Trees.Round(red, x, hill.Y(x) + 14, h);
        wood.Edge.Append(hill.Land());
        // The weight .5 - depth falls from .2 to .08 for the nearer grove, which keeps more of the
        // turned colour; a depth above .5 would make it negative.
        p.Lay(red, Hex.Mix(turned, p.Ink.Far, .5f - depth), Hex.Mix(turned, p.Ink.Glade, .4f), hill.Y(100) - 250, hill.Y(100), 3);
        p.Lay(wood, p.Tone(depth), Hex.Mix(p.Tone(depth - .1f), p.Ink.Glade, .5f), hill.Y(360) - height, hill.Y(360) + 150);
        Plants.Grass(p, hill, p.Tone(depth + .2f), 10, 90);
    }
}
