namespace Q7RModule.Quokka;

/// <summary>Passes the results of popups on to callbacks.</summary>
public static class PopupLoader
{
    /// <summary>
    /// Calls the callback with the request's result. If the request fails, the callback gets null and the exception is thrown again.
    /// </summary>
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

/// <summary>Builds the popups of one part of the game for <see cref="PopupManager"/>, and destroys them after use.</summary>
public sealed class PopupLoader<THandler> where THandler : PopupHandler
{
    private readonly Dictionary<string, THandler> instances = [];
    private SceneObject? parent;

    /// <summary>The names of the popups that exist.</summary>
    public string[] Names => [.. instances.Keys];

    /// <summary>The parent of the popups. Made at the first use, and outlives scenes.</summary>
    public SceneObject Parent => parent.Exists() ? parent : parent = PopupTemplates.CreateParent();

    /// <summary>Returns null if the popup does not exist.</summary>
    public THandler? Find(string name) => instances.GetValueOrDefault(name);

    public THandler Load(string name, SceneObject? parent)
    {
        if (Find(name) != null)
            throw new InvalidOperationException($"Popup already instantiated!!: {name}");

        return instances[name] = PopupTemplates.Instantiate<THandler>(name, parent, active: false);
    }

    /// <summary>
    /// Destroys a popup unless it is open or queued again, as a close callback may have done. Returns false if it was not destroyed.
    /// </summary>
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
