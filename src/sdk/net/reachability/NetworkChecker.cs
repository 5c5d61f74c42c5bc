/*
 * Starts separate reachability routines and holds them by key. An add method takes the next number
 * and builds the routine, whose loop starts in the base constructor; Add then stores it and
 * returns the key. The caller must keep that key, since RemoveChecker needs it to stop the loop.
 */
namespace Lexiglade.Net;

/// <summary>Network checks for services that want their own. Each check has a key, which is never used again.</summary>
public static class NetworkChecker
{
    private sealed class State
    {
        public readonly Dictionary<int, CheckRoutine> Routines = [];
        /// <summary>
        /// Increased before use, so the first key is 1.
        /// </summary>
        public int NextKey;
    }

    private static State Own => Run.State<State>();

    public static int AddCheckerWithPing(
        string targetDomain, byte maxTryCount, float tryInterval, float reachableInterval, Action<bool> callback) =>
        Add(new PingCheckRoutine(targetDomain, maxTryCount, tryInterval, reachableInterval, ++Own.NextKey, callback));

    public static int AddCheckerWithHttpHead(
        string targetUrl, byte maxTryCount, float tryInterval, float reachableInterval, Action<bool> callback) =>
        Add(new HeadCheckRoutine(targetUrl, maxTryCount, tryInterval, reachableInterval, ++Own.NextKey, callback));

    public static int AddCheckerWithEngineDefault(byte maxTryCount, float tryInterval, float reachableInterval, Action<bool> callback) =>
        Add(new EngineDefaultCheckRoutine(maxTryCount, tryInterval, reachableInterval, ++Own.NextKey, callback));

    public static void RemoveChecker(int key)
    {
        // An unknown or already removed key does nothing.
        if (Own.Routines.Remove(key, out var routine))
            routine.StopUpdateLoop();
    }

    private static int Add(CheckRoutine routine)
    {
        Own.Routines.Add(routine.key, routine);
        return routine.key;
    }
}
