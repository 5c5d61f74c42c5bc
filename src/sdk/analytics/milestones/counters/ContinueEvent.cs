namespace Lexiglade.Analytics;

/// <summary>The continues, of which this game has none.</summary>
public sealed class ContinueEvent() : LifetimeEvent(Constants.AEO_Events.CONTINUE, TenStepsOf(1))
{
    public override CallResponsibility Responsibility => CallResponsibility.STUDIO;
    public override string Description => "- AEO_Events.CONTINUE : total continue 횟수";
}
