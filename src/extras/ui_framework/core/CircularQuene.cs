namespace Q7RModule.Core;

/// <summary>The platform's bounded history, under the module core's name.</summary>
public sealed class CircularQuene<T>(int maxCount) : Q7RPlatform.Core.CircularQuene<T>(maxCount);
