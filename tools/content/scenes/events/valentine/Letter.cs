/*
 * Paints a writing desk under an evening window onto the given Paper, with a half-written page, a
 * lamp, a mug and a chair pushed back. Draw works from the wall forward: stripes, window, shelf,
 * desk, the things on it and last the chair, so a later shape covers an earlier one. Larger props
 * are private methods that draw around their own 0,0 and are set down by Put at a fraction of
 * their size. There is no state besides the Paper.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>A desk at dusk: somebody has just gone to find an envelope.</summary>
internal static class Letter
{
    public static void Draw(Paper p)
    {
        p.Air("#F6D3C0", "#FFEBD3", 170);
        // Stripes stand at 322, 348 and so on up to 504. They end at 160, a little below the
        // desk's back edge at 158, so the desk painted later hides their ends.
        for (int x = 322; x < 520; x += 26)
            p.Line($"M{x} 0V160", "#FFF7E8", 7, .4f);

        // the window, evening outside
        const string pane = "M64-10H296V138H64z";
        // The same path fills the window and then bounds the view inside it. The hills outside run
        // from 40 to 320, wider than the glass at 64 to 296, and would spill onto the wall without
        // Inside.
        p.Fill(pane, "#F9C9B6")
            .Inside(pane, q => q.Air("#B4A8E6", "#FFD9BE", 120).Glow(250, 120, 120, "#FFF3C4", .95f).Dot(250, 116, 18, "#FFF6D4")
            .Fill("M40 112Q110 76 180 108T320 100V160H40z", "#CDA4C4").Fill("M40 130Q140 104 220 126T320 120V160H40z", "#B389B4")
            .Put(r => r.Cut("M-30 0V-40L0-66 30-40V0z", "#FFE3C2").Fill("M-40-36L0-72 40-36z", "#C76C70")
                .Fill("M-12-30H12V-8H-12z", "#FFC24A"), 212, 122, .42f)
            .Dot(100, 24, 2, "#FFFDE8").Dot(136, 50, 1.5f, "#FFFDE8").Dot(208, 20, 1.8f, "#FFFDE8").Dot(270, 40, 1.5f, "#FFFDE8")
                .Dot(84, 62, 1.4f, "#FFFDE8"));
        // Bars and frame follow the view, so that they cross it and cover its cut edge.
        p.Line("M180-4V138M64 56H296", "#FFF6E6", 6).Line("M64-4V140H296V-4", "#FFF6E6", 10).Cut("M50 138H310V148H50z", "#FFFAF0", 4, 5);
        p.Cut("M26-10H92C88 50 70 96 34 146 22 100 22 40 26-10z", "#F0907C", 3, 8)
            .Line("M52-10C50 40 44 84 36 126M72-10C68 40 58 78 44 116", "#D66C62", 3, .45f);

        // a shelf with books and a plant
        p.Put(q => q.Books(), 458, 62, .32f).Cut("M410 62H530V70H410z", "#D9986A", 3, 5)
            .Put(q => q.Cut("M-30-44H30L22 0H-22z", "#FFF3DE", 4), 500, 62, .5f);
        // Three leaves grow from one point in the pot. The nearly upright one is last and lies
        // over the two spread ones.
        foreach (var (t, c) in new[] { (-50, "#7DBB66"), (40, "#7DBB66"), (-8, "#93CC74") })
            p.Put(q => q.Leaf(c), 500, 42, .32f, t);

        // the desk
        p.Layer("M-10 158H530V330H-10z", "#F4C894", "#E2A56E", 158, 300, 10).Fill("M-10 158H530V163H-10z", "#FFE3B8")
            .Line("M-10 206H130M180 216H520M-10 262H90M150 268H420", "#D3935C", 2, .35f);
        // Lamplight falls on the desk before anything is put there, so it brightens the wood and
        // not the paper or the mug.
        p.Glow(165, 150, 130, "#FFF3B8", .9f);
        // The foot at 198 lands on 119 + 45.5 = 164.5, right on the shadow at 165. Pencil and mug
        // also get their shadow first.
        p.Oval(166, 165, 30, 5, "#8A5438", .3f).Put(Lamp, 165, 119, .23f);
        p.Put(Page, 280, 178, .5f);
        p.Oval(312, 245, 58, 5, "#8A5438", .22f).Put(Pencil, 310, 237, .25f, 5);
        // This one is pinned to the wall: even tilted by 4 its lowest corner stays near 157, above
        // the desk's edge at 158. It gets no shadow on the desk for that reason.
        p.Put(Photo, 360, 131, .25f, 4);
        p.Oval(412, 222, 30, 6, "#8A5438", .3f).Put(Mug, 410, 198, .25f);

        // first tries, and glasses left behind
        foreach (var (x, y, k, t) in new[] { (76f, 226f, 1f, 0f), (112f, 258f, .8f, 70f), (478f, 282f, .9f, 30f) })
            p.Put(q => q.Cut("M-18-2L-12-16 2-19 15-12 19 2 12 15-3 18-15 11z", "#FFFDF4", 3, 4)
                .Line("M-10-8L0-2 10-10M0-2L-4 12M4 4L12 6", "#D9C4A4", 2, .8f), x, y, k, t);
        // Both lenses are closed from two half arcs, since a single arc cannot return to its own
        // start.
        p.Put(q => q.Line("M-34 0a15 13 0 0 1 30 0a15 13 0 0 1-30 0zM8 0a15 13 0 0 1 30 0a15 13 0 0 1-30 0zM-4-2Q2-7 "
            + "8-2M-34-2L-46-14M38-2L48-14", "#A8583E", 3.5f), 204, 284, .8f, -8);
        p.Mark(112, 256, 7, "#F0907C", .8f);

        // the chair, pushed back in a hurry
        p.Cut("M286 340V300Q286 284 304 284H408Q426 284 426 300V340H410V308Q410 300 402 300H310Q302 300 302 308V340z", "#B9724E", 3, 6)
            .Cut("M330 300H340V340H330zM372 300H382V340H372z", "#B9724E")
            .Cut("M300 280C316 274 348 276 360 280L366 340H294z", "#8F83D0", 3, 5)
            .Line("M298 296C318 290 344 292 362 296M296 312C318 306 346 308 364 312", "#D5CEF6", 4, .9f);
    }

    /// <summary>
    /// The glow lies over the stand but under the shade, so the shade keeps its clean colour. The
    /// stem runs up to 30, and the shade, which reaches down to 62, hides its end.
    /// </summary>
    private static void Lamp(Paper p) => p
        .Cut("M-74 190C-74 164 74 164 74 190Q74 198 66 198H-66Q-74 198-74 190z", "#3FA39A", 6).Line("M0 170V30", "#3FA39A", 16)
        .Glow(0, 0, 250, "#FFF0A4", .6f)
        .Cut("M-56-112H56L116 48Q60 62 0 62T-116 48z", "#FFC64A", 6, 6).Fill("M-46-112H20L44 60Q20 62 0 62T-80 54z", "#FFF0B0", .7f)
        .Line("M-116 48Q-60 62 0 62T116 48", "#FFF9DC", 9).Line("M70 62V104", "#B4763C", 5).Dot(70, 108, 9, "#F0664B");

    /// <summary>Half written.</summary>
    private static void Page(Paper p) => p
        .Cut("M-88-44L84-50 104 36-104 44z", "#FFFEF8", 3, 8).Fold("M-10 40L-4-47 84-50 104 36z", .06f)
        .Line("M-74-30L-20-32", "#E25566", 5).Line("M-78-16L66-20M-82-3L72-8M-85 11L4 8", "#8C86B8", 4, .75f).Mark(-6, -33, 11, "#E25566");

    /// <summary>
    /// Wood and lead taper to the same tip at 216. At x 190 the wood is 22 * 26 / 66 = 8.7 high to
    /// either side, which is why the lead starts at 9; a new tip length needs a new value there.
    /// </summary>
    private static void Pencil(Paper p) => p
        .Cut("M-190-22H150L216 0 150 22H-190z", "#FFC23C", 6, 6).Fill("M-190 4H150L216 0 150 22H-190z", "#E08A1C", .55f)
        .Fill("M150-22L216 0 150 22C158 8 158-8 150-22z", "#FBE3BC").Fill("M190-9L216 0 190 9z", "#4A3A44")
        .Cut("M-190-22H-160V22H-190z", "#C9D3D8")
        .Fill("M-236-14Q-232-24-222-20-214-28-204-22H-190V22H-206Q-212 14-220 22-230 22-230 12-238 4-230-2-240-6-236-14z", "#F2828E")
        .Line("M-150-10l12 6M-134 2l12 7M-120-12l12 6", "#B4701C", 6).Shine("M-100-13H110", 6, .7f);

    /// <summary>Two friends who cannot stop laughing.</summary>
    private static void Photo(Paper p) => p
        .Cut("M-92-88H92V98H-92z", "#FFFFFF", 6, 10).Fill("M-78-74H78V62H-78z", "#9AD8E8").Fill("M-78 34Q0 14 78 34V62H-78z", "#8CCB7C")
        .Inside("M-78-74H78V62H-78z", q => q
            .Fill("M-80 70C-80 26 2 26 2 70zM0 70C0 30 76 30 76 70z", "#F0664B").Fill("M4 70C4 30 78 30 78 70z", "#FFC23C")
            .Put(r => r.Head("#F6C39C", Friends.Hair.Bob, "#C9632F", laughing: true), -36, 4, .8f, 10)
            .Put(r => r.Head("#A86B48", Friends.Hair.Curls, "#4A2E2A", laughing: true), 36, 0, .8f, -9))
        .Dot(0, -84, 15, "#C93A4E").Dot(0, -88, 13, "#F0566A").Dot(-4, -92, 4, "#FFD0D0");

    /// <summary>
    /// The handle is painted before the body, which hides both of its ends. The rim oval is 78 wide
    /// to either side like the body's top, and the drink inside it is 64.
    /// </summary>
    private static void Mug(Paper p) => p
        .Line("M-22-116C-40-140 0-160-18-190M22-112C4-136 44-158 24-186", "#FFFFFF", 11, .6f)
        .Line("M64-50C124-62 126 34 56 30", "#2F8F94", 20)
        .Cut("M-78-82H78L68 76Q66 94 48 94H-48Q-66 94-68 76z", "#45B3AE", 7, 6).Fold("M8-82H78L68 76Q66 94 48 94H8z", .28f)
        .Oval(0, -82, 78, 17, "#D5F2EC").Oval(0, -80, 64, 11, "#9A5A34")
        .Line("M-66-30H66M-62 46H62", "#FFF3DA", 9, .9f).Shine("M-56-52L-52-4", 9, .6f);
}
