namespace Q7RPlatform.Core;

/// <summary>The modules of the SDK, in the order in which they are initialised.</summary>
public static class Module
{
    private sealed class State
    {
        public readonly List<IModuleContext> Contexts = [];
    }

    /// <summary>A module that is added after <see cref="InitAsync"/> has begun is never initialised.</summary>
    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.BeforeFirstScene)]
    public static void AddModuleContext(IModuleContext context) => Run.State<State>().Contexts.Add(context);

    public static Task InitAsync(IProgress<float>? progress)
    {
        var contexts = Run.State<State>().Contexts;
        int count = contexts.Count;
        if (count == 0)
            return AsyncUtility.RunActions("Module.InitAsync Empty", 1, _ => progress.Finish());

        return AsyncUtility.RunActions("Module.InitAsync", count, i =>
        {
            Debugger.Verbose($"RunActions: Module.InitAsync: Called {i}: {contexts[i].GetType().FullName}");
            contexts[i].Initialize();
            return progress.Share(i, count).Finish();
        });
    }
}
