namespace Lexiglade.Analytics;

/// <summary>The highest number of sessions in one day.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class SessionEvent() : LifetimeEvent(Constants.AEO_Events.SESSION, TenStepsOf(1));
