using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Puzzle;

/// <summary>Points at the button that removes the ads. No rule of the game shows this hint.</summary>
public sealed class RemoveAdsHint : Component
{
    private const string ArrowId = "RemoveAds_Arrow";

    /// <summary>The arrow's place, from the middle of the bubble.</summary>
    private static readonly Vector2 ArrowPlace = new(260, -150);

    private SceneObject popup = null!, arrow = null!;

    /// <param name="onButton">Called with the lit button "RemoveAds", and with "GotIt", which should call <see cref="Init"/>.</param>
    public static RemoveAdsHint Build(SceneObject page, Action<SceneObject> onButton)
    {
        var root = Canvas.Create(nameof(RemoveAdsHint), page).Owner;
        root.Depth = Stacking.Depth.Tutorial;
        root.Add<ScreenRoom>();
        root.Curtain();
        root.RoundButton("RemoveAds", "no_ads", 84).Put(660, 1188).AtFoot().OnClick(onButton);

        var hint = root.Add<RemoveAdsHint>();
        hint.popup = root.Child("Popup").Put(400, 845).AtFoot();
        var bubble = hint.popup.Bubble("Bubble", 560, 230, fox: TextAlign.Left).PointAt(660, 1188).Owner;
        bubble.Lines("Text", "Tired of ads? Any purchase\nremoves them all.", 32).At(0, 42);
        bubble.TextButton("GotIt", "Got it", Tone.Leaf, 220, 74).At(0, -56).OnClick(onButton);
        hint.arrow = hint.popup.PointDown().Owner;
        hint.Init();
        return hint;
    }

    public void Show()
    {
        Owner.Active = true;
        popup.PopIn();
        new Sequence(arrow)
            .Append(arrow.TweenY(ArrowPlace.Y + 16, .4))
            .Append(arrow.TweenY(ArrowPlace.Y, .4))
            .Loops(Tween.Endless).Id(ArrowId);
    }

    public void Init()
    {
        Tweens.Kill(ArrowId);
        arrow.At(ArrowPlace.X, ArrowPlace.Y);
        popup.Scaled(0);
        Owner.Active = false;
    }
}
