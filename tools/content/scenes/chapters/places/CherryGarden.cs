namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Cherry trees in bloom lean over a pond with a bowed bridge.</summary>
internal static class CherryGarden
{
    public static void Lay(Paper p)
    {
        p.Sky(480);
        p.Sun(420, 220, 54, 360);
        p.Cloud(610, 120, .9f);
        p.Lay(new Pen().M(300, 470).C(420, 420, 470, 320, 516, 262).Q(540, 250, 566, 262).C(610, 320, 660, 420, 790, 470).Z(), p.Tone(.2f),
            p.Ink.SkyLow, 250, 460);
        p.Fill("M516 262Q540 250 566 262L592 300L572 292L556 312L538 294L518 310L508 290L490 298z", p.Ink.Light, .9f);
        var far = new Ridge((-20, 430), (200, 440), (440, 452), (740, 430));
        Trees.Hill(p, far, Trees.Round, 80, 36, (420, 470), p.Tone(.26f), p.Tone(.12f), 350, 480, 2);
        p.Lay(new Ridge((-20, 500), (200, 520), (440, 500), (740, 510)).Land(), Hex.Mix("#BFDDA4", p.Ink.Far, .35f), "#A9CF94", 500, 700);

        // pond and bridge
        p.Lay(new Pen().M(-20, 640).C(120, 584, 300, 576, 424, 566).C(470, 556, 500, 530, 520, 506).L(600, 506)
            .C(620, 530, 660, 556, 740, 560).L(740, 800).C(600, 860, 420, 790, 300, 830).C(180, 870, 60, 850, -20, 800).Z(), "#BFE5EA",
            "#86C6D8", 540, 840, 4);
        p.Glints(60, 690, 600, 800, 14);
        p.Place(562, 562, .98f, () => Paths.ArchBridge(p, "#F4806C", "#D2574E"), .05f);
        foreach (var (x, y, r) in new[] { (430f, 700f, 40f), (500, 730, 30), (620, 690, 34), (250, 780, 36) })
            Lily(p, x, y, r);

        var lawn = new Ridge((-20, 790), (160, 850), (420, 800), (740, 830));
        p.Lay(lawn.Land(), "#A8D08C", "#6FAE7C", 790, 1180, 4);
        Plants.Grass(p, lawn, "#4F8F68", 14, 300);
        foreach (var (x, y, r) in new[] { (420f, 846f, 30f), (370, 892, 36), (410, 950, 44), (344, 1014, 52), (390, 1094, 62),
            (330, 1190, 74) })
        {
            p.Fill(new Pen().Oval(x, y + r * .12f, r, r * .4f), "#5E8F70", .6f);
            p.Piece(new Pen().Oval(x, y, r, r * .38f), "#FFF3E6", "#EBD6CE");
        }

        Cherry(p);
        Plants.Petals(p, 34, 40, 690, 330, 1160, "#FFDCE4", 18);
        for (int row = 0; row < 2; row++)
        {
            Corners.Mounds(p, row, p.Tone(.7f + row * .2f));
            foreach (var s in Corners.Spots(p, row, 4, 150))
            {
                p.Lay(new Pen().Puff(s.X, s.Y - s.Height * .4f, s.Height * .5f, s.Height * .42f, 9, s.X), p.Tone(.56f + row * .2f),
                    p.Tone(.72f + row * .2f), s.Y - s.Height, s.Y);
                p.Dots(7, s.X - s.Height * .36f, s.X + s.Height * .36f, s.Y - s.Height * .7f, s.Y - s.Height * .1f, "#FFE3E8", 10);
            }
        }
    }

    private static void Cherry(Paper p)
    {
        string pale = Hex.Mix(p.Tone(.2f), p.Ink.Light, .15f);
        p.Lay(new Pen().Puff(150, 190, 200, 104, 14), pale, p.Tone(.3f), 80, 300);
        p.Lay(new Pen().Puff(330, 110, 130, 66, 11, .3f), pale, p.Tone(.26f), 40, 180);
        Cut trunk = new();
        trunk.Edge.M(-40, 990).C(30, 920, 30, 760, 24, 640).C(16, 500, 40, 420, 110, 330).L(60, 250).L(84, 244).L(128, 306)
            .Q(170, 250, 250, 200).L(262, 214)
            .C(180, 280, 120, 400, 100, 500).C(84, 620, 92, 830, 176, 930).C(130, 934, 106, 920, 84, 956).C(50, 930, 0, 950, -40, 990).Z();
        trunk.Fold.M(128, 306).Q(170, 250, 250, 200).L(262, 214).C(180, 280, 120, 400, 100, 500).C(84, 620, 92, 830, 176, 930)
            .C(130, 934, 106, 920, 84, 956).C(60, 800, 60, 600, 74, 480).C(84, 400, 110, 350, 128, 306).Z();
        p.Lay(trunk, "#D3A3A2", "#7A4A5C", 260, 860, 4);
        p.Lay(new Pen().Puff(244, 214, 92, 52, 9, .4f), p.Tone(.22f), p.Tone(.32f), 150, 270);
        p.Lay(new Pen().Puff(30, 300, 116, 76, 10, .2f), p.Tone(.28f), p.Tone(.42f), 220, 390);
        p.Lay(new Pen().Puff(30, 60, 130, 60, 11, .1f), p.Tone(.3f), p.Tone(.4f), -10, 130);
        p.Dots(40, -10, 330, 40, 380, "#FFF3F2", 9, .8f);
    }

    private static void Lily(Paper p, float x, float y, float r)
    {
        p.Piece(new Pen().M(x, y).L(x + r * .9f, y - r * .16f).C(x + r, y + r * .4f, x - r, y + r * .5f, x - r, y)
            .C(x - r, y - r * .46f, x + r * .5f, y - r * .46f, x + r * .7f, y - r * .26f).Z(), "#8FC58A", "#6AAA7C");
        p.Fill(new Pen().Puff(x - r * .2f, y - r * .14f, r * .3f, r * .2f, 7), "#FFD3DC");
    }
}
