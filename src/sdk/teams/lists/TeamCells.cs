using Lexiglade.Look;
using Q7RModule.CXPool;
using Q7RModule.UI.Extensions;

namespace Q7RPlatform.Covey.UI;

/// <summary>The lists of the team screens, and the pooled cells in them.</summary>
internal static class TeamCells
{
    /// <summary>A list whose rows fade out at its foot. Its edges are told in stage coordinates.</summary>
    public static TableView Table(this SceneObject parent, float left, float top, float right, float bottom, float gap)
    {
        var viewport = parent.Child("List").Span(left, top, right, bottom);
        viewport.Add(new Mask { FadeBottom = 8 });
        return ScrollView.AddTo(viewport, new TableView { Spacing = new Vector2(0, gap) });
    }

    /// <summary>Its pool is made when the first of its kind is asked for.</summary>
    public static T Take<T>(string itemName, Action<SceneObject> layout, SceneObject parent) where T : Component
    {
        if (!Pool.Contains(itemName))
            Pool.RegisterPool(itemName, new Template(itemName, layout));

        var item = Pool.GetItem<T>(itemName, parent)!;
        item.Owner.Scaled(1).Depth = 0;
        return item;
    }
}
