namespace Lexiglade.Look;

// Light and leaves around prizes, and the window behind goods.
public partial class Kit
{
    private const float RaysTurnIn = 7;

    public static Figure Glow(this SceneObject parent, float radius, Color color, float opacity) =>
        parent.Figure("Glow", 2 * radius, 2 * radius, size => Arts.Glow(size, color.WithAlpha(opacity)));

    /// <summary>Broad paper rays that turn slowly behind a prize.</summary>
    public static Figure Rays(this SceneObject parent, float radius, Color? color = null, float opacity = .5f)
    {
        var light = (color ?? Color.Hex("#FFE9A0")).WithAlpha(opacity);
        var rays = parent.Figure("Rays", 2 * radius, 2 * radius, size => Arts.Rays(size, light)).Spinning(RaysTurnIn);
        rays.BeyondStage = true;
        return rays;
    }

    /// <summary>A folded leaf, upright.</summary>
    public static Figure Leaf(this SceneObject parent, float size, Color color) =>
        parent.Figure("Leaf", size, size, box => Arts.Leaf(box, color));

    /// <summary>Leaves that are thrown up from their place into a half circle, each time they are shown.</summary>
    public static LeafBurst Leaves(this SceneObject parent, float wide = 370, float high = 300, int count = 54, int seed = 8) =>
        parent.Child("Leaves").Add(new LeafBurst(new Vector2(wide, high), count, seed));

    /// <summary>When played, a fountain of leaves shoots up from its place and flutters down.</summary>
    public static Particles Confetti(this SceneObject parent, string name = "Confetti") =>
        parent.Child(name).Sized(400, 0).Add(new Particles
        {
            BeyondStage = true,
            Effect = new ParticleEffect
            {
                Arts = [.. Palette.Leaves.Select(color => Arts.Leaf(new Vector2(40), color))],
                Burst = 60,
                Life = (1.6f, 2.6f),
                Speed = (700, 2000),
                Direction = (50, 130),
                Scale = (.6f, 1.1f),
                Spin = (-240, 240),
                Gravity = new Vector2(0, -700),
                Drag = 2.6f,
                Tumble = 1.2f,
            },
        });

    /// <summary>When played, small stars spring from its place to all sides.</summary>
    public static Particles Sparkles(this SceneObject parent, string name = "Sparkles") => parent.Child(name).Add(new Particles
    {
        Effect = new ParticleEffect
        {
            Arts = Sprites.Find("icon_star") is { } star ? [star.ToArt(new Vector2(38))] : [],
            Burst = 18,
            Life = (.5f, .8f),
            Speed = (520, 980),
            Scale = (.5f, 1),
            Spin = (-200, 200),
            Drag = 4,
            EndScale = .3f,
        },
    });

    /// <summary>A ring of leaves that turns while the player waits.</summary>
    public static LeafRing LeafRing(this SceneObject parent, float radius) =>
        parent.Figure("LeafRing", 2 * radius, 2 * radius, Arts.LeafRing).Owner.Add<LeafRing>();

    /// <summary>A twig that turns about a point a little below its middle.</summary>
    /// <param name="kind">"sprig" or "bramble".</param>
    public static Image Sprig(this SceneObject parent, float size, float turn, bool flip = false, string kind = "sprig")
    {
        var sprig = parent.Picture("Sprig", $"deco_{kind}", size, size).Anchored(Anchors.Center, new Vector2(.5f, .4f)).Turned(turn);
        sprig.Owner.Scale = new Vector2(flip ? -1 : 1, 1);
        return sprig;
    }

    /// <summary>A pair of twigs, each at the distance <paramref name="apart"/> from the middle.</summary>
    public static SceneObject Sprigs(this SceneObject parent, float apart, float size)
    {
        var pair = parent.Child("Sprigs");
        pair.Sprig(size, -96).At(-apart, 0);
        pair.Sprig(size, 96, flip: true).At(apart, 0);
        return pair;
    }

    /// <summary>A window cut into the paper, onto a small glade in any tone; <paramref name="light"/> from 0 to 1 adds rays.</summary>
    public static Figure Window(
        this SceneObject parent, Tone tone, float width = 0, float height = 0, float corner = 24, float light = 0) =>
        parent.Figure("Window", width, height, size => Arts.Window(size, corner, tone, light));

    /// <summary>Icons of goods that stand on their place: one in front, and up to three behind it.</summary>
    public static SceneObject Heap(this SceneObject parent, float size, string front, params string[] behind)
    {
        (float X, float Y, float Turn)[] places = [(-.56f, .5f, -14), (.56f, .5f, 14), (0, .86f, 0)];
        var heap = parent.Child("Heap");
        heap.Figure("Ground", size * 1.2f, size * .168f, Arts.Ground).At(0, size * .03f);
        foreach (var (icon, (x, y, turn)) in behind.Zip(places).Reverse())
            heap.Icon(icon, icon, size * .68f).At(x * size, y * size).Turned(turn);

        heap.Icon(front, front, size).At(0, size * .44f);
        return heap;
    }
}
