namespace Lexiglade.Net;

/// <summary>Repeats something that has failed for want of the network or of the server, until it succeeds. For the main thread.</summary>
/// <remarks>
/// The next try comes when the network returns, when a screen calls <see cref="Hurry"/>, or after a pause. The pauses begin with
/// 5 seconds, and double up to 5 minutes. The player must not notice a try, so the work must neither lock the screen nor open a popup.
/// </remarks>
/// <param name="work">Calls <see cref="Begin"/> when it has failed.</param>
public sealed class Retry(Func<Task> work)
{
    private const double FirstPause = 5, LongestPause = 5 * 60;

    /// <summary>A pause is longer by up to this part, so that not all players ask a server again at the same moment.</summary>
    private const float RandomPart = .5f;

    private bool isNeeded, isRunning, isHurried;

    /// <summary>Has another try follow after a pause, however often it is called until then.</summary>
    public void Begin()
    {
        isNeeded = true;
        if (!isRunning)
            Repeat().Forget();
    }

    /// <summary>
    /// Ends the present pause, and lets the next one be short again, because the player waits. It does nothing when nothing has failed.
    /// </summary>
    public void Hurry() => isHurried = true;

    private async Task Repeat()
    {
        isRunning = true;
        for (double pause = FirstPause; isNeeded;)
        {
            pause = await Pause(pause);
            isNeeded = false;
            try
            {
                await work();
            }
            catch (Exception error)
            {
                Log.Exception(error);
                isNeeded = true;
            }
        }

        isRunning = false;
    }

    /// <summary>Returns the length of the next pause.</summary>
    private async Task<double> Pause(double length)
    {
        float part = Run.Random.Range(0, RandomPart);
        double end = Run.Clock.RealTime + length * (1 + part);
        isHurried = false;

        // A condition does not wake a window at rest, where a timer would.
        await Wait.Until(() =>
        {
            if (Run.Outside.IsReachable)
                return isHurried || Run.Clock.RealTime >= end;

            (length, end) = (FirstPause / 2, Run.Clock.RealTime + part);
            return false;
        });
        return isHurried ? FirstPause : Math.Min(2 * length, LongestPause);
    }
}
