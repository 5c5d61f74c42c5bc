/*
 * Draws the figures that scenes share, as extension methods that add shapes to the Paper they are
 * given. Later shapes cover earlier ones, so each figure is built from back to front and the order
 * of the calls is part of the drawing. Head is centred on its own origin, and Guest sets it on a
 * body by Put with a place and a scale. Hand takes the thing it holds as a callback, because that
 * has to be painted between two of its own layers.
 */
using Lexiglade.Content.Scenes.Seasons;
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Events;

/// <summary>The people and animals in the pictures. Standing and sitting figures have their feet on 0,0. Four units make a pixel.</summary>
internal static class Friends
{
    /// <summary>
    /// Head tests the style twice, once for hair behind the face and once for hair in front. A new
    /// member without a branch there would simply come out with no hair.
    /// </summary>
    public enum Hair { Short, Bob, Bun, Curls, Bald }

    /// <summary>A head around 0,0, about 100 high.</summary>
    public static void Head(this Paper p, string skin, Hair style, string hair, bool laughing = false, bool glasses = false)
    {
        // Bob, Bun and Curls have a part behind the head, so it is painted before ears and face.
        // The bob reaches below the chin at y 48 and stays visible there; the foot of the bun
        // disappears under the front hair.
        if (style == Hair.Bob)
            p.Cut("M-52 4C-56-66 56-66 52 4L56 46C40 58-40 58-56 46z", Deep(hair, .2f));
        if (style == Hair.Bun)
            p.Cut("M-24-52C-24-84 24-84 24-52 24-36-24-36-24-52z", Deep(hair, .15f));
        if (style == Hair.Curls)
            p.Cut(new Pen().Puff(0, -10, 50, 46, 10).ToString(), hair);
        // The ears sit at x -42 and 42, just where the face ends, so the face painted next covers
        // their inner halves.
        p.Dot(-42, 8, 9, Deep(skin, .2f)).Dot(42, 8, 9, Deep(skin, .3f));
        p.Cut("M-42 0C-42-48 42-48 42 0 42 32 22 48 0 48-22 48-42 32-42 0z", skin).Fold("M0-36C30-36 42-20 42 0 42 32 22 48 0 48z", .16f);
        // From here on the hair lies over the forehead. Short and Bald have no part behind the
        // head.
        if (style == Hair.Short)
            p.Cut("M-46 2C-52-62 50-66 46 2 40-6 38-14 34-20 14-12-18-12-32-22-38-16-42-8-46 2z", hair);
        if (style == Hair.Bob)
            p.Cut("M-48 10C-54-62 54-62 48 10 42 0 36-12 22-26 0-12-26-10-38-12-42-6-46 2-48 10z", hair);
        if (style == Hair.Bun)
            p.Cut("M-46 4C-48-60 48-60 46 4 40-14 22-24 0-28-22-24-40-14-46 4z", hair);
        if (style == Hair.Curls)
            p.Cut("M-44-8C-50-26-34-48-18-44-8-58 12-58 20-44 38-46 48-26 44-8 34-12 30-20 24-24 12-16-4-16-14-24-24-14-34-14-44-8z", hair);
        if (style == Hair.Bald)
            p.Cut("M-50 14C-58-2-50-20-38-18-40-4-42 6-40 18zM50 14C58-2 50-20 38-18 40-4 42 6 40 18z", hair);
        // Both moods keep the eyes at x -17 and 17, where the glasses expect them.
        if (laughing)
            p.Line("M-24 2Q-17-8-10 2M10 2Q17-8 24 2", "#4A2C22", 5).Fill("M-16 16H16C14 34-14 34-16 16z", "#8A2F2C");
        else
            p.Dot(-17, 2, 5.5f, "#4A2C22").Dot(17, 2, 5.5f, "#4A2C22").Line("M-13 20Q0 31 13 20", "#4A2C22", 5);
        p.Oval(-28, 16, 8, 6, "#F2735C", .45f).Oval(28, 16, 8, 6, "#F2735C", .45f);
        // Each ring starts at its left edge and has radius 13: -30 + 13 = -17 and 4 + 13 = 17, the
        // middles of the eyes. Moving the eyes means moving these.
        if (glasses)
            p.Line("M-30 2a13 13 0 0 1 26 0a13 13 0 0 1-26 0zM4 2a13 13 0 0 1 26 0a13 13 0 0 1-26 0zM-4 0H4", "#8A5A3C", 4);
    }

