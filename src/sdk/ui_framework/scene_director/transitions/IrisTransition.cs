/*
 * Starts the iris tween and then waits for the same duration, since Show and Hide do not wait
 * themselves. The subclasses only choose the mode, which also serves as Name.
 */
namespace Lexiglade.UiFramework;

/// <summary>Closes <see cref="GUISceneSpotlight"/> and opens it again, in the shape that has the transition's name.</summary>
public abstract class IrisTransition(string mode) : Transition
{
    private const double ClosedSeconds = .2;

    public override string Name => mode;

    public override IEnumerator<Wait> CoTransitionIn(float duration)
    {
        // Keeps the iris closed a moment before opening, so a duration of 1 makes this half last
        // 1.2 seconds.
        yield return Wait.Seconds(ClosedSeconds);
        GUISceneSpotlight.Hide(duration, mode);
        yield return Wait.Seconds(duration);
    }

    public override IEnumerator<Wait> CoTransitionOut(float duration)
    {
        GUISceneSpotlight.Show(duration, mode);
        yield return Wait.Seconds(duration);
    }
}

public sealed class SpotlightTransition() : IrisTransition(GUISceneSpotlight.Circle);

public sealed class StarSpotlightTransition() : IrisTransition(GUISceneSpotlight.Star);

public sealed class HexagonSpotlightTransition() : IrisTransition(GUISceneSpotlight.Hexagon);

public sealed class CustomTransition() : IrisTransition(GUISceneSpotlight.Custom);
