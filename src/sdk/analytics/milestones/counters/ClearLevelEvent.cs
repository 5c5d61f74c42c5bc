/*
 * Reports cleared levels at the thresholds 10, 20 and so on up to 100, with LifetimeEvent
 * supplying the sending rules.
 */
namespace Lexiglade.Analytics;

/// <summary>Counts cleared levels.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class ClearLevelEvent() : LifetimeEvent(Constants.AEO_Events.CLEAR_LEVEL, TenStepsOf(10))
{
    public override CallResponsibility Responsibility => CallResponsibility.STUDIO;
    public override string Description => "- AEO_Events.CLEAR_LEVEL: Level clear 횟수";
}
