/*
 * Hands an engine component's life-cycle calls on to optional delegates, so a test can run its own
 * code inside a chosen hook without declaring a class for it.
 */
namespace Lexiglade.Engine.Tests;

/// <summary>A component whose hooks a test fills in; each call is also written to its diary, if it has one.</summary>
internal sealed class Probe : Component
{
    public List<string>? Diary { get; init; }
    public int Order { get; init; }
    public Action? Created { get; init; }
    public Action? FirstFrame { get; init; }
    public Action? Update { get; init; }
    public Action? LateUpdate { get; init; }
    public Action? Quit { get; init; }

    protected internal override int UpdateOrder => Order;

    protected override void OnCreated() => Note("created", Created);
    protected override void OnEnabled() => Note("enabled");
    protected internal override void OnFirstFrame() => Note("first", FirstFrame);
    protected internal override void OnUpdate() => Note("update", Update);
    /// <summary>
    /// Leaves no line, unlike the other hooks, so a test that compares a whole diary does not see
    /// late updates.
    /// </summary>
    protected internal override void OnLateUpdate() => LateUpdate?.Invoke();
    protected override void OnDisabled() => Note("disabled");
    protected override void OnDestroyed() => Note("destroyed");
    protected internal override void OnPause(bool paused) => Note(paused ? "paused" : "resumed");
    protected internal override void OnQuit() => Note("quit", Quit);

    /// <summary>
    /// The line comes first, so it stands even if the action throws or ends the run.
    /// </summary>
    private void Note(string hook, Action? then = null)
    {
        Diary?.Add($"{Name} {hook}");
        then?.Invoke();
    }
}
