namespace Lexiglade.Shell;

/// <summary>The two variants of the puzzle screen's label for a hard level.</summary>
public static class HardLevelData
{
    public const int hardlevel_high = 0;
    public const int hardlevel_median = 1;
}
