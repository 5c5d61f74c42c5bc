namespace Lexiglade.Look;

/// <summary>
/// Keeps the page dark for a moment after a popup's veil has gone. The next popup's veil continues from this darkness, so the page does
/// not flash up between two popups.
/// </summary>
public sealed class Dusk : Component
{
    private const double LiftsIn = .2;

    private sealed class State
    {
        public readonly List<Veil> Veils = [];
        public Dusk? OfScene;
    }

    private readonly Fill shade = new() { CoversWindow = true, Opacity = 0 };

    private static State Own => Run.State<State>();

    internal static bool HasVeil => Own.Veils.Count > 0;

    /// <summary>Called by a veil that appears, to take over the remaining darkness.</summary>
    /// <returns>How dark the page still is.</returns>
    internal static float TakeOver(Veil veil)
    {
        Own.Veils.Add(veil);
        if (Own.OfScene is not { } dusk)
            return 0;

        float left = dusk.shade.Opacity;
        Tweens.Kill(dusk);
        dusk.shade.Opacity = 0;
        return left;
    }

    /// <summary>Called by a veil that disappears. If another veil is shown already, that one takes over the darkness.</summary>
    internal static void Leave(Veil veil, Fill darkness)
    {
        Own.Veils.Remove(veil);
        if (Own.Veils is [.., var next])
        {
            next.TakeOver(darkness.Opacity);
            if (Own.Veils.Count == 1)
                next.StandAlone();
        }
        else
        {
            Own.OfScene?.Begin(darkness);
        }
    }

    protected override void OnAttached() => Owner.Add(shade);
    protected override void OnEnabled() => Own.OfScene = this;
    protected override void OnDisabled() => Own.OfScene = null;

    private void Begin(Fill darkness)
    {
        // Lie above everything that the veil has covered, such as another popup.
        if (darkness.Owner.GetAbove<Canvas>() is { Overlay: false } covering && Owner.Get<Canvas>() is { } own)
            (own.Layer, own.Order) = (covering.Layer, covering.Order);

        (shade.Gradient, shade.Opacity) = (darkness.Gradient, darkness.Opacity);
        Tweens.Float(this, () => shade.Opacity, value => shade.Opacity = value, 0, LiftsIn, nameof(Dusk)).Ease(Ease.InQuad).Unscaled();
    }
}
