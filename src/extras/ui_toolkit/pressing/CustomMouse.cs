namespace Tessel;

/// <summary>A mark for buttons that changes nothing about them.</summary>
public sealed class CustomMouse : Component;
