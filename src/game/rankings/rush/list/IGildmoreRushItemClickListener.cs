using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>A row tells the nearest among its parents of a tap, with its place in the world.</summary>
public interface IGildmoreRushItemClickListener
{
    /// <summary>The row of another player, who has a team.</summary>
    void OnClickGildmoreRushItem(GildmoreItemData data, Vector2 position);

    void OnClickMyGildmoreRushItem(GildmoreItemData data, Vector2 position);
}
