using Q7RModule.Core;

namespace Lexiglade.Accounts;

/// <summary>Waits for something that may never get ready. Checks once a second, and gives up after <see cref="LongestSeconds"/>.</summary>
internal static class ReadyWait
{
    public const int LongestSeconds = 15;

    /// <param name="name">Begins the log lines.</param>
    /// <param name="lateName">Replaces the name in the last log line, if the time is up.</param>
    /// <param name="endsWithLock">Gives up as soon as the player has been locked out for too long.</param>
    public static async Task<bool> Until(Func<bool> isReady, string name, string lateName, bool endsWithLock = true)
    {
        Debugger.Log(name);
        for (int waited = 0; waited < LongestSeconds && !(endsWithLock && LockOut.IsOver); waited++)
        {
            if (isReady())
            {
                Debugger.Log($"{name} : wait complete");
                return true;
            }

            Debugger.Log($"{name} : wait ..");
            await Wait.Seconds(1);
        }

        Debugger.Log($"--------------------- {lateName} : timeout !!");
        return false;
    }
}
