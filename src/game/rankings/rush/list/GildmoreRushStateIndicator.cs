namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>Shows a notice instead of the rows while they are being loaded, or if the server cannot be reached.</summary>
public sealed class GildmoreRushStateIndicator(SceneObject loading, SceneObject disconnected) : Component
{
    public void Show(GildmoreRushState state) =>
        (loading.Active, disconnected.Active) = (state == GildmoreRushState.Loading, state == GildmoreRushState.Disconnected);
}
