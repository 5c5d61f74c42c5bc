using System.Globalization;

namespace Q7RPlatform.Core;

/// <summary>Runs long work step by step without freezing the screen.</summary>
public static class AsyncUtility
{
    /// <summary>
    /// Runs the steps in order, and waits for a frame whenever <paramref name="longTaskTime"/> seconds have passed without one.
    /// </summary>
    /// <param name="longTaskTime">At most half a frame, so that animations keep moving.</param>
    public static async Task RunActions(string logName, int count, Func<int, Task> step, float longTaskTime = .008f)
    {
        var clock = Run.Clock;
        double began = clock.RealTime, sliceBegan = began;
        for (int i = 0; i < count; i++)
        {
            double now = clock.RealTime;
            if (now - sliceBegan > longTaskTime)
            {
                Debugger.Verbose($"RunActions: {logName}: {i}: overtime: {Since(sliceBegan)}");
                Run.Hurry();
                await Wait.NextFrame;

                // The wait is not part of the total.
                sliceBegan = clock.RealTime;
                began += sliceBegan - now;
            }

            Debugger.Verbose($"RunActions: {logName}: START {i}");
            double stepBegan = clock.RealTime;
            await step(i);
            Debugger.Verbose($"RunActions: {logName}: END {i}: Elapsed: {Since(stepBegan)}, Total: {Since(began)}");
        }

        Debugger.Verbose($"RunActions: {logName}: END ALL : {Since(began)}");
    }

    private static string Since(double moment) =>
        TimeSpan.FromSeconds(Run.Clock.RealTime - moment).ToString(@"hh\:mm\:ss\.fffffff", CultureInfo.InvariantCulture);
}
