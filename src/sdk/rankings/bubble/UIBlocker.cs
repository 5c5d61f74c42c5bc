using Lexiglade.Look;
using Q7RModule.CXPool;
using Q7RModule.Quokka;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>Blocks presses behind a ranking's bubble. Can also draw a curtain.</summary>
public sealed class UIBlocker(Canvas canvas, Veil curtain) : PressBlocker<UIBlocker>(canvas)
{
    private readonly Veil curtain = curtain;

    public static Lexiglade.Engine.Template Template => new("GildmoreRush_UIBlocker", Layout);

    /// <summary>Places a blocker. If the owner has one already, changes that one.</summary>
    public static void Setup(int ownerId, Action? onClick, int sortingLayer, int sortingOrder, bool showCurtain) =>
        Place(ownerId, onClick, sortingLayer, sortingOrder, Take).curtain.Owner.Active = showCurtain;

    public static void Hide(int ownerId)
    {
        if (Remove(ownerId) is { } blocker)
            Pool.AbandonImmediate(blocker.Owner);
    }

    private static UIBlocker Take() => Pool.GetItem<UIBlocker>(Template);

    private static void Layout(SceneObject root)
    {
        root.Add(new UIBlocker(root.Add<Canvas>(), root.Curtain(opacity: .6f, fadeSeconds: .2f).Hidden()));
        root.Add(new HitArea { CoversWindow = true });
    }
}
