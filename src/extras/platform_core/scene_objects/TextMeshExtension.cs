namespace Q7RModule.Utility;

/// <summary>The drawing order of a text in the world.</summary>
public static class TextMeshExtension
{
    public static int GetSortingOrder(this WorldText text) => text.Order;
    public static void SetSortingOrder(this WorldText text, int order) => text.Order = order;
}
