namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Still water under snowy mountains; a rowing boat has left the jetty.</summary>
internal static class Lake
{
    public static void Lay(Paper p)
    {
        p.Sky(440);
        p.Sun(250, 190, 50);
        p.Cloud(590, 130, 1.1f);
        p.Cloud(90, 160, .8f);
        const float shore = 446;
        Mountains.Snowy(p, shore, 1, (-60, 100, 300), (160, 200, 190), (400, 130, 250), (600, 230, 190), (780, 150, 260));

        // far shore: woods on both sides, open water between
        var bank = new Ridge((-20, 420), (150, 432), (300, 450), (430, 452), (560, 438), (740, 416));
        Trees.Hill(p, bank, Trees.Pine, 92, 27, (215, 505), Hex.Mix(p.Tone(.4f), "#6FBF8A", .6f), p.Tone(.3f), 330, 466, 2);

        p.Fill($"M0 {shore + 6}h720V1280H0z",
            p.Fade(Hex.Mix(p.Ink.SkyLow, p.Ink.SkyTop, .35f), Hex.Mix(p.Ink.SkyTop, p.Tone(.6f), .5f), shore, 1180));
        Mountains.Snowy(p, shore + 8, -1, (-60, 100, 300), (160, 200, 190), (400, 130, 250), (600, 230, 190), (780, 150, 260));
        p.Glints(40, 680, 470, 1120, 34);
        p.Place(600, 486, .5f, () => Travellers.SailBoat(p), .15f);

        p.Place(456, 760, 1.25f, () => Travellers.RowingBoat(p));
        Jetty(p);
        Corners.Reeds(p, p.Tone(.74f), p.Tone(.92f), "#A8683F");
    }

    private static void Jetty(Paper p)
    {
        p.Line("M196 850V930M300 850V930M150 960V1080M306 960V1080", "#8A5E44", 16);
        p.Piece("M176 850H318L330 1290H60z", "#DDAE78", "#B98253");
        var gaps = new Pen();
        for (float y = 874, step = 24; y < 1290; y += step, step *= 1.08f)
            gaps.M(176 - (y - 850) * .264f, y).L(318 + (y - 850) * .027f, y);
        p.Line(gaps, "#8A5E44", 4, .55f);
    }
}
