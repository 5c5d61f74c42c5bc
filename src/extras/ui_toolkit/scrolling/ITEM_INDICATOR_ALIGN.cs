namespace Q7RModule;

/// <summary>Where a <see cref="HorizontalScrollRectSnap"/> shows its row of page icons.</summary>
public enum ITEM_INDICATOR_ALIGN { DISABLE, TOP, BOTTOM }
