using Lexiglade.Look;

namespace Tessel;

/// <summary>Opens the game's popups by name, and keeps the open ones on a stack. Each is built when it is first needed.</summary>
public sealed class TZLPopupManager(IReadOnlyList<Template> templates) : Component
{
    private sealed class State
    {
        public readonly Dictionary<string, Lazy<TZLPopupHandler>> Popups = [];
        public readonly List<TZLPopupHandler> Stack = [];
    }

    /// <summary>The popup in front, or null. A popup counts as open until its closing animation has ended.</summary>
    public static TZLPopupHandler? CurrentPopup => Own.Stack is [.., var top] ? top : null;

    private static State Own => Run.State<State>();

    public static int GetPopupCount() => Own.Stack.Count;

    public static void Show(string name, TZLPageHandler? page, Action<object?>? closeCallback) => Show(name, page, null, closeCallback);

    /// <summary>Opens a popup. If it is on top already, does nothing, and never calls the callback.</summary>
    /// <param name="page">The page to refresh if no other popup is open when this one closes.</param>
    public static void Show(string name, TZLPageHandler? page, object? param = null, Action<object?>? closeCallback = null)
    {
        if (CurrentPopup?.Name == name || Prepare(name) is not { } popup)
            return;

        Own.Stack.Remove(popup);
        Own.Stack.Add(popup);
        Renumber();
        popup.Show(param, result => Closed(popup, page, closeCallback, result));
    }

    /// <summary>Builds a popup without showing it, so that it opens without delay later.</summary>
    public static TZLPopupHandler? Prepare(string name)
    {
        if (Own.Popups.TryGetValue(name, out var popup))
            return popup.Value;

        Log.Error($"There is no popup named '{name}'.");
        return null;
    }

    protected override void OnAttached()
    {
        Own.Stack.Clear();
        Own.Popups.Clear();
        foreach (var template in templates)
            Own.Popups.Add(template.Name, new Lazy<TZLPopupHandler>(() => Build(template)));
    }

    private TZLPopupHandler Build(Template template)
    {
        var root = Canvas.Create(template.Name, Owner).Owner;
        root.Active = false;
        var room = root.Add(new ScreenRoom { OnlyWhenInTheWay = true });
        template.Layout(root);
        room.ArrangeAnew();
        return root.Get<TZLPopupHandler>() ?? throw new InvalidOperationException($"The layout of '{template.Name}' adds no handler.");
    }

    private static void Closed(TZLPopupHandler popup, TZLPageHandler? page, Action<object?>? closeCallback, object? result)
    {
        Own.Stack.Remove(popup);
        Renumber();
        if (closeCallback != null)
            Log.Guard(closeCallback, result);

        if (Own.Stack.Count == 0)
            page?.Refresh();
    }

    private static void Renumber()
    {
        foreach (var (below, popup) in Own.Stack.Index())
            popup.PopupCanvas.Order = below + 1;
    }
}
