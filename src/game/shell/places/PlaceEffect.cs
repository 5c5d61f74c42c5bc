using Lexiglade.Look;

namespace Lexiglade.Shell;

/// <summary>Shows the things in the air of a background, such as leaves. They stop while the pointer is pressed.</summary>
public sealed class PlaceEffect : Component
{
    private const float FadeSeconds = .5f, StillsIn = .3f, StirsIn = 1;

    /// <summary>A wider window gets more of everything, up to this many times the stage's width.</summary>
    private const float WidestShare = 3;

    private readonly List<Particles> flocks = [];
    private string? wanted, filledFor;
    private float presence, pace = 1, width;

    /// <summary>The background whose effect is shown, or will be after the present one has faded out.</summary>
    public string? Scene => wanted;

    /// <summary>Shows the effect of a background, if it has one. Another effect that is still shown fades out first.</summary>
    public void Show(string scene) => wanted = PlaceDrifts.Has(scene) ? scene : null;

    public void Hide() => wanted = null;

    protected override void OnUpdate()
    {
        float seconds = Run.Clock.UnscaledDelta;
        if (presence == 0 && filledFor != wanted)
            Fill(wanted);

        if (width != View.WindowSize.X)
            Spread();

        float goal = wanted != null && wanted == filledFor ? 1 : 0;
        presence = Math.Clamp(presence + (goal == 1 ? seconds : -seconds) / FadeSeconds, 0, 1);
        pace = Math.Clamp(pace + (Input.PointerHeld ? -seconds / StillsIn : seconds / StirsIn), 0, 1);
        if (presence != goal)
            Run.WakeIn(0);

        foreach (var flock in flocks)
            (flock.Opacity, flock.Speed) = (presence, pace);
    }

    private void Fill(string? scene)
    {
        Owner.DestroyChildren();
        flocks.Clear();
        filledFor = scene;
        foreach (var drift in PlaceDrifts.Of(scene))
            flocks.Add(Owner.Child("Drift").Add(new Particles { BeyondStage = true, Opacity = 0 }));

        Spread();
        flocks.ForEach(flock => flock.Play());
    }

    private void Spread()
    {
        width = View.WindowSize.X;
        float stages = Math.Clamp(width / Placing.StageWidth, 1, WidestShare), beside = (stages - 1) * Placing.StageWidth / 2;
        foreach (var (flock, drift) in flocks.Zip(PlaceDrifts.Of(filledFor)))
            flock.Span(-beside, drift.Top, Placing.StageWidth + beside, drift.Bottom).Effect = drift.Over(stages);
    }
}
