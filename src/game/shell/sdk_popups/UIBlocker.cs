using Q7RModule.CXPool;
using Q7RModule.Quokka;

namespace Lexiglade.Shell;

/// <summary>The invisible area behind a popup on the SDK's stack, which stops clicks on the page below.</summary>
public sealed class UIBlocker(Canvas canvas) : PressBlocker<UIBlocker>(canvas)
{
    public static Template Template => new(nameof(UIBlocker), Layout);

    /// <summary>Shows the blocker of a popup. A second call with the same id changes this blocker.</summary>
    public static void Setup(int id, Action? onClick, int sortingLayer, int sortingOrder) =>
        Place(id, onClick, sortingLayer, sortingOrder, Take);

    public static void Hide(int id)
    {
        if (Remove(id) is { } blocker)
            Pool.Abandon(blocker.Owner);
    }

    // The parent is the pool's root, so that the blocker survives a change of scene, as its popup does.
    private static UIBlocker Take() => Pool.GetItem<UIBlocker>(Template, Pool.Root);

    private static void Layout(SceneObject root)
    {
        root.Add(new UIBlocker(root.Add<Canvas>()));
        root.Add(new HitArea { CoversWindow = true });
    }
}
