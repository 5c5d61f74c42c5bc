namespace Lexiglade.Look;

/// <summary>The scene behind a page, over the whole window.</summary>
public sealed class Backdrop(string scene) : Component
{
    private readonly Scenery back = new(), front = new();
    private ValueTween? fade;

    /// <summary>The sprite's name. Setting it changes the scene at once.</summary>
    public string Scene
    {
        get => front.Sprite ?? "";
        set => FadeTo(value, 0);
    }

    /// <summary>Draws a scene in advance, on a worker thread.</summary>
    public static Task Prepare(string scene) => Scenery.Prepare(scene);

    /// <summary>Fades to another scene. Call <see cref="Prepare(string)"/> with its name some time before.</summary>
    public ValueTween FadeTo(string next, double seconds = .5)
    {
        fade?.Kill();
        if (next != Scene && seconds > 0)
            (back.Sprite, back.Enabled, front.Opacity) = (front.Sprite, true, 0);

        if (next != Scene)
            front.Sprite = next;

        return fade = Tweens.Float(this, front.Opacity, 1, seconds, Blend).Ease(Ease.Linear);
    }

    /// <summary>Completes when the scene is drawn, so that showing it does not hold up a frame.</summary>
    public Task Prepare() => front.Prepare();

    protected override void OnAttached()
    {
        Owner.Add(back);
        Owner.Add(front);
        Scene = scene;
    }

    private void Blend(float share) => (front.Opacity, back.Enabled) = (share, share < 1);
}
