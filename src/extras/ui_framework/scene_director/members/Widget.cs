namespace Lexiglade.UiFramework;

/// <summary>Makes small parts of screens from the templates under "widgets/", by the type of their handler.</summary>
public static class Widget
{
    private sealed class State
    {
        public readonly Dictionary<string, Template> ResourceCache = [];
    }

    /// <summary>A <c>ScoreBarHandler</c> is made from "widgets/ScoreBar", at the top of the open scene.</summary>
    public static T? Create<T>() where T : Component
    {
        string name = typeof(T).Name.Replace("Handler", "", StringComparison.Ordinal);
        var cache = Run.State<State>().ResourceCache;
        if ((cache.GetValueOrDefault(name) ?? Resources.Template($"widgets/{name}")) is not { } template)
        {
            Debugger.Error($"No {name} template was found in the resources.");
            return null;
        }

        cache[name] = template;
        SceneObject? made = null;
        Log.Guard(() => made = template.Make(Scenes.Current));
        if (!made.Exists())
        {
            Debugger.Error($"Widget.Create Fail : {typeof(T).FullName}");
            return null;
        }

        (made.Position, made.Rotation) = (Vector3.Zero, 0);
        return made.Get<T>();
    }
}
