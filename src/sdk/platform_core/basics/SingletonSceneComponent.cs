namespace Q7RPlatform.Core;

/// <summary>The base of a component of which a run has one. It outlives scenes, and a second copy removes itself.</summary>
public abstract class SingletonSceneComponent<T> : Component where T : SingletonSceneComponent<T>, new()
{
    private sealed class Slot
    {
        public T? Instance;
    }

    /// <summary>The one in the scene; if no scene brought one, a temporary one, with a warning.</summary>
    public static T Instance
    {
        get
        {
            if (!Stored.Exists())
                Stored = SceneObject.FindAll<T>().FirstOrDefault() ?? CreateTemporary();

            return Stored;
        }
    }

    /// <summary>As <see cref="Instance"/>, for one that no scene is meant to bring: making it is not worth a warning.</summary>
    internal static T MadeOnDemand =>
        Stored.Exists() ? Stored : Stored = SceneObject.FindAll<T>().FirstOrDefault() ?? SceneObject.Create(typeof(T).Name).Add<T>();

    private static T? Stored { get => Run.State<Slot>().Instance; set => Run.State<Slot>().Instance = value; }

    /// <summary>Called once, for the component that becomes the instance.</summary>
    public virtual void Init() { }

    /// <summary>For a caller that only wants the instance to exist: <c>Instance.Idle()</c>.</summary>
    public void Idle() { }

    public bool IsValid() => Instance == this;

    protected override void OnCreated()
    {
        Owner.KeepAcrossScenes();
        if (Stored.Exists() && Stored != this)
        {
            Log.Error("Destory for SingletonSceneComponent");
            Remove();
            return;
        }

        Stored = (T)this;
        Init();
    }

    protected override void OnQuit() => Stored = null;

    private static T CreateTemporary()
    {
        Log.Warning($"No instance of {typeof(T).FullName}, a temporary one is created.");
        var made = SceneObject.Create($"Temp Instance of {typeof(T).FullName}").Add<T>();
        if (made.IsDestroyed)
            Log.Error($"Problem during the creation of {typeof(T).FullName}");

        return made;
    }
}
