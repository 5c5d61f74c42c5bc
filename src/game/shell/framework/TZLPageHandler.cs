using Lexiglade.Look;
using Lexiglade.Puzzle;

namespace Tessel;

/// <summary>The base of every full screen. Its object is measured in world units, and holds a canvas as large as the stage.</summary>
public abstract class TZLPageHandler : Component, IHandler
{
    private readonly CanvasGroup input = new();

    /// <summary>There from the moment the handler is added.</summary>
    public Canvas PageCanvas { get; private set; } = null!;

    /// <summary>The canvas under the name of the camera that it stands for.</summary>
    public Canvas PageCamera => PageCanvas;

    /// <summary>While it is off nothing of the page takes the pointer. A page that polls the pointer has to ask.</summary>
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

    /// <summary>The page before it has begun to fade out: the time to have heavy art drawn on a worker. It is still hidden.</summary>
    public virtual void Prepare(object? param) { }

    public virtual void OnWillEnter(object? param) { }
    public virtual void OnDidEnter(object? param) { }
    public virtual void OnWillLeave() { }
    public virtual void OnDidLeave() { }

    /// <summary>The last popup over the page has closed.</summary>
    public virtual void Refresh() { }

    protected sealed override void OnAttached()
    {
        Owner.Add(input);
        PageCanvas = Canvas.Create("Canvas", Owner);
        PageCanvas.Owner.Add<ScreenRoom>();
    }
}
