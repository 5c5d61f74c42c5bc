using Tessel;

namespace Lexiglade.Shell;

/// <summary>Stands in for a popup whose feature is still to come: it shows nothing, and closes in the next frame as if dismissed.</summary>
public sealed class NotBuiltPopup(object? result) : TZLPopupHandler
{
    private static readonly string[] ClosingWithNone =
    [
        "CCCustomPopup", "CollectItemPopup", "DailyRewardPopup", "InputNamePopup", "NewWeekendFailPopup", "SendRewardPopup",
        "SyncChoicePopup", "WeekendNoticePopup", "WeekendResultPopup", "WelcomeBackPopup",
    ];

    private static readonly string[] ClosingWithFalse =
    [
        "DailyMissionPopup", "EventAlarmPopup", "FreeBoosterPopup", "NewShopPopup", "PurchasePopup", "RewardPopup", "SaleOfferPopup",
        "SyncDataPopup", "SyncResultPopup", "SyncSignOutPopup", "SyncTryagainPopup", "WeekendHelpPopup", "WeekendIntroducePopup",
        "WeekendNameInputPopup", "WeekendPopup", "WeekendQuitPopup", "WeekendTutorialPopup", "ZoomPopup",
    ];

    public static IEnumerable<Template> All =>
        [.. ClosingWithNone.Select(name => StandIn(name, null)), .. ClosingWithFalse.Select(name => StandIn(name, false))];

    internal static bool IsListed(string name) => ClosingWithNone.Contains(name) || ClosingWithFalse.Contains(name);

    public override void OnDidEnter(object? param) => StartRoutine(CloseNextFrame());

    protected override void OnCreated() => Log.Info($"The popup '{Name}' is not built yet.");

    private static Template StandIn(string name, object? result) => new(name, popup => popup.Add(new NotBuiltPopup(result)));

    private IEnumerator<Wait> CloseNextFrame()
    {
        yield return Wait.NextFrame;
        Hide(result);
    }
}
