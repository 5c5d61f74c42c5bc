namespace Lexiglade.Net;

/// <summary>Checks only what the device reports about its network.</summary>
public sealed class EngineDefaultCheckRoutine(byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool> callback)
    : CheckRoutine(maxTryCount, tryInterval, reachableInterval, key, callback)
{
    protected override Task<bool> Check() => Task.FromResult(Run.Outside.IsReachable);
}
