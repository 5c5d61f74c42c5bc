using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>What a lesson shows: the dark curtain, the fox with its bubble, the hand, and a light behind a button.</summary>
public sealed partial class TutorialStage : Component
{
    private const string HandId = "Tutorial_Swipe";
    private const float CurtainSeconds = .3f, ThinCurtain = .3f, TrailOpacity = .26f;

    /// <summary>The hand is left of a button, and slides between these distances from the button's middle, in layout units.</summary>
    private const float HandFar = 116, HandNear = 66;

    private bool isAboutFoot;

    public void Darken()
    {
        curtain.Owner.Active = Owner.Active = true;
        curtain.FadeTo(1, CurtainSeconds);
    }

    public void Lighten() => curtain.FadeTo(ThinCurtain, CurtainSeconds);

    public void Hide()
    {
        Tweens.Kill(HandId);
        curtain.Owner.Active = Owner.Active = false;
        foreach (var piece in (SceneObject[])[bubble.Owner, hand.Owner, trail.Owner, glow, anywhere])
            piece.Active = false;
    }

    /// <summary>The hand draws a word between two places of the world, again and again.</summary>
    /// <param name="thing">The word's place on a picture: the bubble then stands higher, and points there.</param>
    public void ShowSwipe(string words, Vector3 first, Vector3 last, int cellsAcross, float delay, SceneObject? thing = null)
    {
        Tweens.Kill(HandId);
        isAboutFoot = false;
        var (from, to) = (AsLaidOut(first), AsLaidOut(last));
        (trail.From, trail.Width) = (from, 450f / cellsAcross);
        Tweens.After(delay, () =>
        {
            Darken();
            var (top, height) = thing == null ? (262, 110) : (148, 82);
            Say(words, top, height, width: 520, thing?.CentreOnStage() ?? new(360, 800), withOk: false);
            hand.Turned(-8).Scaled(1).Owner.Active = trail.Owner.Active = true;
            Show(0);
            Slide(0);
            new Sequence(Owner)
                .Call(() => Slide(0))
                .Append(Tweens.Float(this, 0, 1, .3, Show))
                .Append(Tweens.Float(this, 0, 1, 1, Slide).Ease(Ease.InOutSine))
                .Append(Tweens.Float(this, 1, 0, .5, Show))
                .Loops(Tween.Endless).Id(HandId);
        }).Id(HandId);

        void Show(float share) => (hand.Opacity, trail.Opacity) = (share, share * TrailOpacity);

        void Slide(float share)
        {
            trail.To = Vector2.Lerp(from, to, share);
            hand.At(trail.To.X + 6, trail.To.Y - 26);
        }
    }

    /// <summary>Hides the hand and the bubble while the player swipes.</summary>
    public void HideSwipe()
    {
        Tweens.Kill(HandId);
        bubble.Owner.Active = hand.Owner.Active = trail.Owner.Active = false;
    }

    /// <summary>Shows a button from below the board in front of the curtain. A tap anywhere else ends the lesson.</summary>
    public void ShowBooster(SceneObject button, string words)
    {
        var place = Spotlight(button);
        float height = 66 + 46 * (words.Count('\n') + 1);
        Say(words, top: 1062 - height, height, width: 580, place, withOk: false);

        anywhere.Active = hand.Faded(1).Turned(100).Scaled(.62f).Put(place.X - HandFar, place.Y).Owner.Active = true;
        float far = hand.Owner.LocalPosition.X;
        new Sequence(Owner)
            .Append(hand.Owner.TweenX(far + HandFar - HandNear, .7))
            .Append(hand.Owner.TweenX(far, .7))
            .Loops(Tween.Endless).Id(HandId);
    }

    public void ShowStar(SceneObject button, string words) =>
        Say(words, top: 744, height: 330, width: 580, Spotlight(button), withOk: true, size: 35);

    /// <param name="place">The position of the answer, in world units.</param>
    public void ShowAnswer(Vector3 place, string words)
    {
        Darken();
        isAboutFoot = false;
        var onStage = new Vector2(Placing.StageWidth / 2 + AsLaidOut(place).X, 0);
        Say(words, top: 520, height: 258, width: 500, onStage, withOk: true);
    }

    /// <summary>Moves the bubble and the hand for the ad banner in the same way as the thing that they point at.</summary>
    private Fitting WithSubject(Insets insets) => isAboutFoot ? insets.Foot : insets.Body;

    /// <summary>Returns where a position on the board would be without the ad banner, which may come or go during the lesson.</summary>
    private Vector2 AsLaidOut(Vector3 world) => ScreenRoom.Insets.Body.Undo(Owner.ToLocal(world.XY()));

    private Vector2 Spotlight(SceneObject button)
    {
        Darken();
        isAboutFoot = true;
        foot.At(button.Parent!.AnchoredPosition.X, foot.AnchoredPosition.Y);
        button.SetParent(foot);
        glow.At(button.AnchoredPosition.X, 0).Active = true;
        return button.CentreOnStage();
    }

    private void Say(string words, float top, float height, float width, Vector2 about, bool withOk, float size = 42)
    {
        const float Margin = 32, OkRoom = 84;
        float okRoom = withOk ? OkRoom : 0;
        bubble.Sized(width, height).Put(Placing.StageWidth / 2, top + height / 2).PointAt(about.X, about.Y).Owner.Active = true;
        (text.Value, text.FontSize) = (words, size);
        text.Scaled(Math.Min(LargestWords, (width - 2 * Margin) / text.PreferredWidth)).At(0, okRoom / 2);
        ok.Active = withOk;
        bubble.Owner.PopIn();
    }
}
