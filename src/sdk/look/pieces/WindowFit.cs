namespace Lexiglade.Look;

/// <summary>Keeps its object at a size that follows from the window's.</summary>
public sealed class WindowFit(Func<Vector2, Vector2> sizeFor) : Component
{
    protected override void OnAttached() => Fit();
    protected override void OnLateUpdate() => Fit();

    private void Fit() => Owner.Size = sizeFor(View.WindowSize);
}
