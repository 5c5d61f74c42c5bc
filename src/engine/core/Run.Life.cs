namespace Lexiglade.Engine;

// How a run begins, goes to the background and ends.
public partial class Run
{
    private readonly List<Func<bool>> quitHandlers = [];
    private bool quitAsked;

    /// <summary>Asked in turn before the program closes; one that answers false keeps it open.</summary>
    public static event Func<bool> MayQuit
    {
        add => Current.quitHandlers.Add(value);
        remove => Current.quitHandlers.Remove(value);
    }

    public bool IsPaused { get; private set; }
    public bool HasFocus { get; private set; } = true;
    public bool HasEnded { get; private set; }

    /// <summary>Ends with <see cref="App.WarmUp"/>; at once where the host skips that.</summary>
    public Task WarmedUp { get; internal set; } = Task.CompletedTask;

    /// <summary>Closes the program when this frame is over.</summary>
    public static void Quit() => Current.quitAsked = true;

    /// <summary>Runs the load stages and makes the first scene.</summary>
    public void Start(App app)
    {
        StartSubsystems(app);
        StartScene(app);
    }

    /// <summary>The first stage. It needs no window, so a host may run it on another thread while it opens one.</summary>
    public void StartSubsystems(App app)
    {
        Enter();
        Log.Guard(app.RegisterSubsystems);
    }

    /// <summary>Runs the other stages and makes the first scene. The calling thread is the main thread from now on.</summary>
    public void StartScene(App app)
    {
        PrepareScene(app);
        OpenScene(app);
    }

    /// <summary>The stages before the first scene.</summary>
    /// <param name="betweenStages">A host that shows a picture already lets a frame pass here: together they would hold up several.</param>
    public void PrepareScene(App app, Action? betweenStages = null)
    {
        Enter();
        Log.Guard(app.AfterAssembliesLoaded);
        betweenStages?.Invoke();
        Log.Guard(app.BeforeSplashScreen);
        Log.Guard(app.BeforeSceneLoad);
        betweenStages?.Invoke();
        Log.Guard(app.DefineScenes);
    }

    /// <summary>The first scene, and the stage after it.</summary>
    public void OpenScene(App app)
    {
        Enter();
        if (app.FirstScene is { } scene)
            Get<SceneLoader>().OpenFirst(scene);

        Log.Guard(app.AfterSceneLoad);
        mainThread.Settle();
    }

    /// <summary>Goes to the background or comes back. Listeners hear only changes, so they always get pairs.</summary>
    public void Pause(bool paused)
    {
        if (HasEnded || paused == IsPaused)
            return;

        Enter();
        IsPaused = paused;
        if (paused)
            Get<InputSystem>().LetGo();

        Tree.Tell(component => component.OnPause(paused));
        mainThread.Settle();
        Get<Mixer>().Pause(paused);
        if (paused)
            Store.SaveAndCopy();
    }

    public void Focus(bool focused)
    {
        if (HasEnded || focused == HasFocus)
            return;

        Enter();
        HasFocus = focused;
        if (!focused)
            Get<InputSystem>().LetGo();

        Tree.Tell(component => component.OnFocus(focused));
        mainThread.Settle();
    }

    /// <summary>Ends the run as a player would. False when a quit handler kept it open.</summary>
    public bool Close()
    {
        if (HasEnded)
            return true;

        Enter();
        quitAsked = false;
        if (!quitHandlers.ToArray().All(Agrees))
            return false;

        Tree.Tell(component => component.OnQuit());
        mainThread.Settle();
        Store.Save();
        Tree.DestroyAll();
        Store.SaveAndCopy();
        Kill();
        return true;

        static bool Agrees(Func<bool> handler)
        {
            bool agrees = true;
            Log.Guard(() => agrees = handler());
            return agrees;
        }
    }

    /// <summary>Ends the run without a word to anyone: what was not saved is lost.</summary>
    public void Kill()
    {
        if (HasEnded)
            return;

        Enter();
        HasEnded = true;
        Store.Dispose();
        mainThread.Leave();
        Log.Guard(ending.Cancel);
        foreach (var state in states.Values.OfType<IDisposable>())
            Log.Guard(state.Dispose);

        // A window's process still has the server inside it to close, and lets go of the store as it ends.
        if (!Setup.OwnsProcess)
            claim.Dispose();
    }
}
