namespace Q7RModule.SceneBase;

/// <summary>Tells anyone of the four steps in which a scene or a page changes, whichever manager changes it.</summary>
/// <remarks>Any thread may subscribe. A handler that throws stops those after it, and its error goes to the publisher.</remarks>
public static class GameSceneEvent
{
    private sealed class State() : StepEvents(nameof(GameSceneEvent));

    public static event Action OnWillEnter { add => Own.OnWillEnter += value; remove => Own.OnWillEnter -= value; }
    public static event Action OnDidEnter { add => Own.OnDidEnter += value; remove => Own.OnDidEnter -= value; }
    public static event Action OnWillLeave { add => Own.OnWillLeave += value; remove => Own.OnWillLeave -= value; }
    public static event Action OnDidLeave { add => Own.OnDidLeave += value; remove => Own.OnDidLeave -= value; }

    private static State Own => Run.State<State>();

    internal static void PublishOnWillEnter() => Own.PublishOnWillEnter();
    internal static void PublishOnDidEnter() => Own.PublishOnDidEnter();
    internal static void PublishOnWillLeave() => Own.PublishOnWillLeave();
    internal static void PublishOnDidLeave() => Own.PublishOnDidLeave();
}
