namespace CXCommon;

/// <summary>Where a strip lies: on its line, to the right of it, or to the left, where the line's normal points.</summary>
public enum LineOffset { Centered, Inner, Outer }
