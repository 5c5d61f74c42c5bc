/*
 * Paints a single dawn scene from back to front: sky, rays and sun, far groves, a pond with the
 * sun's reflection, then nearer trees, meadows and the twigs that frame it. The method only issues
 * drawing calls on the Paper it is given. Later calls paint over earlier ones, so their order sets
 * the depth. Sun and reflection both sit on x 360 and have to move together.
 */
namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>The picture behind the loading screen.</summary>
internal static class Dawn
{
    /// <summary>The glade at first light, mirrored in its pond. The logo stands at y 200-520, the loading bar at y 1080.</summary>
    public static void FirstLight(Paper p)
    {
        p.Air("#7FC9E0", "#FFF1C0", 780).Rays(360, 690, 18, "#FFFEF0", .22f).Sun(360, 690, "#FFFDE8", 1.5f);
        p.Grove('p', "#D3EDC0", "#F4F7CC", 800, 230, 60, 5).Grove('l', "#A5DBA4", "#DDF0B4", 850, 330, 130, 9);

        // the pond holds the sun
        p.Layer("M60 900C140 868 580 868 660 900 760 950 640 1010 360 1012S-40 950 60 900z", "#FFF3C4", "#8FD3DC", 880, 1010, 10);
        // Each pair is a height and half a width: (918, 100) gives a stroke from x 260 to 460, the
        // widest, and the rows narrow to 24 at the bottom.
        foreach (var (y, w) in new[] { (898, 70), (918, 100), (940, 74), (962, 44), (982, 24) })
            p.Line($"M{360 - w} {y}H{360 + w}", "#FFFFFF", 9, .8f);

        p.Grove('l', "#6CC08C", "#A9DA92", 936, 560, 235, 14).Grove('l', "#3F9F7C", "#7CC488", 1060, 820, 300, 23);
        p.Meadow("#4FA878", "#3F9470", 1, 1070, 1110, 1130, 1130, 1110, 1070);
        p.Put(q => q.Hare(), 632, 1016, .5f).Meadow("#4FA878", "#3F9470", .9f, 1086, 1130, 1150, 1140, 1110, 1080);
        p.Put(q => q.Mushroom("#F0664B", true), 96, 1150, .6f, -5).Put(q => q.Mushroom("#F0664B", true), 158, 1160, .36f, 6);
        foreach (var (x, y, k) in new[] { (520f, 1150f, .6f), (684f, 1110f, .74f), (566f, 1130f, .7f) })
            p.Line($"M{x} {y}V1180", "#2F8263", 7).Put(q => q.Daisy("#FFFFFF"), x, y, k);
        Action<Paper>[] leaves = [q => q.Leaf("#2F8A6A"), q => q.Leaf("#45A277")];
        p.Repeated(() => SeasonScenes.BothSides((X, right) =>
        {
            p.Twig("#2A7560", 14, leaves, 9, 1, X(-50), 30, X(100), 60, X(260), 20)
                .Twig("#2A7560", 12, leaves, 7, .8f, X(-40), 60, X(10), 150, X(30), 270);
        }));
        p.Meadow("#2B7F66", "#1C6656", 1.2f, 1170, 1206, 1224, 1224, 1206, 1170);
    }
}
