/*
 * Takes one offer through its states: the constructor opens it, ChanceClassfication moves it to
 * the picked kind, and EndProcessWith closes it and sends the event. A maker for each kind times
 * its own step, and calls go to the maker of CurrentState. The event is laid together from the
 * looking step and the step that was current at the end. Once the offer is DONE, later picks and
 * ends are ignored.
 */
using Lexiglade.Store;

namespace Q7RModule.CommonLog;

/// <summary>Follows one offer from its showing, through the player's pick, to its outcome, and reports it once.</summary>
public sealed class ChanceInfoLogger : ICommonLogger
{
    private readonly ChanceMaker looking = new();
    private readonly Dictionary<Classification, ChanceInfoMaker> makerOf;
    private readonly bool isRepeat;

    /// <param name="isRepeat">The offer was shown here before; passing it by again is not reported.</param>
    public ChanceInfoLogger(string where, How how, bool isRepeat)
    {
        (this.where, this.isRepeat) = (where, isRepeat);
        // The looking maker is in the table too, so an offer that ends without a pick finds its
        // maker under CHANCE like the other kinds.
        ChanceInfoMaker[] makers = [looking, new RewardMaker(), new InterstitialMaker(), new IapMaker(), new UseCoinMaker()];
        makerOf = makers.ToDictionary(maker => maker.Type);

        CommonLogEventSender.Register(this);
        looking.StartProcess(new OpenIn(Classification.CHANCE, how, where));
    }

    public string where { get; }
    public Classification CurrentState { get; private set; } = Classification.CHANCE;
    public ChanceTimeStamp CurrentTimeOn { get; private set; } = ChanceTimeStamp.OPEN;
    public string? CustomContent { get; set; } = "";

    public bool IsChanceState => CurrentState == Classification.CHANCE;
    public bool IsEndTime => CurrentTimeOn == ChanceTimeStamp.END;
    public bool IsDoneTime => CurrentTimeOn == ChanceTimeStamp.DONE;
    public bool IsProcessing => CurrentTimeOn is ChanceTimeStamp.OPEN or ChanceTimeStamp.START;

    /// <summary>The player has picked an offer; a later pick replaces it.</summary>
    public void ChanceClassfication(Classification classification, string detailLocation)
    {
        if (IsDoneTime)
            return;

        (CurrentState, CurrentTimeOn) = (classification, ChanceTimeStamp.START);
        // The pick ends the looking time. Without this call the event of a picked offer would
        // contain no chanceTime, because EndProcessWith ends only the current maker.
        looking.EndProcess(new EndOut(Classification.CHANCE, ""));
        CurrentMaker("DoStartProcessWith")?.StartProcess(new StartIn(classification, detailLocation));
    }

    /// <summary>
    /// The text "success" must match the one that PickMaker compares with; a failed purchase passes
    /// on the name of its reason.
    /// </summary>
    public void EndProcessWith(PurchaseOutput purchase) => EndProcessWith(purchase.ok ? "success" : purchase.reason.ToString());

    /// <param name="userCondition">"success" when the player got what was offered.</param>
    public void EndProcessWith(string userCondition)
    {
        if (IsDoneTime || CurrentMaker("DoEndProcessWith") is not { } maker)
            return;

        maker.EndProcess(new EndOut(CurrentState, userCondition));
        // A repeated offer that ends without a pick is not sent, but it still becomes DONE and is
        // unregistered. A repeated offer that ends after a REWARD pick is sent.
        if (!(IsChanceState && isRepeat))
            Send(maker);

        CurrentTimeOn = ChanceTimeStamp.DONE;
        CommonLogEventSender.Unregister(this);
    }

    /// <summary>
    /// Only the looking step reacts to a pause. After a pick the call reaches a PickMaker, which
    /// does not override OnPause, so its clock is not stopped.
    /// </summary>
    public void OnPause(bool isPaused) => makerOf.GetValueOrDefault(CurrentState)?.OnPause(isPaused);

    /// <summary>
    /// The step only names the blocked action in the warning.
    /// </summary>
    private ChanceInfoMaker? CurrentMaker(string step)
    {
        if (!makerOf.TryGetValue(CurrentState, out var maker))
            Debugger.LogWarning($"chanceinfo maker is null, {step} will not progress");

        return maker;
    }

    private void Send(ChanceInfoMaker maker)
    {
        var info = new ChanceInfo();
        // The looking maker replaces the whole record, so it must come first. A REWARD pick then
        // overwrites its own values and keeps how, where and chanceTime, while an INTERSTITIAL
        // pick replaces them all.
        looking.BuildUp(ref info);
        maker.BuildUp(ref info);

        LogHelper.Log(Constants.ChanceInfoEventName,
            info.classification, info.status, info.how, info.where, info.detailLocation,
            info.chanceTime, info.userCondition, info.holdingTime, TillMasterStage.StageName, CustomContent ?? Constants.NoValue);
    }
}
