using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Rewards;

internal static class MissionClock
{
    /// <summary>Adds a countdown that shows how much time is left for today's mission.</summary>
    public static Countdown Make(SceneObject parent, float size, TextAlign align = TextAlign.Center)
    {
        var countdown = parent.Countdown("Time", "00:00:00", size, align);
        countdown.Owner.Add(new EverySecond(() => countdown.Value = DailyMissionQuestInstance.TimeLeft));
        return countdown;
    }
}
