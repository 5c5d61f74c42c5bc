namespace Q7RPlatform.Tallyboard.Template;

/// <summary>The teams' press blocker, from a pool of its own, for a popup over a leaderboard. The team bubble needs none.</summary>
public static class UIBlocker
{
    public const string ItemName = "Tallyboard_UIBlocker";

    public static void Setup(int ownerId, Action? onClick, int sortingLayer, int sortingOrder) =>
        Covey.UI.UIBlocker.Setup(ownerId, onClick, sortingLayer, sortingOrder, itemName: ItemName);

    public static void Hide(int ownerId) => Covey.UI.UIBlocker.Hide(ownerId);
}
