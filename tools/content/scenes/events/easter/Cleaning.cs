/*
 * Paints a room in the middle of a spring clean onto the Paper handed to Draw. Draw lays down wall
 * and floor, then uses Put to place the private parts, each drawn round its own origin and then
 * moved, scaled and turned. Later calls paint over earlier ones, so call order is depth order,
 * both in Draw and inside each part. The class keeps no state; parts fit together only through the
 * positions and scales in Draw.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Easter;

/// <summary>Spring cleaning, with one clean spot to sleep on.</summary>
internal static class Cleaning
{
    public static void Draw(Paper p)
    {
        p.Wall("#E3F1F6", "#FBFAEE", "#CFE6EE");
        // The board rows run from 204 to 226, 254 and 288, getting deeper by 22, 28 and 34, which
        // makes the floor come nearer. The skirting, 196 to 206, goes last to cover the seam with
        // the wall.
        p.Layer("M-10 204H530V330H-10z", "#F0D8B2", "#E2BE8E", 204, 320, 3)
            .Line("M-10 226H530M-10 254H530M-10 288H530M90 204L60 226M220 204V226M350 204L364 226M470 204L500 226M150 226L130 254M310 "
                + "226V254M440 226L460 254M70 254L20 288M240 254V288M400 254L416 288", "#CFA472", 1.5f, .5f)
            .Layer("M-10 196H530V206H-10z", "#FFFFFF", "#F0E6D2", 196, 206, 2);
        p.Put(OpenWindow, 108.1f, 96.2f, .56f);
        p.Line("M176 92C206 84 232 90 240 78S226 62 222 74M170 106C200 104 220 112 240 106", "#FFFFFF", 4, .9f)
            .Put(q => q.Willow("#8CCB68"), 214, 110, .14f, 80)
            .Put(q => q.Willow("#A4D97C"), 206, 74, .12f, 40);

        // all that stood around
        p.Put(q => q.Cut("M-30-26H30V26H-30z", "#E5A868", 2, 3).Fill("M-23-19H23V19H-23z", "#CDEAF2")
            .Fill("M-23 19V8L-8-6 6 8 14 2 23 10V19z", "#8CCB84"), 356, 62, 1, -12)
            .Line("M352 34L340 44M352 34L372 42", "#B98A62", 1.5f);
        p.Shade(440, 226, 130).Put(UpsideDown, 440, 226, .5f);
        p.Shade(436, 223, 26).Put(DustBunny, 436, 223, .3f);
        p.Shade(340, 222, 60).Put(q => q.Books(), 342, 221, .26f).Hidden(338, 191, "#FFCE4A", "#F0785C", 1, 6, .14f);

        p.Shade(274, 248, 90, .12f);
        p.Put(Ladder, 273.8f, 155.9f, .54f);
        p.Put(Broom, 136.3f, 175.9f, .5f, 14);
        p.Shade(196, 290, 110).Put(Tub, 204, 288, .5f);
        // The tub's rim lies at 288 - 104 * .5 = 236 and the sponge reaches past 240, so it has to
        // follow the tub to rest on the foam instead of vanishing behind it.
        p.Put(Sponge, 186.1f, 225.1f, .5f, -6);
        // The highlight has three tenths of the bubble's radius and is shifted up and left by as
        // much: for (226, 224, 6) it sits at (224.2, 222.2) with radius 1.8.
        foreach (var (x, y, r) in new[] { (226f, 224f, 6f), (240f, 210f, 4f), (218f, 208f, 3.4f), (250f, 232f, 3.4f) })
            p.Dot(x, y, r, "#CDEFFA", .8f)
                .Dot(x - r * .3f, y - r * .3f, r * .3f, "#FFFFFF");

        p.Oval(388, 298, 78, 17, "#FFFBEE", .95f).Put(Sparkle, 322, 284, .5f).Put(Sparkle, 458, 282, .6f).Put(Sparkle, 470, 304, .36f);
        // The trail jumps from x 136 to 262 because the tub fills 204 ± 104 * .5, that is 152 to
        // 256. The prints are painted after the tub, so one that overlapped it would show on top
        // of it.
        foreach (var (x, y, t) in new[] { (40f, 282f, 70f), (70f, 296f, 80f), (104f, 292f, 86f), (136f, 306f, 84f), (262f, 300f, 92f),
            (290f, 310f, 84f) })
            p.Put(Paw, x,
                y, .2f, t, opacity: .55f);
        p.Put(Puppy, 387, 281.7f, .56f);
    }

    private static void Sparkle(Paper p) => p.Fill("M0-20L5-5 20 0 5 5 0 20-5 5-20 0-5-5z", "#FFD25A");
    /// <summary>
    /// The toes are h0 segments without length: they show only as the round ends of a stroke 12
    /// wide.
    /// </summary>
    private static void Paw(Paper p) => p.Oval(0, 8, 16, 13, "#A9774E").Line("M-20-8h0M-7-18h0M7-18h0M20-8h0", "#A9774E", 12);

    private static void OpenWindow(Paper p)
    {
        // The view has to match the frame drawn next: 76 + 76 = 152 wide and 88 + 96 = 184 high.
        p.View(-76, -96, 152, 184);
        p.Line("M-76-96H76V88H-76z", "#FFFFFF", 12).Fold("M70-90H82V94H70z", .08f);
        // Multiplying each x by -1 or 1 mirrors one casement to both sides, from the frame at 78
        // out to 128. The outer edge is taller, which makes the panes seem to swing toward the
        // viewer.
        foreach (int side in new[] { -1, 1 })
            p.Fill($"M{side * 78}-98L{side * 128}-114V106L{side * 78} 90z", "#D9F0F8", .85f)
                .Line($"M{side * 78}-98L{side * 128}-114V106L{side * 78} 90zM{side * 78}-4H{side * 128}", "#FFFFFF", 9)
                .Line($"M{side * 78}-98L{side * 128}-114V106L{side * 78} 90z", "#DCCBA6", 1.5f);
        p.Cut("M-92 90H92V104H-92z", "#FFFFFF", 4, 2);
    }

    private static void Broom(Paper p) => p
        .Line("M0-112V44", "#A9714B", 11).Line("M-1-114V42", "#E5B27A", 8)
        .Cut("M-16 36H16C22 60 36 84 46 108 16 118-16 118-46 108-36 84-22 60-16 36z", "#F5C04E", 4)
        .Fold("M4 36H16C22 60 36 84 46 108 32 113 18 115 4 115z", .2f)
        .Line("M-8 62L-24 104M0 62V108M8 62L24 104M-16 74L-38 102M16 74L38 102", "#C98A2C", 4, .7f).Line("M-18 48H18", "#E8554A", 9);

    /// <summary>
    /// Water and foam come first so that the tub's front wall hides their lower part. The wall's
    /// top edge dips to (-104 - 3 * 78 - 3 * 78 - 104) / 8 = -84.5 in the middle, which is why the
    /// shaded half starts at -85. The last line retraces that edge as the rim.
    /// </summary>
    private static void Tub(Paper p) => p
        .Oval(0, -104, 104, 20, "#CDE8F2").Oval(0, -101, 92, 14, "#9AD4EA")
        .Cut(new Pen().Puff(26, -108, 58, 16, 9).ToString(), "#FFFFFF", 2)
        .Cut("M-104-104C-90-78 90-78 104-104L86-12C84-4 76 0 66 0H-66C-76 0-84-4-86-12z", "#8DB6CC", 4)
        .Fold("M10-85C50-85 96-90 104-104L86-12C84-4 76 0 66 0H10z", .22f)
        .Line("M-98-66C-50-46 50-46 98-66M-90-26C-46-8 46-8 90-26", "#5F8EA8", 6, .6f)
        .Line("M-104-104C-90-78 90-78 104-104", "#C6DFEA", 9);

    private static void Sponge(Paper p) => p
        .Cut("M-54-22C-40-30 40-30 54-22 62-10 62 14 54 24 40 32-40 32-54 24-62 14-62-10-54-22z", "#FFD24A", 6, 2)
        .Fill("M-58 4C-30 12 30 12 58 4 60 12 58 20 54 24 40 32-40 32-54 24-58 20-60 12-58 4z", "#7CC455")
        .Line("M-34-10h0M4-14h0M36-8h0", "#DE9A24", 11).Line("M-14-4h0M20-2h0M-44-2h0M-18-18h0M24-18h0", "#DE9A24", 7)
        .Cut(new Pen().Puff(-34, 30, 22, 10, 7).ToString(), "#FFFFFF", 1).Cut(new Pen().Puff(20, 32, 28, 10, 8).ToString(), "#FFFFFF", 1);

    private static void Ladder(Paper p)
    {
        p.Line("M-14-130L-50 156M18-130L62 146", "#B5784C", 9).Line("M22-20H40M26 40H50M-6 100H54", "#B5784C", 6);
        // The second pass is the same frame raised by 4 and 2 thinner, leaving 5 units of the dark
        // pass visible below each rung as its thickness. Move both paths together.
        p.Line("M-28-128L-62 162M16-128L24 162M-33-84H17M-39-34H19M-45 16H20M-51 66H21M-57 116H23", "#A9683C", 13)
            .Line("M-28-132L-62 158M16-132L24 158M-33-88H17M-39-38H19M-45 12H20M-51 62H21M-57 112H23", "#F0B878", 11);
        p.Cut("M-40-140H32V-126H-40z", "#F7C88E", 4);
        // the duster lies on top
        p.Line("M0-150L62-166", "#8E6CD6", 9).Line("M64-167h0", "#6E4CB8", 13);
        // Feathers are listed from the outer pair inward, so the larger, paler middle ones land on
        // top. With the added 4, the outer angles -152 and -52 become -148 and -48, and the fan
        // centres on -98, away from the handle.
        foreach (var (t, k, c) in new[] { (-152, .8f, "#F5849F"), (-52, .8f, "#F5849F"), (-132, 1, "#F79AB0"), (-72, 1, "#F79AB0"),
            (-112, 1.1f, "#FFC0CE"),
            (-92, 1.14f, "#FFD3DC") })
            p.Put(q => q.Cut("M0 0C-12-16-16-48-4-66 2-60 8-62 10-56 14-36 12-14 0 0z", c, 1).Line("M0-6L1-50", "#FFFFFF", 2.5f, .6f), 4,
                -150, k, t + 4);
    }

    /// <summary>A table with its chair on top, legs up.</summary>
    private static void UpsideDown(Paper p) => p
        .Line("M-90-112V0M90-112V0", "#C69A74", 13).Cut("M-120-126H120V-108H-120z", "#E5BE94", 4)
        .Line("M-44-148V-236M44-148V-236M-30-152V-220M30-152V-220", "#8FBFA6", 10).Line("M-44-196H44", "#8FBFA6", 7)
        .Cut("M-56-160H56V-142H-56z", "#A9D6BC", 4)
        .Line("M-46-140V-132M46-140V-132", "#8FBFA6", 10);

    private static void DustBunny(Paper p) => p
        .Line("M-10-46L-16-70M10-46L18-68", "#C3BCC0", 13).Cut(new Pen().Puff(0, -24, 34, 26, 11).ToString(), "#CFC8CC", 3).Eye(-11, -26, 5)
        .Eye(11, -26, 5)
        .Line("M-5-14Q0-9 5-14", "#6E666C", 3.5f);

    /// <summary>
    /// Tail, body and paws precede the head, so the head rests on the front paws; ears and face
    /// then go over the head.
    /// </summary>
    private static void Puppy(Paper p) => p
        .Line("M74 22C96 18 100-2 88-12", "#D99A62", 13)
        .Cut("M-60 40C-66-4-20-38 26-34 72-30 94 6 84 40 70 48-50 48-60 40z", "#E9B27C", 4)
        .Fold("M26-34C72-30 94 6 84 40 76 44 50 46 20 46 60 30 62-10 26-34z", .22f)
        .Cut("M30-33C50-32 66-22 74-8 62 4 40 2 32-12 28-20 28-28 30-33z", "#A9714B")
        .Cut("M30 44C30 30 62 28 78 34 84 38 82 46 76 46H36z", "#F5CFA4", 2).Cut("M-96 46C-100 34-70 30-54 36L-44 46z", "#F5CFA4", 2)
        .Cut("M-88 10C-90-18-66-34-40-34-12-34 8-16 6 10 4 34-18 42-42 42S-86 34-88 10z", "#F3C493", 4)
        .Fill("M-50-34C-44-10-40 0-42 14-52 20-70 16-70 30-62 40-50 42-42 42-18 42 4 34 6 10 8-16-12-34-40-34z", "#F7D2A8", .6f)
        .Cut("M-72-26C-94-30-104-6-98 18-92 30-78 24-78 8-78-6-66-12-72-26zM-10-28C12-34 26-10 22 14 18 28 2 24 0 8-2-6-14-12-10-28z",
            "#A9714B", 3)
        .Oval(-42, 24, 23, 15, "#FFF6E6").Fill("M-50 13C-46 9-38 9-34 13-34 20-38 22-42 22S-50 20-50 13z", "#3A241C")
        .Line("M-66-2Q-59 5-52-2M-32-2Q-25 5-18-2M-50 28Q-46 33-42 28Q-38 33-34 28", "#3A241C", 4.5f)
        .Oval(-66, 14, 7, 5, "#F58F7C", .5f).Oval(-18, 14, 7, 5, "#F58F7C", .5f);
}
