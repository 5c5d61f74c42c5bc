namespace Lexiglade.Engine;

// The steps of a frame. The host handles system events before a frame, and draws after it.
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
    /// How many seconds after the last frame the next thing is due. A host may sleep that long if the picture stands still. It should still
    /// run a few frames a second, for updates and conditions that poll.
    /// </summary>
    public double IdleFor { get; private set; }

    /// <summary>Whether the next frame should run at once instead of at its usual time.</summary>
    public bool IsHurried { get; private set; }

    /// <summary>Makes the next frame run at once, for work that the player is waiting for. Call it again in each frame.</summary>
    public static void Hurry() => Current.IsHurried = true;

    /// <summary>Makes the host run a frame within this many seconds, even over a still picture. Call it again in each frame.</summary>
    public static void WakeIn(double seconds)
    {
        var run = Current;
        run.IdleFor = Math.Min(run.IdleFor, Math.Max(0, seconds));
    }

    /// <summary>Runs a frame, this many seconds after the last one. In the background, only an <see cref="Appointment"/> runs.</summary>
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
        Get<Ambient.State>().Step(clock.UnscaledDelta);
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
