namespace Tessel;

/// <inheritdoc cref="Q7RModule.ITEM_INDICATOR_ALIGN"/>
public enum ITEM_INDICATOR_ALIGN { DISABLE, TOP, BOTTOM }
