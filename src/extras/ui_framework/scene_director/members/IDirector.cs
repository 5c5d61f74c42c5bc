namespace Q7RModule.Core;

/// <summary>Marks the handler of what steers other members.</summary>
public interface IDirector : IHandlerBase;
