namespace Lexiglade.Engine;

// The frame, step by step. System events come before it and drawing after it: both are the host's.
public partial class Run
{
    private readonly Listeners early = new();

    /// <summary>Raised in every frame before anything is clicked or updated.</summary>
    public static event Action EarlyStep
    {
        add => Current.early.Add(value);
        remove => Current.early.Remove(value);
    }

    /// <summary>
    /// How long nothing is due after the last frame, in seconds. A host whose picture stands still may sleep for so long;
    /// it should still run a few frames a second, for the updates and conditions that only look.
    /// </summary>
    public double IdleFor { get; private set; }

    /// <summary>The frame after this one is wanted at once, and not at its beat.</summary>
    public bool IsHurried { get; private set; }

    /// <summary>For work that goes on in the next frame while the player only waits for its end. It holds for this frame only.</summary>
    public static void Hurry() => Current.IsHurried = true;

    /// <summary>Tells a host that would sleep that something is due in so many seconds. It holds for this frame only.</summary>
    public static void WakeIn(double seconds)
    {
        var run = Current;
        run.IdleFor = Math.Min(run.IdleFor, Math.Max(0, seconds));
    }

    /// <summary>Runs one frame that took so many seconds. In the background it only keeps appointments.</summary>
    public void Frame(double seconds)
    {
        if (HasEnded)
            return;

        Enter();
        Appointment.KeepAll();
        if (IsPaused)
            return;

        IdleFor = double.PositiveInfinity;
        IsHurried = false;
        clock.Advance(seconds);
        Get<SceneLoader>().BetweenFrames();

        var input = Get<InputSystem>();
        input.Snapshot();
        Get<Ambient.Breath>().Step(clock.UnscaledDelta);
        early.Raise();
        input.Dispatch();
        mainThread.RunPosted();

        Tree.Update();
        mainThread.Settle();
        Get<TweenRunner>().Step();
        mainThread.Settle();
        Scheduler.StepRoutines(clock);
        mainThread.Settle();
        Scheduler.StepWaits(clock);
        mainThread.Settle();

        Tree.LateUpdate();
        mainThread.Settle();
        Get<LayoutSystem>().Step();
        Scheduler.StepEndOfFrame(clock);
        mainThread.Settle();
        Tree.Admit();
        mainThread.Settle();

        Get<Mixer>().Step();
        Store.BetweenFrames(clock.UnscaledTime);
        WakeIn(Math.Min(Scheduler.NextDue(clock), Get<TweenRunner>().NextDue()));
        if (quitAsked)
            Close();
    }
}
