namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>What stands in the place of the rows while they are on their way, or cannot come.</summary>
public sealed class GildmoreRushStateIndicator(SceneObject loading, SceneObject disconnected) : Component
{
    public void Show(GildmoreRushState state) =>
        (loading.Active, disconnected.Active) = (state == GildmoreRushState.Loading, state == GildmoreRushState.Disconnected);
}
