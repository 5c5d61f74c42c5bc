namespace Tessel;

/// <summary>Shows and hides the overlays that are its children, by name and at once. The main scene has none.</summary>
public sealed class TZLOverlayManager : Component
{
    private sealed class State
    {
        public readonly Dictionary<string, TZLOverlayHandler> Overlays = [];
    }

    private static Dictionary<string, TZLOverlayHandler> Overlays => Run.State<State>().Overlays;

    /// <summary>Shows an overlay. If it is shown already, its enter methods run again.</summary>
    /// <param name="camera">The overlay is drawn in this canvas's layer.</param>
    public static void Show(string name, Canvas? camera)
    {
        if (Find(name) is not { } overlay)
            return;

        overlay.OverlayCanvas.Layer = camera?.Layer;
        overlay.Show();
        overlay.OnWillEnter(null);
        overlay.OnDidEnter(null);
    }

    public static void Hide(string name)
    {
        if (Find(name) is not { IsActive: true } overlay)
            return;

        overlay.Hide();
        overlay.OnWillLeave();
        overlay.OnDidLeave();
    }

    protected override void OnCreated()
    {
        foreach (var overlay in Owner.Children.Select(child => child.Get<TZLOverlayHandler>()).OfType<TZLOverlayHandler>().ToArray())
        {
            overlay.Hide();
            Overlays[overlay.Name] = overlay;
        }
    }

    private static TZLOverlayHandler? Find(string name)
    {
        if (Overlays.GetValueOrDefault(name) is { IsDestroyed: false } overlay)
            return overlay;

        Log.Error($"There is no overlay named '{name}'.");
        return null;
    }
}
