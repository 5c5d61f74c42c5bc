namespace CXCommon;

// Fading and blinking. The target of each tween is the object's coloured part. Without such a part, the result is null.
public partial class SceneObjectExt2
{
    private const float FadeSeconds = .5f;

    /// <summary>The object's picture, else its text, else whatever it draws in a colour.</summary>
    public static Graphic? FindColoredObject(this SceneObject go)
    {
        if (go.Get<Graphic>() == null)
            return null;

        var part = ColoredPartOf(go);
        if (part == null)
            Log.Error($"FindColoredObject Fail : {go.Name}");
        return part;
    }

    public static Tween ChangeColor(this Graphic part, Color targetColor, float duration = FadeSeconds, Action? onComplete = null) =>
        Showing(part, part.TweenColor(targetColor, duration), onComplete);

    public static Tween? ChangeColor(this SceneObject go, float duration, Color targetColor, Action? onComplete = null) =>
        go.PartAtRest()?.ChangeColor(targetColor, duration, onComplete);

    /// <summary>Starts from nothing. A fade-out that still runs ends first, or it would hide the object again.</summary>
    public static Tween? FadeIn(this SceneObject go, float duration = FadeSeconds, float targetAlpha = 1, Action? onComplete = null) =>
        go.PartAtRest() is { } part ? Showing(part, part.TweenOpacity(targetAlpha, duration).From(0), onComplete) : null;

    /// <summary>At its end the object is hidden, as by <see cref="Deactivate"/>.</summary>
    public static Tween? FadeOut(this SceneObject go, float duration = FadeSeconds, bool deActivate = false, Action? onComplete = null) =>
        go.PartAtRest() is { } part ? Showing(part, part.TweenOpacity(0, duration), () => go.Deactivate(deActivate, onComplete)) : null;

    public static Tween FadeInRecursively(
        this SceneObject go, float duration = FadeSeconds, float targetAlpha = 1, Action? onComplete = null) =>
        go.FadeAll(each => each.FadeIn(duration, targetAlpha)).OnComplete(() => onComplete?.Invoke());

    public static Tween FadeOutRecursively(
        this SceneObject go, float duration = FadeSeconds, bool deActivate = false, Action? onComplete = null) =>
        go.FadeAll(each => each.FadeOut(duration, deActivate)).OnComplete(() => go.Deactivate(deActivate, onComplete));

    /// <summary>Blinks <paramref name="freq"/> times a second, until <see cref="StopBlink"/>.</summary>
    public static Tween? Blink(this SceneObject go, float freq)
    {
        var part = go.PartStopped();
        return part == null || freq < 0 ? null : Blinking(part, 1, 1 / (2 * freq), Tween.Endless);
    }

    /// <summary>Fades in and out <paramref name="count"/> times.</summary>
    public static Tween? Blink2(this SceneObject go, int count, float period = .6f, float alphaMax = 1) =>
        go.PartStopped() is { } part ? Blinking(part, alphaMax, period / 2, 2 * count) : null;

    /// <summary>Leaves the coloured part opaque white. False when there is none.</summary>
    public static bool StopBlink(this SceneObject go)
    {
        if (go.PartStopped() is not { } part)
            return false;

        SetPropValue(part, nameof(part.Color), Color.White);
        return true;
    }

    /// <summary>Undoes both ways of <see cref="Deactivate"/>.</summary>
    public static void Activate(this SceneObject? go)
    {
        if (!go.Exists())
            return;

        RendererOf(go)?.Enabled = true;
        go.Active = true;
    }

    /// <param name="autoDestruct">If true, deactivates the object, but destroys nothing. Otherwise hides only its own graphic.</param>
    public static void Deactivate(this SceneObject? go, bool autoDestruct, Action? onComplete = null)
    {
        if (!go.Exists())
            return;

        if (autoDestruct)
            go.Active = false;
        else if (RendererOf(go) is { } renderer)
            renderer.Enabled = false;
        else
            Log.Warning("Deactivate On Empty sceneObejct");
        onComplete?.Invoke();
    }

    /// <summary>The public field of this name, else the property, else the default.</summary>
    public static T? GetPropValue<T>(object target, string name) =>
        (target.GetType().GetField(name)?.GetValue(target) ?? target.GetType().GetProperty(name)?.GetValue(target)) is T value
            ? value
            : default;

    public static void SetPropValue(object target, string name, object? value)
    {
        target.GetType().GetField(name)?.SetValue(target, value);
        target.GetType().GetProperty(name)?.SetValue(target, value);
    }

    private static Graphic? ColoredPartOf(SceneObject go) =>
        go.Get<Image>() ?? go.Get<Text>() ?? go.Components.OfType<Graphic>().FirstOrDefault(part => part is not (HitArea or Blur));

    private static Graphic? RendererOf(SceneObject go) => ColoredPartOf(go) ?? go.Get<Graphic>();

    private static Graphic? PartAtRest(this SceneObject go) => go.PartAfter(Tweens.Complete);

    private static Graphic? PartStopped(this SceneObject go) => go.PartAfter(Tweens.Kill);

    private static Graphic? PartAfter(this SceneObject go, Action<object> endTweens)
    {
        var part = go.FindColoredObject();
        if (part != null)
            endTweens(part);
        return part;
    }

    private static Tween Showing(Graphic part, Tween change, Action? onComplete = null) =>
        change.OnStart(part.Owner.Activate).OnComplete(() => onComplete?.Invoke());

    private static Tween Blinking(Graphic part, float opacity, float seconds, int halves) =>
        Showing(part, part.TweenOpacity(opacity, Math.Min(seconds, float.MaxValue)).From(0).Loops(halves, LoopKind.BackAndForth));

    private static Sequence FadeAll(this SceneObject go, Func<SceneObject, Tween?> fade)
    {
        Tweens.Complete(go.Name);
        var all = new Sequence().Id(go.Name);

        // Include inactive objects. Otherwise objects that were faded out in this way could not be faded in again.
        foreach (var each in go.SelfAndBelow(includeInactive: true).Where(each => ColoredPartOf(each) != null).ToList())
            all.Insert(0, fade(each)!);
        return all;
    }
}
