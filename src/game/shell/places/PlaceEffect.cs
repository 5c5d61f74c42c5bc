using Lexiglade.Look;

namespace Lexiglade.Shell;

/// <summary>The life in a scene's air, on a layer as large as the stage. It holds its breath while a finger is down.</summary>
public sealed class PlaceEffect : Component
{
    private const float FadeSeconds = .5f, StillsIn = .3f, StirsIn = 1;

    /// <summary>A wider window gets more of everything, up to so many stages.</summary>
    private const float WidestShare = 3;

    private readonly List<Particles> flocks = [];
    private string? wanted, filledFor;
    private float presence, pace = 1, width;

    /// <summary>The scene whose effect is shown, or about to be.</summary>
    public string? Scene => wanted;

    /// <summary>What is in the air fades away first, unless it is the same. A scene that has no effect gets none.</summary>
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
