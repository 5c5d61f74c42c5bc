using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>Handles clicks on rows of the standings. The position is the row's middle, in world coordinates.</summary>
public interface IGildmoreRushItemClickListener
{
    /// <summary>Called for the row of another player who has a team.</summary>
    void OnClickGildmoreRushItem(GildmoreItemData data, Vector2 position);

    void OnClickMyGildmoreRushItem(GildmoreItemData data, Vector2 position);
}
