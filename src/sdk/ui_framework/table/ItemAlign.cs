namespace Q7RModule.UI.Extensions;

/// <summary>The end that a <see cref="TableView"/> starts from.</summary>
public enum ItemAlign { LeftOrTop, RightOrBottom }
