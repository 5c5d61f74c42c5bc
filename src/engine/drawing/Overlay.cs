namespace Lexiglade.Engine;

/// <summary>Lets code fill rectangles above everything but the panels in <see cref="Canvas.SystemLayer"/>.</summary>
public sealed class Overlay
{
    private readonly List<Mark> marks = [];
    private Action<Overlay>? listeners;
    private Easel? easel;
    private StageFit fit;
    private int filled;

    /// <summary>Raised for every frame that is drawn. A listener must fill its rectangles anew each time.</summary>
    public static event Action<Overlay> Drawing
    {
        add => Run.State<Overlay>().listeners += value;
        remove => Run.State<Overlay>().listeners -= value;
    }

    /// <summary>Fills a rectangle of screen points.</summary>
    public void Fill(Rect rect, Color color) => easel?.Painter.Put(NextMark(), Item.Wash(rect, fit.ScreenToPixels, color));

    public void FillWindow(Color color) => easel?.Painter.Put(NextMark(), Item.Wash(easel.Window, color));

    internal void Show(Easel on, StageFit stageFit)
    {
        (easel, fit, filled) = (on, stageFit, 0);
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Log.Guard(listener, this);

        easel = null;
    }

    private Mark NextMark()
    {
        if (filled == marks.Count)
            marks.Add(new Mark());

        return marks[filled++];
    }
}
