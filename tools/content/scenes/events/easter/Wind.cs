/*
 * Draws a windy hill: a cloud like a hare, a bent tree losing leaves, and a mouse flying a kite
 * beside a scooter. Draw paints from the sky to the daffodils in front and uses Put to place,
 * scale and turn the pieces drawn by the private methods. The kite, its string, its tail and the
 * mouse are separate shapes that meet only because their numbers agree. RabbitCloud and Daffodil
 * also build path text with a Pen, which gathers puffs before the result goes to Cut.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Easter;

/// <summary>A hill on a windy day. One hat is already gone.</summary>
internal static class Wind
{
    public static void Draw(Paper p)
    {
        p.Air("#8FD0EE", "#F9FBE6", 200).Glow(250, 80, 220, "#FFFFFF", .7f);
        p.Put(q => q.Cloud("#FFFFFF"), 470, 60, .24f, opacity: .7f).Put(q => q.Cloud("#FFFFFF"), 250, 38, .18f, opacity: .7f);
        p.Put(RabbitCloud, 97, 104, .5f);
        p.Hill("#CFEDB8", "#B6E2A0", 176, 186, 190, 180, 168, 160);
        p.Hill("#BBE598", "#95D27C", 222, 206, 196, 196, 206, 216);
        // One gust, a long curl with a shorter stroke below it, is drawn four times. It is about
        // 300 units wide, so the first, at scale .34, runs from 268 to roughly 370.
        foreach (var (x, y, k,
            o) in new[] { (268f, 150f, .34f, .9f), (420f, 150f, .3f, .9f), (10f, 160f, .3f, .8f), (196f, 262f, .3f, .7f) })
            p.Put(q => q.Line("M0 0C80-20 150-20 210 0S300 0 296-36 240-60 236-30 262-10 270-24M40 26C100 14 150 16 200 30", "#FFFFFF", 8),
                x, y, k, opacity: o);
        p.Put(BentTree, 191, 141, .6f);
        // The loose leaves start at x 256, just beyond the crown, whose right side reaches about
        // 191 + 94 * .6 = 247. If the tree moves, they have to move too.
        foreach (var (x, y, t) in new[] { (262f, 106f, 60f), (284f, 128f, 100f), (300f, 98f, 80f), (256f, 150f, 120f), (322f, 140f, 70f) })
            p.Put(q => q.Willow("#84C860"),
                x, y, .13f, t);

        // the kite, its string and the long tail
        p.Line("M350 92C334 130 316 170 299 214", "#FFFFFF", 1.8f);
        // The tail begins at (374, 96), a point that lies under the tilted kite near its lower
        // tip, so the kite drawn later hides the start.
        p.Line("M374 96C396 104 400 122 420 120S446 98 464 108 478 132 500 128", "#F0664B", 2.5f);
        // The bows are placed by eye on the curve of the tail and carry their own angles; nothing
        // ties them to that path if it is changed.
        foreach (var (x, y, t, c) in new[] { (399f, 112f, 60f, "#FFC648"), (428f, 116f, -30f, "#6CC0EC"), (458f, 104f, 30f, "#FFC648"),
            (484f, 130f, 20f, "#F58FA8") })
            p.Put(q => q.Cut("M0 0L-44-24V24zM0 0L44-24V24z", c).Fold("M0 0L44-24V24z"), x, y, .18f, t);
        // The raised paw ends at about (298 + 4 * .44, 222 - 24 * .44), or (300, 211), and covers
        // the lower end of the string at (299, 214). Mouse and string therefore have to move
        // together, with the mouse drawn second.
        p.Put(Mouse, 298, 222, .44f);
        p.Put(Kite, 356, 81, .54f, -38);

        // The angle of -16 puts the scooter on a slope: its wheels are 102 apart, so the right one
        // ends 102 * sin 16 * .54, about 15, higher than the left. The tufts come next because
        // they stand in front of the wheels.
        p.Put(Scooter, 382.9f, 206.1f, .54f, -16);
        p.Tufts("#83CB6C", (346, 240, .16f), (372, 244, .14f), (404, 238, .17f), (428, 234, .15f));
        p.Put(Hat, 232, 232, .4f, 24).Hidden(474, 236, "#FFCE4A", "#F0785C", 2, 20, .14f)
            .Tufts("#83CB6C", (466, 240, .12f), (484, 240, .13f));
        p.Hill("#A2DA80", "#7CC66C", 258, 268, 282, 292, 290, 276);
        p.Specks("#FFFFFF", 2.8f, 236, 298, 286, 306, 350, 304, 420, 300, 490, 296, 30, 284);
        p.Put(q => q.Put(Daffodil, 0, 0), 58, 304, .36f, 10).Put(q => q.Put(Daffodil, 0, 0), 196, 308, .32f, 12);
        p.Put(Daffodil, 139, 280, .56f, 4);
        p.Tufts("#6DBA5C", (112, 324, .2f), (138, 324, .2f), (164, 326, .2f), (20, 318, .2f), (500, 320, .22f), (440, 324, .16f));
    }

    /// <summary>A hare that the wind has made.</summary>
    private static void RabbitCloud(Paper p)
    {
        var all = new Pen().Puff(16, 12, 60, 30, 9, .2f).Puff(-58, -4, 29, 24, 8).Puff(78, 8, 17, 14, 6);
        const string ears = "M-58-14C-56-34-26-56-4-54 6-46-14-24-40-10zM-66-16C-74-36-62-62-46-62-36-54-38-30-50-12z";
        // Joining the Pen to the strings gives one path of puffs, ears and a flat-bottomed body,
        // and one Cut paints it, so that the parts read as a single cloud. The face and ear
        // strokes have to follow, or the white would cover them.
        p.Cut(all + ears + "M92 14C92 30 82 41 66 41H-54C-70 41-86 28-84 2z", "#FFFFFF", 5)
            .Line("M-50-26C-40-38-26-46-14-47M-58-28C-60-40-56-50-49-54", "#D3E8F2", 5)
            .Line("M-30 20C-24 8-8 4 4 10M34 0C42-6 54-4 58 4", "#D9ECF5", 5).Dot(-66, -6, 4.5f, "#8FB8CC")
            .Line("M-86 4H-82", "#F5B4B4", 6);
    }

    private static void BentTree(Paper p)
    {
        p.Cut("M-58 96C-46 60-40 30-18-4L-2 6C-22 34-28 62-26 96-34 102-50 102-58 96z", "#A9775A", 3)
            .Line("M-20 16C-2 0 14-4 30-6", "#A9775A", 9);
        const string crown = "M-58-8C-74-34-52-62-26-60-14-86 28-90 44-70 66-78 92-60 84-44 98-38 92-18 74-20 66-2 38 4 22-8 4 10-36 "
            + "14-58-8z";
        // The crown goes over the top of the trunk and hides where it ends. The Fold repeats the
        // crown's outline from (44, -70) round to (22, -8) and then returns by a curve of its own,
        // so edits to that side belong in both.
        p.Cut(crown, "#8CCF6C", 5, 4).Fold("M44-70C66-78 92-60 84-44 98-38 92-18 74-20 66-2 38 4 22-8 44-20 54-44 44-70z", .2f)
            .Line("M-30-34C-16-42 2-44 16-40M-14-14C0-22 16-24 30-20M28-54C40-58 50-58 60-54", "#63AE4C", 5, .6f)
            .Shine("M-50-32C-46-44-38-48-28-49", 6, .5f);
    }

    /// <summary>
    /// The red sheet is painted whole and yellow then fills two opposite quarters, upper left and
    /// lower right. All quarters meet at (0, -10), where the two spars cross and cover the seams.
    /// </summary>
    private static void Kite(Paper p) => p
        .Cut("M0-64L-44-10 0 60 44-10z", "#F0664B", 4, 4).Fill("M0-64V-10H-44zM0 60V-10H44z", "#FFC648").Fold("M0-64L44-10 0 60z", .16f)
        .Line("M0-64V60M-44-10H44", "#B5443A", 3.5f, .6f).Shine("M-8-46L-28-22", 5, .6f);

    /// <summary>
    /// Wheels come after the deck, and the mudguard after the wheels, since it curves over the rear
    /// one.
    /// </summary>
    private static void Scooter(Paper p) => p
        .Line("M46 34L30-30", "#8FA6B4", 9).Line("M44 30L29-32", "#D3E0E6", 4).Line("M8-32L52-38", "#E8554A", 11)
        .Line("M20-34L40-36", "#C6D6DE", 8)
        .Cut("M-56 26H34L44 14 52 20 40 38H-56C-62 38-62 26-56 26z", "#3FA9D8", 4).Line("M-46 30H20", "#BFE6F5", 3.5f)
        .Dot(-52, 46, 15, "#4A3E42").Dot(-52, 46, 7, "#FFD25A").Dot(50, 46, 15, "#4A3E42").Dot(50, 46, 7, "#FFD25A")
        .Line("M-64 28C-58 24-48 24-42 28", "#2F86B4", 5);

    /// <summary>Holds on to the string of the kite, and has lost its hat.</summary>
    private static void Mouse(Paper p) => p
        .Line("M30 22C52 20 56 38 76 30", "#D9A0A0", 5).Line("M14 34L26 52M0 36L6 56", "#A996A6", 8)
        .Cut("M-18 10C-16-6 8-8 22 6 34 18 32 38 12 40-8 40-20 28-18 10z", "#B9A8B8", 3).Line("M-6 12L4-24", "#B9A8B8", 8)
        .Dot(14, -24, 13, "#A996A6").Dot(14, -24, 8, "#F5B8C0")
        .Cut("M-38-2C-34-20-16-30 0-28 16-26 20-10 12 2 4 12-14 12-24 6-32 4-38 2-38-2z", "#C6B6C4", 2)
        .Dot(-8, -32, 13, "#B9A8B8").Dot(-8, -32, 8, "#F9C6CC")
        .Dot(-38, -2, 4.5f, "#F0788C").Eye(-16, -10, 4.5f);

    private static void Hat(Paper p) => p
        .Cut("M-56 14C-56 2 56 2 56 14 56 26-56 26-56 14z", "#F3D08A", 3).Cut("M-30 12C-34-30 34-30 30 12 16 18-16 18-30 12z", "#F9DDA0", 2)
        .Line("M-30 8C-14 14 14 14 30 8", "#E8695A", 8);

    private static void Daffodil(Paper p)
    {
        p.Line("M0 6C2 30 0 48 0 70", "#5FA84E", 8)
            .Cut("M0 68C-30 50-44 26-42 0-24 18-6 42 0 68zM2 68C24 52 46 34 48 8 28 22 8 44 2 68z", "#6DB957", 2);
        // A petal is drawn upright with its root at zero, so turning it swings it about the root.
        // Six steps of 60, from 0 to 300, close the ring around (0, -14).
        for (int i = 0; i < 6; i++)
            p.Put(q => q.Cut("M0 0C-24-14-22-42 0-54 22-42 24-14 0 0z", "#FFDF4E").Fold("M0 0C24-14 22-42 0-54z", .16f), 0, -14, 1, i * 60);
        // The trumpet uses the same centre as the petals, (0, -14), and comes after them to cover
        // the point where their roots meet.
        p.Cut(new Pen().Puff(0, -14, 22, 21, 10).ToString(), "#FF9E2C", 3).Dot(0, -13, 13, "#D9701A").Dot(0, -11, 8, "#F5A83C")
            .Shine("M-14-24C-11-29-7-31-2-32", 4, .7f);
    }
}
