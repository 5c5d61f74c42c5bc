namespace Q7RModule.Core;

/// <summary>The platform's list of limited length, under the name that the module core uses.</summary>
public sealed class CircularQuene<T>(int maxCount) : Q7RPlatform.Core.CircularQuene<T>(maxCount);
