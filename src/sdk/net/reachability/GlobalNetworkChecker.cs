namespace Lexiglade.Net;

/// <summary>The check of the network that the whole game shares. A new routine keeps the last result until it has its own.</summary>
public static class GlobalNetworkChecker
{
    private const int NoKey = -1;

    private sealed class State
    {
        public CheckRoutine? Routine;
        public bool? Verdict;
        public Action<bool>? Subscribers;
    }

    /// <summary>Also called at once for a new subscriber, if there is a result already.</summary>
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
