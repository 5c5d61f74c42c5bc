namespace Q7RModule.Quokka;

/// <summary>What all families do alike.</summary>
public static class PopupLoader
{
    /// <summary>Calls back when a request ends: with none when it failed, and then the error goes on.</summary>
    public static async Task Tell(Task<object?> request, Action<object?>? closeCallback)
    {
        object? result = null;
        try
        {
            result = await request;
        }
        finally
        {
            Log.Guard(closeCallback, result);
        }
    }
}

/// <summary>Builds the popups of one family for <see cref="PopupManager"/>, and destroys those that are done with.</summary>
public sealed class PopupLoader<THandler> where THandler : PopupHandler
{
    private readonly Dictionary<string, THandler> instances = [];
    private SceneObject? parent;

    /// <summary>The names of all that it has built.</summary>
    public string[] Names => [.. instances.Keys];

    /// <summary>Made when it is first needed; it outlives scenes.</summary>
    public SceneObject Parent => parent.Exists() ? parent : parent = PopupTemplates.CreateParent();

    /// <summary>None when it has not built it.</summary>
    public THandler? Find(string name) => instances.GetValueOrDefault(name);

    public THandler Load(string name, SceneObject? parent)
    {
        if (Find(name) != null)
            throw new InvalidOperationException($"Popup already instantiated!!: {name}");

        return instances[name] = PopupTemplates.Instantiate<THandler>(name, parent, active: false);
    }

    /// <summary>One that is open or queued stays: a close callback may have shown it again. False when nothing was destroyed.</summary>
    public bool Destroy(string name) => !PopupManager.IsInUse(name) && Drop(name);

    /// <summary>Destroys a popup whatever it is doing.</summary>
    public bool Drop(string name)
    {
        if (!instances.Remove(name, out var popup))
            return false;

        PopupManager.Remove(name);
        if (popup.Exists())
            popup.Owner.Destroy();
        return true;
    }
}
