namespace Lexiglade.Look;

/// <summary>The scene behind a page. In a wide window it goes on, mirrored, to both sides.</summary>
/// <remarks>
/// The glade has sides of its own, and a tall tree on each seam. Any other scene lies like a sheet of paper on its blurred copies:
/// no tree suits both the sea and the snow.
/// </remarks>
public sealed class Backdrop(string scene) : Component
{
    /// <summary>With less room than this beside the stage, the trees would only stand in the page's way.</summary>
    private const float TreesFrom = 70;

    /// <summary>So far from the stage the sides begin to darken toward the window's edge.</summary>
    private const float ShadeFrom = 100;

    private const float SeamShadow = 36;

    private readonly Scenery back = new() { SoftSides = true }, front = new() { SoftSides = true };
    private readonly List<Fill> shades = [];
    private SceneObject sides = null!, trees = null!, seams = null!;
    private ValueTween? fade;

    /// <summary>The sprite's name. Setting it changes the scene at once.</summary>
    public string Scene
    {
        get => front.Sprite ?? "";
        set => FadeTo(value, 0);
    }

    /// <summary>Draws a scene ahead on a worker.</summary>
    public static Task Prepare(string scene) => Scenery.Prepare(scene, softSides: true);

    /// <summary>Lets another scene fade in over this one. Hand its name to <see cref="Prepare(string)"/> ahead.</summary>
    public ValueTween FadeTo(string next, double seconds = .5)
    {
        fade?.Kill();
        if (next != Scene && seconds > 0)
        {
            (back.Sprite, back.SideSprite, back.Enabled) = (front.Sprite, front.SideSprite, true);
            front.Opacity = 0;
        }

        if (next != Scene)
            (front.Sprite, front.SideSprite) = (next, Sprites.Exists($"{next}_side") ? $"{next}_side" : null);

        return fade = Tweens.Float(this, front.Opacity, 1, seconds, Blend).Ease(Ease.Linear);
    }

    /// <summary>Ends when the scene is drawn, and can be shown without holding up a frame.</summary>
    public Task Prepare() => front.Prepare();

    protected override void OnAttached()
    {
        Owner.Add(back);
        Owner.Add(front);
        Scene = scene;

        sides = Owner.Layer("Sides");
        (trees, seams) = (sides.Layer("Trees"), Owner.Layer("Seams"));
        trees.Picture("Tree", "deco_tree", 330, 742).Put(-20, 650).BeyondStage = true;
        trees.Picture("Tree", "deco_tree", 330, 742).Put(738, 664).BeyondStage = true;
        var dusk = new Gradient(Palette.Forest.WithAlpha(.34f), Palette.Forest.WithAlpha(0));
        var shadow = new Gradient(Palette.Forest.WithAlpha(0), Palette.Forest.WithAlpha(.3f));
        foreach (int side in new[] { -1, 1 })
        {
            shades.Add(Strip(sides, side, ShadeFrom, dusk));
            Strip(seams, side, 0, shadow).Sized(Placing.StageHeight, SeamShadow);
        }

        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        float beside = (View.WindowSize.X - View.ScreenSize.X) / 2;
        sides.Active = beside >= TreesFrom;
        trees.Active = front.SideSprite != null;
        seams.Active = beside > 1 && front.SideSprite == null;
        foreach (var shade in shades)
            shade.Sized(View.WindowSize.Y, Math.Max(0, beside - ShadeFrom)).Faded(Math.Clamp(beside / Placing.StageWidth * 2, 0, 1));
    }

    /// <summary>A gradient whose foot lies so far beside the stage, and whose top points outward.</summary>
    private static Fill Strip(SceneObject parent, int side, float from, Gradient gradient) => parent.Child("Shade")
        .Anchored(Anchors.Center, Anchors.Bottom).At(side * (Placing.StageWidth / 2 + from), 0).Turned(side * 90)
        .Add(new Fill { Gradient = gradient, BeyondStage = true });

    private void Blend(float share) => (front.Opacity, back.Enabled) = (share, share < 1);
}
