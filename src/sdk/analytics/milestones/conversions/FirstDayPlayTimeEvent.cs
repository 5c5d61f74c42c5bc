namespace Lexiglade.Analytics;

/// <summary>A milestone for each value that the play time of the first day reaches.</summary>
[SendInterface(typeof(ActionEventBase))]
public sealed class FirstDayPlayTimeEvent : ActionEventBase
{
    public override ActionEventType Type => ActionEventType.INST;
    public override CallResponsibility Responsibility => CallResponsibility.PLATFORM;
    public override string Key => Constants.AEO_Events.FIRSTDAY_PLAY_TIME;
    public override bool UseSendWithOnChangeValue => false;
    public override bool UseInterpolation => true;
    public override bool UseFitToAllowedPostfix => false;
    public override bool UsePostfix => true;
    public override IReadOnlyList<int> AllowedPostfixes => field ??= [.. Enumerable.Range(1, FirstDayMeasure.HighestValue)];

    public static int GetPlayConversionValue(float totalSeconds) => FirstDayMeasure.GetPlayConversionValue(totalSeconds);

    // Limit the stored value. A damaged one far below zero would freeze the game, because the measure counts up from it.
    public override void Start() => new FirstDayMeasure(() => Math.Clamp(Value, 0, FirstDayMeasure.HighestValue) + 1, SetValue).Start();
}
