namespace Q7RPlatform.Core;

/// <summary>Base class of a component that exists once per run and outlives scenes. A second copy removes itself.</summary>
public abstract class SingletonSceneComponent<T> : Component where T : SingletonSceneComponent<T>, new()
{
    private sealed class Slot
    {
        public T? Instance;
    }

    /// <summary>The component in the scene. If there is none, a new one is created with a warning.</summary>
    public static T Instance
    {
        get
        {
            if (!Stored.Exists())
                Stored = SceneObject.FindAll<T>().FirstOrDefault() ?? CreateTemporary();

            return Stored;
        }
    }

    /// <summary>Like <see cref="Instance"/>, but creates the component without a warning, because no scene contains it.</summary>
    internal static T MadeOnDemand =>
        Stored.Exists() ? Stored : Stored = SceneObject.FindAll<T>().FirstOrDefault() ?? SceneObject.Create(typeof(T).Name).Add<T>();

    private static T? Stored { get => Run.State<Slot>().Instance; set => Run.State<Slot>().Instance = value; }

    /// <summary>Called once, for the component that becomes the instance.</summary>
    public virtual void Init() { }

    /// <summary>Does nothing. Call <c>Instance.Idle()</c> to make sure that the instance exists.</summary>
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
