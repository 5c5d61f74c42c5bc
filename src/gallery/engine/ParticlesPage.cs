/*
 * Places a scene, falling leaves and three icons that give off particles. Source turns each icon
 * into a button whose click plays its effect again. The effects are properties that build a new
 * description when Layout reads them, with their pictures from ArtOf or, for the confetti, from
 * Scrap.
 */
using SkiaSharp;

namespace Lexiglade.Gallery;

/// <summary>Shows particles over a scene: confetti and coins on a click, sparkles and leaves for as long as the page is awake.</summary>
internal static class ParticlesPage
{
    public static void Layout(SceneObject page)
    {
        page.Child("Scene").Stretched().Add(new Scenery { Sprite = "bg_home" });
        // An emitter with a width of 720 and no height: a line high up, from which the leaves
        // fall.
        page.Child("Leaves").At(0, 600).Sized(720, 0).Add(new Particles { Effect = Leaves, PlaysWhenShown = true });
        Source(page.Child("Confetti").At(-200, -380), "icon_gift_open", Confetti);
        Source(page.Child("Sparkles").At(0, -380), "icon_trophy", Sparkles);
        Source(page.Child("Coins").At(200, -380), "icon_coin_pile_3", Coins);
    }

    /// <summary>
    /// Throws all 90 scraps at once, where the other effects release theirs at a rate. The scraps
    /// are drawn in white, so each of the colours shows true.
    /// </summary>
    private static ParticleEffect Confetti => new()
    {
        Arts = [Scrap(18, 11), Scrap(11, 11)],
        Colors = [Color.Hex("#FFC24A"), Color.Hex("#9FDB5A"), Color.Hex("#6BCBF3"), Color.Hex("#FF9077")],
        Burst = 90,
        Life = (1.6f, 2.6f),
        Speed = (500, 1900),
        Direction = (55, 100),
        Spin = (-240, 240),
        Gravity = new Vector2(0, -600),
        Drag = 2.2f,
        Tumble = 1.5f,
    };

    /// <summary>
    /// Has no duration and is ambient. At 9 a second and a life of about one second, some 9
    /// sparkles are in sight at a time.
    /// </summary>
    private static ParticleEffect Sparkles => new()
    {
        Arts = ArtOf("icon_star", 30),
        Rate = 9,
        Life = (.7f, 1.2f),
        Speed = (20, 60),
        Scale = (.6f, 1),
        EndScale = .5f,
        FadeIn = .3f,
        IsAmbient = true,
    };

    /// <summary>
    /// Releases about 30 * .8 = 24 coins. One thrown straight up at 1000 climbs for 1000 / 1800 =
    /// .56 seconds and is back after 1.1, just within its life.
    /// </summary>
    private static ParticleEffect Coins => new()
    {
        Arts = ArtOf("icon_coin", 52),
        Rate = 30,
        Duration = .8f,
        Life = (1.2f, 1.4f),
        Speed = (800, 1200),
        Direction = (85, 108),
        Gravity = new Vector2(0, -1800),
        Tumble = 1.2f,
    };

    /// <summary>
    /// The directions lie around 270 degrees, which is straight down. At 3 a second and lives of 5
    /// to 8 seconds, about 20 leaves are in the air.
    /// </summary>
    private static ParticleEffect Leaves => new()
    {
        Arts = ArtOf("icon_leaf", 40),
        Rate = 3,
        Life = (5, 8),
        Speed = (50, 110),
        Direction = (240, 300),
        Scale = (.6f, 1),
        Spin = (-60, 60),
        Tumble = .2f,
        FadeIn = .1f,
        IsAmbient = true,
    };

    private static void Source(SceneObject source, string sprite, ParticleEffect effect)
    {
        source.Add(new Image { Sprite = sprite });
        // Set for all three icons, so the confetti and the coins also play when the page appears,
        // not only on a click.
        var particles = source.Child("Particles").Stretched().Add(new Particles { Effect = effect, PlaysWhenShown = true });
        source.Add<Button>().Clicked += _ => particles.Play();
    }

    /// <summary>
    /// An unknown name gives an empty list, so the effect has no pictures but the page still opens.
    /// </summary>
    private static Art[] ArtOf(string name, float size) => Sprites.Find(name) is { } sprite ? [sprite.ToArt(new Vector2(size))] : [];

    /// <summary>
    /// The name holds both sizes, which keeps the two kinds of scrap apart.
    /// </summary>
    private static Art Scrap(float width, float height) =>
        new($"gallery scrap {width} {height}", Art.Box(new Vector2(width, height)), canvas => canvas.DrawColor(SKColors.White));
}
