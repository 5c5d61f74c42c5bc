using Q7RModule.Core;

namespace Lexiglade.Rankings;

/// <summary>Submits points to the rush one by one. This takes seconds, so the locked screen counts them.</summary>
public static class RushTally
{
    /// <summary>The points are counted in at most this many steps. If there are more points, a step counts several.</summary>
    private const int MostSteps = 25;

    /// <summary>Locks the screen and submits the points above <paramref name="from"/>. The caller must unlock the screen.</summary>
    public static async Task Count(int from, int to)
    {
        ScreenLock.Lock(IndicatorWithMessage.Loading);
        int step = 1 + (to - from - 1) / MostSteps;
        for (int points = from; points < to;)
        {
            await TwoFrames();
            for (int end = Math.Min(points + step, to); points < end; points++)
                GildmoreRushManager.Instance.Submit().Forget();

            ScreenLock.Text = $"New best: <size=56>{points}";
            await TwoFrames();
        }
    }

    private static async Task TwoFrames()
    {
        await Wait.NextFrame;
        await Wait.NextFrame;
    }
}
