using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>
/// The ground of an answer on a picture, with a beak toward its thing: a thin strip under the dashes, a dark plate from the first
/// hint on, and a bright one when it is found.
/// </summary>
public sealed class EventPlate : Component
{
    public const float Height = 32, Padding = 12;

    private const float StripHeight = 13, Faint = .3f, ReadFor = .6f;

    private CanvasGroup group = null!;
    private Figure beak = null!, strip = null!, hinted = null!;
    private Sheet found = null!;
    private SceneObject burst = null!;

    public static EventPlate Build(SceneObject parent)
    {
        var root = parent.Child("EventPlate");
        return root.Add(new EventPlate
        {
            group = root.Add<CanvasGroup>(),
            beak = root.Figure("Beak", 14, 8, _ => null).At(0, -21),
            strip = root.Figure("Strip", 0, 0, _ => null).At(0, -12),
            hinted = root.Figure("Hinted", 0, 0, _ => null).At(0, -1),
            found = root.Sheet("Found", corner: 11, lip: 3, shadow: .2f),
            burst = root.Figure("Burst", 170, 170, size => Arts.Rays(size, Color.White)).Owner,
        });
    }

    public void Set(float width, Tone tone)
    {
        var dark = tone.Lip.Mix(Palette.Dusk, .35f);
        beak.Look = size => Arts.Make($"beak {dark}", size, 2, (canvas, _) => canvas.Shape($"M-7 -4H7L0 4z", dark, round: 2));
        strip.Sized(width, StripHeight).Look = size => Arts.Fill(size, Kit.Round, dark);
        hinted.Sized(width, Height + 3).Look = size => Arts.Fill(size, 11, dark);
        found.Sized(width, Height).Tone = tone;

        Tweens.Kill(group);
        group.Opacity = 1;
        strip.Owner.Active = true;
        foreach (var piece in (ReadOnlySpan<SceneObject>)[hinted.Owner, found.Owner, burst])
            piece.Scaled(1).Hidden().KillTweens();
    }

    public void ShowHinted(bool isLoad)
    {
        if (!hinted.Owner.Active && !found.Owner.Active)
            Pop(hinted.Owner, isLoad);
    }

    /// <summary>Shows a burst of rays for 0.4 seconds.</summary>
    public Sequence Burst()
    {
        burst.Scaled(0).Active = true;
        return burst.Swell(1.1f, settlesIn: .1).Wait(.1).Call(() => burst.Hidden());
    }

    public void ShowFound(bool isLoad)
    {
        strip.Owner.Active = hinted.Owner.Active = false;
        Pop(found.Owner, isLoad);
    }

    /// <summary>Makes the plate of a found word transparent while it covers a thing whose word is not found yet.</summary>
    public void SetFaint(bool isState, bool isLoad)
    {
        Tweens.Kill(group);
        group.TweenOpacity(isState ? Faint : 1, isLoad ? 0 : .3).Delay(isState && !isLoad ? ReadFor : 0);
    }

    private static void Pop(SceneObject plate, bool isLoad)
    {
        plate.Active = true;
        if (!isLoad)
            plate.Scaled(0).Swell(1.2f, settlesIn: .1);
    }
}
