using Q7RModule.Core;

namespace Lexiglade.Rankings;

/// <summary>Submits points to the rush one by one. That takes seconds, so they count up on the lock meanwhile.</summary>
public static class RushTally
{
    /// <summary>A step takes an eighth of a second, so a high score must count up several points in each.</summary>
    private const int MostSteps = 25;

    /// <summary>Locks the screen; the caller unlocks it.</summary>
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
