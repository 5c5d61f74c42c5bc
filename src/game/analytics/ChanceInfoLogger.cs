using Corvella.Promotion;
using Lexiglade.Events;
using Lexiglade.Shell;
using Lexiglade.Store;

namespace Lexiglade.Analytics;

/// <summary>Reports whether the player has taken the offer of a page or popup. Add this to the page or popup.</summary>
public sealed class ChanceInfoLogger : Component
{
    private const string EventName = "Chanceinfo";
    private const string Shop = "shop";

    private static readonly Color Magenta = new(1, 0, 1);

    private sealed class Shared
    {
        public HOW_TYPE How = HOW_TYPE.event_exposure;
    }

    private CHANCE_TYPE chanceType;
    private RESULT_TYPE resultType = RESULT_TYPE.fail;
    private string whereName = "", detailLocation = "", userCondition = "";
    private DateTime startTime, choiceTime;

    /// <summary>How long the ad or the purchase took.</summary>
    private TimeSpan nextStepTime;

    private int buyCount;

    // The names of the buttons that decline the offer, play a video, buy for money and buy for coins.
    public IReadOnlyList<string> failList { get; init; } = [];
    public IReadOnlyList<string> rewardList { get; init; } = [];
    public IReadOnlyList<string> iapList { get; init; } = [];
    public IReadOnlyList<string> useCoinList { get; init; } = [];

    public bool IsOn { get; private set; } = true;

    private static DateTime Now => Run.Clock.Now;

    public void SetOn(bool on) => IsOn = on;

    public void SetState(bool on, HOW_TYPE how)
    {
        SetOn(on);
        SetHowState(how);
    }

    /// <summary>Sets how the offer was opened. The value applies to all loggers, until the next one is shown.</summary>
    public static void SetHowState(HOW_TYPE how) => Run.State<Shared>().How = how;

    public static void SetHowState(bool isTouch, bool isFirst) =>
        SetHowState(isFirst ? HOW_TYPE.start_exposure : isTouch ? HOW_TYPE.icon_touch : HOW_TYPE.event_exposure);

    public void OnButton(string name)
    {
        if (name == "fail" || failList.Contains(name))
        {
            (detailLocation, resultType) = (name, RESULT_TYPE.fail);
            UpdateWhere();
        }
        else if (rewardList.Contains(name))
        {
            (chanceType, choiceTime, detailLocation) = (CHANCE_TYPE.reward, Now, name);
            AdManager.Instance.OnClosed -= OnAdClosed;
            AdManager.Instance.OnClosed += OnAdClosed;
        }
        else if (name == "iap" || iapList.Contains(name))
        {
            (chanceType, choiceTime) = (CHANCE_TYPE.iap, Now);
            CommonFunc.PurchaseCallback -= OnPurchaseEnded;
            CommonFunc.PurchaseCallback += OnPurchaseEnded;
            UpdateWhere();
        }
        else if (useCoinList.Contains(name))
        {
            (chanceType, detailLocation) = (CHANCE_TYPE.usecoin, name);
            SetResult(true);
        }
    }

    public void SetAdsInfo(bool result) => SetResult(result);

    protected override void OnEnabled()
    {
        // Keep this misspelling. The reports use "cancle" for an offer that the player ignored, and "cancel" for one that they broke off.
        (chanceType, resultType, userCondition) = (CHANCE_TYPE.chance, RESULT_TYPE.fail, "cancle");
        (startTime, nextStepTime, detailLocation, buyCount) = (Now, TimeSpan.Zero, "", 0);
        SetHowState(HOW_TYPE.event_exposure);
    }

    protected override void OnFirstFrame() => UpdateWhere();

    protected override void OnDisabled()
    {
        // The shop has reported each of its purchases already.
        if (!Director.InitEnd || !IsOn || buyCount > 0)
            return;

        if (whereName == Shop)
        {
            (chanceType, detailLocation) = (CHANCE_TYPE.chance, "Close");
            SetResult(false);
        }

        Send();
    }

    private void OnAdClosed(AdManager.AdType type)
    {
        AdManager.Instance.OnClosed -= OnAdClosed;
        nextStepTime = Now - choiceTime;
    }

    private void OnPurchaseEnded(bool success, string bundleName)
    {
        CommonFunc.PurchaseCallback -= OnPurchaseEnded;
        (nextStepTime, detailLocation) = (Now - choiceTime, bundleName);
        SetResult(success);
        if (whereName != Shop || !IsOn)
            return;

        buyCount++;
        Send();
    }

    private void SetResult(bool success) =>
        (resultType, userCondition) = success ? (RESULT_TYPE.success, "success") : (RESULT_TYPE.fail, "cancel");

    private void UpdateWhere() => whereName = TillMasterWhere.GetWhere(Name);

    private void Send()
    {
        // This popup's tag contains the number of continues, so it is read for each report.
        if (Name == WeekendFailPopup.PopupName)
            UpdateWhere();

        WordCustomLogger.Instance.SendLog(Magenta, EventName,
            chanceType.ToString(),
            resultType.ToString(),
            Run.State<Shared>().How.ToString(),
            whereName,
            detailLocation,
            WordCustomLogger.Seconds(Now - startTime - nextStepTime),
            userCondition,
            nextStepTime == TimeSpan.Zero ? "" : WordCustomLogger.Seconds(nextStepTime));
    }
}
