/*
 * Starts a clock at the pick, stops it at the outcome, and lays the results over the values that
 * the looking step has put into the event.
 */
namespace Q7RModule.CommonLog;

/// <summary>The step from the player's pick to its outcome. Subclasses differ only in the values that they report.</summary>
public abstract class PickMaker(Classification type) : ChanceInfoMaker(type)
{
    public override void BuildUp(ref ChanceInfo info) => info = info with
    {
        classification = Info.classification,
        status = Info.status,
        detailLocation = Info.detailLocation,
        holdingTime = Info.holdingTime,
    };

    public override void StartProcess(IChanceInformative input)
    {
        if (input is not StartIn start)
            return;

        Clock.WorkOn();
        // The status stays "fail" until EndProcess gets a successful outcome.
        Info = new ChanceInfo(Type.ToLowerString(), Fail, detailLocation: start.DetailLocation);
    }

    public override void EndProcess(IChanceInformative input)
    {
        if (input is not EndOut { UserCondition: var outcome })
            return;

        Clock.Stop();
        // Only the exact text "success" counts: "Success" or the name of a failure gives the
        // status "fail".
        Info = Info with { holdingTime = Clock.CalcTime(), userCondition = outcome, status = outcome == Success ? Success : Fail };
    }
}
