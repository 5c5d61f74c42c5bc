namespace Lexiglade.Analytics;

/// <summary>The most sessions that one day has had.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class SessionEvent() : LifetimeEvent(Constants.AEO_Events.SESSION, TenStepsOf(1));
