namespace Q7RModule.CommonLog;

/// <summary>The data of one attempt at a level. Keep the names and the order of all members, which are stored.</summary>
public sealed partial class ClearInfoData
{
    public ClearInfoDataMain Main { get; init; } = new();
    public ClearInfoDataOnStart? OnStart { get; set; }

    /// <summary>How the attempt ended. During a pause, how it would end if the game never came back.</summary>
    public ClearInfoDataOnFinish? OnFinish { get; set; }
}

/// <summary>What is collected during an attempt.</summary>
public sealed class ClearInfoDataMain
{
    public int earnMoveCount;
    public int continueCount;
    public string? assetBundleVersion;
    public string? dynamicDifficulty;

    /// <summary>Set at the first pause, because the session id in the name does not outlive the run.</summary>
    public string? stageName;

    public string? narrowness;
    public List<string> usedItems = [];

    /// <summary>Each id once, in the order of its first appearance.</summary>
    public List<string> inventoryItems = [];

    public string? failReason;
    public string? customData = "";
}

/// <summary>How an attempt began.</summary>
/// <param name="IsLastLv">Whether this is the first try of the level, so that there are no earlier stars.</param>
public sealed record ClearInfoDataOnStart(
    int previousStar, bool IsLastLv, int givenMove, IReadOnlyList<ClearMissionInfo>? startMissionInfo, float playStart);

/// <summary>How an attempt ended.</summary>
public sealed record ClearInfoDataOnFinish(
    WinInfo winInfo, int currentStar, int leftMove, IReadOnlyList<ClearMissionInfo>? finishMissionInfos, int endScore, float playEnd);

/// <summary>A goal of a level, and its count.</summary>
public readonly record struct ClearMissionInfo(string? Name, int Count);
