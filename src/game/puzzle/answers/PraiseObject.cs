using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Puzzle;

/// <summary>The ribbon that praises every third word and the last one. It goes back to the pool by itself.</summary>
public sealed class PraiseObject(Ribbon ribbon, CanvasGroup group) : Pooled
{
    private const string ShowId = "Praise_Show";
    private const float GrowsIn = .2f, LeavesAfter = 1;

    public static void Layout(SceneObject praise) =>
        praise.Add(new PraiseObject(praise.Ribbon("Ribbon", "", Tone.Leaf), praise.Add<CanvasGroup>()));

    /// <summary>Shows a ribbon over the upper edge of the board. The layer must be as large as the stage.</summary>
    public static void ShowPraise(SceneObject layer)
    {
        var praise = ObjectPoolManager.Take<PraiseObject>(layer).Put(360, 540);
        praise.Init();
        praise.Set();
        praise.Show();
    }

    /// <summary>Removes the ribbon when the next swipe begins, because it covers letters.</summary>
    public static void MakeWay() => Tweens.Complete(ShowId);

    public override void Init()
    {
        Tweens.Kill(this);
        Owner.Scaled(0);
        group.Opacity = 1;
    }

    public void Set() => (ribbon.Tone, ribbon.Value) = (Tone.Of(RoreZururo.ChapterColor), Run.Random.Pick(RoreZururo.praiseTexts));

    public void Show()
    {
        TZLSound.Play("play_praise");
        new Sequence(this)
            .Append(Owner.TweenScale(1, GrowsIn).Ease(Ease.OutBack))
            .Insert(LeavesAfter, group.TweenOpacity(0, .3))
            .Insert(LeavesAfter, Owner.TweenScale(0, GrowsIn).Ease(Ease.InQuad))
            .Id(ShowId)
            .OnComplete(Release);
    }
}
