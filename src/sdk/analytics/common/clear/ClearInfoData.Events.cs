/*
 * Turns an attempt's data into text values and sends them as one event, or three if the item lists
 * are long. The properties each build one value and have a fallback for an attempt without a start
 * or an end, because a stored attempt may lack either. Receivers tell the values apart by
 * position, so their order in Send must stay.
 */
using System.Globalization;
using Lexiglade.Store;
using static System.FormattableString;

namespace Q7RModule.CommonLog;

// The events that report an attempt.
public partial class ClearInfoData
{
    /// <summary>The longest text that one value may hold.</summary>
    public const int LogMaxLength = 99;

    private const string InNextEvent = "next";

    private string StageName => Main.stageName is { Length: > 0 } captured ? captured : TillMasterStage.StageName;

    /// <summary>
    /// A start at 12.5 and an end at 75.25 give 62.75. If either is missing the result is 0.00.
    /// </summary>
    private string PlayTime => Invariant($"{OnFinish?.playEnd - OnStart?.playStart ?? 0:0.00}");

    /// <summary>
    /// Earlier stars, then new ones: 2_3, or -1_3 on a first try.
    /// </summary>
    private string Stars => Invariant($"{(OnStart is { IsLastLv: false } ? OnStart.previousStar : -1)}_{OnFinish?.currentStar ?? -1}");

    /// <summary>
    /// Given, earned, used and left: 20 given, 5 earned and 3 left make 20_5_22_3.
    /// </summary>
    private string Moves => (OnStart, OnFinish) is ({ givenMove: var given }, { leftMove: var left })
        ? Invariant($"{given}_{Main.earnMoveCount}_{given + Main.earnMoveCount - left}_{left}")
        : "0_0_0_0";

    /// <summary>
    /// Goals are paired by position and named by the start list. Box with 10 at the start and 0 at
    /// the end gives Box_10_0. Lists that are missing or differ in length give an empty text.
    /// </summary>
    private string Missions => (OnStart, OnFinish) switch
    {
        (null, _) or (_, null) => Constants.NoValue,
        ({ startMissionInfo: { } before }, { finishMissionInfos: { } after }) when before.Count == after.Count =>
            string.Join('/', before.Zip(after, (goal, end) => Invariant($"{goal.Name}_{goal.Count}_{end.Count}"))),
        _ => "",
    };

    internal void Send()
    {
        string used = string.Join('/', Main.usedItems);
        string held = string.Join('/', Main.inventoryItems.Select(id => Invariant($"{id}_{Wallet.GetItemCount(id)}")));
        // One list of 100 characters is enough to move both into events of their own.
        bool isLong = used.Length > LogMaxLength || held.Length > LogMaxLength;

        LogHelper.Log(Constants.ClearInfoEventName,
            ((int)(OnFinish?.winInfo ?? WinInfo.CANCEL)).ToString(CultureInfo.CurrentCulture),
            PlayTime,
            StageName,
            Stars,
            Main.narrowness ?? "",
            Moves,
            Pieces(Missions).FirstOrDefault(""),
            Main.continueCount.ToString(CultureInfo.CurrentCulture),
            Main.failReason ?? "",
            (OnFinish?.endScore ?? 0).ToString(CultureInfo.CurrentCulture),
            Main.assetBundleVersion ?? "",
            Main.dynamicDifficulty ?? "",
            isLong ? InNextEvent : used,
            isLong ? InNextEvent : held,
            Main.customData ?? "");

        if (!isLong)
            return;

        LogHelper.Log($"{Constants.ClearInfoEventName}_usedItems", [StageName, .. Pieces(used)]);
        LogHelper.Log($"{Constants.ClearInfoEventName}_inventoryItems", [StageName, .. Pieces(held)]);
    }

    internal void SendNarrowness(WinInfo winInfo) => LogHelper.Log(Constants.ClearInfoNarrownessEventName,
        Invariant($"{(int)winInfo}"), Invariant($"{Main.continueCount}"), StageName, Main.narrowness ?? "");

    /// <summary>
    /// A text of 250 characters gives pieces of 99, 99 and 52, and an empty text gives none.
    /// </summary>
    private static IEnumerable<string> Pieces(string text) => text.Chunk(LogMaxLength).Select(piece => new string(piece));
}
