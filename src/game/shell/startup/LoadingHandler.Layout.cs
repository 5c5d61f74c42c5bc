using Lexiglade.Look;

namespace Lexiglade.Shell;

public partial class LoadingHandler
{
    private const float BarWidth = 380, LogoSize = 118, GlowRadius = 420;

    /// <summary>The art that takes long to draw, so that workers can begin with it early.</summary>
    public static Func<Art?>[] SlowArt =>
        [() => SceneArts.Of(Background), () => Arts.Logo(LogoSize), () => Arts.Glow(new Vector2(2 * GlowRadius), Light)];

    /// <summary>The height between the pond and the tall grass of the background, which is larger in a tall window.</summary>
    private static float BarY => Placing.StageHeight / 2 + 370 * Math.Max(1, View.WindowSize.Y / Placing.StageHeight);

    private static Color Light => Color.Hex("#FFFEF0").WithAlpha(.6f);

    private static int LastPlace => Math.Max(0, Preferences.Get(BgManager.LastPlaceKey, 0)) % BgManager.Places;

    /// <summary>The background of the chapter last played in, or a glade for a new player.</summary>
    private static string Background => Preferences.Has(BgManager.LastPlaceKey) ? $"bg_play_{LastPlace + 1}" : "bg_loading";

    public static void Layout(SceneObject scene)
    {
        // This colour is visible for some frames between this scene and the first page.
        View.Background = Palette.Forest;
        var loading = scene.Add<LoadingHandler>();
        scene.Child("Atlases").Add<AtlasManager>();
        (loading.backdrop, loading.progress, loading.dusk) = Look(scene);
    }

    /// <summary>Builds what is visible in the scene, without the code that starts the game.</summary>
    public static (Backdrop Backdrop, ProgressBar Bar, Fill Dusk) Look(SceneObject scene)
    {
        var page = Canvas.Create("Canvas", scene).Owner;
        var backdrop = page.Backdrop(Background);

        var title = page.Layer("Title");
        title.Layer("Effect").Add<PlaceEffect>().Show(Background);
        title.Glow(GlowRadius, Light, Light.A).Put(360, 440);
        title.Picture("Emblem", "emblem_glade", 232, 232).Put(360, 272);
        title.Logo(LogoSize).Put(360, 500);

        title.Shadow(BarWidth, 44, corner: 22, opacity: .35f).Put(360, BarY);
        var bar = title.ProgressBar("Bar", BarWidth, 44, Tone.Leaf).Put(360, BarY);
        var fox = bar.Owner.Fox("run", 190);
        fox.Repeating(seconds: .36f, stride => fox.At(BarWidth * (bar.Share - .5f) - 34, 6 + 9 * float.SinPi(stride)));

        return (backdrop, bar, page.Layer("Dusk").Add(new Fill { Color = Palette.Forest.WithAlpha(0), CoversWindow = true }));
    }
}
