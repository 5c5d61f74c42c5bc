using Q7RPlatform.Core;

namespace Q7RModule.Core;

/// <summary>Darkens the whole window. It stays as dark as the last fade left it, also across scenes.</summary>
public sealed class GUISceneFader : SingletonSceneComponent<GUISceneFader>
{
    public Color fadeColor = Color.Black.WithAlpha(.3f);

    public void FadeIn(float sec) => FadeOut(sec, 0);

    /// <summary>Without a duration nothing changes. A fade that still runs is not stopped.</summary>
    public void FadeOut(float sec, float targetAlpha) => StartRoutine(Fade(sec, targetAlpha));

    protected override void OnEnabled() => Overlay.Drawing += Draw;
    protected override void OnDisabled() => Overlay.Drawing -= Draw;

    private IEnumerator<Wait> Fade(float seconds, float to)
    {
        float from = fadeColor.A;
        for (float elapsed = 0; elapsed < seconds;)
        {
            elapsed += Run.Clock.Delta;
            fadeColor = Color.Black.WithAlpha(float.Lerp(from, to, Math.Min(elapsed / seconds, 1)));
            yield return Wait.NextFrame;
        }
    }

    private void Draw(Overlay overlay)
    {
        if (fadeColor.A > 0)
            overlay.FillWindow(fadeColor);
    }
}
