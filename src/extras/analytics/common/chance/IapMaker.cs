namespace Q7RModule.CommonLog;

/// <summary>A purchase. Also reports why it failed.</summary>
public sealed class IapMaker() : PickMaker(Classification.IAP)
{
    public override void BuildUp(ref ChanceInfo info)
    {
        base.BuildUp(ref info);
        info = info with { userCondition = Info.userCondition };
    }
}
