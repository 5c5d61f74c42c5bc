namespace Lexiglade.Net;

/// <summary>The one reachability routine that the whole game shares. Its verdict outlives a change of routine.</summary>
public static class GlobalNetworkChecker
{
    private const int NoKey = -1;

    private sealed class State
    {
        public CheckRoutine? Routine;
        public bool? Verdict;
        public Action<bool>? Subscribers;
    }

    /// <summary>Who subscribes after the first verdict is told it at once.</summary>
    public static event Action<bool> OnNetworkStateChanged
    {
        add
        {
            Own.Subscribers += value;
            if (Own.Verdict is { } reachable)
                value(reachable);
        }
        remove => Own.Subscribers -= value;
    }

    public static bool IsReachable => Own.Verdict == true;

    private static State Own => Run.State<State>();

    public static void SetCheckerWithHttpHead(string targetUrl, byte maxTryCount, float tryInterval, float reachableInterval) =>
        Replace(new HeadCheckRoutine(targetUrl, maxTryCount, tryInterval, reachableInterval, NoKey, NetworkStateChanged));

    public static void SetCheckerWithEngineDefault(byte maxTryCount, float tryInterval, float reachableInterval) =>
        Replace(new EngineDefaultCheckRoutine(maxTryCount, tryInterval, reachableInterval, NoKey, NetworkStateChanged));

    private static void Replace(CheckRoutine routine)
    {
        Own.Routine?.StopUpdateLoop();
        Own.Routine = routine;
    }

    private static void NetworkStateChanged(bool isReachable)
    {
        Own.Verdict = isReachable;
        Own.Subscribers?.Invoke(isReachable);
    }
}
