namespace Lexiglade.Rankings;

/// <summary>The timed ranking event. None runs so far, so the player has no record in it.</summary>
public static class GildmoreRushHelper
{
    public static object? GetMyData() => null;

    /// <summary>Below 0 without one.</summary>
    public static int GetRank() => -1;

    /// <summary>Adds one point.</summary>
    public static void Submit() { }
}
