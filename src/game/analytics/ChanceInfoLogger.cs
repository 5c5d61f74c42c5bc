using Corvella.Promotion;
using Lexiglade.Events;
using Lexiglade.Shell;
using Lexiglade.Store;

namespace Lexiglade.Analytics;

/// <summary>Sits on a page or popup that offers something, and reports what the player made of the offer when it is hidden again.</summary>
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

    // The names of the buttons, by what they do.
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

    /// <summary>Holds for all loggers, until the next of them is shown.</summary>
    public static void SetHowState(HOW_TYPE how) => Run.State<Shared>().How = how;

    public static void SetHowState(bool isTouch, bool isFirst) =>
        SetHowState(isFirst ? HOW_TYPE.start_exposure : isTouch ? HOW_TYPE.icon_touch : HOW_TYPE.event_exposure);

    public void OnButton(string name)
    {
        if (name == "fail" || failList.Contains(name))
        {
            (detailLocation, resultType) = (name, RESULT_TYPE.fail);
            TakeWhere();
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
            TakeWhere();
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
        // The reports tell an offer that was ignored from one that was broken off by this spelling.
        (chanceType, resultType, userCondition) = (CHANCE_TYPE.chance, RESULT_TYPE.fail, "cancle");
        (startTime, nextStepTime, detailLocation, buyCount) = (Now, TimeSpan.Zero, "", 0);
        SetHowState(HOW_TYPE.event_exposure);
    }

    protected override void OnFirstFrame() => TakeWhere();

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

    private void TakeWhere() => whereName = TillMasterWhere.GetWhere(Name);

    private void Send()
    {
        // Its tag counts the continues, and so changes from showing to showing.
        if (Name == WeekendFailPopup.PopupName)
            TakeWhere();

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
