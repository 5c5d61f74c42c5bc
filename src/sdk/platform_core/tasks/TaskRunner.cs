using EngineRun = Lexiglade.Engine.Run;

namespace Q7RPlatform.Core;

/// <summary>Owns the hidden object on which <see cref="TaskManager"/> runs its work.</summary>
public sealed class TaskRunner : Singleton<TaskRunner>
{
    private const string ObjectName = "TaskRunner";

    private readonly LoopTask runner = new();

    /// <summary>
    /// Creates the hidden object. Only the main thread may do that, so for another thread the object is created in the next frame.
    /// </summary>
    public TaskRunner()
    {
        if (EngineRun.OnMainThread)
            Attach();
        else
            EngineRun.Post(Attach);
    }

    public Routine? Run(IEnumerator<Wait> routine)
    {
        Attach();
        if (!runner.Exists() || !runner.Enabled)
        {
            Debugger.Error($"TaskRunner._runner is null?. Run Failed : {routine}");
            return null;
        }

        runner.Owner.Active = true;
        return runner.StartRoutine(routine);
    }

    public void ExecuteOnMainThread(Action? action)
    {
        Debugger.Assert(runner.Exists());
        runner.ExecuteOnMainThread(action);
    }

    private void Attach()
    {
        if (runner.Owner != null)
            return;

        var carrier = SceneObject.FindAnywhere(ObjectName) ?? SceneObject.Create(ObjectName);
        carrier.KeepAcrossScenes();
        carrier.Add(runner);
    }
}
