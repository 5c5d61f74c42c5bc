namespace Lexiglade.Store;

/// <summary>Whether a product is bought with money, or is only a button that does something.</summary>
public enum ItemType { Cash2Item, Action2Item }
