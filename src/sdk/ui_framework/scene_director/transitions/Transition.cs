namespace Lexiglade.UiFramework;

/// <summary>Draws a change of the director's scene in two halves, and runs the director's steps around each.</summary>
public abstract class Transition
{
    protected bool needLock = true;

    public abstract string Name { get; }

    /// <summary>Uncovers the screen.</summary>
    public abstract IEnumerator<Wait> CoTransitionIn(float duration);

    /// <summary>Covers the screen.</summary>
    public abstract IEnumerator<Wait> CoTransitionOut(float duration);

    public IEnumerator<Wait> TranslateOut(float duration, SceneObject? nextScene) =>
        Half(Scene.OnWillLeaveScene, () => CoTransitionOut(duration), () => Scene.OnDidLeaveScene(nextScene));

    public IEnumerator<Wait> TranslateIn(float duration, object? param) =>
        Half(() => Scene.OnWillEnterScene(param), () => CoTransitionIn(duration), Scene.OnDidEnterScene);

    // The steps raise events. They are guarded, because an exception in a subscriber must not leave the screen locked and covered.
    private IEnumerator<Wait> Half(Action before, Func<IEnumerator<Wait>> draw, Action after)
    {
        if (needLock)
            Scene.Lock();

        Log.Guard(before);
        yield return Wait.For(draw());
        Log.Guard(after);
        if (needLock)
            Scene.Unlock();
    }
}
