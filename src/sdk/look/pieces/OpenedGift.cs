namespace Lexiglade.Look;

/// <summary>The one look of every gift that opens over a curtain. Until it is opened, only the shut box is seen.</summary>
public sealed class OpenedGift(SceneObject light) : Component
{
    private const float GoodsAfter = .35f, GoodsApart = .15f, RisesIn = .4f;

    public required Present Box { get; init; }

    /// <summary>Has a child for each good.</summary>
    public required SceneObject Goods { get; init; }

    /// <summary>The lid turns, and the goods rise out of the box one after the other and settle.</summary>
    public Sequence Open()
    {
        light.Active = Goods.Active = true;
        var opening = new Sequence(this).Append(Box.Open()).Join(light.Scaled(.6f).TweenScale(1, RisesIn));
        foreach (var (i, good) in Goods.Children.Index())
        {
            double at = GoodsAfter + i * GoodsApart;
            var place = good.LocalPosition;
            good.Scaled(0).Position = Box.Owner.Position;
            opening.Insert(at, good.TweenPosition(place, RisesIn).Ease(Ease.OutBack));
            opening.Insert(at, good.TweenScale(1, RisesIn).Ease(Ease.OutBack));
        }

        return opening;
    }

    protected override void OnAttached() => light.Active = Goods.Active = false;
}
