/*
 * Plays a wand that grows, sweeps over the board, taps and fades out. Build makes it hidden, with
 * the star trail beside the wand under one owner. Show switches that owner on or off and runs
 * everything as one tween sequence under a single id.
 */
using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>The wand that sweeps over the board in a trail of stars, and taps it as the spare letters vanish.</summary>
public sealed class WandEffect(Image wandSprite, Particles trail) : Component
{
    private const string TweenId = "Magic_Effect";
    private const float SweepTakes = .9f, FadesAfter = 1.5f;

    private static readonly Vector2 Start = new(-200, -260);
    private static readonly Vector2[] Sweep = [new(190, -150), new(170, 150), new(-170, 170), new(-150, -40), new(0, 0)];

    private SceneObject Wand => wandSprite.Owner;

    public static WandEffect Build(SceneObject board)
    {
        var effect = board.Child("Wand").Hidden();
        var trail = effect.Child("Trail").Add(new Particles { Effect = Flourish.Stars with { Life = (.5f, .8f) } });
        var wand = effect.Icon("Icon", "wand", 170).Anchored(Anchors.Center, pivot: new Vector2(.62f, .64f));
        return effect.Add(new WandEffect(wand, trail));
    }

    public void Show(bool isState)
    {
        // Comes before both branches, so hiding stops a running sweep, and a second Show never
        // leaves two sequences moving one wand.
        Tweens.Kill(TweenId);
        Owner.Active = isState;
        if (!isState)
            return;

        // A finished run leaves the wand at opacity 0, so without this reset the next one would be
        // invisible.
        wandSprite.Faded(1).At(Start.X, Start.Y).Scaled(0).Turned(0);
        new Sequence(this).Id(TweenId)
            .Append(Wand.TweenPath(Sweep, SweepTakes).Ease(Ease.InOutSine).OnUpdate(() => trail.Emit(2, Wand.AnchoredPosition)))
            .Join(Wand.TweenScale(1, .2).Ease(Ease.OutBack))
            .Insert(SweepTakes - .15, Wand.TweenRotation(30, .15))
            .Insert(SweepTakes, Wand.TweenRotation(-25, .1).Ease(Ease.InQuad).OnComplete(() => trail.Emit(24)))
            .Append(Wand.TweenRotation(0, .3).Ease(Ease.OutBack))
            .Insert(FadesAfter, wandSprite.TweenOpacity(0, .2));
    }
}
