namespace Q7RModule.Core;

/// <summary>Marks a handler that controls other members.</summary>
public interface IDirector : IHandlerBase;
