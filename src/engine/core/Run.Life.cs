namespace Lexiglade.Engine;

// How a run begins, goes to the background and ends.
public partial class Run
{
    private readonly List<Func<bool>> quitHandlers = [];
    private bool quitAsked;

    /// <summary>Called before the program closes. A listener that returns false keeps it open.</summary>
    public static event Func<bool> MayQuit
    {
        add => Current.quitHandlers.Add(value);
        remove => Current.quitHandlers.Remove(value);
    }

    public bool IsPaused { get; private set; }
    public bool HasFocus { get; private set; } = true;
    public bool HasEnded { get; private set; }

    /// <summary>Completes when <see cref="App.WarmUp"/> has finished. Complete from the start if the host does not call that.</summary>
    public Task WarmedUp { get; internal set; } = Task.CompletedTask;

    /// <summary>Closes the program when this frame is over.</summary>
    public static void Quit() => Current.quitAsked = true;

    /// <summary>Runs the load stages and makes the first scene.</summary>
    public void Start(App app)
    {
        StartSubsystems(app);
        StartScene(app);
    }

    /// <summary>Runs the first stage. It needs no window, so a host may run it on another thread while it opens one.</summary>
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

    /// <summary>Runs the stages before the first scene.</summary>
    /// <param name="betweenStages">
    /// Called between the stages. A host that already shows a picture runs a frame here, so that the picture does not freeze for long.
    /// </param>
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

    /// <summary>Opens the first scene, and runs the stage after it.</summary>
    public void OpenScene(App app)
    {
        Enter();
        if (app.FirstScene is { } scene)
            Get<SceneLoader>().OpenFirst(scene);

        Log.Guard(app.AfterSceneLoad);
        mainThread.Settle();
    }

    /// <summary>Sends the game to the background, or brings it back. Components get a call only if that changes something.</summary>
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

    /// <summary>Ends the run as if the player closed it. Returns false if a listener of <see cref="MayQuit"/> kept it open.</summary>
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

    /// <summary>Ends the run at once, without calling any component. Everything that was not saved is lost.</summary>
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

        // In a window, the store stays locked until the process ends, because the server inside the process must still close.
        if (!Setup.OwnsProcess)
            claim.Dispose();
    }
}
