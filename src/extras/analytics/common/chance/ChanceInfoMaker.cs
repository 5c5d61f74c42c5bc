namespace Q7RModule.CommonLog;

/// <summary>Measures the time of one step of an offer, and fills the step's values into the event.</summary>
public abstract class ChanceInfoMaker(Classification type)
{
    protected const string Success = "success", Fail = "fail";

    public Classification Type { get; } = type;

    protected ChanceClock Clock { get; } = new();
    protected ChanceInfo Info { get; set; } = new();

    public abstract void BuildUp(ref ChanceInfo info);
    public abstract void StartProcess(IChanceInformative input);
    public abstract void EndProcess(IChanceInformative input);
    public virtual void OnPause(bool isPaused) { }
}
