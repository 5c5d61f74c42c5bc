namespace Q7RModule.Core;

/// <summary>Marks the handler of a small part that many screens share.</summary>
public interface IWidget : IHandlerBase;
