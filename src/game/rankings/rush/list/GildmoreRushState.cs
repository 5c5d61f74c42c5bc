namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>Whether the standings are being loaded, are shown, or cannot be reached.</summary>
public enum GildmoreRushState { None, Loading, Connected, Disconnected }

/// <summary>The standings call this on the nearest parent that implements it.</summary>
public interface IGildmoreRushStateListener
{
    void OnChangeRushState(GildmoreRushState state);
}
