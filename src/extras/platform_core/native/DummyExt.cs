namespace Q7RPlatform.Core;

/// <summary>The bridge of a build that has no native layer.</summary>
public sealed class DummyExt : NativeInterfaceBase;
