namespace Q7RModule.Utility;

/// <summary>The place of a text of the world in the order of drawing.</summary>
public static class TextMeshExtension
{
    public static int GetSortingOrder(this WorldText text) => text.Order;
    public static void SetSortingOrder(this WorldText text, int order) => text.Order = order;
}
