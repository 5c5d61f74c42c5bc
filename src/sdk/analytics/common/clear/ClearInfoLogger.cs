/*
 * Collects what happens during one attempt and sends it when the level ends. StartProcessWith
 * opens the attempt and registers for pauses, the setters and counters fill the data, and
 * FinishProcessWith sends it and unregisters. In between, each pause stores the attempt and each
 * return deletes the stored copy, so a copy is left only if the run ended in the background. The
 * next logger to be constructed sends that copy. Use a new logger for each attempt, because the
 * collected data is not reset.
 */
using System.Globalization;

namespace Q7RModule.CommonLog;

/// <summary>Follows one attempt at a level and reports its end. A new logger first reports an attempt that was cut short.</summary>
public sealed class ClearInfoLogger : ICommonLogger
{
    private readonly ClearInfoData clearInfoData = new();

    public ClearInfoLogger() => SendSavedLog();

    public ClearTimeStamp CurrentPhaseOn { get; private set; }
    /// <summary>
    /// Still true in the FINISHING phase, while the event is being sent.
    /// </summary>
    public bool IsProcessing => CurrentPhaseOn != ClearTimeStamp.DONE;

    private static float Now => (float)Run.Clock.Time;
    private ClearInfoDataMain Main => clearInfoData.Main;

    public static void SendSavedLog()
    {
        if (!ClearInfoDataSerializer.HasSavedLog())
            return;

        Debugger.Verbose("SendSavedLog Start");
        if (ClearInfoDataSerializer.LoadSavedLog() is { } saved)
            saved.Send();
        else
            Debugger.LogWarning("SendSavedLog: Cannot Load!!!");

        // Also removes an attempt that could not be read, which would otherwise fail again for
        // each new logger.
        ClearInfoDataSerializer.RemoveSavedLog();
    }

    public void StartProcessWith(int previousStar, bool isFirstTryLevel, int givenMove, IReadOnlyList<ClearMissionInfo>? startMissionInfos)
    {
        CurrentPhaseOn = ClearTimeStamp.PLAYING;
        // The id becomes part of the stage name, so events sent during the attempt can be matched
        // to it.
        TillMasterStage.Session = Run.Random.NewGuid().ToString();
        clearInfoData.OnStart = new ClearInfoDataOnStart(previousStar, isFirstTryLevel, givenMove, startMissionInfos, Now);
        CommonLogEventSender.Register(this);
    }

    /// <param name="levelDescription">Not reported.</param>
    public void StartProcessWith(
        string levelDescription, int previousStar, bool isFirstTryLevel, int givenMove, IReadOnlyList<ClearMissionInfo>? startMissionInfos) =>
        StartProcessWith(previousStar, isFirstTryLevel, givenMove, startMissionInfos);

    public void SetFailReason(string text) => Main.failReason = text;
    public void SetDynamicDifficulty(string text) => Main.dynamicDifficulty = text;
    public void SetAssetBundleVersion(string text) => Main.assetBundleVersion = text;
    public void SetCustom(string text) => Main.customData = text;

    /// <summary>How close the player came to clearing, from 0 to 1.</summary>
    public void SetNarrowness(float narrowness) => Main.narrowness = narrowness.ToString("0.00", CultureInfo.InvariantCulture);

    /// <summary>
    /// The value also stays in the data and appears in the final event. For example, 0.456 is sent
    /// as 0.46.
    /// </summary>
    public void SendNarrowness(WinInfo winInfo, float narrowness)
    {
        SetNarrowness(narrowness);
        clearInfoData.SendNarrowness(winInfo);
    }

    /// <summary>
    /// Repeats are kept: an item used twice is listed twice.
    /// </summary>
    public void AddUsedItem(string itemId) => Main.usedItems.Add(itemId);

    public void AddInventoryItem(string itemId)
    {
        if (!Main.inventoryItems.Contains(itemId))
            Main.inventoryItems.Add(itemId);
    }

    public void OnEarnMoveCount(int count) => Main.earnMoveCount += count;
    public void OnContinue() => Main.continueCount++;

    /// <summary>Stores the current state, in case the game does not come back from the background.</summary>
    public void PauseProcessWith(int currentStar, int leftMove, IReadOnlyList<ClearMissionInfo>? currentMissionInfos, int endScore)
    {
        // With 3 moves left the player could have gone on, so it counts as CANCEL. With 0 left it
        // is a FAIL.
        var result = leftMove > 0 ? WinInfo.CANCEL : WinInfo.FAIL;
        clearInfoData.OnFinish = new ClearInfoDataOnFinish(result, currentStar, leftMove, currentMissionInfos, endScore, Now);
        Save();
    }

    public void FinishProcessWith(
        WinInfo winInfo, int currentStar, int leftMove, IReadOnlyList<ClearMissionInfo>? finishMissionInfos, int endScore)
    {
        CurrentPhaseOn = ClearTimeStamp.FINISHING;
        clearInfoData.OnFinish = new ClearInfoDataOnFinish(winInfo, currentStar, leftMove, finishMissionInfos, endScore, Now);
        // Must come before the session is cleared, because the stage name still takes the id from
        // there if no pause has captured it.
        clearInfoData.Send();

        CurrentPhaseOn = ClearTimeStamp.DONE;
        TillMasterStage.Session = "";
        // A later pause would otherwise store the finished attempt, and it could be reported a
        // second time.
        CommonLogEventSender.Unregister(this);
    }

    public void OnPause(bool isPaused)
    {
        if (!isPaused)
        {
            // The attempt goes on and will report its own end, so the stored copy must not be sent
            // as well.
            ClearInfoDataSerializer.RemoveSavedLog();
            return;
        }

        // Keeps the fuller result if PauseProcessWith has set one. The fallback knows no stars,
        // moves or goals.
        clearInfoData.OnFinish ??= new ClearInfoDataOnFinish(WinInfo.CANCEL, 0, 0, null, 0, Now);
        Save();
    }

    private void Save()
    {
        // Captured once, before the data is written. From then on Send uses this text, in this run
        // too.
        if (string.IsNullOrEmpty(Main.stageName))
            Main.stageName = TillMasterStage.StageName;

        ClearInfoDataSerializer.SaveLog(clearInfoData);
    }
}
