using Lexiglade.SpriteKit;

namespace Lexiglade.UiFramework;

/// <summary>Whenever its object is shown, all below it that carries a <see cref="SpryUIItem"/> pops in, row by row.</summary>
public sealed class ChainPopBuilder : Component
{
    private const double PopSeconds = .2, BounceSeconds = .2, CollectAgainAfter = .01;
    private const float BounceFrom = .95f;

    public Y_DIRECTION direction = Y_DIRECTION.DOWN;
    public float delaySecOnStart, popIntervalSec = .03f;

    /// <summary>All items that are named like one of these stay as they are.</summary>
    public SceneObject[] ignoreList = [];

    private List<SceneObject> items = [];

    public enum Y_DIRECTION { UP, DOWN }

    protected override void OnCreated() => Init();
    protected override void OnEnabled() => StartRoutine(Pop());

    private void Init()
    {
        var found = Owner.SelfAndBelow(includeInactive: true)
            .Where(each => each.Get<SpryUIItem>() != null)
            .Where(each => !Array.Exists(ignoreList, ignored => ignored.Name == each.Name));
        items = [.. found.OrderBy(item => direction == Y_DIRECTION.UP ? item.Position.Y : -item.Position.Y)];
    }

    private IEnumerator<Wait> Pop()
    {
        Tweens.Complete(Name);
        if (items.Count == 0)
        {
            yield return Wait.Seconds(CollectAgainAfter);
            Init();
        }

        // All heights are read first: an item inside another moves as that one shrinks.
        var heights = items.ConvertAll(item => item.Position.Y);
        var chain = new Sequence().Id(Name);
        for (int i = 0, row = 0; i < items.Count; i++)
        {
            row += i > 0 && heights[i] != heights[i - 1] ? 1 : 0;
            chain.Insert(delaySecOnStart + popIntervalSec * row, PopOf(items[i]));
        }
    }

    private ValueTween PopOf(SceneObject item)
    {
        var scale = item.Scale;
        return item.TweenScale(scale, PopSeconds).From(0).Ease(Ease.InQuad)
            .OnStart(() => item.Active = true)
            .OnComplete(() => item.TweenScale(scale, BounceSeconds).From(BounceFrom).Ease(Ease.InOutBack).Id(Name));
    }
}
