namespace Lexiglade.Analytics;

/// <summary>Counts how often a lost level was continued. This game has no such levels, and the weekend game does not count.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class ContinueEvent() : LifetimeEvent(Constants.AEO_Events.CONTINUE, TenStepsOf(1))
{
    public override CallResponsibility Responsibility => CallResponsibility.STUDIO;
    public override string Description => "- AEO_Events.CONTINUE : total continue 횟수";
}
