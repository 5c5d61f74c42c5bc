namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>How far the list of the standings is.</summary>
public enum GildmoreRushState { None, Loading, Connected, Disconnected }

/// <summary>The list tells the nearest among its parents.</summary>
public interface IGildmoreRushStateListener
{
    void OnChangeRushState(GildmoreRushState state);
}
