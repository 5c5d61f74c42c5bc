namespace Tessel;

/// <inheritdoc/>
public interface IScrollRectLevel : Q7RModule.IScrollRectLevel;
