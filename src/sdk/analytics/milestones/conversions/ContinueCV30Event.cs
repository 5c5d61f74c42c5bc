namespace Lexiglade.Analytics;

/// <summary>The first day's conversion of <see cref="ContinueEvent"/>.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class ContinueCV30Event : ActionEventCV30Base
{
    public override string Key => Constants.AEO_CV30_Events.CONTINUE;
    public override string RelatedEventKey => Constants.AEO_Events.CONTINUE;
}
