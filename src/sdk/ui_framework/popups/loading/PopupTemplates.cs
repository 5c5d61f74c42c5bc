using Lexiglade.Look;

namespace Q7RModule.Quokka;

/// <summary>The templates of the SDK's popups, which lie in the resources under the popups' names.</summary>
public static class PopupTemplates
{
    /// <summary>Each layout gets a canvas as large as the stage, and adds the popup's handler to it. Nothing is built yet.</summary>
    public static void Define(params IEnumerable<Template> popups)
    {
        foreach (var popup in popups)
            Resources.Define(popup.Name, popup with { Layout = root => popup.Layout(Stage(root)) });
    }

    /// <summary>An object to keep popups under, which outlives scenes.</summary>
    public static SceneObject CreateParent()
    {
        var parent = SceneObject.Create("Popup Parent");
        parent.KeepAcrossScenes();
        return parent;
    }

    /// <summary>A copy that is named like its template. A name without a template is a mistake of ours, and throws.</summary>
    public static SceneObject Instantiate(string name, SceneObject? parent, bool active)
    {
        var template = Resources.Template(name) ?? throw (Resources.Exists(name)
            ? new InvalidCastException($"{name} is not SceneObject (a file, and no template)")
            : (Exception)new NullReferenceException("req.asset == null"));

        return SceneObject.Build(template.Name, parent, root =>
        {
            template.Layout(root);
            root.Active &= active;
        });
    }

    /// <summary>Makes a copy and returns its component of type <typeparamref name="T"/>. Throws if it has none.</summary>
    public static T Instantiate<T>(string name, SceneObject? parent, bool active) where T : class
    {
        var copy = Instantiate(name, parent, active);
        if (copy.Get<T>() is { } component)
            return component;

        copy.Destroy();
        throw new InvalidCastException($"{name} not have component: {typeof(T).Name}");
    }

    private static SceneObject Stage(SceneObject root)
    {
        root.Stretched().Add<Canvas>();
        return root.Add(new ScreenRoom { OnlyWhenInTheWay = true }).Owner;
    }
}
