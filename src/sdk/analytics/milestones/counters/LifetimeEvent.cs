namespace Lexiglade.Analytics;

/// <summary>The base of the game's counters. They never time out, and send an event for every change and every threshold.</summary>
public abstract class LifetimeEvent(string key, params int[] thresholds) : ActionEventBase
{
    public override ActionEventType Type => ActionEventType.LT;
    public override CallResponsibility Responsibility => CallResponsibility.PLATFORM;
    public override string Key => key;
    public override bool UseSendWithOnChangeValue => true;
    public override bool UseInterpolation => true;
    public override bool UseFitToAllowedPostfix => false;
    public override bool UsePostfix => true;
    public override IReadOnlyList<int> AllowedPostfixes => thresholds;

    protected static int[] TenStepsOf(int step) => [.. Enumerable.Sequence(step, 10 * step, step)];
}
