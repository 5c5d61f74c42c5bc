using Lexiglade.Puzzle;
using Q7RPlatform.Core;
using Q7RPlatform.Transferra;

namespace Lexiglade.Shell;

/// <summary>The kind of build, what it lets testers do, and the names of a level's events.</summary>
public static class Define
{
    // The desktop passes for a phone (docs/stand-ins.md), so this is the phone's build.
    public const bool IsStandAlone = false;
    public const bool IsEngineEditor = false;

    // The platform that the build is made for, wherever it runs.
    public const bool IsAndroid = true;
    public const bool IsIOS = false;

    public const bool IsDeploy = true;
    public const bool IsTestAutomator = false;

    private sealed class State
    {
        public bool BuyTesting;
    }

    public static bool IsBuyTesting { get => Run.State<State>().BuyTesting; set => Run.State<State>().BuyTesting = value; }
    public static bool IsTesting => DefineInternal.IsTestingInternal(IsDeploy, Profile.IsEnableCheat);
    public static bool IsDataSyncSupported => TransferraHelper.IsReadyToSync;

    public static bool CanOpenLevel(int levelIndex, int highestClearedLevelIndex) =>
        DefineInternal.CanOpenLevelInternal(levelIndex, highestClearedLevelIndex, IsEngineEditor, IsDeploy, Profile.IsEnableCheat);

    public static string EnterLevelLog(int level) => $"level{level}_enter";
    public static string EndLevelLog(int level) => $"level{level}_cleared";
    public static string EndTutorialLog(int level) => $"level{level}_tutorial_end";
}
