namespace Tessel;

/// <inheritdoc/>
public sealed class ChangeItemEvent : Q7RModule.ChangeItemEvent;