    /// <summary>A cat that sits and looks at us, 240 high.</summary>
    public static void SittingCat(this Paper p) => p
        .Line("M40-14C110-10 116-70 84-92", "#6F7C8B", 22).Line("M88-80Q92-88 84-92", "#FFF6E4", 18)
        .Cut("M-58 0C-70-70-50-132 0-132S70-70 58 0Q30 6 0 6T-58 0z", "#97A4B2", 6)
        .Fill("M-26-110C-44-70-40-20-24 2H24C40-20 44-70 26-110z", "#FFF6E4", .95f)
        .Fold("M6-132C60-128 68-62 58 0Q40 4 14 6 44-50 6-132z").Line("M0-6V-46", "#C9BFB2", 5).Oval(-24, 0, 24, 12, "#FFF6E4")
        .Oval(24, 0, 24, 12, "#FFF1DA")
        .Art("emoji_cat", 0, -164, 140);

    /// <summary>A dog that sits and looks at us, 240 high.</summary>
    public static void SittingDog(this Paper p, string collar = "#F0664B") => p
        .Line("M50-16C90-20 104-44 100-70", "#8A5532", 20)
        .Cut("M-62 0C-74-70-52-132 0-132S74-70 62 0Q30 6 0 6T-62 0z", "#FBF0D8", 6)
        .Fill("M14-132C66-124 72-60 62 0L34 4C50-40 44-100 14-132z", "#B57B4A")
        .Line("M0-6V-46", "#D8BE92", 5).Oval(-26, 0, 26, 13, "#FFFBF0").Oval(26, 0, 26, 13, "#FFF3DC")
        .Line("M-40-108Q0-88 40-108", collar, 14).Dot(0, -92, 10, "#FFC23C").Art("emoji_dog", 0, -164, 150);

    /// <summary>A small hand reaches up with something between its fingers; 0,0 is the middle of that thing.</summary>
    public static void Hand(this Paper p, string sleeve, Action<Paper> thing, string skin = "#F3BE96")
    {
        p.Cut("M-96 330L-66 120H66L96 330z", sleeve, 0, 6).Line("M-66 128H66", "#FFF6E4", 16)
            .Cut("M-54 124C-70 84-62 36-40 26H44C66 36 68 84 54 124z", skin, 0, 5);
        // The palm is already there and the fingers follow, so they close over the thing. They
        // begin at about y 16, and what lies higher stays in full view.
        thing(p);
        p.Cut("M-66 70C-74 40-58 14-42 16-28 18-28 36-34 56-36 76-60 90-66 70z", Pale(skin, .2f), 4)
            .Cut("M4 88C-4 60 4 32 20 32 36 32 38 60 34 88zM36 88C32 56 38 28 54 30 70 32 68 64 62 92z", skin, 4);
    }

    /// <summary>Somebody who stands around or dances; 330 high.</summary>
    public static void Guest(this Paper p, string coat, string skin, Hair style, string hair, bool dances = false)
    {
        p.Oval(0, 0, 70, 10, "#3A4A58", .22f);
        // The legs start at y -90, above the hem of the coat, which is painted later and hides
        // their upper ends.
        p.Line(dances ? "M-22-90L-34-8M22-90L52-40 40-14" : "M-22-90V-8M22-90V-8", "#6A6088", 30);
        // The raised arms begin at x -48 and 48, inside the outline of the coat, so that no gap
        // shows at the shoulders.
        if (dances)
            p.Line("M-48-190L-108-232-112-286M48-190L112-206 136-252", Deep(coat, .12f), 28).Dot(-112, -298, 16, skin)
                .Dot(140, -262, 16, skin);
        // At scale 1.2 the chin is 48 x 1.2 = 57.6 below the middle of the head, at y -214.4. That
        // overlaps the top of the coat at -226, so no neck is needed.
        p.Cut("M-62-80C-70-170-50-226 0-226S70-170 62-80Q0-64-62-80z", coat, 5)
            .Fold("M6-226C50-222 70-170 62-80Q36-72 10-72 40-130 40-190 6-226z", .22f)
            .Put(q => q.Head(skin, style, hair, laughing: true), 0, -272, 1.2f);
    }
}
