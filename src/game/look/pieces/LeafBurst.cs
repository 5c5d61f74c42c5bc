namespace Lexiglade.Look;

/// <summary>Leaves that are thrown up in a half circle behind something good whenever they are shown, and then hang there.</summary>
/// <param name="seed">The same seed gives the same picture: this is a pattern, not chance.</param>
public sealed class LeafBurst(Vector2 reach, int count, int seed) : Component
{
    private const float FliesIn = .7f, Whirl = 200;

    private readonly List<(SceneObject Leaf, Vector2 Place, float Turn)> leaves = [];

    protected override void OnAttached()
    {
        var pattern = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            var (sin, cos) = float.SinCosPi(.02f + .96f * i / Math.Max(1, count - 1));
            float far = .42f + .58f * MathF.Sqrt(pattern.NextSingle());
            var place = new Vector2(cos, sin) * far * reach - new Vector2(0, pattern.Next(30));
            var leaf = Owner.Leaf(22 + 24 * pattern.NextSingle(), Palette.Leaves[i % Palette.Leaves.Count]);
            leaves.Add((leaf.Owner, place, pattern.Next(360)));
        }
    }

    protected override void OnEnabled()
    {
        Fly(0);
        Tweens.Kill(this);
        Tweens.Float(this, 0, 1, FliesIn, Fly).Ease(Ease.OutCubic);
    }

    private void Fly(float share)
    {
        foreach (var (leaf, place, turn) in leaves)
        {
            leaf.AnchoredPosition = place * share;
            leaf.Scaled(Math.Min(1, 3 * share)).Turned(turn - Whirl * (1 - share) * Math.Sign(place.X));
        }
    }
}
