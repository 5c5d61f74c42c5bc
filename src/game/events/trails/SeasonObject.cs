using Lexiglade.Look;

namespace Lexiglade.Events;

/// <summary>The place of one level on a trail: locked, then the current one, and at last holding its collected thing.</summary>
public abstract class SeasonObject(string animationId) : Component
{
    public const int Locked = 0, Current = 1, Collected = 2;

    private const string SquashId = "GetItem";
    private const double FadeSeconds = .2, SquashSeconds = .075, BeginsAfter = .5, Rests = 5;

    private static readonly float[] Squashes = [.05f, -.05f, .03f, -.03f, .01f, -.01f, 0];

    /// <summary>What is shown in the states <see cref="Locked"/>, <see cref="Current"/> and <see cref="Collected"/>.</summary>
    public required CanvasGroup bgSprite { get; init; }

    /// <inheritdoc cref="bgSprite"/>
    public required CanvasGroup openSprite { get; init; }

    /// <inheritdoc cref="bgSprite"/>
    public required Image iconSprite { get; init; }

    /// <summary>The light around the collected thing.</summary>
    public SceneObject? Light { get; init; }

    public string? Icon => iconSprite.Sprite;
    public float IconSize => iconSprite.Owner.Size.X;

    /// <summary>The middle of the thing, in world units.</summary>
    public Vector3 Middle => iconSprite.Owner.Position;

    public void Set(int state)
    {
        Owner.Turned(0);
        if (state is not (Locked or Current or Collected))
            return;

        Tweens.Kill(Owner);
        Owner.Scaled(1);
        Show(bgSprite, state == Locked);
        Show(openSprite, state == Current);
        iconSprite.Owner.Active = state == Collected;
        Light?.Active = state == Collected;
    }

    /// <summary>Shows the thing as collected, because it has just flown here.</summary>
    public void Get()
    {
        bgSprite.Hidden();
        FadeAway(openSprite);
        iconSprite.Owner.Active = true;
        Light?.Active = true;
        var squash = new Sequence(Owner).Id(SquashId);
        foreach (float by in Squashes)
            squash.Append(Owner.TweenScale(new Vector2(1 + by, 1 - by), SquashSeconds));
    }

    /// <summary>Shows that the level of this place is the next to be played.</summary>
    public void Open()
    {
        FadeAway(bgSprite);
        (openSprite.Owner.Active, openSprite.Opacity) = (true, 0);
        openSprite.TweenOpacity(1, FadeSeconds);
        Animation();
    }

    /// <summary>Calls for attention, again and again.</summary>
    public void Animation() => Beckon().Wait(Rests).Delay(BeginsAfter).LoopsWhileAwake().Id(animationId);

    public void StopAnimation() => Tweens.Kill(animationId);

    /// <summary>A glowing disc with the level's number, which counts from 1.</summary>
    protected static CanvasGroup NextLook(SceneObject place, int number, float size)
    {
        var look = place.Child("Current");
        look.Glow(size * .9f, Tone.Marigold.Top, .9f);
        look.Sheet("Disc", size, size, Kit.Round, Tone.Marigold, lip: 6, shadow: .3f);
        look.Label("Number", $"{number}", size * .46f, Tone.Marigold);
        return look.Add<CanvasGroup>();
    }

    protected virtual Sequence Beckon()
    {
        var pulse = new Sequence(Owner).Append(Owner.TweenScale(1.05f, .2));
        for (int i = 0; i < 5; i++)
            pulse.Append(Owner.TweenScale(i % 2 == 0 ? .95f : 1.05f, .4));

        return pulse.Append(Owner.TweenScale(1, .2));
    }

    private static void FadeAway(CanvasGroup look) => look.TweenOpacity(0, FadeSeconds).OnComplete(() => Show(look, false));

    private static void Show(CanvasGroup look, bool shown)
    {
        Tweens.Kill(look);
        (look.Owner.Active, look.Opacity) = (shown, 1);
    }
}
