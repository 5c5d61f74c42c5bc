namespace Lexiglade.Engine;

/// <summary>Keeps its object, whose parent fills the stage, inside what nothing of the device covers.</summary>
public sealed class SafeAreaFitter : Component
{
    protected internal override void OnAttached() => Fit();
    protected override void OnEnabled() => Fit();
    protected internal override void OnUpdate() => Fit();

    private void Fit()
    {
        var (safe, screen) = (View.SafeArea, View.ScreenSize);
        Owner.Stretched(safe.Left, screen.Y - safe.Top, screen.X - safe.Right, safe.Bottom);
    }
}
