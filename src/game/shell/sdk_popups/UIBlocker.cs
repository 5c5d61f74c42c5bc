using Q7RModule.CXPool;
using Q7RModule.Quokka;

namespace Lexiglade.Shell;

/// <summary>The unseen blocker behind the game's popups on the SDK's stack.</summary>
public sealed class UIBlocker(Canvas canvas) : PressBlocker<UIBlocker>(canvas)
{
    public static Template Template => new(nameof(UIBlocker), Layout);

    /// <summary>A second call for one owner changes the blocker that it has.</summary>
    public static void Setup(int id, Action? onClick, int sortingLayer, int sortingOrder) =>
        Place(id, onClick, sortingLayer, sortingOrder, Take);

    public static void Hide(int id)
    {
        if (Remove(id) is { } blocker)
            Pool.Abandon(blocker.Owner);
    }

    // Under the pool's own object it outlives a scene, as its popup does.
    private static UIBlocker Take() => Pool.GetItem<UIBlocker>(Template, Pool.Root);

    private static void Layout(SceneObject root)
    {
        root.Add(new UIBlocker(root.Add<Canvas>()));
        root.Add(new HitArea { CoversWindow = true });
    }
}
