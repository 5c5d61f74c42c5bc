namespace Lexiglade.Analytics;

/// <summary>The first day's conversion of <see cref="VideoEvent"/>.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class VideoCV30Event : ActionEventCV30Base
{
    public override string Key => Constants.AEO_CV30_Events.VIDEO;
    public override string RelatedEventKey => Constants.AEO_Events.VIDEO;
}
