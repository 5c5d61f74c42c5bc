using Lexiglade.Look;
using Lexiglade.Puzzle;

namespace Lexiglade.Rewards;

/// <summary>Updates a countdown with the time that is left for today's mission.</summary>
public sealed class MissionClock(Countdown countdown) : Component
{
    private long shownSecond;

    public static Countdown Make(SceneObject parent, float size, TextAlign align = TextAlign.Center)
    {
        var countdown = parent.Countdown("Time", "00:00:00", size, align);
        countdown.Owner.Add(new MissionClock(countdown));
        return countdown;
    }

    protected override void OnEnabled() => OnUpdate();

    protected override void OnUpdate()
    {
        var (second, rest) = Math.DivRem(ServerTimeRef.GetServerTime().Ticks, TimeSpan.TicksPerSecond);
        if (second != shownSecond)
            (shownSecond, countdown.Value) = (second, DailyMissionQuestInstance.TimeLeft);

        Run.WakeIn(1 - (double)rest / TimeSpan.TicksPerSecond);
    }
}
