using Lexiglade.Look;
using Q7RModule.CXPool;
using Q7RModule.Quokka;
using static Lexiglade.Tests.FrameStage;

namespace Lexiglade.Tests;

/// <summary>A popup of the SDK's stack that records the calls of its hooks, and runs a test's code in each.</summary>
internal sealed class TellingPopup : PopupHandler
{
    public static Action<string>? InHook { set => Run.State<Hooks>().Each = value; }

    /// <summary>"P", "Q" and "R" change at once; "Slow" and "Slower" take half a second each way.</summary>
    public static void Define() => PopupTemplates.Define(
    [
        .. new[] { "P", "Q", "R" }.Select(name => new Template(name, root => Plain(root))),
        .. new[] { "Slow", "Slower" }.Select(name => new Template(name, root => root.Add(new SlideAnimation { Root = Plain(root) }))),
    ]);

    /// <summary>Returns a callback that records the popup's result.</summary>
    public static Action<object?> Result(string name) => result => Tell($"{name}={result}");

    public override void OnWillEnter(object? param) => Hook($"{Name} enters {param}".Trim());
    public override void OnDidEnter(object? param) => Hook($"{Name} entered");
    public override void OnWillLeave() => Run.State<Hooks>().Each?.Invoke($"{Name} leaves");
    public override void OnDidLeave() => Hook($"{Name} left");
    public override void OnEscape() => Hook($"{Name} escape");

    private static SceneObject Plain(SceneObject root)
    {
        root.Add<TellingPopup>();
        root.Add<Recycler>();
        root.Veil();
        return root.Layer("Body");
    }

    private static void Hook(string what)
    {
        Tell(what);
        Run.State<Hooks>().Each?.Invoke(what);
    }

    private sealed class Hooks
    {
        public Action<string>? Each;
    }
}
