namespace Lexiglade.Puzzle;

/// <summary>What the content loader and the tools may do with the <see cref="ContextPool"/>.</summary>
public static class ContextPoolAdapter
{
    public static void LoadAllContext() => ContextPool.LoadAllContext();

    public static void SaveAllContext() => ContextPool.SaveAllContext();

    public static void Reset() => ContextPool.Reset();
}
