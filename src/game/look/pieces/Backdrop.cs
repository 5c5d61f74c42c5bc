namespace Lexiglade.Look;

/// <summary>The scene behind a page. In a wide window it goes on, mirrored, to both sides, and a tall tree stands on each seam.</summary>
public sealed class Backdrop(string scene) : Component
{
    /// <summary>With less room than this beside the stage, the trees would only stand in the page's way.</summary>
    private const float TreesFrom = 70;

    /// <summary>So far from the stage the sides begin to darken toward the window's edge.</summary>
    private const float ShadeFrom = 100;

    private readonly Scenery back = new(), front = new();
    private readonly List<Fill> shades = [];
    private SceneObject sides = null!;
    private ValueTween? fade;

    /// <summary>The sprite's name. Setting it changes the scene at once.</summary>
    public string Scene
    {
        get => front.Sprite ?? "";
        set => FadeTo(value, 0);
    }

    /// <summary>Lets another scene fade in over this one. Hand its name to <see cref="Scenery.Prepare"/> ahead.</summary>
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
        sides.Picture("Tree", "deco_tree", 330, 742).Put(-20, 650).BeyondStage = true;
        sides.Picture("Tree", "deco_tree", 330, 742).Put(738, 664).BeyondStage = true;
        var dusk = new Gradient(Palette.Forest.WithAlpha(.34f), Palette.Forest.WithAlpha(0));
        foreach (int side in new[] { -1, 1 })
        {
            var strip = sides.Child("Shade").Anchored(Anchors.Center, Anchors.Bottom).At(side * (Placing.StageWidth / 2 + ShadeFrom), 0);
            shades.Add(strip.Turned(side * 90).Add(new Fill { Gradient = dusk, BeyondStage = true }));
        }

        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        float beside = (View.WindowSize.X - View.ScreenSize.X) / 2;
        sides.Active = beside >= TreesFrom;
        foreach (var shade in shades)
            shade.Sized(View.WindowSize.Y, Math.Max(0, beside - ShadeFrom)).Faded(Math.Clamp(beside / Placing.StageWidth * 2, 0, 1));
    }

    private void Blend(float share) => (front.Opacity, back.Enabled) = (share, share < 1);
}
