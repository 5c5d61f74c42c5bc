/*
 * Composes a mountain lake by laying the peaks and the wooded bank first, then the water over
 * their feet, then the peaks once more, upside down, as a reflection. Boats, an islet in the left
 * wing and the jetty follow, with the reeds in front. The reflection has to come after the water,
 * or the water would hide it.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Still water under snowy mountains; a rowing boat has left the jetty.</summary>
internal static class Lake
{
    /// <summary>
    /// Both calls to Mountains.Snowy read this table, so a change to a peak reaches its reflection
    /// too.
    /// </summary>
    private static readonly (float x, float height, float half)[] Peaks =
    [
        (-60, 100, 300), (160, 200, 190), (400, 130, 250), (600, 230, 190), (780, 150, 260),
        (-860, 170, 240), (-560, 300, 280), (-310, 180, 210), (1060, 120, 220), (1300, 250, 250), (1560, 170, 230),
    ];

    public static void Lay(Paper p)
    {
        p.Sky(440);
        p.Sun(250, 190, 50);
        p.Cloud(590, 130, 1.1f);
        p.Cloud(90, 160, .8f);
        p.CloudsAside();
        const float shore = 446;
        Mountains.Snowy(p, shore, 1, Peaks);

        // far shore: woods on both sides, open water between
        var bank = new Ridge((-20, 420), (150, 432), (300, 450), (430, 452), (560, 438), (740, 416));
        // The range 215 to 505 stays free of trees and leaves the open stretch between the woods.
        Trees.Hill(p, bank, Trees.Pine, 92, 27, (215, 505), Hex.Mix(p.Tone(.4f), "#6FBF8A", .6f), p.Tone(.3f), 330, 466, 2);

        p.Fill(Panorama.Band(shore + 6),
            p.Fade(Hex.Mix(p.Ink.SkyLow, p.Ink.SkyTop, .35f), Hex.Mix(p.Ink.SkyTop, p.Tone(.6f), .5f), shore, 1180));
        Mountains.Snowy(p, shore + 8, -1, Peaks);
        p.Glints(40, 680, 470, 1120, 34);
        p.Place(600, 486, .5f, () => Travellers.SailBoat(p), .15f);
        p.Aside((from, to) => p.Glints(from, to, 470, 1120, 40));
        p.Place(1130, 700, 1.25f, () => Travellers.SailBoat(p), flip: true);
        Islet(p);

        p.Place(456, 760, 1.25f, () => Travellers.RowingBoat(p));
        Jetty(p);
        Corners.Reeds(p, p.Tone(.74f), p.Tone(.92f), "#A8683F");
    }

    private static void Islet(Paper p)
    {
        Cut islet = new();
        islet.Edge.M(-660, 720).Q(-560, 650, -440, 654).Q(-320, 660, -230, 720).Q(-440, 748, -660, 720).Z();
        // The pines join the cut of the land, so the islet is laid as one piece. Their feet lie
        // inside its outline.
        foreach (var (x, y, height) in new[] { (-550f, 690f, 150f), (-470, 676, 240), (-390, 680, 190), (-320, 700, 110) })
            Trees.Pine(islet, x, y, height);
        p.Fill(new Pen().Oval(-445, 734, 250, 26), p.Ink.Light, .4f);
        p.Lay(islet, Hex.Mix(p.Tone(.6f), "#4FA070", .6f), Hex.Mix(p.Tone(.5f), p.Ink.Glade, .4f), 440, 740);
    }

    private static void Jetty(Paper p)
    {
        p.Line("M196 850V930M300 850V930M150 960V1080M306 960V1080", "#8A5E44", 16);
        p.Piece("M176 850H318L330 1290H60z", "#DDAE78", "#B98253");
        var gaps = new Pen();
        // Gaps between planks start at 24 and grow by 8%: y 874, 898, 923.9. The factors .264 and
        // .027 are the slopes of the deck's left and right sides, so the lines end on its edges.
        for (float y = 874, step = 24; y < 1290; y += step, step *= 1.08f)
            gaps.M(176 - (y - 850) * .264f, y).L(318 + (y - 850) * .027f, y);
        p.Line(gaps, "#8A5E44", 4, .55f);
    }
}
