using Lexiglade.Look;
using Lexiglade.Puzzle;

namespace Tessel;

/// <summary>The base of every full screen. Its object is measured in world units, and holds a canvas as large as the stage.</summary>
public abstract class TZLPageHandler : Component, IHandler
{
    private readonly CanvasGroup input = new();

    /// <summary>The canvas that holds the page. Set when the handler is added.</summary>
    public Canvas PageCanvas { get; private set; } = null!;

    /// <summary>The same as <see cref="PageCanvas"/>, because the canvas stands in for a camera.</summary>
    public Canvas PageCamera => PageCanvas;

    /// <summary>Whether the page takes clicks. A page that polls the pointer must check this itself.</summary>
    public virtual bool InputEnabled
    {
        get => input.TakesPointer;
        set => input.TakesPointer = value;
    }

    public void Show()
    {
        Owner.Active = true;
        RoreZururo.SetButtonColor(Owner.GetAllBelow<Button>());
    }

    public void Hide() => Owner.Active = false;

    /// <summary>Called when the previous page begins to fade out and this page is still hidden. Let workers draw heavy art here.</summary>
    public virtual void Prepare(object? param) { }

    public virtual void OnWillEnter(object? param) { }
    public virtual void OnDidEnter(object? param) { }
    public virtual void OnWillLeave() { }
    public virtual void OnDidLeave() { }

    /// <summary>Called when the last popup over the page has closed.</summary>
    public virtual void Refresh() { }

    protected sealed override void OnAttached()
    {
        Owner.Add(input);
        PageCanvas = Canvas.Create("Canvas", Owner);
        PageCanvas.Owner.Add<ScreenRoom>();
    }
}
