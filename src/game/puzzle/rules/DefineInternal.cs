namespace Lexiglade.Puzzle;

/// <summary>When a build lets levels be opened ahead of the player's progress.</summary>
public static class DefineInternal
{
    public static bool CanOpenLevelInternal(
        int levelIndex, int highestClearedLevelIndex, bool isEngineEditor, bool isDeploy, bool isEnableCheat) =>
        highestClearedLevelIndex >= levelIndex - 1 || IsTestingInternal(isDeploy, isEnableCheat);

    public static bool IsTestingInternal(bool isDeploy, bool isEnableCheat) => !isDeploy || isEnableCheat;
}
