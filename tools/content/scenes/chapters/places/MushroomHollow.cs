/*
 * Paints the mushroom scene from back to front, so the order of calls in Lay decides what hides
 * what. Door draws in the local units of the mushroom it belongs to and has to be called inside
 * that mushroom's Place callback, where it takes on the same position, size and haze. Positions
 * far outside -20 to 740 furnish the wider panorama.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Mushrooms as tall as trees in the last warm light.</summary>
internal static class MushroomHollow
{
    public static void Lay(Paper p)
    {
        p.Sky(520);
        p.Sun(370, 300, 54, 380);
        Trees.Hill(p, new Ridge((-20, 420), (200, 470), (520, 474), (740, 410)), Trees.Round, 130, 44, (300, 430), .14f);
        foreach (var (x, y, s) in new[] { (230f, 560f, .42f), (300, 574, .28f), (500, 566, .5f), (440, 580, .26f) })
            p.Place(x, y, s, () => Plants.Mushroom(p, "#F6A765", "#E58560"), .4f);
        p.Along(150, x => p.Place(x, p.Rnd(580, 600), p.Rnd(.3f, .6f), () => Plants.Mushroom(p, "#F6A765", "#E58560"), .4f));
        p.Shafts(370, 300, 900);
        var back = new Ridge((-20, 540), (180, 590), (400, 580), (740, 530));
        p.Lay(back.Land(), p.Tone(.32f), Hex.Mix(p.Tone(.26f), p.Ink.Glade, .55f), 540, 760);
        p.Place(612, 640, 1.25f, () => Plants.Mushroom(p, "#FFB25E", "#F08556"), .12f);
        // The foot at 760 lies below the near bank's edge, about 750 here, so the bank laid later
        // hides where the stem ends.
        p.Place(92, 760, 1.75f, () =>
        {
            Plants.Mushroom(p, "#F58A70", "#D9586A", 200);
            Door(p);
        }, .06f);
        p.Place(236, 752, .55f, () => Plants.Mushroom(p, "#FFB25E", "#F08556"));
        p.Place(-330, 740, .9f, () => Plants.Mushroom(p, "#FFB25E", "#F08556"), .1f);
        p.Place(980, 750, .8f, () => Plants.Mushroom(p, "#F58A70", "#D9586A"), .1f);

        var near = new Ridge((-20, 730), (200, 770), (460, 800), (740, 700));
        p.Lay(near.Land(), p.Tone(.5f), Hex.Mix(p.Tone(.46f), p.Ink.Glade, .4f), 720, 1060, 4);
        Plants.Grass(p, near, p.Tone(.75f), 14, 300);
        // Starts beside the door at 92, 760 and swells from 22 to 120 on the way down, so it seems
        // to come nearer.
        Paths.Ribbon(p, Hex.Mix(p.Tone(.2f), p.Ink.Glade, .6f), (104, 748, 22), (190, 830, 34), (350, 920, 48), (400, 1060, 72),
            (330, 1290, 120));
        p.Place(610, 980, .9f, () => Plants.Mushroom(p, "#F58A70", "#D9586A"));
        p.Place(516, 1010, .5f, () => Plants.Mushroom(p, "#FFB25E", "#F08556"));
        p.Place(-620, 1020, 2.1f, () => Plants.Mushroom(p, "#FFB25E", "#F08556", 200));
        p.Place(-420, 1050, .66f, () => Plants.Mushroom(p, "#F58A70", "#D9586A"));
        p.Place(1310, 980, 2, () =>
        {
            Plants.Mushroom(p, "#F58A70", "#D9586A", 200);
            Door(p);
        });
        p.Place(1120, 1030, .55f, () => Plants.Mushroom(p, "#FFB25E", "#F08556"));
        p.Aside((from, to) => p.Dots(26, from, to, 500, 1160, "#FFF4C4", 9));
        p.Dots(18, 120, 620, 500, 1160, "#FFF4C4", 9);
        Corners.Ferns(p, p.Tone(.8f), p.Tone(.97f));
    }

    private static void Door(Paper p)
    {
        // Ground is at 0: the door reaches 6 below it, and its arch peaks at -56, a radius of 16
        // above -40.
        p.Piece("M-16 6V-40a16 16 0 0 1 32 0V6z", "#A8643F", "#8A4A34");
        p.Fill("M6-18a3 3 0 1 0 6 0a3 3 0 1 0-6 0z", "#FFD772");
        p.Piece(new Pen().Oval(4, -104, 13, 13), "#FFD772", "#FFEDB0");
        p.Line("M4-115V-93M-7-104H15", "#A8643F", 3);
    }
}
