/*
 * Pairs the name, seed and colours of each background with the method that draws it, in one table
 * that SceneStep and SceneWriter walk through. Nothing is drawn while the table is built: Lay runs
 * when Svg is called. The seven colours of a row are plain strings told apart only by their place
 * under the headings, so two that are swapped still compile. The name becomes the name of the SVG
 * file and has to be unique. The last row, bg_home, comes after the twenty numbered ones, so the
 * table's length is not their count.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>A background: its colours and the method that draws it.</summary>
internal sealed record Scene(string Name, int Seed, Inks Inks, Action<Paper> Lay)
{
    /// <summary>
    /// Draws the scene anew on each call and keeps no result, so a caller that needs the text twice
    /// should hold on to it.
    /// </summary>
    public string Svg()
    {
        // The paper is made for this call alone, with the scene's own colours and seed, so shapes
        // from one background cannot turn up in another.
        var paper = new Paper(Inks, Seed);
        Lay(paper);
        // Taken only after Lay has returned, since Lay hands back nothing and leaves its shapes on
        // the paper.
        return paper.Svg();
    }
}

/// <summary>The backgrounds in the order of the chapters. Neighbours differ in hue, horizon and kind of land.</summary>
internal static class ChapterScenes
{
    //                                        sky top    sky low    light      far        mid        near       glade
    public static readonly Scene[] All =
    [
        new("bg_play_1",  3,  new("#A2DCE0", "#FBF9DE", "#FFFEF2", "#DFF2CE", "#7CC98A", "#14604F", "#EAF4A6"), BirchMorning.Lay),
        new("bg_play_2",  5,  new("#F8BFA2", "#FFF2D6", "#FFF9E8", "#E8D6EE", "#A78AD8", "#45307F", "#FFE2C4"), Lavender.Lay),
        new("bg_play_3",  4,  new("#74C4EE", "#EDF8F0", "#FFFEF6", "#C6E3EE", "#5BAAB4", "#0F4C58", "#CDEBB8"), Lake.Lay),
        new("bg_play_4",  14, new("#8CCDE2", "#FFF3D6", "#FFFDF0", "#FBE3B0", "#F0A455", "#7E3726", "#FFDC90"), TreeHouse.Lay),
        new("bg_play_5",  6,  new("#8FD6D6", "#F3FAE2", "#FBFFF4", "#C9EBDD", "#4FAF9F", "#0B474E", "#BFE8AC"), Waterfall.Lay),
        new("bg_play_6",  8,  new("#6EC4EE", "#F6FAE4", "#FFFEF4", "#E6EEBC", "#9CC04E", "#2C5E34", "#FFE27A"), Sunflowers.Lay),
        new("bg_play_7",  9,  new("#F7AFC2", "#FFF1E4", "#FFFAF2", "#FBDDE2", "#EE9CB6", "#6C3560", "#FFE6D6"), CherryGarden.Lay),
        new("bg_play_8",  10, new("#9CC8EC", "#F9F4FA", "#FFFFFF", "#E2EEF8", "#93BEDA", "#274F74", "#FFFFFF"), SnowyHut.Lay),
        new("bg_play_9",  11, new("#F2A39E", "#FFEBC4", "#FFF7E4", "#F9D3B0", "#E58A5E", "#74293A", "#FFD79A"), Canyon.Lay),
        new("bg_play_10", 12, new("#84D0E4", "#F3FAE4", "#FFFEF4", "#D3EBC8", "#6CBF78", "#185C44", "#E9F2A0"), Tulips.Lay),
        new("bg_play_11", 13, new("#6480C4", "#D2E6EE", "#FFFAE0", "#B9D0E6", "#5A84B0", "#14305C", "#BFE3D0"), NightGlade.Lay),
        new("bg_play_12", 15, new("#F7AC92", "#FFF1CE", "#FFFAE8", "#FBE3C4", "#86BC8C", "#24584F", "#F2EBA8"), Balloons.Lay),
        new("bg_play_13", 16, new("#BFE6C4", "#F9FBE2", "#FFFFF2", "#DFF1C6", "#76BB66", "#17563A", "#EDF5B4"), BambooGrove.Lay),
        new("bg_play_14", 17, new("#FBB0A6", "#FFF1DE", "#FFFAF0", "#FCDDD2", "#F2929A", "#84385C", "#FFF6EC"), SaltLake.Lay),
        new("bg_play_15", 18, new("#58B4EA", "#F3F8EA", "#FFFEF4", "#C2E4F2", "#3F9ACB", "#0E3C6A", "#E4F2C0"), LighthouseCliff.Lay),
        new("bg_play_16", 19, new("#C596D0", "#FFE9C8", "#FFF6E0", "#EFD3DE", "#A2709F", "#40245A", "#FFD9A0"), MushroomHollow.Lay),
        new("bg_play_17", 20, new("#8CD6DA", "#FCFADA", "#FFFEF0", "#DDEFC0", "#98C94A", "#276634", "#F4F0A0"), RiceTerraces.Lay),
        new("bg_play_18", 21, new("#FFC068", "#FFF3CC", "#FFFDE8", "#F9DDB4", "#C99A84", "#56324E", "#FFE08A"), StandingStones.Lay),
        new("bg_play_19", 22, new("#9ADCE6", "#F5FBEA", "#FFFFF6", "#CFEFDD", "#56B88C", "#0C5045", "#E6F5B8"), Greenhouse.Lay),
        new("bg_play_20", 24, new("#5074BC", "#CFEEE6", "#F6FFF8", "#BEDAE8", "#5C96B8", "#183264", "#DFF6F2"), Aurora.Lay),
        new("bg_home",    7,  new("#6FC3EA", "#EFF9E6", "#FFFEF4", "#C9EBCF", "#63BD72", "#14603F", "#DDF08E"), Glade.Lay),
    ];
}
