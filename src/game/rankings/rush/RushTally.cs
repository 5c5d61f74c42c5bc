using Q7RModule.Core;

namespace Lexiglade.Rankings;

/// <summary>Submits points to the rush one by one. That takes seconds, so they count up on the lock meanwhile.</summary>
public static class RushTally
{
    /// <summary>Locks the screen; the caller unlocks it.</summary>
    public static async Task Count(int from, int to)
    {
        ScreenLock.Lock(IndicatorWithMessage.Loading);
        for (int points = from + 1; points <= to; points++)
        {
            await TwoFrames();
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
