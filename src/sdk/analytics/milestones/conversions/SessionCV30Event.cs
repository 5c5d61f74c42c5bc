namespace Lexiglade.Analytics;

/// <summary>The first day's conversion of <see cref="SessionEvent"/>.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class SessionCV30Event : ActionEventCV30Base
{
    public override string Key => Constants.AEO_CV30_Events.SESSION;
    public override string RelatedEventKey => Constants.AEO_Events.SESSION;
}
