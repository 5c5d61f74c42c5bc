/*
 * Turns the ping's round trip into pass or fail for the base class's loop: any result but -1
 * passes, even 0.
 */
namespace Lexiglade.Net;

/// <summary>Passes when a host answers a ping.</summary>
public sealed class PingCheckRoutine(
    string hostName, byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool> callback)
    : CheckRoutine(maxTryCount, tryInterval, reachableInterval, key, callback)
{
    protected override async Task<bool> Check() => await WebRequestHelper.CheckPing(hostName, CheckTimeOut) != -1;
}
