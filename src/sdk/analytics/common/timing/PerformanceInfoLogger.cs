using System.Globalization;
using Q7RPlatform.Core;

namespace Q7RModule.CommonLog;

/// <summary>Reports a visit to a screen: its place in the run, how long it lasted, and at what frame rate.</summary>
public sealed class PerformanceInfoLogger
{
    private sealed class Shared
    {
        public int movementOrder;
    }

    private readonly string where;

    /// <summary>Null while the player is on another screen.</summary>
    private FrameRateMeter? visit;

    public PerformanceInfoLogger(string where)
    {
        this.where = where;
        Enter();
    }

    /// <summary>Counts the launches of the day.</summary>
    private static DailyCounter ConnectionOrder =>
        new("PERFORMANCE_INFO_LOGGER_CONNECTION_ORDER", "PERFORMANCE_INFO_LOGGER_CONNECTION_ORDER_DATE");

    public static void Initialize() => TaskManager.DoAfterFirstPicture(() => ConnectionOrder.Raise());

    public void Enter()
    {
        if (visit != null)
            return;

        Run.State<Shared>().movementOrder++;
        Send("Enter", elapsed: "", frameRate: "");
        visit = new FrameRateMeter();
    }

    public void Leave()
    {
        if (visit == null)
            return;

        Send("Leave", visit.Clock.CalcTime(), visit.Rate);
        visit = null;
    }

    private void Send(string timing, string elapsed, string frameRate) => LogHelper.Log(
        Constants.PerformanceInfoEventName, "movement", ConnectionOrder.Count.ToString(CultureInfo.InvariantCulture),
        Run.State<Shared>().movementOrder.ToString(CultureInfo.InvariantCulture), timing, where, elapsed, frameRate);
}
