namespace Tessel;

/// <summary>The base of a component that exists only once: in the open scene, or else on an object that is made at first use.</summary>
/// <remarks>A scene that is still being built is not open yet, so a layout must not ask for an instance.</remarks>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private sealed class Slot
    {
        public T? Instance;
        public bool ApplicationIsQuitting;
    }

    /// <summary>The only instance. If it was destroyed, it is still returned, and its <c>Exists()</c> is false.</summary>
    public static T Instance
    {
        get
        {
            var slot = Run.State<Slot>();
            if (slot.ApplicationIsQuitting)
            {
                Log.Warning($"[SINGLETON] Instance '{TypeName}' already destroyed on application quit. "
                    + "Won't create again - returning null.");
            }

            return slot.Instance ??= Find() ?? Create();
        }
    }

    private static string? TypeName => typeof(T).FullName;

    protected override void OnDestroyed()
    {
        var slot = Run.State<Slot>();
        slot.Instance ??= (T)this;
        slot.ApplicationIsQuitting = true;
    }

    private static T? Find()
    {
        var found = SceneObject.FindAll<T>().Take(2).ToList();
        if (found.Count > 1)
        {
            Log.Error("[SINGLETON] Something went really wrong  - there should never be more than 1 singleton! "
                + "Reopening the scene might fix it.");
        }
        else if (found.Count == 1)
        {
            Log.Info($"[SINGLETON] Using instance already created: {found[0].Name}");
        }

        return found.FirstOrDefault();
    }

    private static T Create()
    {
        var holder = SceneObject.Create($"[SINGLETON] {TypeName}");
        holder.KeepAcrossScenes();
        Log.Info($"[SINGLETON] An instance of {TypeName} is needed in the scene, so '{holder}' was created to persist across scene loads.");
        return holder.Add<T>();
    }
}
