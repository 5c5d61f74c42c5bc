/*
 * Turns a lifetime counter into a one-time conversion. At Start it subscribes to the event under
 * RelatedEventKey, and each change of that counter is compared with a boundary. When the boundary
 * is reached in time, this event's own value becomes 1. Subclasses supply only the two keys.
 */
namespace Lexiglade.Analytics;

/// <summary>Sends one event when its counter reaches a boundary within a day of the install.</summary>
public abstract class ActionEventCV30Base : ActionEventBase
{
    public override ActionEventType Type => ActionEventType.INST;
    public override CallResponsibility Responsibility => CallResponsibility.PLATFORM;
    public override bool UseSendWithOnChangeValue => false;
    public override bool UseInterpolation => false;
    public override bool UseFitToAllowedPostfix => false;
    public override bool UsePostfix => false;
    public override IReadOnlyList<int> AllowedPostfixes => [];

    public abstract string RelatedEventKey { get; }

    public override void Start()
    {
        if (IsTimeout || ActionEventManager.GetActionEvent(RelatedEventKey) is not { } relatedEvent)
            return;

        relatedEvent.OnChangeValue += (_, value) =>
        {
            // Checks the time again, because the subscription outlives the limit. A counter may
            // jump over the boundary, so a higher value counts too.
            if (!IsTimeout && value >= BoundaryForSend(relatedEvent))
                SetValue(1);
        };
    }

    /// <summary>
    /// Looked up at each change, with the first postfix of the related event as the fallback while
    /// there is no config.
    /// </summary>
    private int BoundaryForSend(ActionEventBase relatedEvent)
    {
        if (Config is { } config)
            return config.cv30BoundaryValue;

        Debugger.Verbose("ActionEventCV30Base::BoundaryForSend _ config is null");
        return relatedEvent.FirstPostfixValue;
    }
}
