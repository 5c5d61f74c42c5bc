namespace Lexiglade.Analytics;

/// <summary>Counts the videos watched for a reward.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class VideoEvent() : LifetimeEvent(Constants.AEO_Events.VIDEO, TenStepsOf(1));
