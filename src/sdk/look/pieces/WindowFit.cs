namespace Lexiglade.Look;

/// <summary>Calculates its object's size from the size of the window, in each frame.</summary>
public sealed class WindowFit(Func<Vector2, Vector2> sizeFor) : Component
{
    protected override void OnAttached() => Fit();
    protected override void OnLateUpdate() => Fit();

    private void Fit() => Owner.Size = sizeFor(View.WindowSize);
}
