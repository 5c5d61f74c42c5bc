namespace Lexiglade.Puzzle;

/// <summary>The values of a pack's or a level's <c>state</c>; plain numbers, as the store and the cloud save keep them.</summary>
public static class ProgressState
{
    public const int Locked = 0;
    public const int Open = 1;
    public const int Cleared = 2;
}
