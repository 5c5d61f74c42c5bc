namespace CXCommon;

/// <summary>Ready-made motions of an object. Each first completes the object's running motions, and returns its tween.</summary>
public static partial class SceneObjectExt2
{
    private const float Overshoot = 1.7f;

    private static Ease Shaking => Ease.OutElastic with { Strength = .1f, Period = .15f };

    /// <summary>
    /// Turns the object <paramref name="count"/> times at an even speed. With a duration of -1, each round takes a second, without end.
    /// </summary>
    public static Tween Round(this SceneObject go, int count, float dur, bool clockwise = true)
    {
        // Remove earlier whole turns. Otherwise an object that already stands at the target angle would not move.
        go.AtRest().Rotation %= 360;
        return Spinning(go.TweenRotation((clockwise ? -360 : 360) * count, Math.Abs(dur), wholeTurns: true), dur);
    }

    /// <summary>The sign of the angle decides the direction. <paramref name="clockwise"/> has no effect.</summary>
    public static Tween RoundX(this SceneObject go, float angle, float dur, bool clockwise = true) =>
        Spinning(go.AtRest().GetOrAdd<Tilt>().TurnBy(new Vector2(angle, 0), Math.Abs(dur)), dur);

    /// <inheritdoc cref="RoundX"/>
    public static Tween RoundY(this SceneObject go, float angle, float dur, bool clockwise = true) =>
        Spinning(go.AtRest().GetOrAdd<Tilt>().TurnBy(new Vector2(0, angle), Math.Abs(dur)), dur);

    /// <summary>Jumps to an angle and swings back.</summary>
    public static Tween ShakeRot(this SceneObject go, float dur, float angle) => go.AtRest().TweenRotation(angle, dur).From().Ease(Shaking);

    /// <summary>Tilts by <paramref name="offset"/> in degrees about x and y, and swings back.</summary>
    public static Tween Shake(this SceneObject go, float dur, Vector2 offset)
    {
        var tilt = go.AtRest().GetOrAdd<Tilt>();
        offset = new Vector2(Shortest(offset.X), Shortest(offset.Y));
        tilt.Angles += offset;
        return tilt.TurnBy(-offset, dur).Ease(Shaking);
    }

    public static Tween Rotate(this SceneObject go, float eulerZ, float dur) => go.AtRest().TweenRotation(Shortest(eulerZ), dur).Relative();

    public static Tween RotateY(this SceneObject go, float eulerY, float dur) =>
        go.AtRest().GetOrAdd<Tilt>().TurnBy(new Vector2(0, Shortest(eulerY)), dur);

    /// <summary>Swells, turns once, and shrinks back.</summary>
    public static void PopRotate(this SceneObject go)
    {
        Tweens.Complete(go.Name);
        var scale = go.AtRest().Scale;
        new Sequence().Id(go.Name)
            .Append(go.TweenScale(scale * 1.2f, .2))
            .Append(go.Round(1, 1))
            .Insert(1.3, go.TweenScale(scale, .2));
    }

    public static Tween Popup(this SceneObject go, float dur) => go.AtRest().TweenScale(1, dur).Ease(Ease.OutBack).OnStart(go.Activate);

    public static Tween Popout(this SceneObject go, float dur, bool autoDestruct) =>
        go.AtRest().TweenScale(0, dur).Ease(Ease.InQuad).OnComplete(() => go.Deactivate(autoDestruct));

    public static Tween PopupFadeOut(this SceneObject go, float dur, bool autoDestruct = false)
    {
        go.AtRest().FadeOut(dur, autoDestruct);
        return go.TweenScale(2, dur);
    }

    public static Tween PopupFadeIn(this SceneObject go, float dur = 1)
    {
        go.AtRest().FadeIn(dur);
        return go.TweenScale(2, dur).From();
    }

    /// <summary>Moves by an offset in world units.</summary>
    public static Tween Slide(this SceneObject go, Vector3 offset, float dur, Ease? ease = null, float easeParam = Overshoot) =>
        Eased(go.AtRest().TweenPosition(offset, dur, Space.World).Relative(), ease, easeParam);

    public static Tween Slide2(this SceneObject go, Vector2 offset, float dur, Ease? ease = null, float easeParam = Overshoot) =>
        go.Slide(new Vector3(offset, 0), dur, ease, easeParam);

    public static Tween SlideLocal(this SceneObject go, Vector3 offset, float dur, Ease? ease = null, float easeParam = Overshoot) =>
        Eased(go.AtRest().TweenPosition(offset, dur).Relative(), ease, easeParam);

    public static Tween SlideLocal2(this SceneObject go, Vector2 offset, float dur, Ease? ease = null, float easeParam = Overshoot) =>
        go.SlideLocal(new Vector3(offset, 0), dur, ease, easeParam);

    /// <summary>Moves to a local position.</summary>
    public static Tween SlideLocalAbs(this SceneObject go, Vector3 offset, float dur, Ease? ease = null, float easeParam = Overshoot) =>
        Eased(go.AtRest().TweenPosition(offset, dur), ease, easeParam);

    public static Tween SlideXAbs(this SceneObject go, float xPos, float dur, Ease? ease = null, float easeParam = Overshoot) =>
        Eased(go.AtRest().TweenX(xPos, dur), ease, easeParam);

    public static Tween SlideYAbs(this SceneObject go, float yPos, float dur, Ease? ease = null, float easeParam = Overshoot) =>
        Eased(go.AtRest().TweenY(yPos, dur), ease, easeParam);

    public static Tween SlideX(this SceneObject go, float xPos, float dur, Ease? ease = null, float easeParam = Overshoot) =>
        go.SlideLocal2(new Vector2(xPos, 0), dur, ease, easeParam);

    public static Tween SlideY(this SceneObject go, float yPos, float dur, Ease? ease = null, float easeParam = Overshoot) =>
        go.SlideLocal2(new Vector2(0, yPos), dur, ease, easeParam);

    public static Tween SlideXYElastic(this SceneObject go, float xPos, float yPos, float dur, float amplitude, float period) =>
        go.SlideLocal2(new Vector2(xPos, yPos), dur, Ease.OutElastic with { Period = period }, amplitude);

    /// <summary>Hops <paramref name="offsetY"/> world units high, and lands where it stood.</summary>
    public static Tween Bounce(this SceneObject go, float offsetY, int count, float period = .2f, object? tweenId = null)
    {
        var start = go.AtRest().Position.XY();
        var hops = go.TweenPath([start + new Vector2(0, offsetY), start], period, space: Space.World).Ease(Ease.OutBounce).Loops(count);
        return tweenId == null ? hops : hops.Id(tweenId);
    }

    /// <summary>Moves the object so that its lower edge lies this many screen points above the lower edge of the view.</summary>
    public static void PositionFromBottom(this SceneObject go, float pixelOffset)
    {
        float halfHeight = go.Get<Graphic>() == null ? 0 : go.WorldRect.Height / 2;
        go.LocalPosition = go.LocalPosition with { Y = -View.HalfHeight + halfHeight + pixelOffset * View.WorldPerScreen };
    }

    private static SceneObject AtRest(this SceneObject go)
    {
        Tweens.Complete(go);
        return go;
    }

    private static float Shortest(float degrees) => MathF.IEEERemainder(degrees, 360);

    private static Tween Spinning(Tween turn, float dur) => turn.Ease(Ease.Linear).Loops(dur <= -1 ? (int)dur : 1);

    private static Tween Eased(Tween move, Ease? ease, float easeParam) => move.Ease((ease ?? Ease.OutQuad) with { Strength = easeParam });
}
