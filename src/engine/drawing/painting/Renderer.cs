namespace Lexiglade.Engine;

/// <summary>The last step of a frame: brings a screen up to date with the run's objects. One renderer serves one run.</summary>
internal sealed class Renderer
{
    private Easel? easel;

    /// <summary>Paints what has changed, and returns false if nothing has. Call this after every frame.</summary>
    /// <remarks>Read <see cref="Run.IdleFor"/> only after this, because pictures that still look blurred shorten it.</remarks>
    /// <param name="everything">True to paint everything, because the screen is new or has lost its picture.</param>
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
