namespace Lexiglade.Engine;

/// <summary>The last step of a frame: brings a screen up to date with the run's objects. One renderer serves one run.</summary>
internal sealed class Renderer
{
    private Easel? easel;

    /// <summary>Call it after every frame; it paints only what changed, and answers false when that was nothing.</summary>
    /// <remarks>While pictures are still to be sharpened it shortens <see cref="Run.IdleFor"/>, so read that afterwards.</remarks>
    /// <param name="everything">The screen has lost what it showed, or is another than last time.</param>
    public bool Draw(Screen screen, bool everything = false)
    {
        screen.Fit();
        if (screen.Width <= 0 || screen.Height <= 0)
            return false;

        var fit = new StageFit(screen.Width, screen.Height);
        fit.Apply();
        easel ??= new Easel(isSnapshot: false);
        easel.ListWindow(fit, everything);

        bool changed = !easel.Painter.Changed.IsEmpty;
        if (changed)
            screen.Show(easel.Painter);

        easel.Pictures.EndFrame();
        return changed;
    }
}
