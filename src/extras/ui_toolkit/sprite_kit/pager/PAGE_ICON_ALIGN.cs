namespace Lexiglade.SpriteKit;

/// <summary>Where a <see cref="SpryUIScrollPage"/> shows its row of page icons.</summary>
public enum PAGE_ICON_ALIGN { DISABLE, TOP, BOTTOM }
