namespace Lexiglade.Analytics;

/// <summary>The continues of lost levels. Here no level can be lost, and those of the weekend game do not count.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class ContinueEvent() : LifetimeEvent(Constants.AEO_Events.CONTINUE, TenStepsOf(1))
{
    public override CallResponsibility Responsibility => CallResponsibility.STUDIO;
    public override string Description => "- AEO_Events.CONTINUE : total continue 횟수";
}
