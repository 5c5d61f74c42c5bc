namespace Lexiglade.Engine;

/// <summary>The last pass of a picture, in which listeners fill rectangles above all but the system's own panels.</summary>
public sealed class Overlay
{
    private readonly List<Mark> marks = [];
    private Action<Overlay>? listeners;
    private Easel? easel;
    private StageFit fit;
    private int filled;

    /// <summary>Raised for every frame that is drawn; what is not filled again is gone.</summary>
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
