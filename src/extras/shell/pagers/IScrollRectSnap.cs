namespace Tessel;

/// <inheritdoc/>
public interface IScrollRectSnap : Q7RModule.IScrollRectSnap;
