using System.Runtime.CompilerServices;

namespace Q7RModule.SceneBase;

/// <summary>Events for the four steps in which a page or popup opens and closes, whichever manager does it.</summary>
/// <remarks>Any thread may subscribe. A handler that throws stops those after it, and its error goes to the publisher.</remarks>
/// <typeparam name="THub">The deriving class. Each has its own subscribers.</typeparam>
public abstract class StepEvents<THub> where THub : StepEvents<THub>
{
    private sealed class State
    {
        public readonly Step WillEnter = new(), DidEnter = new(), WillLeave = new(), DidLeave = new();
    }

    public static event Action OnWillEnter { add => Own.WillEnter.Reached += value; remove => Own.WillEnter.Reached -= value; }
    public static event Action OnDidEnter { add => Own.DidEnter.Reached += value; remove => Own.DidEnter.Reached -= value; }
    public static event Action OnWillLeave { add => Own.WillLeave.Reached += value; remove => Own.WillLeave.Reached -= value; }
    public static event Action OnDidLeave { add => Own.DidLeave.Reached += value; remove => Own.DidLeave.Reached -= value; }

    private static State Own => Run.State<State>();

    internal static void PublishOnWillEnter() => Own.WillEnter.Publish();
    internal static void PublishOnDidEnter() => Own.DidEnter.Publish();
    internal static void PublishOnWillLeave() => Own.WillLeave.Publish();
    internal static void PublishOnDidLeave() => Own.DidLeave.Publish();

    private sealed class Step
    {
        public event Action? Reached;

        public void Publish([CallerMemberName] string step = "")
        {
            Debugger.Verbose($"{typeof(THub).Name}.{step} START");
            Reached?.Invoke();
        }
    }
}
