/// <summary>The colours that a developer's line can ask for.</summary>
public enum DebugColor { Cyan, Lime, Yellow, White, Orange, Purple, Red }
