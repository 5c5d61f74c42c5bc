using Lexiglade.Look;

namespace Lexiglade.Shell;

partial class LoadingHandler
{
    private const float BarWidth = 420;

    private static int LastPlace => Math.Max(0, Preferences.Get(BgManager.LastPlaceKey, 0)) % BgManager.Places;

    /// <summary>The place last played in; the glade for a new player.</summary>
    private static string Background => Preferences.Has(BgManager.LastPlaceKey) ? $"bg_play_{LastPlace + 1}" : "bg_loading";

    /// <summary>For a worker, while the window opens.</summary>
    public static void ReadSprites()
    {
        foreach (string name in (string[])[Background, "deco_tree", "emblem_glade", "hero_fox_run"])
            Sprites.Find(name);
    }

    public static void Layout(SceneObject scene)
    {
        var loading = scene.Add<LoadingHandler>();
        scene.Child("Atlases").Add<AtlasManager>();

        var page = Canvas.Create("Canvas", scene).Owner;
        loading.backdrop = page.Backdrop(Background);

        var title = page.Layer("Title");
        title.Layer("Effect").Add<PlaceEffect>().Show(Background);
        title.Glow(420, Color.Hex("#FFFEF0"), .6f).Put(360, 440);
        title.Picture("Emblem", "emblem_glade", 232, 232).Put(360, 272);
        title.Logo(118).Put(360, 500);

        title.Shadow(BarWidth, 44, corner: 22, opacity: .35f).Put(360, 972);
        var bar = loading.progress = title.ProgressBar("Bar", BarWidth, 44, Tone.Leaf).Put(360, 972);
        var fox = bar.Owner.Fox("run", 190);
        fox.Repeating(seconds: .36f, stride => fox.At(BarWidth * (bar.Share - .5f) - 34, 6 + 9 * float.SinPi(stride)));

        loading.dusk = page.Layer("Dusk").Add(new Fill { Color = Color.Black.WithAlpha(0), CoversWindow = true });
    }
}
