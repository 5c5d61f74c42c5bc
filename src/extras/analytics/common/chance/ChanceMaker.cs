namespace Q7RModule.CommonLog;

/// <summary>The step in which the player looks at the offer. Time in the background does not count.</summary>
public sealed class ChanceMaker() : ChanceInfoMaker(Classification.CHANCE)
{
    public override void BuildUp(ref ChanceInfo info) => info = Info;

    public override void StartProcess(IChanceInformative input)
    {
        if (input is not OpenIn open)
            return;

        Clock.WorkOn();
        Info = new ChanceInfo(Type.ToLowerString(), Fail, open.How.ToLowerString(), open.Where);
    }

    public override void EndProcess(IChanceInformative input)
    {
        if (input is not EndOut)
            return;

        Clock.Stop();
        Info = Info with { chanceTime = Clock.CalcTime() };
    }

    public override void OnPause(bool isPaused)
    {
        if (isPaused)
            Clock.Stop();
        else
            Clock.WorkOn();
    }
}
