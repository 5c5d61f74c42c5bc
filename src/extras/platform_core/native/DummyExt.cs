namespace Q7RPlatform.Core;

/// <summary>The device's functions in a build without a device layer: only the defaults.</summary>
public sealed class DummyExt : NativeInterfaceBase;
