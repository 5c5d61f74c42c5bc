using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>The star below the board, which counts bonus words until they pay.</summary>
public sealed partial class BonusWordButton(StarButton star, SceneObject rewardEffect) : Component
{
    /// <summary>How many bonus words fill the star, which then pays coins.</summary>
    public const int Goal = 25;

    private const string FindId = "BonusWord_Find", OverlapId = "BonusWord_Overlap", TutorialId = "BonusWordButton_Tutorial";
    private const string CatchId = "BonusWord_Catch";
    private const float ShakeReach = 10;

    /// <summary>The star itself, which takes the clicks. It shakes inside this component's object, which the page places.</summary>
    public StarButton Button => star;

    /// <param name="name">The name of the star's object, by which the page recognises a click.</param>
    public static BonusWordButton Build(SceneObject parent, string name)
    {
        var holder = parent.Child(nameof(BonusWordButton));
        var light = holder.Child("Reward").Hidden();
        light.Glow(120, Palette.Sunlight, .9f);
        var stars = Flourish.Stars with { Burst = 16, Rate = 24 };
        light.Child("Stars").Sized(60, 60).Add(new Particles { Effect = stars, PlaysWhenShown = true });
        return holder.Add(new BonusWordButton(holder.BonusButton(name), light));
    }

    public void Init()
    {
        StopRoutines();
        Tweens.Kill(CatchId);
        StopMoving();
        SetCount();
        rewardEffect.Active = false;
    }

    public void SetCount() => star.Show(Root.Data.gameData.record.bonusWordCount, Goal);

    /// <summary>Bumps the star after a delay, when a flying letter reaches it.</summary>
    public void CatchIn(float seconds) => star.Owner.Bump(1.16f, .18).Delay(seconds).Id(CatchId);

    public void FindAnimation()
    {
        StopMoving();
        star.Owner.Swell(1.1f).Loops(2).Id(FindId);
    }

    /// <summary>Shakes the star, because a known bonus word was swiped again.</summary>
    public void OverlapAnimation()
    {
        StopMoving();
        new Sequence(star).Id(OverlapId)
            .Append(star.Owner.TweenY(ShakeReach, .05))
            .Append(star.Owner.TweenY(-ShakeReach, .1).Loops(5, LoopKind.BackAndForth))
            .Append(star.Owner.TweenY(0, .05));
    }

    public void TutorialAnimation() => Owner.Swell(1.1f, .5, .5).Loops(Tween.Endless).Id(TutorialId);

    public void StopTutorialAnimation()
    {
        Tweens.Kill(TutorialId);
        Owner.Scaled(1);
    }

    private void StopMoving()
    {
        Tweens.Kill(FindId);
        Tweens.Kill(OverlapId);
        star.At(0, 0).Scaled(1);
    }
}
